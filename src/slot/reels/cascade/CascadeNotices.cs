using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;
using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>How every cascade game's entry notice begins. A spin win above 0 means that the board belongs to an unfinished spin.</summary>
public abstract class CascadeEntryNotice : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public BaseInfoBase baseInfo;
    [My(CellCount)] public int[] szResult, szPosItems;
    public int iRoundNum;
    public long lRoundWin;

    public abstract CascadeRound Round { get; }
}

/// <summary>How every cascade game's notice of one board begins.</summary>
public abstract class CascadeBoardNotice : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iGameType, iFreeTotalRound, iFreeTimes;
    public long lFreeTotalWin;
    public float fAddExp;
    /// <summary>The symbol and the multiplier of each cell.</summary>
    [My(CellCount)] public int[] szResult, szPosItems;
    public int iRoundNum;
    public long lRoundWin;

    public abstract CascadeRound Round { get; }
    public abstract long ScatterWin { get; }

    public bool IsPlayable => iGameType is MainGame or FreeGame && Round.IsPlayable;
}
