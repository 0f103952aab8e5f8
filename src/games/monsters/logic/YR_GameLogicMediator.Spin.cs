/*
 * Leads a spin from the fall of the old board to its final win. StartSpin drops the old board,
 * GetNewGame sends the request, and HandleNetGameInfoNotice lets the answer fall in. When the last
 * column stops, PlayEliminateItem is posted, and its handler plays the clusters through BeginStep,
 * starts a free elimination, or closes the spin through EndSpin. ItemPadding then moves the refill
 * in, and the search begins again. The steps share flags on the player node, above all
 * IsSearchDue, which is cleared when a search starts so that a board isn't played twice.
 */
using static PelmaRosk.Messaging;
using static PelmaRosk.YR_FactoryMessage;
using static S_GameDefine;
using static Slot_Base.SlotUi;

namespace PelmaRosk;

/// <summary>The road of a spin: the old board falls out, the request leaves, and each board that comes to rest is searched.</summary>
public partial class YR_GameLogicMediator
{
    const float SpinTipDelay = 1.5f, NetLateSeconds = 1, WinRollSeconds = 0.3f;

    /// <summary>A win of this many total bets or more has a richer sound.</summary>
    const int MidWin = 6;

    bool HandleSpinMsg(string key, object content)
    {
        switch (key)
        {
            case STOPSPIN:
                m_bottomPanel.ShowStopBtn(StopGrey);
                m_gamePanel.SetHandStop();
                break;
            case StopRoll:
                m_bottomPanel.ShowStopBtn(StopGrey);
                // Columns count from 0, so the last one sends Columns - 1. Earlier columns only
                // grey the button, because the board can't be searched while others still roll.
                if ((int)content == Columns - 1)
                    Post(PlayEliminateItem);
                break;
            case AllFallDownStop: HandleInsideAllFallDownStop(); break;
            case GetNewGame: YR_GameSendMsg.SendStartGameReq(Player.m_iReqType); break;
            case ReqNextRound:
                // The timer starts before the request leaves, and HandleNetGameInfoNotice ends it
                // when the board arrives.
                m_effectPanel.SetTimerOfNet(NetLateSeconds);
                YR_GameSendMsg.SendStartGameReq(Player.iGameType);
                break;
            case CheckReqNextSpin:
                // Cleared before the check, since the next board hasn't come yet.
                // HandleNetGameInfoNotice sets it to true again.
                Player.m_bReceptionMsg = false;
                m_effectPanel.CheckReqNextSpin();
                break;
            case PlayEliminateItem: HandleInsidePlayEliminateItem(); break;
            // A content other than the int 0 or 1 matches neither case, falls to the default and
            // counts as not handled.
            case WaitGameStateCanEliminate when content is 0: m_gamePanel.WaitGameCanEliminate(); break;
            case WaitGameStateCanEliminate when content is 1: m_gamePanel.WaitGameCanEliminate2(); break;
            case SetGameCurState: Player.m_iCurGameState = (int)content; break;
            case CheckNextRound: m_gamePanel.FillCallBack(); break;
            case ItemPadding: HandleInsideItemPadding(); break;
            case ReturnResIcon: m_gamePanel.ReturnResIcon(); break;
            case SetStopBtn: m_bottomPanel.ShowStopBtn((int)content); break;
            case CleanWaitInvoke: m_gamePanel.CleanWait(); break;
            case TakeNextRound: BringPresetBoard(); break;
            case ReqAutoSpin: HandleInsideReqAutoSpin(); break;
            case CheckBigWin: m_highEffectPanel.CheckBigWin((long)content); break;
            case PlayCoinByPrizeLine:
                var (win, isJackpot) = Pair<long, bool>(content);
                HandleInsideCheckWinNum(win, isJackpot);
                break;
            case AddGold: TopBar.SetMoneyGold(Player.NoteMoney((long)content)); break;
            case COLLECTCOIN: m_topPanel.SetGoldRollAdd(Player.NoteMoney(Player.iFreeTotalWin), RollTime); break;
            default: return false;
        }
        return true;
    }

    protected override void StartSpin(int requestType)
    {
        // The old board is leaving, so a late PlayEliminateItem must not search it.
        Player.IsSearchDue = false;
        m_gamePanel.ReturnResIcon();
        m_gamePanel.FallDownStart();
        m_bottomPanel.ShowFreeTimes(requestType == SpinRequest.Free);
    }

