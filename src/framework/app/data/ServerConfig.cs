namespace ProjectBase.Common.Global;

/// <summary>
/// What the servers configure. The host's start record brings the recharge levels and the resource version, a login in the hall the rest.
/// </summary>
public sealed class ServerConfig
{
    /// <summary>1 once the game configuration arrived.</summary>
    public int iIfGetGameConfig;
    public int iIfIOSReview;
    public int iTestNetWorkTime;
    public int iMaxKickCount;
    public int iGameConfFlagOne;
    public string szFXText;
    public int[] iSignInAward = new int[10];
    public int iShowAlmsMoney;
    public string szSharePicture;
    public int iShareAwardMoney;
    public string szAppGroupUrl;
    public int iOneDayShareAwardMoney;
    public int iLimitOneGetYBToShare;
    public int iFBLoginBtnIcoShow;
    public string szSpreadTaskConfig;
    public int iBindSpreaderAward;
    public string szSpreadSmallUrl;
    public int iQuickIntoGameID;
    public string szAwardChangeConf;
    public string szFBShareURL;
    public string szFBFanPageURL;
    public string szGWLBCode;
    public int iHaoPingAwardType;
    public int iHaoPingAwardNum;
    public string szKeFuUrl;
    public string szChatBull;
    public string szSetSecondPwdConf;
    public string szOthCHUrl;
    public string szGWUrl;
    public int iGWLBAwardMoney;
    public string szVipInfullNumConf;
    public string szVipAwardConf;
    public string szVipSendMoneyConf;
    public string szSjLvAwardConf;
    public string szloginChangePwdUrl;
    public int iCZMsgBoxType;
    public int iClientResVersion;
    /// <summary>The difference between the server's clock and the time stamps, in seconds.</summary>
    public int iServerTimeEquation;
    public int iIfMailOpen;
    public string szAutoSkinDir;
    public string szAwardChangeUrl;
    public long llShowSecondPwdMoney;
    public long llShowSecondPwdLottery;
    public long llSetSecondPwdAwardMoney;
    /// <summary>The recharge totals needed for VIP levels 1 to 4.</summary>
    public long[] llVipInfullNum = new long[GlobeData.VIP_NUM];
    public long[] llVipAward = new long[GlobeData.VIP_NUM];
    public long[] llVipSendMoney = new long[GlobeData.VIP_NUM];
    public long llSjLvLBAwardMoney;
    public long llSjLvLBAwardLottery;
}
