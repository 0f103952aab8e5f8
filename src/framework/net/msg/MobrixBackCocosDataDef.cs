using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>The record that the host gets when the module ends: what the player now owns, and which screen the host shows next.</summary>
public partial class MobrixBackCocosDataDef : WireRecord
{
    public int iUserID;
    public float fNowExp;
    public long liMoney, liYBNum;
    public int iGemValue, iTotalInfullNum, iActiCoin, iRemainReliefTimes;
    public int iBackScene, iBackEventType;
    [My(128)] public string szBackEventValue = "";
    /// <summary>The game in which the player still has an unfinished round, and its servers.</summary>
    public int iBlockGameID;
    public int iBlockCenterServerID, iBlockServerID;
    public int iGetPropID, iGetPropNum, iLibaoCount, iChargeFlagOne;
    /// <summary>The length of the exception text after the record; 0 for none.</summary>
    public int iExInfoLen;
}
