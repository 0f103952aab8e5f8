namespace ProjectBase.Common.Net.Msg;

/// <summary>The types of the web service's requests. A reply has the type of its request.</summary>
public static class HttpMsgType
{
    public const int HANDLE_APP_ACTIVATE = 1;
    public const int HANDLE_VERSION_CHECK = 2;
    public const int HANDLE_GAME_CONFIG = 3;
    public const int HANDLE_ROLL_NOTICE = 4;
    public const int HANDLE_FB_THIRD_LOGIN = 5;
    public const int HANDLE_ALL_SERVER = 8;
    public const int HANDLE_GET_ROOM_ONLINE_NUM = 9;
    public const int HANDLE_USER_RELIEF = 16;
    public const int HANDLE_USER_GAME_STATE = 18;
    public const int HANDLE_USER_GAME_INFO = 19;
    public const int HANDLE_SET_USER_INFO = 21;
    public const int HANDLE_GET_NEW_PROXY_INFO = 23;
    public const int HANDLE_GET_USER_URL = 25;
    public const int HANDLE_FIND_USER_NOW_GAME = 32;
    public const int HANDLE_GET_OTHER_AWARD = 33;
    public const int HANDLE_REFRESH_INFULL = 34;
    public const int HANDLE_SEARCH_USERINFO = 51;
    public const int HANDLE_USERID_PWD_LOGIN = 88;
    public const int HANDLE_GUEST_LOGIN = 152;
    public const int HANDLE_USER_LOGIN = 153;
}
