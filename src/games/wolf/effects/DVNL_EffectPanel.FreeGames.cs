using static Slot_Base.SlotUi;
using static Wolf.DVNL_GameDefine.DVNL_SoundClip;

namespace Wolf;

/// <summary>The award of free spins, more of them, and their summary.</summary>
public partial class DVNL_EffectPanel
{
    /// <summary>Seconds of a counted-up prize, and from when on a touch ends the counting.</summary>
    const float CountSeconds = 8, CountSkipFrom = 3;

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
        ClearLineAndLineSymbol();
        PlayScatterPay(seconds);
        WolfSounds.Play(again ? dvnl_scatter_pay_0 : dvnl_scatter_pay);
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
        WolfSounds.PlayMusic(FreeGame);
        m_getFree.OpenGetFreeAnimator();
        WolfSounds.Play(dvnl_free_enter);
        m_getFree.SetUnAllowClick();
        SetNextDo(AllowGetFreeClick, AwardAppears);
    }

    void AllowGetFreeClick()
    {
        m_getFree.SetAllowClick();
        SetNextDo(ClickGetFree, AwardWaits);
    }

    void ClickGetFree()
    {
        WolfSounds.Play(dvnl_free_confirm);
        m_getFree.PlayAnimDisappear();
        m_getFree.SetUnAllowClick();
        SetNextDo(SwitchToNight, AwardLeaves);
    }

    void SwitchToNight()
    {
        Post(SWITCHTOFREEGAMEBG);
        WolfSounds.Play(dvnl_free_guochang);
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
        WolfSounds.Play(dvnl_getfreeagain);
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
        ForgetHouses();
        SetNextDo(PlayYouWin, BeforeSummary);
    }

    void PlayYouWin()
    {
        m_wolfBlow.PlayWolfDisappear();
        m_youWin.SetFreeTimes(Player.iFreeTotalRound);
        Show(true, m_youWin);
        WolfSounds.Play(dvnl_youwin_start);
        WolfSounds.Play(dvnl_youwin_result);
        WolfSounds.Play(dvnl_youwin_num);
        m_youWin.OpenYouWinAnimator();
        m_youWin.SetUnAllowClick();
        m_youWin.SetYouWinNumTextScaleAndPos(Player.iFreeTotalWin);
        CountUp(m_youWin.m_textYouWinNum, Player.iFreeTotalWin, PlayYouWinNumEnd);
    }

    void CountUp(Text text, long amount, LoopNumberCallBack done) =>
        Run(LoopNumber(0, amount, CountSeconds, text, done, 0, CountSkipFrom, CountSeconds));

    void PlayYouWinNumEnd(bool bSkip)
    {
        m_youWin.SetAllowClick();
        m_youWin.PlayYouWinNumBurst();
        Sounds.StopAllEffectSound();
        WolfSounds.Play(dvnl_youwin_stop);
        SetNextDo(ClickYouWin, SummaryWaits);
    }

    void ClickYouWin()
    {
        m_youWin.PlayYouWinDisappear();
        m_youWin.SetUnAllowClick();
        WolfSounds.Play(dvnl_free_confirm);
        Post(SWITCHTOMAINGAMEBG);
        SetNextDo(CloseYouWin, SummaryLeaves);
    }

    void CloseYouWin()
    {
        m_youWin.CloseYouWinAnimator();
        Show(false, m_youWin);
        Post(PLAYCHANGEGAMETYPEUI, MainGame);
        Sounds.StopAllEffectSound();
        CheckPlayCollectCoin();
    }

    void CheckPlayCollectCoin()
    {
        if (Player.iFreeTotalWin > 0)
            PlayCollectCoin(Player.iFreeTotalWin);
        else
            PlayCollectCoinEnd();
    }

    public override void PlayCollectCoinEnd() => CheckReqNextSpin();
}
