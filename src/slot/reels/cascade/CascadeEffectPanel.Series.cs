namespace Slot_Base;

/// <summary>The steps of a free series that the cascade games take alike: more games, the end of a spin, and the coins at the very end.</summary>
public abstract partial class CascadeEffectPanel
{
    const float PauseAfterLoss = 0.2f;
    const float MoreGamesSeconds = 2, MoreGamesLeaveSeconds = 0.71f, NewCountSeconds = 1.2f;

    /// <summary>Announces more free games during a series.</summary>
    protected abstract SceneObject MoreGamesBanner { get; }

    /// <summary>The banner begins to leave.</summary>
    protected abstract void OnMoreGamesLeave();

    /// <summary>The banner has left: the counter is to show the new games.</summary>
    protected abstract void OnMoreGamesCounted();

    /// <summary>The last free game is over. The game sums the series up and goes on with <c>CheckPlayCollectCoin</c>.</summary>
    protected abstract void EndSeries();

    protected virtual void PlayGetFreeAgain()
    {
        MoreGamesBanner.Active = true;
        SetNextDo(PlayGetFreeAgainExit, MoreGamesSeconds);
    }

    protected void CheckPlayYouWin()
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

    protected void CheckPlayCollectCoin()
    {
        if (Player.iFreeTotalWin > 0)
            PlayCollectCoin(Player.iFreeTotalWin);
        else
            PlayCollectCoinEnd();
    }

    void PlayGetFreeAgainExit()
    {
        OnMoreGamesLeave();
        SetNextDo(RefreshFreeTimes, MoreGamesLeaveSeconds);
    }

    void RefreshFreeTimes()
    {
        OnMoreGamesCounted();
        SetNextDo(PlayGetFreeAgainEnd, NewCountSeconds);
    }

    void PlayGetFreeAgainEnd()
    {
        MoreGamesBanner.Active = false;
        CheckPlayYouWin();
    }
}
