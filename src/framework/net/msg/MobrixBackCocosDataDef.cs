using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>What the host gets back at the end: what the player now owns, and where the host goes on.</summary>
public partial class MobrixBackCocosDataDef : WireRecord
{
    public int iUserID;
    public float fNowExp;
    public long liMoney, liYBNum;
    public int iGemValue, iTotalInfullNum, iActiCoin, iRemainReliefTimes;
    public int iBackScene, iBackEventType;
    [My(128)] public string szBackEventValue = "";
    /// <summary>The game that still holds the player, and its servers.</summary>
    public int iBlockGameID;
    public int iBlockCenterServerID, iBlockServerID;
    public int iGetPropID, iGetPropNum, iLibaoCount, iChargeFlagOne;
    /// <summary>Length of the exception text that follows the record; 0 for none.</summary>
    public int iExInfoLen;
}
