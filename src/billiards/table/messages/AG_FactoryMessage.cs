/*
 * Names the numbers that CueMediator.HandleNetMsg switches on to choose a handler and a record
 * type. They share that switch with the 0xA0xx ids of EB_FactoryMessage, so a new value must
 * differ from both sets.
 */
namespace Billiards;

/// <summary>The ids of the socket messages that all seated table games share.</summary>
public static class AG_FactoryMessage
{
    public const int GAME_GAMEINFO_RES_MSG = 0xE001;
    public const int GAME_PLAYER_INFO_MSG = 0xE002;
    public const int GAME_LEVAVE_TABLE_REQ_MSG = 0xE003;
    public const int GAME_LEVAVE_TABLE_MSG = 0xE004;
    public const int GAME_READY_REQ_MSG = 0xE005;
    public const int GAME_READY_NOTICE_MSG = 0xE006;
    public const int GAME_AGAIN_LOGIN_MSG = 0xE007;
    public const int GAME_SITDOWN_REQ_MSG = 0xE008;
    /// <summary>
    /// CueMediator returns on this id without decoding it, so its base class does not get it
    /// either.
    /// </summary>
    public const int GAME_SITDOWN_RES_MSG = 0xE009;
    public const int GAME_GPS_INFO_REQ_MSG = 0xE00A;
    public const int GAME_INTO_MONEY_MSG = 0xE00B;
    public const int GAME_FACE_CHAT_MSG = 0xE014;
    public const int GAME_CHAT_MSG = 0xE015;
    public const int GAME_TUO_GAN_MSG = 0xE016;
    public const int GAME_UPDATE_LV_NOTICE = 0xE017;
    public const int GAME_REFRESH_USERINFO = 0xE018;
    public const int GAME_ONE_TASK_INFO = 0xE019;
    public const int GAME_SEND_GIFT_PROP = 0xE01A;
}
