namespace Slot_Base;

/// <summary>
/// The steps after a spin that line and cascade games share: activity coins, big win, level-up, and the end of the free games.
/// </summary>
public abstract class SlotGameEffectPanel : Slot_Base_EffectPanel
{
    protected const float ActCoinScale = 0.8f;

    const float ActCoinFlightSeconds = 1.15f;

    /// <summary>The seconds for counting a prize up, and the time from which a touch ends the counting.</summary>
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

    /// <summary>Pays out the total win of the free games that have ended.</summary>
    public void CheckPlayCollectCoin()
    {
        if (SlotUi.Player.iFreeTotalWin > 0)
            PlayCollectCoin(SlotUi.Player.iFreeTotalWin);
        else
            PlayCollectCoinEnd();
    }

    public override void PlayCollectCoinEnd() => CheckReqNextSpin();

    /// <summary>Starts the music again after a big win or a level-up has stopped it.</summary>
    protected virtual void ResumeSounds() => PlayMusic(SlotUi.Player.iGameType);

    /// <summary>Adds a loaded template to its layer, centred and hidden.</summary>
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

    /// <summary>Lets the activity coins on the board fly to the top bar, and continues when they have arrived.</summary>
    protected void FlyActCoins(Action next)
    {
        var seconds = m_listActCoin.Count == 0 ? 0 : ActCoinFlightSeconds;
        ControlActCoinFly();
        DoAfter(seconds, next);
    }

    protected void CountUp(Text text, long amount, LoopNumberCallBack done, float skipBegin = CountSkipBegin) =>
        Run(LoopNumber(0, amount, CountSeconds, text, done, 0, skipBegin, CountSeconds));

    /// <summary>Runs a step after a delay. Without a delay the step runs at once, unlike with <c>SetNextDo</c>.</summary>
    protected void DoAfter(float seconds, Action step)
    {
        if (seconds > 0)
            SetNextDo(step, seconds);
        else
            step();
    }
}
