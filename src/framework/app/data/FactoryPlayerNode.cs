using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common.Global;

namespace ProjectBase.Factory;

/// <summary>A player: who he is, what he owns, where he plays.</summary>
public class FactoryPlayerNode : ISyncData
{
    public int iUserID;
    public string szUserName;
    public string szNickName;
    public string szUserToken;
    public int iLoginType;
    public int iVipType;
    public long iMoney;
    public long iYBNum;
    public float fNowExp;
    public int iSexType;
    /// <summary>The built-in avatar, used unless <see cref="szShowUrl"/> names a picture.</summary>
    public int iShowID;
    public string szShowUrl;
    public string szLoginIP;
    /// <summary>The total of all recharges, which gives the VIP level.</summary>
    public int iTotalInfullNum;
    public long iCharmValue;
    public long iCharmAllValue;
    public int iUsePropID1;
    public int iUsePropID2;
    public int iUsePropID3;
    public int iUsePropID4;
    public int iUsePropID5;
    /// <summary>This device's time stamp at the moment of <see cref="iServerTimeStamp"/>.</summary>
    public int iClintLoginTime;
    public int iServerTimeStamp;
    public int iGameID;
    public int iCenterServerID;
    public int iServerID;
    public int iAgentID;
    public int iGemValue;
    public int iActiCoin;
    public int iShowAlmsMoney;
    public int iRemainReliefTimes;
    public int iCZDoubleTime;
    public int iChargeFlagOne;
    public int iSpeedUpFlag;

    /// <summary>Clears the record for another user, except for the recharge flags and the time of the double recharge.</summary>
    public virtual void ResetNode()
    {
        szUserName = szNickName = szUserToken = szShowUrl = szLoginIP = "";
        iUserID = iLoginType = iVipType = iSexType = iShowID = 0;
        iMoney = iYBNum = iCharmValue = iCharmAllValue = 0;
        fNowExp = 0;
        iTotalInfullNum = iUsePropID1 = iUsePropID2 = iUsePropID3 = iUsePropID4 = iUsePropID5 = 0;
        iClintLoginTime = iServerTimeStamp = iGameID = iCenterServerID = iServerID = iAgentID = 0;
        iGemValue = iActiCoin = iShowAlmsMoney = iRemainReliefTimes = iSpeedUpFlag = 0;
    }

    public virtual void SyncData(string strSceneName)
    {
        if (!GDUtil.allPlay.TryGetValue(strSceneName, out var previous))
            return;
        iUserID = previous.iUserID;
        szUserName = previous.szUserName;
        szNickName = previous.szNickName;
        szUserToken = previous.szUserToken;
        iLoginType = previous.iLoginType;
        iVipType = previous.iVipType;
        iMoney = previous.iMoney;
        iYBNum = previous.iYBNum;
        fNowExp = previous.fNowExp;
        iSexType = previous.iSexType;
        iShowID = previous.iShowID;
        szShowUrl = previous.szShowUrl;
        szLoginIP = previous.szLoginIP;
        iTotalInfullNum = previous.iTotalInfullNum;
        iCharmValue = previous.iCharmValue;
        iCharmAllValue = previous.iCharmAllValue;
        iUsePropID1 = previous.iUsePropID1;
        iUsePropID2 = previous.iUsePropID2;
        iUsePropID3 = previous.iUsePropID3;
        iUsePropID4 = previous.iUsePropID4;
        iUsePropID5 = previous.iUsePropID5;
        iClintLoginTime = previous.iClintLoginTime;
        iServerTimeStamp = previous.iServerTimeStamp;
        iGameID = previous.iGameID;
        iCenterServerID = previous.iCenterServerID;
        iServerID = previous.iServerID;
        iGemValue = previous.iGemValue;
        iActiCoin = previous.iActiCoin;
        iShowAlmsMoney = previous.iShowAlmsMoney;
        iRemainReliefTimes = previous.iRemainReliefTimes;
        iSpeedUpFlag = previous.iSpeedUpFlag;
    }

    /// <summary>
    /// The server's time now: its time stamp at login plus the seconds since then. Setting the device's clock back never lowers it.
    /// </summary>
    public virtual int GetServerTime() => iServerTimeStamp + Math.Max(0, Tools.GetTimeStamp() - iClintLoginTime);

    /// <summary>The VIP level for a total of recharges; -1 stands for this player's own total.</summary>
    public virtual int GetVip(int iInfullNum) => GlobeData.GetInstance().GetVip(iInfullNum == -1 ? iTotalInfullNum : iInfullNum);

    public virtual int GetUserChargeOneBit(int iBitIndex) => GetUserInfoFlagOneBit(iChargeFlagOne, iBitIndex);

    /// <summary>The value of one bit of the flags, 0 or 1; 0 for an index outside 0 to 31.</summary>
    public virtual int GetUserInfoFlagOneBit(int iLoginFlagOne, int iBitIndex) =>
        GlobeData.GetInstance().GetUserInfoFlagOneBit(iLoginFlagOne, iBitIndex);

    public virtual bool IfActRealStart() => false;
}
