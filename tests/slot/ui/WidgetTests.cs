/*
 * Checks a card that takes clicks only after a delay, a timer manager, and a button that scales
 * while it is pressed. Each test adds its script to the scene and drives it with played frames or
 * with pointer events.
 */
using System.Numerics;
using Slot_Base;

namespace Slot.Tests;

/// <summary>Small scripts that a scene may carry.</summary>
public sealed class WidgetTests : PanelTest
{
    sealed class Total : ConfirmCard;

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void ATotalCanBeClosedAfterASecondOfThePlayersAndNotOnceItIsClosing(float gameSpeed)
    {
        var card = Build<Total>();
        Time.Scale = gameSpeed;
        card.SetUnAllowClick();
        card.AllowClickOnTotal();
        // Play counts the player's seconds. At a game speed of 4 these 0.9 would be 3.6 of the
        // game's, and the card must still be shut.
        Play(0.9f);
        Assert.Equal((false, false), (card.m_imgBtn.Touchable, card.m_objOffer.Active));
        Play(0.2f);
        Assert.Equal((true, true), (card.m_imgBtn.Touchable, card.m_objOffer.Active));
        card.AllowClickOnTotal();
        // Shuts the card while the delay is running, which must also cancel the click that was
        // about to be allowed.
        card.SetUnAllowClick();
        Play(1.1f);
        Assert.False(card.m_imgBtn.Touchable);
    }

    [Fact]
    public void TimersTickAsOftenAsTheyAreToldAndAreThenDropped()
    {
        var ticks = new List<string>();
        var timers = root.Add<S_TimerManager>();
        // Ticks each second, three times, and then calls the last action. A count of 0 ticks until
        // the timer is removed.
        timers.AddTimer(new S_Timer("thrice", 1, 3, () => ticks.Add("thrice"), () => ticks.Add("done")));
        timers.AddTimer(new S_Timer("endless", 1, 0, () => ticks.Add("endless"), () => ticks.Add("never")));

        Play(2.1f);
        // The timer added last ticks first within a frame.
        Assert.Equal(["endless", "thrice", "endless", "thrice"], ticks);
        ticks.Clear();
        Play(2);
        // The third second brings the last tick and at once "done"; in the fourth only the endless
        // timer is left.
        Assert.Equal(["endless", "thrice", "done", "endless"], ticks);
        timers.RemoveTimer("endless");
        ticks.Clear();
        Play(2);
        Assert.Empty(ticks);
    }

    [Fact]
    public void APressedButtonAndItsPicturesGrowOnceAndComeBack()
    {
        var button = root.Add<Slot_Base_ClickScale>();
        var picture = new SceneObject("Picture", root) { LocalScale = new Vector3(2) };
        button.m_szChild = [picture];

        button.OnEvent(UiEvent.Down, null);
        // A second press without a release must not scale again: 1 / 0.9 stays, and doesn't become
        // 1 / 0.81.
        button.OnEvent(UiEvent.Down, null);
        Assert.Equal((1 / 0.9f, 2 / 0.9f), (root.LocalScale.X, picture.LocalScale.X));
        // An object that is hidden during a press gets no release.
        root.Active = false;
        Assert.Equal((1, 2), (root.LocalScale.X, picture.LocalScale.X));
        // A late release finds the scale already restored and must leave it at 1.
        button.OnEvent(UiEvent.Up, null);
        Assert.Equal(1, root.LocalScale.X);
    }
}
