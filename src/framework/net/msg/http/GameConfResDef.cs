using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>The lobby's settings.</summary>
public partial class GameConfResDef : WireRecord
{
    public int iFlagOne, iIfIOSReview, iTestNetWorkTime, iMaxKickCount;
    [My(128)] public string szFXText;
    [My(10)] public int[] iSignInAward;
    public int iShowAlmsMoney;
    [My(32)] public string szSharePicture;
    public int iShareAwardMoney;
    [My(128)] public string szAppGroupUrl;
    public int iOneDayShareAwardMoney, iLimitOneGetYBToShare, iFBLoginBtnIcoShow;
    [My(128)] public string szSpreadTaskConfig;
    public int iBindSpreaderAward;
    [My(128)] public string szSpreadSmallUrl;
    public int iQuickIntoGameID;
    [My(128)] public string szAwardChangeConf, szFBShareURL, szFBFanPageURL;
    [My(32)] public string szGWLBCode;
    public int iHaoPingAwardType, iHaoPingAwardNum;
    [My(128)] public string szKeFuUrl;
    [My(256)] public string szChatBull;
    [My(64)] public string szSetSecondPwdConf;
    [My(128)] public string szOthCHUrl, szGWUrl;
    public int iGWLBAwardMoney;
    [My(128)] public string szVipInfullNumConf, szVipAwardConf, szVipSendMoneyConf;
    [My(64)] public string szSjLvAwardConf;
    [My(128)] public string szloginChangePwdUrl;
    public int iCZMsgBoxType, iClientResVersion, iServerTimeEquation, iIfMailOpen;
    [My(32)] public string szAutoSkinDir;
}
