using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Factory;
using Slot_Base;

namespace ProjectBase.Game.SCommon.Logic.VO;

/// <summary>The player in a slot game: his bet, his free and automatic spins, and the state of the current spin.</summary>
public partial class S_PlayerNode : FactoryPlayerNode
{
    const int ShortestUrl = 4;
    const sbyte OwnWin = 3;

    /// <summary>The server's type of the round. Its values differ between games.</summary>
    public int iGameType;

    // The total bet is unit × count × lines.
    public int iUnitBet, iBetNum, iLineNum;

    public int iFreeTotalRound;
    public long iFreeTotalWin;
    public int iFreeTimes;

    public int iMaxBetIndex, iMinBetIndex, iBetIndex;
    public int iAutoSpinTimes;

    /// <summary>The highest bet index that is unlocked for the player; -1 when all are.</summary>
    public int iBetUnLockIndex = -1;

    public S_GameDefine.S_GameStatus pGameStatus = S_GameDefine.S_GameStatus.Idle;
    /// <summary>1 while the player is leaving the island game.</summary>
    public int iGameStatus;
    public long m_lTotalBet;

    /// <summary>The type of the last spin request: 1 free, 0 paid, -1 refused or stopped.</summary>
    public int m_iReqType;
    public bool m_bHandStop;
    public int m_iSlotSkinId;
    public int m_lLastReduceQualityTip = Prefs.GetInt("LastReduceQualityTip");
    public int m_iCurBuyGiftBagType;

    /// <summary>Waiting bulletins about wins of other players, and about the player's own wins, which are shown first.</summary>
    public List<CommBullMsgDef> m_listCommBullMsg = [], m_listInsertBullMsg = [];

    /// <summary>The real time when the last result arrived.</summary>
    public float m_lTickSpinTime;
    public TransToCocosData m_transToCocosData = new();
    public int iLevelUpNum;

    /// <summary>Adds a bulletin about a big win of the player.</summary>
    public virtual void CheckInsertSelfBull(long lWin)
    {
        if (lWin < BullProfiles.ms_lSelfShowMoney)
            return;
        m_listInsertBullMsg.Add(new CommBullMsgDef
        {
            cOtherType = OwnWin,
            iUserID = iUserID,
            iGameID = GlobeData.GetInstance().GetEnterServerInfo().iGameID,
            szImgUrl = szShowUrl,
            iShowID = iShowID,
            szBullContent = $"null !@ null ^&* {Tools.GetMonyString(lWin, 1, false)} ^&* null",
            szNickName = szShowUrl?.Length > ShortestUrl ? (szNickName ?? "").Split(' ')[0] : "",
        });
    }

    /// <summary>Replaces the first waiting bulletin by one about the player's own win.</summary>
    public void QueueOwnBulletin()
    {
        if (m_listInsertBullMsg is not [var own, ..])
            return;
        m_listInsertBullMsg.RemoveAt(0);
        if (m_listCommBullMsg.Count == 0)
            m_listCommBullMsg.Add(own);
        else
            m_listCommBullMsg[0] = own;
    }

    public virtual bool AllowInsertSelfBull() => BullProfiles.ms_iBullSwitch != 0 && szShowUrl?.Length > ShortestUrl;

    /// <summary>The integer part of the experience is the level. This does not add the experience.</summary>
    public virtual void CheckLevelUpNum(float fAddExp) => iLevelUpNum = (int)(fNowExp + fAddExp) - (int)fNowExp;

    public virtual int GetLevelUpNum() => iLevelUpNum;

    /// <summary>Ends a series of automatic spins "until bonus", because free games have begun.</summary>
    public void EndSpinsUntilBonus()
    {
        if (iAutoSpinTimes == Slot_Base_BottomPanel.SpinsUntilBonus)
            iAutoSpinTimes = 0;
    }

    public int GetUserType() => iLoginType;
    public long GetBetMultiple() => (long)iUnitBet * iBetNum;
    public long GetTotalBet() => GetTotalBet(iUnitBet, iBetNum);
    public long GetTotalBet(int iUnitBet, int iBetNum) => (long)iUnitBet * iBetNum * iLineNum;
    public long GetTotalPlayMoneyByBetIndex(int iBetIndex, int[] iBetScopes, int[] iBetPerReel) =>
        GetTotalBet(iBetScopes[iBetIndex], iBetPerReel[iBetIndex]);

    /// <summary>The game seconds until the next spin may start.</summary>
    public float GetReqResultWaitTime()
    {
        var wait = Slot_Base_CocosProfiles.GetInstance().GetInterval() - (Time.Real - m_lTickSpinTime);
        return wait <= 0 ? 0 : wait * Math.Max(1, Time.Scale);
    }

    /// <summary>Takes the player's data from the host's start record.</summary>
    protected void TakeLoginRecord()
    {
        var login = GlobeData.GetInstance().GetMobrixUserLoginData();
        iUserID = login.iUserID;
        szNickName = login.szNickName;
        szUserToken = login.szUserToken;
        iMoney = login.liMoney;
        iYBNum = login.liYBNum;
        iGemValue = login.iGemValue;
        iActiCoin = login.iActiCoin;
        fNowExp = login.fNowExp;
        iVipType = login.iVipType;
        iShowID = login.iShowID;
        szShowUrl = login.szHeadUrl;
        iTotalInfullNum = login.iTotalInfullNum;
        iGameID = login.iGameID;
        iShowAlmsMoney = login.iShowAlmsMoney;
        iRemainReliefTimes = login.iRemainReliefTimes;
        iSpeedUpFlag = login.iSpeedUpFlag;
        m_iSlotSkinId = login.iSlotSkinId;
        iLoginType = login.iLoginType;
        iClintLoginTime = Tools.GetTimeStamp();
    }
}
