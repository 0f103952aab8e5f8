/*
 * Checks the small language of commands, such as see, tap, keep and soak, with which a walk plays
 * a game. The constructor builds a bar with a button and a label, and a click changes the label to
 * "clicked", so a tap can be seen in the text. Do runs one line to its end and returns the problem
 * in words, or "" if the line succeeded. Lines that are expected to fail carry a short within, so
 * that they give up soon.
 */
namespace Engine.Tests;

public class WalkTests : EngineTest
{
    readonly WalkRunner walk = new();
    readonly Button button;
    readonly Text label;

    public WalkTests()
    {
        var canvas = new SceneObject("Canvas");
        canvas.Add<Canvas>();
        var bar = new SceneObject("Bar", canvas) { Size = new(200, 80), LocalPosition = new(-300, 100, 0) };
        bar.Add<Image>();
        button = bar.Add<Button>();
        label = new SceneObject("Label", bar).Add<Text>();
        // The tags are there on purpose: see must compare with the text as the player reads it,
        // "Spin now".
        label.Text = "<b>Spin</b> now";
        button.Click.Add(() => label.Text = "clicked");
    }

    /// <summary>
    /// The runner goes first, while the engine that the base class cleans up is still there.
    /// </summary>
    public override void Dispose()
    {
        walk.Dispose();
        base.Dispose();
    }

    [Fact]
    public void SeeTapAndGoneFindObjectsAndTexts()
    {
        Assert.Equal("", Do("see Canvas/Bar text=\"Spin now\""));
        Assert.Equal("", Do("tap Bar # in the middle"));
        Assert.Equal("", Do("see Label text=clicked"));
        // Bar has no text of its own, so the words reported are those of the label inside it.
        Assert.Equal("Bar says 'clicked'", Do("see Bar text=Spin within=0.1"));
        Assert.Equal("", Do("gone Bar/Other"));
        Assert.Equal("Bar is still there", Do("gone Bar within=0.1"));
    }

    sealed class ShySheet : Script
    {
        protected override void OnStart() => Object.Active = false;
    }

    /// <summary>
    /// The sheet hides itself when its script starts, and its title goes with it. The line must not
    /// succeed in the moment between creation and start.
    /// </summary>
    [Fact]
    public void APanelThatHidesItselfAtItsStartIsNeverSeen()
    {
        var sheet = new SceneObject("Sheet", button.Object.Parent);
        new SceneObject("Title", sheet);
        sheet.Add<ShySheet>();
        Assert.Equal("Title is not there", Do("see Title within=0.1"));
    }

    [Fact]
    public void NumbersReadInOnePlaceAreExpectedInAnother()
    {
        label.Text = "1,998,000";
        Assert.Equal("", Do("keep gold Label"));
        label.Text = "You won 12,500.";
        Assert.Equal("", Do("keep win Label"));
        label.Text = "2,008,500";
        // 1,998,000 + 12,500 - 2,000 = 2,008,500, compared in the form shown, with its commas.
        // Without the subtraction the sum is 2,010,500, and the line fails.
        Assert.Equal("", Do("see Label text={gold+win-2000}"));
        Assert.Equal("Label says '2,008,500'", Do("see Label text={gold+win} within=0.1"));
        // The first text has no number and the second has two, so neither gives one clear value to
        // keep.
        foreach (var text in (string[])["Good luck!", "Spin 3 of 8"])
        {
            label.Text = text;
            Assert.Equal($"'{text}' is no number", Do("keep win Label"));
        }
    }

    /// <summary>
    /// A digit, a digit group or a letter that touches the wanted text makes it part of another
    /// number, as 500 in "1,500" or "+500K". A space before it or the full stop of a sentence does
    /// not.
    /// </summary>
    [Theory]
    [InlineData("Left: 5/8", "5/8", true)]
    [InlineData("15/8", "5/8", false)]
    [InlineData("1,500", "500", false)]
    [InlineData("500,000", "500", false)]
    [InlineData("You win 500.", "500", true)]
    [InlineData("128x", "8x", false)]
    [InlineData("+500K", "500", false)]
    public void ANumberIsSeenOnlyAsAWhole(string shown, string wanted, bool isSeen)
    {
        label.Text = shown;
        Frames();
        // With within=0 the line does not wait, so the frame above has to bring the new text to
        // the screen first.
        Assert.Equal(isSeen, Do($"see Label text={wanted} within=0") == "");
    }

    [Fact]
    public void WhatIsCoveredCannotBeTapped()
    {
        var cover = new SceneObject("Cover", button.Object.Parent) { Size = new(2000, 2000) };
        cover.Add<Image>();
        Assert.Equal("Bar cannot be touched: Canvas/Cover is in the way", Do("tap Bar within=0.1"));
        cover.Active = false;
        // Same name and same parent, so both paths read alike; the tap must refuse rather than
        // choose one.
        new SceneObject("Bar", cover.Parent);
        Assert.Equal("Bar is at two places: Canvas/Bar and Canvas/Bar", Do("tap Bar"));
    }

    [Fact]
    public void ASoakPressesAndDragsAllOverButNotWhatItShallAvoid()
    {
        var table = new SceneObject("Table", button.Object.Parent) { Size = new(400, 400), LocalPosition = new(200, 0, 0) };
        table.Add<Image>();
        // Notes the quarter of the table in which each drag began, as left or right and lower or
        // upper half. Four entries mean that the drags started in all quarters.
        var starts = new HashSet<(bool, bool)>();
        Frames();
        var middle = WalkEyes.Middle(table);
        table.Add<EventTrigger>().BeginDrag.Add(e => starts.Add((e.PressPosition.X < middle.X, e.PressPosition.Y < middle.Y)));
        // A fixed seed makes the random presses the same in each run, so the counts below do not
        // depend on luck.
        Do("seed 1");
        Assert.Equal("", Do("soak 120 avoid=Bar"));
        Assert.Equal(4, starts.Count);
        Assert.NotEqual("clicked", label.Text);
        Assert.Equal("", Do("soak 20"));
        Assert.Equal("clicked", label.Text);
    }

    /// <summary>
    /// Steps the line until it reports its end, with a frame after each unfinished step so that the
    /// game can react.
    /// </summary>
    string Do(string line)
    {
        walk.Begin(new WalkLine(line));
        while (!walk.Step())
            Frames();
        return walk.Problem;
    }
}
