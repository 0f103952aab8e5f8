/*
 * Closes a series of free games with the summary card. PlayYouWinAppear starts two things side by
 * side: the count, which ends in PlayYouWinNumEnd, and a timer for PlayYouWin. Once counted, a tap
 * or the 4 second wait reaches PlayYouWinEnd, which hides the card, plays the cut to day and
 * finally leads to CheckPlayCollectCoin.
 */
namespace Game_Logic.Zestorine.View.Panel;

/// <summary>The end of a spin. After a series' last one its total is counted up, night turns to day, and the coins are collected.</summary>
public partial class ZQ_EffectPanel
{
    const float SummaryAppearSeconds = 0.85f;
    const float CutToDayRestSeconds = 0.4f, PauseBeforeCoins = 0.8f;

    protected override void EndSeries() => PlayYouWinAppear();

    void PlayYouWinAppear()
    {
        SlotUi.Sounds.StopBackGroundMusic();
        m_youWin.m_textYouWinNum.Text = "0";
        m_youWin.SetFreeTimes(Player.iFreeTotalRound);
        m_youWin.SetUnAllowClick();
        m_youWin.OpenYouWinAnimator();
        m_youWin.Object.Active = true;
        CountUp(m_youWin.m_textYouWinNum, Player.iFreeTotalWin, PlayYouWinNumEnd);
        SetNextDo(PlayYouWin, SummaryAppearSeconds);
    }

    void PlayYouWin()
    {
        m_youWin.CloseYouWinAnimator();
        // Sized by the final total, not the number still counting, and with the animator off so
        // that no running state overwrites the scale.
        m_youWin.SetYouWinNumTextScaleAndPos(Player.iFreeTotalWin);
        PlaySound(ZQ_SoundClip.zq_freereward_appear);
    }

    /// <summary>
    /// A skipped count and a finished one are treated alike.
    /// </summary>
    void PlayYouWinNumEnd(bool isSkipped)
    {
        StopSound(ZQ_SoundClip.zq_freereward_appear);
        m_youWin.AllowClickOnTotal();
        SetNextDo(PlayYouWinEnd, AwardWaitSeconds);
    }

    void ClickYouWin()
    {
        m_youWin.OpenYouWinAnimator();
        m_youWin.PlayAniDisappear();
        PlayYouWinEnd();
        // Played last, because ending the summary stops all sounds.
        PlaySound(ZQ_SoundClip.zq_btn_click);
    }

    void PlayYouWinEnd()
    {
        m_youWin.SetUnAllowClick();
        PlayChangeToMainGame();
    }

    void PlayChangeToMainGame()
    {
        // Closing stops all effect sounds, so it has to come before PlayCut starts the
        // transition's.
        CloseYouWin();
        PlayCut("zq_anim_to_day");
        SetNextDo(PlayChangeToMainGameUI, CutCoverSeconds);
    }

    void CloseYouWin()
    {
        m_youWin.Object.Active = false;
        SlotUi.Sounds.StopAllEffectSound();
    }

    void PlayChangeToMainGameUI()
    {
        SlotUi.Post(PLAYCHANGEGAMETYPEUI, MainGame);
        SetNextDo(PlayChangeToMainGameEnd, CutToDayRestSeconds);
    }

    void PlayChangeToMainGameEnd()
    {
        m_objFgCut.Active = false;
        SetNextDo(CheckPlayCollectCoin, PauseBeforeCoins);
    }
}
