namespace Slot_Base;

/// <summary>
/// The steps of free games that all cascade games share: additional free games, the end of a spin, and the coins at the end.
/// </summary>
public abstract partial class CascadeEffectPanel
{
    protected const float PauseAfterLoss = 0.2f;

    public SceneObject m_objTransitionNode, m_objGetFreeNode, m_objYouWinNode;

    /// <summary>The seconds for the animation of winning scatters.</summary>
    protected abstract float ScatterPaySeconds { get; }

    /// <summary>
    /// The seconds for which the banner for additional free games stays, for which it disappears, and for which the new number is
    /// shown.
    /// </summary>
    protected virtual (float Stays, float Leaves, float Counted) MoreGamesTimes => (2, 0.71f, 1.2f);

    /// <summary>The banner that announces additional free games.</summary>
    protected abstract SceneObject MoreGamesBanner { get; }

    /// <summary>Called when scatters have won free games. Plays their animation.</summary>
    protected abstract void PlayScatterPay();

    /// <summary>
    /// Called at the start of free games. The game announces them, changes its look and continues with <c>CheckPlayYouWin</c>.
    /// </summary>
    protected abstract void PlayGetFree();

    /// <summary>Called when the banner begins to disappear.</summary>
    protected abstract void OnMoreGamesLeave();

    /// <summary>Called when the banner has disappeared. The counter must now show the new number.</summary>
    protected abstract void OnMoreGamesCounted();

    /// <summary>Called after the last free game. The game shows the total win and continues with <c>CheckPlayCollectCoin</c>.</summary>
    protected abstract void EndSeries();

    /// <summary>Continues after the big win and the level-up: checks whether free games were won.</summary>
    protected void CheckPlayGetFree()
    {
        if (!IsGetFreeGame())
        {
            CheckPlayYouWin();
            return;
        }
        PlayScatterPay();
        SlotUi.Post(CascadeDefine.ADDSCATTERWIN);
        SetNextDo(Player.IsFreeGame ? PlayGetFreeAgain : PlayGetFree, ScatterPaySeconds);
    }

    protected virtual void PlayGetFreeAgain()
    {
        MoreGamesBanner.Active = true;
        SetNextDo(PlayGetFreeAgainExit, MoreGamesTimes.Stays);
    }

    protected virtual void CheckPlayYouWin()
    {
        var player = Player;
        var runGoesOn = player.iFreeTimes > 0 || player.iAutoSpinTimes != 0;
        if (player.IsFreeGame && player.iFreeTimes < 1)
            EndSeries();
        else if (runGoesOn && player.m_lSpinWin <= 0)
            SetNextDo(CheckReqNextSpin, PauseAfterLoss);
        else
            CheckReqNextSpin();
    }

    void PlayGetFreeAgainExit()
    {
        OnMoreGamesLeave();
        SetNextDo(RefreshFreeTimes, MoreGamesTimes.Leaves);
    }

    void RefreshFreeTimes()
    {
        OnMoreGamesCounted();
        DoAfter(MoreGamesTimes.Counted, PlayGetFreeAgainEnd);
    }

    void PlayGetFreeAgainEnd()
    {
        MoreGamesBanner.Active = false;
        CheckPlayYouWin();
    }
}
