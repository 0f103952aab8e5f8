/*
 * Carries the round from the award check to the next spin. CheckPlayLevelUpEnd enters at
 * CheckPlayGetFree; most steps name their successor with SetNextDo, which CheckNextDo runs later
 * from OnFrame. With enough scatters the chain first shows the award or the extra spins, and in a
 * free game it then goes through the marks. The paths meet in CheckPlayYouWin, which asks for the
 * next spin or plays the summary.
 */
using static Slot_Base.SlotUi;
using static Wolf.DVNL_GameDefine.DVNL_SoundClip;

namespace Wolf;

/// <summary>The award of free spins, more of them, and their summary.</summary>
public partial class DVNL_EffectPanel
{
    // The steps' lengths in seconds, in their order.
    const float BeforeScatterPay = 0.9f, ScatterPay = 4, ScatterPayAgain = 2;
    const float AwardAppears = 1, AwardWaits = 10, AwardLeaves = 0.3f, NightFalls = 3.2f, BeforeMarks = 0.5f;
    const float MoreSpinsShow = 2.2f, MoreSpinsCount = 1.3f;
    const float BeforeSummary = 1, SummaryWaits = 3.5f, SummaryLeaves = 0.5f;

    public bool IsGetFreeGame() => Player.m_iScatterNum >= ScattersNeeded(Player.iGameType);

    void CheckPlayGetFree()
    {
        if (IsGetFreeGame())
            SetNextDo(DelayPlayScatterPay, BeforeScatterPay);
        else
            CheckPlayGetFreeEnd();
    }

    void DelayPlayScatterPay()
    {
        var again = Player.IsFreeGame;
        var seconds = again ? ScatterPayAgain : ScatterPay;
        Post(PLAYWOLFPAY);
        // Removes the line frames only; the scatters stay, since ClearLineAndLineSymbol passes
        // over them.
        ClearLineAndLineSymbol();
        PlayScatterPay(seconds);
        PlaySound(again ? dvnl_scatter_pay_0 : dvnl_scatter_pay);
        // The wait equals the length of the scatters' pay animation, 2 seconds in a free game and
        // 4 otherwise, so the next step comes as they return to their layer.
        SetNextDo(again ? PlayGetFreeAgain : PlayGetFree, seconds);
    }

    void CheckPlayGetFreeEnd()
    {
        if (Player.IsFreeGame)
            CheckPlayGridLevelOne();
        else
            CheckPlayYouWin();
    }

    void PlayGetFree()
    {
        Show(true, m_getFree);
        Post(PLAYWOLFDISAPPEAR, AfterAward);
        PlayMusic(FreeGame);
        m_getFree.OpenGetFreeAnimator();
        PlaySound(dvnl_free_enter);
        m_getFree.SetUnAllowClick();
        SetNextDo(AllowGetFreeClick, AwardAppears);
    }

    void AllowGetFreeClick()
    {
        m_getFree.SetAllowClick();
        SetNextDo(ClickGetFree, AwardWaits);
    }

    /// <summary>
    /// Reached by a click or by the timeout set in AllowGetFreeClick. Clicks are barred again here,
    /// so that a second one does not start the step anew.
    /// </summary>
    void ClickGetFree()
    {
        PlaySound(dvnl_free_confirm);
        m_getFree.PlayAnimDisappear();
        m_getFree.SetUnAllowClick();
        SetNextDo(SwitchToNight, AwardLeaves);
    }

    void SwitchToNight()
    {
        Post(SWITCHTOFREEGAMEBG);
        PlaySound(dvnl_free_guochang);
        SetNextDo(CloseGetFree, NightFalls);
    }

    void CloseGetFree()
    {
        m_getFree.CloseGetFreeAnimator();
        Show(false, m_getFree);
        Post(PLAYCHANGEGAMETYPEUI, FreeGame);
        SetNextDo(CheckPlayGridLevelOne, BeforeMarks);
    }

    void PlayGetFreeAgain()
    {
        m_getFreeAgain.Active = true;
        PlaySound(dvnl_getfreeagain);
        Post(PLAYWOLFDISAPPEAR, AfterAward);
        SetNextDo(CountNewFreeSpins, MoreSpinsShow);
    }

    void CountNewFreeSpins()
    {
        Post(REFRESHFREETIMES);
        SetNextDo(CloseGetFreeAgain, MoreSpinsCount);
    }

    void CloseGetFreeAgain()
    {
        Post(PLAYWOLFDISAPPEAR, AfterAward);
        m_getFreeAgain.Active = false;
        // Rejoins the path of a free spin that won no more spins, 2.2 + 1.3 = 3.5 seconds after
        // the card appeared.
        SetNextDo(CheckPlayGetFreeEnd, BeforeMarks);
    }

    /// <summary>The end of every spin's steps: the next spin, or after the last free one the summary.</summary>
    void CheckPlayYouWin()
    {
        if (!Player.IsLastFreeSpin)
        {
            CheckReqNextSpin();
            return;
        }
        Sounds.StopBackGroundMusic();
        // Empties the lists of marks and houses; a mark left in them would make CheckPlayGridLevel
        // pass over that cell in the next free game.
        ForgetHouses();
        SetNextDo(PlayYouWin, BeforeSummary);
    }

    void PlayYouWin()
    {
        m_wolfBlow.PlayWolfDisappear();
        m_youWin.SetFreeTimes(Player.iFreeTotalRound);
        Show(true, m_youWin);
        PlaySound(dvnl_youwin_start);
        PlaySound(dvnl_youwin_result);
        PlaySound(dvnl_youwin_num);
        m_youWin.OpenYouWinAnimator();
        m_youWin.SetUnAllowClick();
        m_youWin.SetYouWinNumTextScaleAndPos(Player.iFreeTotalWin);
        CountUp(m_youWin.m_textYouWinNum, Player.iFreeTotalWin, PlayYouWinNumEnd);
    }

    void PlayYouWinNumEnd(bool bSkip)
    {
        m_youWin.AllowClickOnTotal();
        m_youWin.PlayYouWinNumBurst();
        Sounds.StopAllEffectSound();
        PlaySound(dvnl_youwin_stop);
        // The longer of the two waits holds: with a TotalStandSeconds of 5 it is 5, with 2 it is
        // 3.5. A click leads to the same step.
        SetNextDo(ClickYouWin, Math.Max(SummaryWaits, TotalStandSeconds));
    }

    void ClickYouWin()
    {
        m_youWin.PlayYouWinDisappear();
        m_youWin.SetUnAllowClick();
        PlaySound(dvnl_free_confirm);
        Post(SWITCHTOMAINGAMEBG);
        SetNextDo(CloseYouWin, SummaryLeaves);
    }

    void CloseYouWin()
    {
        m_youWin.CloseYouWinAnimator();
        Show(false, m_youWin);
        Post(PLAYCHANGEGAMETYPEUI, MainGame);
        Sounds.StopAllEffectSound();
        // After the summary the chain goes on with CheckPlayCollectCoin instead of asking for the
        // next spin here.
        CheckPlayCollectCoin();
    }
}
