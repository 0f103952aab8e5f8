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
    /// <summary>The picture of the head, unless <see cref="szShowUrl"/> names one.</summary>
    public int iShowID;
    public string szShowUrl;
    public string szLoginIP;
    /// <summary>All that was recharged; the VIP level follows from it.</summary>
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

    /// <summary>Another user may come: all but the recharge's double time and flags.</summary>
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
        if (!GDUtil.allPlay.TryGetValue(strSceneName, out var before))
            return;
        iUserID = before.iUserID;
        szUserName = before.szUserName;
        szNickName = before.szNickName;
        szUserToken = before.szUserToken;
        iLoginType = before.iLoginType;
        iVipType = before.iVipType;
        iMoney = before.iMoney;
        iYBNum = before.iYBNum;
        fNowExp = before.fNowExp;
        iSexType = before.iSexType;
        iShowID = before.iShowID;
        szShowUrl = before.szShowUrl;
        szLoginIP = before.szLoginIP;
        iTotalInfullNum = before.iTotalInfullNum;
        iCharmValue = before.iCharmValue;
        iCharmAllValue = before.iCharmAllValue;
        iUsePropID1 = before.iUsePropID1;
        iUsePropID2 = before.iUsePropID2;
        iUsePropID3 = before.iUsePropID3;
        iUsePropID4 = before.iUsePropID4;
        iUsePropID5 = before.iUsePropID5;
        iClintLoginTime = before.iClintLoginTime;
        iServerTimeStamp = before.iServerTimeStamp;
        iGameID = before.iGameID;
        iCenterServerID = before.iCenterServerID;
        iServerID = before.iServerID;
        iGemValue = before.iGemValue;
        iActiCoin = before.iActiCoin;
        iShowAlmsMoney = before.iShowAlmsMoney;
        iRemainReliefTimes = before.iRemainReliefTimes;
        iSpeedUpFlag = before.iSpeedUpFlag;
    }

    /// <summary>The server's time now: its stamp at login and what passed here since. A clock set back does not turn it back.</summary>
    public virtual int GetServerTime() => iServerTimeStamp + Math.Max(0, Tools.GetTimeStamp() - iClintLoginTime);

    /// <summary>The VIP level of a recharge in total; -1 asks for this player's own.</summary>
    public virtual int GetVip(int iInfullNum) => GlobeData.GetInstance().GetVip(iInfullNum == -1 ? iTotalInfullNum : iInfullNum);

    public virtual int GetUserChargeOneBit(int iBitIndex) => GetUserInfoFlagOneBit(iChargeFlagOne, iBitIndex);

    /// <summary>0 or 1; 0 for a bit that a word does not have.</summary>
    public virtual int GetUserInfoFlagOneBit(int iLoginFlagOne, int iBitIndex) => GlobeData.GetInstance().GetUserInfoFlagOneBit(iLoginFlagOne, iBitIndex);

    public virtual bool IfActRealStart() => false;
}
