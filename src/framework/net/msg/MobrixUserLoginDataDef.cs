using MobrixCommon.VO;

namespace ProjectBase.Common.Net.Msg;

/// <summary>What the host hands over at the start: the player, the game to enter and where its servers and files are.</summary>
public partial class MobrixUserLoginDataDef : WireRecord
{
    public int iUserID;
    [My(32)] public string szNickName = "", szUserToken = "";
    public int iVipType;
    /// <summary>The built-in picture that other players see.</summary>
    public int iShowID;
    /// <summary>The player's experience.</summary>
    public float fNowExp;
    [My(256)] public string szHeadUrl = "";
    public int iSexType;
    public long liMoney;
    /// <summary>The player's amount of the second currency.</summary>
    public long liYBNum;
    public int iGemValue;
    /// <summary>The total of all recharges.</summary>
    public int iTotalInfullNum;
    public int iActiCoin;
    /// <summary>The game to start.</summary>
    public int iGameID;
    public int iLaguageType, iCountryID, iClientResVersion;
    public int iShowAlmsMoney, iRemainReliefTimes;
    /// <summary>The recharge totals needed for VIP levels 1 to 4.</summary>
    [My(4)] public long[] llVipInfullNum;

    /// <summary>1 when the player returns to an unfinished game, which is on the two servers below.</summary>
    public byte bIsEnterBlock;
    public int iEnterBolckCenterServerID, iEnterBolckServerID;

    /// <summary>IP addresses are stored with the first octet in the lowest byte.</summary>
    public int iServerIP;
    public int iServerPort, iServerIP2, iServerPort2, iProxyServerIP, iProxyServerPort;
    /// <summary>The room's limits, in decimal digits.</summary>
    [My(20)] public string szRoomMinLimitedMoney = "", szRoomMaxLimitedMoney = "";
    /// <summary>The host's folders for resources and for its cache.</summary>
    [My(128)] public string szCocosSDCardPath = "", szCocosWritablePath = "";

    public int iSpeedUpFlag, iSlotSkinId;
    /// <summary>1 when purchases are made in the host's hall instead of in the game.</summary>
    public int iGotoHallCharge;
    public int iAppVersion, iLoginType;
    /// <summary>1 shows a developer's tool that changes server addresses.</summary>
    public int iOpenServerTool;
    /// <summary>When the limited gift offer ends, in seconds since 1970.</summary>
    public int iLibaoTimeStamp;
    public int iLibaoCount, iDefLimitLibaoType;
}
