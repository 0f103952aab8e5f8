using MobrixCommon.VO;

namespace ProjectBase.Game.SCommon.Msg;

/// <summary>
/// The bet tables, the player's bet and his free games. This is the common part of all slot games' messages for entering a game.
/// </summary>
public partial class BaseInfoBase : WireRecord
{
    /// <summary>The multiples of the total bet from which a win counts as big, mega and super.</summary>
    [My(3)] public int[] iBigWinGrade;
    public int iGameType, iUnitBet, iBetNum, iLineNum;
    public int iFreeTotalRound;
    public long iFreeTotalWin;
    /// <summary>The number of free spins that are left.</summary>
    public int iFreeTimes;
    [My(5)] public int[] iAutoSpinTimes;
    /// <summary>The bet count and the unit bet of each bet index.</summary>
    [My(S_FactoryMessage.BET_SCOPES_COUNT)] public int[] iBetPerReel, iBetScopes;
    public int iMaxBetIndex, iMinBetIndex;
}
