using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>Relief money, and how often the player may still ask for it.</summary>
public partial class GetReliefRes : WireRecord
{
    public int iLeftRelieNum, iRelieMoney;
}

/// <summary>The player's balance after a purchase.</summary>
public partial class RefreshInfullRes : WireRecord
{
    [My(20)] public string szMoneyNum;
    public int iTotalInfullNum, iChargeFlagOne, iGemValue;
}

public partial class GetOtherAwardReqDef : WireRecord
{
    public LBMsgHeadDef msgHead;
    public int iType;
}

/// <summary>The head of a list; the given number of <see cref="GetAwardInfoDef"/> follows.</summary>
public partial class GetAwardResDef : WireRecord
{
    public int iSize;
}

public partial class GetAwardInfoDef : WireRecord
{
    public int iAwardID, iAwardNum;
}
