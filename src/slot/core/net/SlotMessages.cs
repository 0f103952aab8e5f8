using MobrixCommon.VO;
using ProjectBase.Common.Net.Msg;

namespace ProjectBase.Game.SCommon.Msg;

/// <summary>The player's money and experience after a change outside spins.</summary>
public partial class ClientPlayerInfoDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iUserID;
    [My(32)] public string szUserName, szNickName;
    [My(200)] public string szShowUrl;
    [My(20)] public string szIP;
    public long iMoney, iYBNum;
    /// <summary>The experience. Its integer part is the level.</summary>
    public float fExpTime;
    public int iShowID;
    public sbyte cSexType;
    public int iBuffA0, iBuffA1, iBuffA2, iBuffB0, iBuffB1, iBuffB2;
}

public partial class JPInfoNoticeDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public long iBonusGrandValue;
}

/// <summary>The level and the VIP grade needed for each bet index; 0 for none.</summary>
public partial class GameExtraInfoDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    [My(S_FactoryMessage.BET_SCOPES_COUNT)] public int[] iBetUnLockLevel, iBetUnLockVip;
}

/// <summary>The player has asked for the shop.</summary>
public partial class ClientPlayerChargeReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iBuff;
}

public partial class RefreshUserInfoReqDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    /// <summary>The reason for the message; 2 after a purchase.</summary>
    public int iType;
}

public partial class RefreshUserInfoResDef : WireRecord
{
    public MsgHeadDef msgHeadInfo;
    public int iType, iUserID;
    public long iMoney, iYBNum;
}
