using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Game.SCommon.Msg;

namespace Characters;

public sealed class WQ_FactoryMessage : SlotGameMessages
{
    public const int EQUIP_MODEL_REQ_MSG = 0xA013;
    public const int EQUIP_MODEL_NOTICE_MSG = 0xA014;
}

public partial class GameStartReq : SlotStartRequest
{
    public int iUseModelHelp;
}

/// <summary>One board of a spin.</summary>
public partial class GameInfoNoticeDef : OrbBoardNotice
{
    public int iAllowUseModelHelp;
    /// <summary>The character that spins are unlocking, 0 for none, and the experience that it has gathered.</summary>
    public int iExpModelId, iExp;
}

/// <summary>
/// Sent at entry. The <see cref="PrizeNote"/>s of an unfinished spin follow, and then the <see cref="ModelInfoNotice"/>s.
/// </summary>
public partial class BaseInfoNoticeDef : OrbEntryNotice
{
    public int iEquipModel, iExpModelId, iOwnModelCount;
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
