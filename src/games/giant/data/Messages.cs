using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;

namespace Giant;

public sealed class KD_FactoryMessage : SlotGameMessages
{
    public const int SELECT_FREEGAME_REQ_MSG = 0xA013, SELECT_FREEGAME_NOTICE_MSG = 0xA014;
}

/// <summary>The state at entry.</summary>
public partial class BaseInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public BaseInfoBase baseInfo;
    /// <summary>The last board: its symbols, and the multiples of the wilds that a bag holds on it.</summary>
    [My(CellCount)] public int[] szResult, szPosItems;
    /// <summary>The bag that is still in force; 0 for none.</summary>
    public int iSpecialBagType;
    public int iFreeGameNum;
}

public partial class GameStartReq : SlotStartRequest;

/// <summary>A spin's result.</summary>
public partial class GameInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>By cell: the symbol, 1 for a winning cell, and a wild's multiple, which makes the cell wild whatever its symbol.</summary>
    [My(CellCount)] public int[] szResult, szPosFlags, szPosItems;
    public int iGameType;
    /// <summary>Free games that this spin has won.</summary>
    public int iFreeGameNum;
    public int iFreeTotalRound;
    public long lFreeTotalWin;
    /// <summary>Free games left.</summary>
    public int iFreeTimes;
    public float fAddExp;
    public long lAllWin;
}

public partial class SelectFreeGameReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>One of the bags.</summary>
    public int iFreeGameType;
}

public partial class SelectFreeGameNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iFreeGameNum, iFreeTotalRound, iFreeTimes;
}
