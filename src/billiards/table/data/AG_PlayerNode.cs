using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Factory;

namespace Billiards;

/// <summary>A player at a table. The scene's own player is one too, apart from the node on his seat.</summary>
public class AG_PlayerNode : FactoryPlayerNode
{
    /// <summary>-1 without a seat.</summary>
    public int m_iLocalTablePos = -1, m_iServerTablePos = -1;
    public int m_iJiFen, m_iWinNum, m_iAllNum;
    public int m_iIfReady, m_iIfDis, m_iIfTuoGuan, m_iShowNextTime, m_iVip;
    public long m_liIntoMoney, m_liCharmValue, m_liCharmAllValue;
    public int m_iUsePropID1, m_iUsePropID2, m_iUsePropID3, m_iUsePropID4, m_iUsePropID5, m_iBuff;
    public long m_liBuff_1, m_liBuff_2, m_liBuff_3, m_liBuff_4;

    /// <summary>The scene's own player when this node stands for him, else null.</summary>
    FactoryPlayerNode Own => GDUtil.myPlay is { } me && me.iUserID == iUserID ? me : null;

    public override void ResetNode()
    {
        base.ResetNode();
        m_iLocalTablePos = m_iServerTablePos = -1;
        FillTableValues(new ClientPlayerInfoDef());
    }

    /// <summary>Copies the player's data from the last billiards scene, or in the first one from the host's login record.</summary>
    public override void SyncData(string strSceneName)
    {
        if (GDUtil.allPlay.GetValueOrDefault(strSceneName) is AG_PlayerNode)
            base.SyncData(strSceneName);
        else
            SyncFromHost();
    }

    /// <summary>Hands what changed at the table to the scene's own player, from whom the lobby takes it.</summary>
    public virtual void SyndDataToLobby()
    {
        if (Own is { } me)
        {
            me.fNowExp = fNowExp;
            me.iMoney = iMoney;
            me.iYBNum = iYBNum;
        }
    }

    public virtual void SetPlayerInfo(byte[] pMsg)
    {
        if (Own is { } me)
            iVipType = me.iVipType;
    }

    void SyncFromHost()
    {
        var login = GlobeData.GetInstance().GetMobrixUserLoginData();
        iUserID = login.iUserID;
        szUserName = szNickName = login.szNickName;
        szUserToken = login.szUserToken;
        iVipType = login.iVipType;
        iShowID = login.iShowID;
        iSexType = login.iSexType;
        fNowExp = login.fNowExp;
        szShowUrl = login.szHeadUrl;
        iMoney = login.liMoney;
        iYBNum = login.liYBNum;
        iGemValue = login.iGemValue;
        iTotalInfullNum = login.iTotalInfullNum;
        iActiCoin = login.iActiCoin;
        iAgentID = AgentProfiles.GetAgentID();
        iGameID = login.iGameID;
        iCenterServerID = login.iEnterBolckCenterServerID;
        iServerID = login.iEnterBolckServerID;
        iShowAlmsMoney = login.iShowAlmsMoney;
        iRemainReliefTimes = login.iRemainReliefTimes;
        // By the same clock that GetServerTime uses.
        iClintLoginTime = Tools.GetTimeStamp();
    }

    internal void Fill(ClientPlayerInfoDef info)
    {
        iUserID = info.iUserID;
        szUserName = info.szUserName;
        szNickName = info.szNickName;
        szShowUrl = info.szShowUrl;
        szLoginIP = info.szIP;
        iMoney = info.liMoney;
        iYBNum = info.liYBNum;
        fNowExp = info.fExpTime;
        iShowID = info.iShowID;
        iSexType = info.cSexType;
        FillTableValues(info);
    }

    void FillTableValues(ClientPlayerInfoDef info)
    {
        m_iJiFen = info.iJiFen;
        m_iWinNum = info.iWinNum;
        m_iAllNum = info.iAllNum;
        m_iIfReady = info.cIfReady;
        m_iIfDis = info.cIfDis;
        m_iIfTuoGuan = info.cIfTuoGuan;
        m_iShowNextTime = info.cShowNextTime;
        m_iVip = info.cVip;
        m_liIntoMoney = info.liIntoMoney;
        m_liCharmValue = info.liCharmValue;
        m_liCharmAllValue = info.liCharmAllValue;
        m_iUsePropID1 = info.iUsePropID1;
        m_iUsePropID2 = info.iUsePropID2;
        m_iUsePropID3 = info.iUsePropID3;
        m_iUsePropID4 = info.iUsePropID4;
        m_iUsePropID5 = info.iUsePropID5;
        m_iBuff = info.iBuff;
        m_liBuff_1 = info.liBuff_1;
        m_liBuff_2 = info.liBuff_2;
        m_liBuff_3 = info.liBuff_3;
        m_liBuff_4 = info.liBuff_4;
    }
}
