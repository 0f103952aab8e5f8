using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;

namespace Characters;

public static class WQ_FactoryMessage
{
    public const int BASE_INFO_NOTICE_MSG = 0xA010;
    public const int GAME_START_REQ_MSG = 0xA011;
    public const int GAME_INFO_NOTICE_MSG = 0xA012;
    public const int EQUIP_MODEL_REQ_MSG = 0xA013;
    public const int EQUIP_MODEL_NOTICE_MSG = 0xA014;
}

/// <summary>Asks for a new spin, or for the next board of a cascade.</summary>
public partial class GameStartReq : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iGameType, iUnitBet, iBetNum, iLineNum, iUseModelHelp;
}

/// <summary>One board of a spin.</summary>
public partial class GameInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iGameType, iFreeTotalRound, iFreeTimes;
    public long lFreeTotalWin;
    public float fAddExp;
    /// <summary>The symbol and the multiplier of each cell.</summary>
    [My(30)] public int[] szResult, szPosItems;
    public int iRoundNum;
    public long lRoundWin;
    public int iRoundMultiple;
    public long lSpinWin;
    public int iSpinMultiple, iFreeGameMultiple;
    public long lScatterWin;
    public int iAllowUseModelHelp;
    /// <summary>The character that spins are unlocking, 0 for none, and the experience that it has gathered.</summary>
    public int iExpModelId, iExp;
}

/// <summary>Sent at entry. The <see cref="PrizeNote"/>s of an unfinished spin follow, and then the <see cref="ModelInfoNotice"/>s.</summary>
public partial class BaseInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public BaseInfoBase baseInfo;
    [My(30)] public int[] szResult, szPosItems;
    public int iRoundNum;
    public long lRoundWin;
    public int iRoundMultiple;
    public long lSpinWin;
    public int iSpinMultiple, iFreeGameMultiple, iPrizeNoteCount, iEquipModel, iExpModelId, iOwnModelCount;
}

/// <summary>One character, owned or not.</summary>
public partial class ModelInfoNotice : WireRecord
{
    public int iId, iOwn, iUnLockExp, iExp;
    /// <summary>1 shows that badge on its avatar.</summary>
    public int m_iNew, m_iHot;
}

public partial class EquipModelReq : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iEquipIdReq;
}

public partial class EquipModelNotice : WireRecord
{
    public const int Equipped = 1;

    public MsgHeadDef msgHeadInfo;
    public int iEquipResult, iEquipIdNotice;
}