    /// <summary>Shows the tip after a moment, so that the last win can still be read.</summary>
    protected override void ShowSpinTip()
    {
        // While the tip is already waiting, a further call doesn't set it again.
        if (!m_effectPanel.FindAction(ShowSpinTipNow))
            m_effectPanel.SetNextAction(ShowSpinTipNow, SpinTipDelay);
    }

    void ShowSpinTipNow()
    {
        // A spin that was stopped by hand may be over by now.
        if (!Player.IsAtRest)
            base.ShowSpinTip();
    }

    protected override void EndRun()
    {
        var player = Player;
        // The tip for a lost spin needs a run that is over, no win of either kind and a last board
        // that came from a new spin. After a refill it isn't shown.
        if (player is { m_bStart: false, m_lTotalWin: 0, iFreeTotalWin: 0, m_iMsgFill: NewSpin })
            m_bottomPanel.ShowTips(NoWinTip);
        m_bottomPanel.ShowFreeTimes(false);
        m_bottomPanel.AllColor();
    }

    /// <summary>
    /// Drops the board for a random preset one without asking the server. The flag m_bIsChangeZero
    /// tells HandleInsideAllFallDownStop to fill in that board once the old one is gone.
    /// </summary>
    void BringPresetBoard()
    {
        Player.IsSearchDue = false;
        Player.m_bIsChangeZero = true;
        Player.m_iResults = YR_TableItem.GetRandomResult();
        m_gamePanel.FallDownStart();
    }

    void HandleInsideAllFallDownStop()
    {
        var player = Player;
        // The preset board needs no request, so this branch sets the wins to 0, fills the board
        // and returns before the check for a new game.
        if (player.m_bIsChangeZero)
        {
            player.m_lLastTotalWin = player.m_lAllWin = 0;
            player.m_bIsChangeZero = false;
            player.ShowsPresetBoard = true;
            m_gamePanel.ReturnResIcon();
            m_gamePanel.FillDownStart();
            return;
        }
        // With a jackpot pending and no free games, the new game isn't checked for here. A jackpot
        // of 0, or free games in hand, lets the check run.
        if (player.m_lJpValue == 0 || player.HasFreeGames)
            m_effectPanel.CheckReqNewGame();
        Slot_Base_SpeedUp.GetInstance().BuryPoint();
    }

    /// <summary>Handles a new board. A refill doesn't fall in yet, but when the clusters of the board on the screen are gone.</summary>
    void HandleNetGameInfoNotice()
    {
        var player = Player;
        player.m_bReceptionMsg = true;
        player.ShowsPresetBoard = false;
        // The flag is used up by this one answer, which only starts Leo's animation. A refill
        // enters neither branch and just ends the network timer.
        if (player.m_bFreeEliminate)
        {
            player.m_bFreeEliminate = false;
            Leo.PlayAnimLeo(nameof(LeoAnimName.xiaochu0301));
        }
        else if (player.m_iMsgFill == NewSpin)
        {
            TopBar.SetBaseWinGold();
            m_gamePanel.FillDownStart();
            m_effectPanel.CheckAttachActCoin();
        }
        m_effectPanel.CloseOrCancelNetLate();
    }

    public override void AllRollStop()
    {
        base.AllRollStop();
        m_effectPanel.AllRollStop();
    }

    /// <summary>Plays the clusters that the command has just found, or ends the spin when there are none.</summary>
    void HandleInsidePlayEliminateItem()
    {
        var player = Player;
        // PlayEliminateItem can be posted from several places, such as the last column's stop and
        // the monsters' entrance. Whichever comes when no search is due is dropped.
        if (!player.IsSearchDue)
            return;
        // IsSearchDue stays true on this way out, so a later PlayEliminateItem can still search
        // the board.
        if (!m_gamePanel.GetGameCanEliminate())
        {
            m_gamePanel.WaitGameCanEliminate2();
            return;
        }
        player.IsSearchDue = false;
        m_gamePanel.CleanWait();
        m_bottomPanel.ShowStopBtn(StopGrey);
        // The order matters: clusters are played first, a free elimination comes only on a board
        // without clusters, and the spin ends when there is neither.
        if (player.lisEliminateItmes.Count > 0)
            BeginStep();
        else if (YR_GlobalParams.IsFreeEliminate())
            m_effectPanel.PlayFreeEliminate([.. player.m_iFreeFillItems.Select(cell => player.m_pResultIcon[cell].Object.Position)]);
        else
            EndSpin();
    }

