/*
 * Plays the end of a free game series as a chain of timed steps, each of which schedules the next
 * with SetNextDo. The chain leaves the timer twice: CountUp calls PlayYouWinNumEnd when the total
 * has been counted or skipped, and a click on the summary may come before its time-out. The return
 * to the main game happens behind the transition object, and the last step hands over to
 * CheckPlayCollectCoin. A step that fails to schedule its successor would stop the series from
 * ending.
 */
namespace Thunder;

/// <summary>
/// A series' end: the god takes off, the total is counted up, the storm clears, the eagle returns and the coins are collected.
/// </summary>
public partial class Torvax_EffectPanel
{
    const float PauseBeforeLightning = 0.4f, PauseBeforeSummary = 0.6f, PauseBeforeCount = 0.5f;
    const float PauseBeforeEagle = 0.9f, ClearingRestSeconds = 0.4f, PauseBeforeCoins = 0.8f;

    protected override void EndSeries()
    {
        PlayTorvaxFly();
        SlotUi.Sounds.StopBackGroundMusic();
        SetNextDo(PlayClosingLightning, PauseBeforeLightning);
    }

    void PlayClosingLightning()
    {
        SlotUi.Post(PlayAnimFreeGameBgLighting);
        SetNextDo(PlayYouWinAppear, PauseBeforeSummary);
    }

    void PlayYouWinAppear()
    {
        // The summary is filled while it is being prepared and activated last. The total starts at
        // "0" for the count, and clicks stay off until the count has ended.
        m_youWin.PlaySpiChousDuan();
        m_youWin.m_textYouWinNum.Text = "0";
        m_youWin.SetFreeTimes(Player.iFreeTotalRound);
        m_youWin.SetWordImgSpace(Player.iFreeTotalRound);
        m_youWin.SetWinNumTextScaleAndPos(Player.iFreeTotalWin);
        m_youWin.SetUnAllowClick();
        m_youWin.Object.Active = true;
        PlaySound(Torvax_SoundClip.torvax_rewards_start);
        SetNextDo(PlayYouWin, PauseBeforeCount);
    }

    void PlayYouWin()
    {
        var total = Player.iFreeTotalWin;
        PlaySound(Torvax_SoundClip.torvax_rewards_music);
        // A total of 0 has no counting sound, but CountUp still runs, because its callback
        // continues the chain.
        if (total > 0)
            PlaySound(Torvax_SoundClip.torvax_rewards_num);
        CountUp(m_youWin.m_textYouWinNum, total, PlayYouWinNumEnd);
    }

    void PlayYouWinNumEnd(bool isSkipped)
    {
        // A skipped count cuts the music short; a full one lets it play on. The counting sound
        // stops either way.
        if (isSkipped)
            StopSound(Torvax_SoundClip.torvax_rewards_music);
        StopSound(Torvax_SoundClip.torvax_rewards_num);
        m_youWin.PlayAnimYouWinNumLoopEnd();
        m_youWin.AllowClickOnTotal();
        SetNextDo(PlayYouWinEnd, BannerWaitSeconds);
    }

    /// <summary>The step that follows replaces the pending time-out.</summary>
    void ClickYouWin() => PlayYouWinEnd();

    void PlayYouWinEnd()
    {
        // Clicks go off first, so that a second one cannot start the transition again.
        m_youWin.SetUnAllowClick();
        PlayChangeToMainGame();
    }

    void PlayChangeToMainGame()
    {
        PlaySound(Torvax_SoundClip.torvax_trans_close);
        m_objChangeToMainGame.Active = true;
        SetNextDo(PlayChangeToMainGameUI, CoverSeconds);
    }

    void PlayChangeToMainGameUI()
    {
        // CoverSeconds have passed since the transition appeared, so the summary, the god and the
        // background change behind it.
        CloseYouWin();
        PlayTorvaxIdle();
        SlotUi.Post(PlayChangeGameTypeUI, MainGame);
        SetNextDo(PlayEagleEnter, PauseBeforeEagle);
    }

    void CloseYouWin()
    {
        m_youWin.Object.Active = false;
        SlotUi.Sounds.StopAllEffectSound();
    }

    void PlayEagleEnter()
    {
        SlotUi.Post(Torvax_GameDefine.PlayEagleEnter);
        PlayTorvaxLookEagle();
        SetNextDo(PlayChangeToMainGameEnd, ClearingRestSeconds);
    }

    void PlayChangeToMainGameEnd()
    {
        m_objChangeToMainGame.Active = false;
        SetNextDo(CheckPlayCollectCoin, PauseBeforeCoins);
    }
}
