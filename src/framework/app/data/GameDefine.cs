namespace ProjectBase.Common.Global;

/// <summary>Names of the inside messages that the framework and the games share.</summary>
public static class GameDefine
{
    /// <summary>The scenes of the sample hall, by their names.</summary>
    public enum GameScene { SampleLogin, SampleLobby, SampleGame }

    public enum GAMEID { ZODOZ = 75 }

    public const int MAX_NODE_NUM = 4;

    public const string NET_STATUS_ERROR = "netStatusError";
    public const string HTTP_NET_STATUS_ERROR = "httpNetStatusError";
    public const string HTTP_NO_DISPATCHER = "httpNoDispatcher";
    public const string QUALITY_ANALYZE = "qualityAnalyze";
    public const string ACCOUNT_LOGIN = "accountLogin";
    public const string GUEST_LOGIN = "guestLogin";
    public const string EXIT = "exit";
    public const string PLAY_NOW = "playNow";
    public const string PLAY_GAME = "playGame";
    public const string SHOW_ROOM_LIST = "showRoomList";
    public const string BUY_PRODUCT = "buyProduct";
    public const string BUY_SUCC = "buySucc";
    public const string BUY_CLOSE_WEBVIEW = "buyCloseWebView";
    public const string GET_USER_URL = "getUserUrl";
}
