/*
 * Runs the steps after a spin as timed calls, each scheduling its successor with SetNextDo. A
 * finished series goes from EndSeries through the count and the closing of the summary to
 * CheckPlayCollectCoin, while other spins go on to CheckUseModeHelp. The coin flight is a separate
 * chain from PlayCollectCoin to PlayCollectCoinEnd, and m_lCollectCoinNum carries its amount
 * between the steps.
 */
namespace Characters;

/// <summary>
/// The end of a spin. After a series' last one its total is counted up, and the character sends the coins to the top bar.
/// </summary>
public partial class WQ_EffectPanel
{
    const float PauseBeforeCount = 0.6f, SummaryWaitSeconds = 4, SummaryLeaveSeconds = 0.3f;
    const float PauseBeforeCoins = 0.5f, PauseWithoutCoins = 0.8f, CoinFlightSeconds = 1.4f, CoinRestSeconds = 1.6f;

    SceneObject m_objCollectCoin;

    public override void InitCollectCoin() => m_objCollectCoin = Load("WQ_Eff_CollectCoin", m_ObjCoinReference);

    public override void PlayCollectCoin(long lNum)
    {
        m_lCollectCoinNum = lNum;
        m_objCollectCoin.Active = true;
        PlaySound(WQ_SoundClip.pepo_rewards_money);
        SetNextDo(StartRefreshCoinNum, CoinFlightSeconds);
    }

    public override void PlayCollectCoinEnd()
    {
        m_objCollectCoin.Active = false;
        base.PlayCollectCoinEnd();
    }

    /// <summary>
    /// Also runs right after the transition into free games, where games are still left, so it
    /// passes on to CheckUseModeHelp, which then offers nothing.
    /// </summary>
    protected override void CheckPlayYouWin()
    {
        if (Player.IsFreeGame && Player.iFreeTimes < 1)
            EndSeries();
        else
            CheckUseModeHelp();
    }

    protected override void EndSeries()
    {
        SlotUi.Sounds.StopBackGroundMusic();
        PlaySound(WQ_SoundClip.pepo_rewards_appear);
        PlaySound(WQ_SoundClip.pepo_youwin);
        m_youWin.PlayYouWinAppear(Player.iFreeTotalRound);
        SetNextDo(PlayYouWinNum, PauseBeforeCount);
    }

    void PlayYouWinNum()
    {
        // A total of 0 skips only the rolling sound; the count still runs, because its end leads
        // to the next step.
        if (Player.iFreeTotalWin > 0)
            PlaySound(WQ_SoundClip.pepo_rewards_num);
        CountUp(m_youWin.m_textYouWinNum, Player.iFreeTotalWin, PlayYouWinNumEnd, skipBegin: 0);
    }

    void PlayYouWinNumEnd(bool isSkipped)
    {
        StopSound(WQ_SoundClip.pepo_rewards_num);
        PlaySound(WQ_SoundClip.pepo_rewards_stop);
        m_youWin.AllowClickOnTotal();
        SetNextDo(PlayYouWinDisAppear, SummaryWaitSeconds);
    }

    /// <summary>Closes the summary at once. The next step replaces the pending time-out.</summary>
    void ClickYouWin() => PlayYouWinDisAppear();

    void PlayYouWinDisAppear()
    {
        // Clicks go off first, so that a second one can't restart the closing while the summary
        // leaves.
        m_youWin.SetUnAllowClick();
        SlotUi.Post(PlayChangeGameTypeUI, MainGame);
        m_youWin.PlayYouWinDisAppear();
        SetNextDo(PlayYouWinEnd, SummaryLeaveSeconds);
    }

    void PlayYouWinEnd()
    {
        // Must come before the character's reaction below, or it would cut off the voice that
        // starts there.
        SlotUi.Sounds.StopAllEffectSound();
        m_youWin.Object.Active = false;
        PlayMusic(MainGame);
        var hasWon = Player.iFreeTotalWin > 0;
        if (hasWon)
            m_mainModel.CollectCoinCallModel();
        SetNextDo(CheckPlayCollectCoin, hasWon ? PauseBeforeCoins : PauseWithoutCoins);
    }

    void StartRefreshCoinNum()
    {
        // The amount is posted 1.4 seconds after the coins appear, and they are hidden 1.6 seconds
        // later, 3 seconds in all.
        SlotUi.Post(S_GameDefine.COLLECTCOIN, m_lCollectCoinNum);
        SetNextDo(PlayCollectCoinEnd, CoinRestSeconds);
    }
}
