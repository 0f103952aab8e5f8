using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using ProjectBase.Factory;
using Slot_Base;

namespace ProjectBase.Game.SCommon.Logic.VO;

/// <summary>A slot player: his bet, his free and automatic spins, and where the present spin stands.</summary>
public partial class S_PlayerNode : FactoryPlayerNode
{
    const int ShortestUrl = 4;
    const sbyte OwnWin = 3;

    /// <summary>The server's kind of round; the games know what it means.</summary>
    public int iGameType;

    // A total bet is unit × count × lines.
    public int iUnitBet, iBetNum, iLineNum;

    public int iFreeTotalRound;
    public long iFreeTotalWin;
    public int iFreeTimes;

    public int iMaxBetIndex, iMinBetIndex, iBetIndex;
    public int iAutoSpinTimes;

    /// <summary>The highest bet that the player may take; -1 when none is locked.</summary>
    public int iBetUnLockIndex = -1;

    public S_GameDefine.S_GameStatus pGameStatus = S_GameDefine.S_GameStatus.Idle;
    /// <summary>1 while the island game is being left.</summary>
    public int iGameStatus;
    public long m_lTotalBet;

    /// <summary>The last spin request: 1 free, 0 paid, -1 refused or stopped.</summary>
    public int m_iReqType;
    public bool m_bHandStop;
    public int m_iSlotSkinId;
    public int m_lLastReduceQualityTip = Prefs.GetInt("LastReduceQualityTip");
    public int m_iCurBuyGiftBagType;

    /// <summary>News of others' wins that wait to be shown, and of the player's own, which go first.</summary>
    public List<CommBullMsgDef> m_listCommBullMsg = [], m_listInsertBullMsg = [];

    /// <summary>Real time of the last result.</summary>
    public float m_lTickSpinTime;
    public TransToCocosData m_transToCocosData = new();
    public int iLevelUpNum;

    /// <summary>Queues a big win of the player as a bulletin, like those of others.</summary>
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

    /// <summary>The player's own win takes the place of the first bulletin that waits.</summary>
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

    /// <summary>Free games have begun, which is what "until bonus" was waiting for.</summary>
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

    /// <summary>Game seconds that the next spin still has to wait.</summary>
    public float GetReqResultWaitTime()
    {
        var wait = Slot_Base_CocosProfiles.GetInstance().GetInterval() - (Time.Real - m_lTickSpinTime);
        return wait <= 0 ? 0 : wait * Math.Max(1, Time.Scale);
    }

    /// <summary>Takes the player as the host handed him over.</summary>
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
