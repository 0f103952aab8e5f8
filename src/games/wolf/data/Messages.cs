using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;

namespace Wolf;

public sealed class DVNL_FactoryMessage : SlotGameMessages;

public partial class GameStartReq : SlotStartRequest;

/// <summary>The state at entry.</summary>
public partial class BaseInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public BaseInfoBase baseInfo;
    /// <summary>Of an unfinished free game: each cell's level, and what its special cells have won.</summary>
    [My(CellCount)] public int[] szGridLevel;
    public long lBonusWin;
    /// <summary>The jackpots, by bet index.</summary>
    [My(S_FactoryMessage.BET_SCOPES_COUNT)]
    public long[] lBonusMiniInitValue, lBonusMinorInitValue, lBonusMajorInitValue, lBonusGrandInitValue;
}

/// <summary>A spin's result.</summary>
public partial class GameInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>By cell: the symbol, 1 for a winning cell, a wild's multiple, and the house's level.</summary>
    [My(CellCount)] public int[] szResult, szPosFlags, szPosItems, szGridLevel;
    /// <summary>What each house pays after the last free spin, in total bets and in money.</summary>
    [My(CellCount)] public float[] szGridMultiple;
    [My(CellCount)] public long[] szGridMoney;
    [My(CellCount)] public int[] szGridSpecial;
    public int iGameType, iFreeTotalRound;
    public long lFreeTotalWin;
    /// <summary>Free spins left.</summary>
    public int iFreeTimes;
    public int iScatterNum;
    public float fAddExp;
    public long lAllWin;
    /// <summary>Special cells, houses and jackpots. Only on the last free spin is it part of the two other wins.</summary>
    public long lBonusWin;
}
