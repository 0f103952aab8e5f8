namespace Slot_Base;

/// <summary>
/// The steps that the line and cascade games take alike: activity coins, big win, level-up, and the end of a free series.
/// </summary>
public abstract class SlotGameEffectPanel : Slot_Base_EffectPanel
{
    protected const float ActCoinScale = 0.8f;

    const float ActCoinFlightSeconds = 1.15f;

    /// <summary>Seconds in which a prize is counted up, and from when on a touch ends the counting.</summary>
    const float CountSeconds = 8, CountSkipBegin = 3;

    protected static ScenodePoolContain Pool => ScenodePoolContain.GetInstance();

    protected virtual float PauseAfterBigWin => 0;

    public abstract void PlayMusic(int gameType);

    public override void PlayBigWinEnd()
    {
        base.PlayBigWinEnd();
        ResumeSounds();
        DoAfter(PauseAfterBigWin, CheckPlayBigWinEnd);
    }

    public override void CheckPlayBigWinEnd() => CheckPlayLevelUp();

    public override void PlayLevelUpEnd()
    {
        base.PlayLevelUpEnd();
        ResumeSounds();
        CheckPlayLevelUpEnd();
    }

    /// <summary>Pays out the total of the free series that has ended.</summary>
    public void CheckPlayCollectCoin()
    {
        if (SlotUi.Player.iFreeTotalWin > 0)
            PlayCollectCoin(SlotUi.Player.iFreeTotalWin);
        else
            PlayCollectCoinEnd();
    }

    public override void PlayCollectCoinEnd() => CheckReqNextSpin();

    /// <summary>A big win or a level-up has stopped them.</summary>
    protected virtual void ResumeSounds() => PlayMusic(SlotUi.Player.iGameType);

    /// <summary>Puts a loaded template into the middle of its layer, hidden.</summary>
    protected static SceneObject Load([ContentName("asset")] string asset, SceneObject layer)
    {
        var template = SlotAssets.Find(asset);
        if (template == null)
            throw new InvalidDataException($"The packs lack {asset}");
        template.Active = false;
        template.SetParent(layer, false);
        template.LocalPosition = Vector3.Zero;
        return template;
    }

    /// <summary>Flies the attached coins to the top bar, and goes on when they are there.</summary>
    protected void FlyActCoins(Action next)
    {
        var seconds = m_listActCoin.Count == 0 ? 0 : ActCoinFlightSeconds;
        ControlActCoinFly();
        DoAfter(seconds, next);
    }

    protected void CountUp(Text text, long amount, LoopNumberCallBack done, float skipBegin = CountSkipBegin) =>
        Run(LoopNumber(0, amount, CountSeconds, text, done, 0, skipBegin, CountSeconds));

    /// <summary>Unlike <c>SetNextDo</c>, takes a step without delay at once.</summary>
    protected void DoAfter(float seconds, Action step)
    {
        if (seconds > 0)
            SetNextDo(step, seconds);
        else
            step();
    }
}
