/*
 * Checks the helpers that work on a Text label: UIDigitalScroll, which rolls a number up frame by
 * frame, UITextSpacing, which moves letters apart, and TextUtil.CutStrWidth, which shortens a name
 * to a width. Each test gets a fresh label, and Frames drives the roll at 60 frames a second.
 */
using System.Numerics;

namespace Framework.Tests.UiKit;

public sealed class TextKitTests : IDisposable
{
    readonly Text label = new SceneObject("label") { Size = new Vector2(400, 200) }.Add<Text>();

    public void Dispose() => Loop.End();

    static void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            Loop.Step(1 / 60f);
    }

    [Theory]
    [InlineData(1000, 59, 17)]
    [InlineData(59, 59, 1)]
    [InlineData(60, 60, 1)]
    [InlineData(61, 31, 2)]
    public void AnyAmountArrivesWithinSixtySteps(long add, int steps, long step)
    {
        var heard = new List<bool>();
        var number = label.Object.Add<UIDigitalScroll>();
        number.SetCallBack(heard.Add);
        number.AddNum(add, 1);
        // The first frame adds two steps: one at once, and one for the frame's own length.
        Frames(1);
        Assert.Equal(($"{2 * step}", add, add - 2 * step), (label.Text, number.GetNum(), number.GetAddNum()));
        // The step is the amount divided by 60, rounded up: 1000 gives 17 and thus 59 steps. After
        // the first frame's two and these 56, one step is left, which adds only the remaining 1000
        // - 58 * 17 = 14.
        Frames(steps - 3);
        Assert.True(number.GetUpdate());
        Frames(1);
        Assert.Equal((add.ToString("N0"), false), (label.Text, number.GetUpdate()));
        Assert.Equal([true, false], heard);
    }

    [Fact]
    public void ARollTakesInWhatIsAddedAndEndsWhenANumberIsSet()
    {
        var number = label.Object.Add<UIDigitalScroll>();
        number.SetNum(1000, 1);
        number.AddNum(6000, 1);
        Frames(10);
        number.AddNum(number.GetAddNum(), 1);
        Frames(1);
        // Ten frames make 11 steps of 100, so 2100 is shown and 4900 is left. Doubling that to
        // 9800 gives steps of 164, and the next frame again takes two: 2100 + 328 = 2428. The
        // negative amount later leaves the total at 11900.
        Assert.Equal("2,428", label.Text);
        number.AddNum(-500, -1);
        Frames(60);
        Assert.Equal(("11900", 11900), (label.Text, number.GetNum()));
        number.AddNum(500, 1);
        number.SetNum(7, 1);
        Frames(5);
        Assert.Equal(("7", 0), (label.Text, number.GetAddNum()));
    }

    [Theory]
    [InlineData("ab", Align.UpperLeft, "0 10")]
    [InlineData("abc", Align.Right, "-30 -20 -10")]
    [InlineData("ab", Align.Lower, "-10 0")]
    [InlineData("abc\nde", Align.Left, "0 10 20 0 10")]
    [InlineData("abc\nde", Align.LowerRight, "-20 -10 0 -10 0")]
    [InlineData("abc\nde", Align.Center, "-10 0 10 -5 5")]
    public void LettersMoveApartAndLinesKeepTheirSide(string text, Align align, string shifts)
    {
        label.Text = text;
        label.Align = align;
        var before = Lefts();
        label.Object.Add<UITextSpacing>().Spacing = 10;
        // Changing the text and back forces two new layouts, so spacing applied on top of itself
        // would show.
        label.Text += " ";
        label.Text = text;
        // Adding 0 turns a rounded -0 into 0, which would otherwise print as "-0". In the one-line
        // rows every letter counts a gap, so "abc" at the right starts at -30; with two lines the
        // last letter counts none, and it starts at -20.
        Assert.Equal(shifts, string.Join(" ", Lefts().Zip(before, (now, then) => MathF.Round(now - then) + 0)));

        float[] Lefts() => [.. label.Cells.ToArray().Where(cell => cell.Character != '\n').Select(cell => cell.Min.X)];
    }

    // A Latin letter is 6 wide, as are points.
    [Theory]
    [InlineData("Anna", 24, "Anna", "Anna")]
    [InlineData("Anna Lee", 36, "Ann...", "Ann...")]
    [InlineData("Anna", 23, "", "A...")]
    [InlineData("Ann😀🏳️‍🌈e\u0301Lee", 48, "Ann😀...", "Ann😀...")]
    [InlineData("", 5, "", "")]
    public void ANameIsCutBetweenItsCharacters(string name, float width, string cut, string shown)
    {
        label.FontSize = 10;
        // "Ann..." is six signs of 6 and just fits 36. At 23 not even "A..." fits, so the name
        // becomes empty while the label keeps that text. The flag consists of several code points
        // and is dropped whole.
        TextUtil.CutStrWidth(label, ref name, width);
        Assert.Equal((cut, shown), (name, label.Text));
    }
}
