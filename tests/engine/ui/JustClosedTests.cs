/*
 * Checks which presses get through just after a piece of UI has closed, when a player who is still
 * tapping could hit what lay beneath it. The constructor stacks a panel on a canvas of order 5
 * over a bar on a lower canvas and runs a frame; each test then closes something and taps. The
 * buttons add their names to the shared list, which Taps empties first and returns as text, so ""
 * means that no button took the press. Every tap uses up two frames, and these count towards the
 * half second.
 */
namespace Engine.Tests;

/// <summary>A bar with a button, and a panel over both that closes while the player still presses.</summary>
public class JustClosedTests : EngineTest
{
    readonly List<string> pressed = [];
    readonly SceneObject bar, spin, panel;

    public JustClosedTests()
    {
        // Pointer input is static, so whatever was pressed before this test is cleared first.
        PointerInput.Reset();
        // The bar outlives the scene, so that a scene change can close the panel.
        var low = Ui.Canvas("low");
        low.Object.Stays = true;
        bar = Ui.Put<Image>(low, "bar", 0, 0, 400, 100).Object;
        spin = Button(bar, "spin", 0);
        // The panel covers x from -100 to 100. Buttons at 60 or 64 on the bar therefore lie
        // beneath it, while one at 150 spans 125 to 175 and stays clear of it.
        panel = Ui.Put<Image>(Ui.Canvas("high", 5), "panel", 0, 0, 200, 100).Object;
        Button(panel, "ok", 0);
        Frames();
    }

    /// <summary>
    /// Listens to Down rather than Click, so a name is noted by the press itself, whatever becomes
    /// of the release. With shown false the button is hidden before another frame runs, so it has
    /// not been drawn yet.
    /// </summary>
    SceneObject Button(SceneObject parent, string name, float x, bool shown = true)
    {
        var button = Ui.Put<Image>(parent, name, x, 0, 50, 50).Object;
        button.Add<EventTrigger>().Down.Add(_ => pressed.Add(name));
        button.Active = shown;
        return button;
    }

    string Taps(float x = 0)
    {
        pressed.Clear();
        Hand.Tap(x, 0);
        return string.Join(" ", pressed);
    }

    /// <summary>
    /// However the panel goes away, its place must hold off presses on the bar, while the button
    /// beside that place works at once.
    /// </summary>
    [Theory]
    [InlineData("by itself")]
    [InlineData("piece by piece, then moved away")]
    [InlineData("with a movement, in which it takes no touches")]
    [InlineData("destroyed")]
    [InlineData("destroyed with its canvas")]
    [InlineData("with its scene")]
    [InlineData("once the bar, hidden meanwhile, is back")]
    public void WhatLayBeneathAClosedPanelTakesNoPressForHalfASecond(string closing)
    {
        var beside = Button(bar, "beside", 150);
        var late = Button(bar, "late", 60, false);
        Frames();
        switch (closing)
        {
            case "by itself": panel.Active = false; break;
            case "piece by piece, then moved away":
                // The button goes before its panel, and the panel moves once it is closed, so the
                // place to hold is where they stood while open, not where the panel is now.
                panel.Child("ok").Active = false;
                panel.Active = false;
                panel.AnchoredPosition = new(0, 300);
                break;
            case "with a movement, in which it takes no touches": panel.Add<CanvasGroup>().Touchable = false; break;
            case "destroyed": panel.DestroyNow(); break;
            case "destroyed with its canvas":
                panel.Active = false;
                panel.Parent.DestroyNow();
                break;
            case "with its scene": Scenes.Clear(false); break;
            case "once the bar, hidden meanwhile, is back":
                // A frame passes without the bar, which then returns in the same moment as the
                // panel closes. The last frame before the taps thus did not show the bar at all.
                bar.Active = false;
                Frames();
                bar.Active = true;
                panel.Active = false;
                break;
        }
        // A button that appears on the bar now lay beneath the panel, too.
        late.Active = true;
        Assert.Equal("", Taps());
        Assert.Equal("", Taps(60));
        Assert.Equal("beside", Taps(150));
        // Half a second of the player's, however fast the game's own clock runs.
        Time.Scale = 5;
        // The three taps took 6 frames and these 20 make 26, about 0.43 seconds at a sixtieth
        // each, so the place is still held. The next tap and 6 frames more make 34, past the 30
        // frames of half a second.
        Frames(20);
        Assert.Equal("", Taps());
        Frames(6);
        Assert.Equal("spin", Taps());
        Assert.Equal("late", Taps(60));
    }

