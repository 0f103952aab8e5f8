namespace Slot_Base;

/// <summary>
/// The steps of a free series that the cascade games take alike: more games, the end of a spin, and the coins at the very end.
/// </summary>
public abstract partial class CascadeEffectPanel
{
    protected const float PauseAfterLoss = 0.2f;

    public SceneObject m_objTransitionNode, m_objGetFreeNode, m_objYouWinNode;

    /// <summary>How long the scatters show their win.</summary>
    protected abstract float ScatterPaySeconds { get; }

    /// <summary>Seconds for which the banner of more games stays, for which it leaves, and for which the new count is then seen.</summary>
    protected virtual (float Stays, float Leaves, float Counted) MoreGamesTimes => (2, 0.71f, 1.2f);

    /// <summary>Announces more free games during a series.</summary>
    protected abstract SceneObject MoreGamesBanner { get; }

    /// <summary>The scatters have won free games, or more of them.</summary>
    protected abstract void PlayScatterPay();

    /// <summary>The game announces a new series, changes its look and goes on with <c>CheckPlayYouWin</c>.</summary>
    protected abstract void PlayGetFree();

    /// <summary>The banner begins to leave.</summary>
    protected abstract void OnMoreGamesLeave();

    /// <summary>The banner has left: the counter is to show the new games.</summary>
    protected abstract void OnMoreGamesCounted();

    /// <summary>The last free game is over. The game sums the series up and goes on with <c>CheckPlayCollectCoin</c>.</summary>
    protected abstract void EndSeries();

    /// <summary>Big win and level-up are over.</summary>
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
