using MobrixCommon.VO;

namespace ProjectBase.Game.SCommon.Msg;

/// <summary>The bet tables and the player's bet and free game at entry; part of every slot game's own entry notice.</summary>
public partial class BaseInfoBase : WireRecord
{
    /// <summary>From how many total bets on a win is big, mega, super.</summary>
    [My(3)] public int[] iBigWinGrade;
    public int iGameType, iUnitBet, iBetNum, iLineNum;
    public int iFreeTotalRound;
    public long iFreeTotalWin;
    /// <summary>Free spins left.</summary>
    public int iFreeTimes;
    [My(5)] public int[] iAutoSpinTimes;
    /// <summary>The bet count and the unit bet of each bet index.</summary>
    [My(S_FactoryMessage.BET_SCOPES_COUNT)] public int[] iBetPerReel, iBetScopes;
    public int iMaxBetIndex, iMinBetIndex;
}
