/*
 * Writes server notices and inside messages into the current player node. The entry notice must
 * come first, because it sets Fight, and game notices are refused without it. Game notices then
 * wait in a queue whose head is the one in play. ReleaseNotices drops the head once no cluster
 * waits, and takes the next notice or sends the held request.
 */
using ProjectBase.Game.SCommon.Logic;
using static PelmaRosk.YR_FactoryMessage;

namespace PelmaRosk;

/// <summary>Keeps the round's state from the server's notices. A win joins the money when the player has seen it.</summary>
public class YR_GameLogicCommand : Slot_Active_LogicCommand
{
    static YR_PlayerNode Player => YR_PlayerNode.Current;

    public override void CallBackAuthenResOK() => YR_GameController.GetInstance().InitAllMsgForwardCenter();

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        switch (iMsgType)
        {
            case BASE_INFO_NOTICE_MSG: HandleBaseInfoNotice(pMsg); break;
            case GAME_INFO_NOTICE_MSG: HandleGameInfoNotice(pMsg); break;
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    /// <summary>
    /// A case whose guard fails goes on to the base class, as do monster animations other than
    /// death.
    /// </summary>
    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        var player = Player;
        switch (strMsgType)
        {
            case PlayEliminateItem when player.IsSearchDue && player.IsGateOpen:
                YR_GlobalParams.EliminateLogic();
                break;
            case PlayInitAllMonster: player.SetMonsterDieNum(); break;
            case PlayMonsterAnim when ((object[])msgContent)[1] is YR_MonsterController.AnimName.death:
                player.m_iMonsterDieNum++;
                break;
            // Set outright rather than added to, since some deaths may already have been counted
            // one by one.
            case AllMonsterDie: player.m_iMonsterDieNum = MonsterCount; break;
            case PlayJPNum: player.SetBonusMul(); break;
            case RefreshData: BeginGroup(); break;
            case ReqNextRound: player.NoteLastRound(); break;
            case PlayGetFree: BeginFreeGames(); break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    void HandleBaseInfoNotice(byte[] message)
    {
        // Fight is set by the first entry notice, so it tells here that a round is already under
        // way. Taking another would overwrite it.
        if (Player.Fight != null)
        {
            LoseLink("A second entry notice");
            return;
        }
        if (!TryDecode(message, NoticeChecks.IsPlayable, out BaseInfoNoticeDef entry))
            return;
        SetBaseInfoBase(entry.baseInfoBase);
        YR_GameProfiles.SetProfiles(entry.iSkillHarm);
        BattleEntry.Take(entry, Player);
        S_HistoryBigWin.ReadHistoryInfo(Player.iUserID);
    }

    void HandleGameInfoNotice(byte[] message)
    {
        if (!TryDecode(message, notice => Player.Fight != null && NoticeChecks.IsPlayable(notice), out GameInfoNoticeDef notice))
            return;
        var player = Player;
        player.m_bStart = false;
        player.m_lisGameInfoNoticeDef.Add(notice);
        // The result is handed over on arrival, even when the notice itself has to queue.
        TakeResult(notice.lTotalWin + notice.lJPValue, notice.fAddExp);
        // The earlier notice is still in play at the head; this one is taken when ReleaseNotices
        // reaches it.
        if (player.m_lisGameInfoNoticeDef.Count > 1)
        {
            Log.Error("A result came while the one before was still queued");
            return;
        }
        TakeFirstNotice();
        // A board that leaves no cluster waiting gives up its place now instead of at the next
        // tick.
        ReleaseNotices();
    }

    /// <summary>A notice stays queued while clusters wait. Then those behind it are taken in their order.</summary>
    public override void UpdateFiftyMs()
    {
        base.UpdateFiftyMs();
        ReleaseNotices();
    }

    void ReleaseNotices()
    {
        var queue = Player.m_lisGameInfoNoticeDef;
        if (queue.Count == 0 || Player.m_iWaitEliminateCount > 0)
            return;
        // The head was taken earlier and is finished. With A and B queued, A goes, B is taken, and
        // B stays as the new head until its own clusters are used up.
        queue.RemoveAt(0);
        if (queue.Count > 0)
            TakeFirstNotice();
        else
            YR_GameSendMsg.SendHeldRequest();
    }

    void TakeFirstNotice()
    {
        var player = Player;
        player.m_bIsGetFree = false;
        player.SetMsgData();
        // A refill keeps these counts, so links add up over the whole cascade.
        if (player.m_iMsgFill == NewSpin)
            player.m_iCurScatterNum = player.m_iCurLinkNum = player.m_iCalculateLinkNum = 0;
        // Without a jackpot, the spin has another board to come if a position is flagged or the
        // free fill has no empty cell. The win is announced just when the spin is over, so that it
        // is reported as one sum.
        var goesOn = player.m_lJpValue == 0 && (player.m_iPosFlags.Any(flag => flag > 0) || !player.m_iFreeFillItems.Contains(EmptyCell));
        if (!goesOn)
            CheckInsertBullMsg(player.m_lAllWin + player.m_lJpValue);
    }

    static void BeginGroup()
    {
        var player = Player;
        player.m_lJpValue = player.m_lBonusBaseValue = 0;
        player.SetBonusMul(0);
        player.SetHitPoints(player.m_iMaxMonsterHps);
    }

    static void BeginFreeGames()
    {
        var player = Player;
        if (player.m_lJpValue > 0)
        {
            player.m_iScatterNum = 0;
            // After a jackpot the type is switched to free games here; otherwise it stays as it
            // is.
            player.iGameType = (int)GAME_TYPE.GAME_TYPE_FREE;
        }
        player.EndSpinsUntilBonus();
    }
}
