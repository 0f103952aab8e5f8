using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>All that the lobby knows of the player who logs in.</summary>
public partial class UserLoginResDef : WireRecord
{
    [My(32)] public string szNickName;
    public int iSex;
    [My(200)] public string szImgUrl;
    [My(20)] public string szMoney;
    [My(8)] public string szNowExp;
    public int iServerTimeStamp, iGameID, iServerID, iCenterServerID, iTotalInfullNum, iRemainReliefTimes;
    public int iVipType, iSpreaderId, iLoginIP, iRegAgentID, iLoginFlagOne, iLoginFlagTwo, iLoginFlagFour;
    public int iLoginAwardDay, iLoginAwardState, iShowID, iLoginType, iChargeFlagOne, iFBLoginAward, iAllGameNum;
    public int iAllGameTime, iExAwardMoney;
    [My(20)] public string szLotteryNum;
    public int iSpreaderLottery, iSpreaderNum, iExchangeHFNum;
    [My(20)] public string szWhatsappID;
    [My(128)] public string szUserRemark;
    public int iCZDoubleTime;
    [My(20)] public string szBindPhone;
    [My(128)] public string szSignInAwardInfo;
    public int iVipBagState;
    [My(64)] public string szActiChargeKey;
    public int iShowActiChargeState;
    [My(64)] public string szAdvertisementVideoInfo;
    public int iChatLenLimit, iGemValue, iGapDay, iMsgType, iRegTime;
}