    /// <summary>
    /// A fresh press on the closing panel narrows the held place to the surroundings of that press:
    /// near, 64 pixels away, works at once. After 31 frames the press is more than half a second
    /// old, and a press on far did not touch the panel; in both cases the whole panel's place is
    /// held and near stays silent.
    /// </summary>
    [Theory]
    [InlineData("ok", 0, "near far")]
    [InlineData("ok", 20, "near far")]
    [InlineData("ok", 31, "far")]
    [InlineData("far", 0, "far")]
    public void APanelThatAPressHasClosedKeepsOnlyThatPlace(string pressedBefore, int framesUntilClosed, string expected)
    {
        Button(bar, "near", 64);
        Button(bar, "far", 150);
        Frames();
        // Makes sure that the first press landed where the case needs it, on the panel or beside
        // it.
        Assert.Equal(pressedBefore, Taps(pressedBefore == "far" ? 150 : 0));
        Frames(framesUntilClosed);
        panel.Child("ok").Active = false;
        panel.Active = false;
        // The second half of a double click seldom lands on the same pixel: 9 mm are 34 pixels here.
        Assert.Equal("", Taps(20));
        // Trim drops the space that is left over when near took no press, so " far" compares as
        // "far".
        Assert.Equal(expected, $"{Taps(64)} {Taps(150)}".Trim());
    }

    sealed class LoadingPicture : Script, ILoadingPicture;

    /// <summary>
    /// Closing a loading picture holds nothing by itself, so spin answers at once. Once the picture
    /// has taken a press at 60, that spot is held after closing, but spin, 60 pixels away, is not.
    /// </summary>
    [Fact]
    public void ALoadingPictureKeepsOnlyThePlaceWhereItWasJustPressed()
    {
        panel.Add<LoadingPicture>();
        Button(bar, "late", 60);
        Frames();
        panel.Active = false;
        Assert.Equal("spin", Taps());
        panel.Active = true;
        Frames();
        Assert.Equal("", Taps(60));
        panel.Active = false;
        Assert.Equal("", Taps(60));
        Assert.Equal("spin", Taps());
    }

    /// <summary>
    /// The cases in which a press right after closing must count: what takes it has just opened
    /// itself, or what closed did not stand between the player and the button.
    /// </summary>
    [Theory]
    [InlineData("a panel that opens next", "next")]
    [InlineData("the same panel again", "ok")]
    [InlineData("a box that takes the place of a tip", "yes")]
    [InlineData("a button in the place of another", "stop")]
    [InlineData("a button over what closed", "spin")]
    [InlineData("a button under a lock that nobody saw", "spin")]
    [InlineData("a button under what took no press", "spin")]
    [InlineData("a button under what was never drawn", "spin")]
    [InlineData("a game without the rule", "spin")]
    public void APressAtOnceHits(string what, string expected)
    {
        var next = Ui.Put<Image>(bar.Parent, "window", 0, 0, 300, 100).Object;
        next.Active = false;
        Button(next, "next", 0);
        var stop = Button(bar, "stop", 0, false);
        var backdrop = Ui.Put<Image>(bar.Parent, "backdrop", 0, 0, 900, 900).Object;
        // As the first child the backdrop lies beneath the bar, so its end uncovers nothing that
        // belongs to the bar.
        backdrop.MoveFirst();
        var invisible = Ui.Put<Image>(bar, "lock", 0, 0, 400, 100);
        invisible.Color = default;
        var label = Ui.Put<Image>(bar, "label", 0, 0, 400, 100);
        label.Touchable = false;
        var group = Ui.Put<Image>(bar, "group", 0, 0, 400, 100).Object;
        group.Add<CanvasGroup>().Touchable = false;
        // The pattern covers both names before && applies. Cases that aim at the bar need the
        // panel out of the way, except the one without the rule, which closes the panel itself.
        if (expected is "spin" or "stop" && what != "a game without the rule")
            panel.DestroyNow();
        if (what != "a button under a lock that nobody saw")
            invisible.Object.DestroyNow();
        // Forty frames outlast the half second that the panel destroyed above may hold, so that
        // only the closing below matters.
        Frames(40);
        switch (what)
        {
            case "a panel that opens next":
                panel.Active = false;
                next.Active = true;
                break;
            case "the same panel again":
                panel.Active = false;
                panel.Active = true;
                break;
            case "a box that takes the place of a tip":
                Button(Ui.Put<Image>(panel, "box", 0, 0, 200, 100).Object, "yes", 0);
                var tip = Ui.Put<Image>(panel, "tip", 0, 0, 200, 100).Object;
                Frames();
                // The panel goes off and on with no frame between, and the tip that lay over the
                // box disappears in the same moment.
                panel.Active = false;
                panel.Active = true;
                tip.Active = false;
                break;
            case "a button in the place of another":
                stop.Active = true;
                spin.Active = false;
                break;
            case "a button over what closed": backdrop.DestroyNow(); break;
            case "a button under a lock that nobody saw": invisible.Object.Active = false; break;
            case "a button under what took no press": label.Object.Active = group.Active = false; break;
            // Put and hidden in one statement, so no frame runs in which this lock could be drawn.
            case "a button under what was never drawn": Ui.Put<Image>(bar, "lock", 0, 0, 400, 100).Object.Active = false; break;
            case "a game without the rule":
                // The switch is back on before the tap, so what counts is its state when the panel
                // closes.
                JustClosed.Enabled = false;
                panel.Active = false;
                JustClosed.Enabled = true;
                break;
        }
        Assert.Equal(expected, Taps());
    }
}