    /// <summary>The next board is asked for while this one plays, unless this one fells the boss.</summary>
    void BeginStep()
    {
        var player = Player;
        // Only the first board of a paid spin asks for the bottom bar to be cleared. Refills leave
        // the flag alone, so their wins add up.
        if (player.m_iMsgFill == NewSpin && !player.IsFreeGame)
            player.m_bIsClearRound = true;
        if (player.m_lJpValue == 0)
            Post(CheckReqNextSpin);
        else
            player.NoteBoardOnScreen();
        m_effectPanel.PlayMainLineEff();
    }

    /// <summary>Ends the spin. Added free games are shown first, and the win follows them.</summary>
    void EndSpin()
    {
        var player = Player;
        // Returning before TakeSpinWin leaves the win untaken, so it can still be shown after the
        // added games.
        if (player.IsFreeGame && player.m_iFreeAddNum > 0)
        {
            m_highEffectPanel.ShowFreeAdd();
            return;
        }
        m_effectPanel.SetCombo(false, player.m_iCurLinkNum);
        m_highEffectPanel.CheckBigWin(player.TakeSpinWin());
    }

    void HandleInsideItemPadding()
    {
        m_bottomPanel.ShowStopBtn(StopGrey);
        // When a jackpot is due and the boss has no health left, no refill moves in. With a
        // jackpot due but the boss at, say, 10 health, the refill still comes.
        if (Player.m_lJpValue <= 0 || m_gamePanel.GetMonsterHp(YR_GamePanel.BossSlot) > 0)
            m_gamePanel.FillOffsetStart();
    }

    /// <summary>Counts a board's win up on the bottom bar.</summary>
    void HandleInsideCheckWinNum(long lWinNum, bool bIsJp)
    {
        var player = Player;
        if (lWinNum <= 0)
            return;
        // With a total bet of 100 the limit is 600: a win of 599 gets the small sound, 600 the
        // richer one. A jackpot gets neither here.
        if (!bIsJp)
            PlaySound(lWinNum < MidWin * player.m_lTotalBet ? S_SoundClip.slot_base_smallwin : S_SoundClip.slot_base_midwin);
        // The bar is cleared at the first win, not at the start of the spin. Wins of 200 and then
        // 150 in one paid spin show 0, 200 and 350.
        if (player.m_bIsClearRound)
            m_bottomPanel.ShowGold(0);
        player.m_bIsClearRound = false;
        m_bottomPanel.SetGoldRollAdd(lWinNum, WinRollSeconds);
        if (player.IsFreeGame)
            player.m_lFreeRoundTotalWin += lWinNum;
    }

    void HandleInsideReqAutoSpin()
    {
        var player = Player;
        // Free games that were won but not begun are celebrated first. When none are left but the
        // player still has the free state, the summary is prepared. In other cases, such as 5 left
        // in a running series, the next spin is requested.
        if (player.iFreeTimes > 0 && !player.IsFreeGame)
            Post(PlayGetFree);
        else if (player.iFreeTimes == 0 && player.HasFreeGames)
            m_effectPanel.PlayFreeYouWinBefor();
        else
            RequestNextSpin();
    }

    void RequestNextSpin()
    {
        var next = Slot_Base_EffectPanel.NextSpinType();
        // A paid spin starts with fresh hit texts. When no spin follows, the boss idles, but only
        // after a hero's attack and while a monster is still alive.
        if (next == SpinRequest.Paid)
            m_gamePanel.InitHitText();
        else if (next == SpinRequest.None && Player.IsHeroAttack() && Player.m_iMonsterDieNum < MonsterCount)
            PostPair(PlayMonsterAnim, BossIndex, YR_MonsterController.AnimName.idle03);
        // The type is posted even when it is None, so the receiver of AUTOSPIN also learns that no
        // spin follows.
        Post(AUTOSPIN, next);
    }
}
