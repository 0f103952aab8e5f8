namespace Billiards;

/// <summary>The ids of eight-ball's socket messages. Snooker uses the same ones, save for the start of the turn clock.</summary>
public static class EB_FactoryMessage
{
    public const int EB_GAME_START_SERVER_MSG = 0xA010;
    public const int EB_HIT_SERVER_MSG = 0xA011;
    public const int EB_MOVE_STICK_INFO_MSG = 0xA012;
    public const int EB_MOVE_WHITE_BALL_INFO_MSG = 0xA013;
    public const int EB_HIT_REQ_MSG = 0xA014;
    public const int EB_HIT_RESULT_INFO_MSG = 0xA015;
    public const int EB_HIT_TIME_OUT_MSG = 0xA016;
    public const int EB_HIT_TIME_BEGIN_MSG = 0xA017;
    public const int EB_GAME_RESULT_SERVER_MSG = 0xA020;
}
