namespace ProjectBase.Game.SCommon.Msg;

/// <summary>The socket messages that all slot games share.</summary>
public static class S_FactoryMessage
{
    public const int GAME_PLAYER_INFO_MSG = 0xE001;

    /// <summary>The value of the jackpot; sent on the second connection.</summary>
    public const int GAME_JP_INFO_MSG = 0xE002;
    public const int GAME_EXTRAINFO_MSG = 0xE010;
    public const int GAME_PLAYER_CHARGE_MSG = 0xE017;
    public const int GAME_REFRESH_USERINFO = 0xE018;

    /// <summary>The number of bet indexes.</summary>
    public const int BET_SCOPES_COUNT = 30;
}
