using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;
using static Slot_Base.CascadeDefine;

namespace Slot_Base;

/// <summary>
/// The common beginning of all cascade games' messages for entering the game. If the spin's win is above 0, the board belongs to an
/// unfinished spin.
/// </summary>
public abstract class CascadeEntryNotice : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public BaseInfoBase baseInfo;
    [My(CellCount)] public int[] szResult, szPosItems;
    public int iRoundNum;
    public long lRoundWin;

    public abstract CascadeRound Round { get; }
}

/// <summary>The common beginning of all cascade games' messages with a board.</summary>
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
