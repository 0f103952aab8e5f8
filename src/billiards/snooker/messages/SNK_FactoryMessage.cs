namespace Billiards;

/// <summary>The ids of the messages that snooker adds to those of <see cref="EB_FactoryMessage"/>, or numbers otherwise.</summary>
public static class SNK_FactoryMessage
{
    public const int SNK_GAME_SCORE_INFO_MSG = 0xA017;
    public const int SNK_PLAYER_SURRENDER_MSG = 0xA018;
    public const int SNK_PLAYER_SURRENDER_SERVER = 0xA019;
    public const int SNK_GAME_DRAW_SERVER_MSG = 0xA021;
    public const int SNK_MOVE_COLOR_BALL_INFO_MSG = 0xA022;
    public const int SNK_SYNC_ALL_BALLS_POSITION = 0xA023;
    public const int SNK_HIT_TIME_BEGIN_MSG = 0xA024;
}
