using System.Numerics;

namespace Engine.Tests;

/// <summary>Without a window a Latin letter is 0.6 em wide, a Chinese one 1 em, and a line 1.15 em high.</summary>
public class TextTests : EngineTest
{
    static Text Label(string text, float width = 100, float height = 100)
    {
        // The label is never shown, because texts can be measured before that.
        var label = SceneObject.Begin("label").Add<Text>();
        label.Object.Size = new Vector2(width, height);
        label.FontSize = 10;
        label.Text = text;
        return label;
    }

    /// <summary>
    /// A line break is a cell at the end of its own line, so even an empty line yields "\n". An
    /// entry without cells would stay null and fail the comparison.
    /// </summary>
    static string[] Lines(TextBlock text)
    {
        var lines = new string[text.LineCount];
        foreach (var cell in text.Cells)
            lines[cell.Line] += cell.IsPicture ? "#" : char.ConvertFromUtf32(cell.Character);
        return lines;
    }

    /// <summary>
    /// The widest line counts: "a\nabc\nab" gives 3 * 6 = 18. Tags take no room, but "&lt;b c&gt;"
    /// is no tag, so all 11 characters count and make 66. The picture is 20 * 1.5 = 30 wide, plus
    /// two letters.
    /// </summary>
    [Theory]
    [InlineData("12345", 30)]
    [InlineData("金币 12", 38)]
    [InlineData("a\nabc\nab", 18)]
    [InlineData("<color=#FF0000>ab</color><size=20>c</size>", 24)]
    [InlineData("a <b c> < d", 66)]
    [InlineData("a<quad size=20 width=1.5 />b", 42)]
    [InlineData("", 0)]
    public void TheWidthIsRightInTheCallThatSetsTheText(string text, float width)
    {
        var label = Label("something else");
        label.Text = text;
        Assert.Equal(width, label.PreferredWidth, 0.01f);
    }

    /// <summary>
    /// A space at the end of a line may stick out: "奖 jackpot" takes 58 of the 60 units, and the
    /// space after it stays on that line.
    /// </summary>
    [Theory]
    // 60 units hold ten letters or six Chinese characters.
    [InlineData("one two three four", "one two |three four")]
    [InlineData("one two  three", "one two  |three")]
    [InlineData("abcdefghijklmn", "abcdefghij|klmn")]
    [InlineData("免费游戏开始了现在", "免费游戏开始|了现在")]
    // No line begins with closing punctuation or ends with opening punctuation.
    [InlineData("免费游戏开始，现在", "免费游戏开|始，现在")]
    [InlineData("免费游戏开（始）", "免费游戏开|（始）")]
    [InlineData("奖 jackpot 奖", "奖 jackpot |奖")]
    [InlineData("a\n\nb", "a\n|\n|b")]
    [InlineData("jackpot <quad size=10 width=3 />", "jackpot |#")]
    public void LinesBreakWhereAReaderExpectsIt(string text, string lines)
    {
        var label = Label(text, 60);
        label.Wrap = true;
        Assert.Equal(lines.Split('|'), Lines(label));
        Assert.Equal(label.LineCount * 11.5f, label.PreferredHeight, 0.01f);
        // In a box as wide as the widest line, no further line breaks appear.
        label.Object.Size = new Vector2(label.PreferredWidth, 100);
        Assert.Equal(text.Split('\n').Length, label.LineCount);
    }

    /// <summary>
    /// The box reaches from -50 to 50. "ab" is 12 wide and 11.5 high, so at the lower right it
    /// starts at 50 - 12 = 38, and at the upper left its bottom is 50 - 11.5 = 38.5.
    /// </summary>
    [Theory]
    [InlineData(Align.UpperLeft, -50, 38.5f)]
    [InlineData(Align.Center, -6, -5.75f)]
    [InlineData(Align.LowerRight, 38, -50)]
    public void EachCharacterHasItsBox(Align align, float left, float bottom)
    {
        var label = Label("ab");
        label.Align = align;
        var cells = label.Cells;
        Assert.Equal((left, bottom), (MathF.Round(cells[0].Min.X, 2), MathF.Round(cells[0].Min.Y, 2)));
        Assert.Equal(cells[0].Max.X, cells[1].Min.X);
        Assert.Equal(11.5f, cells[0].Max.Y - cells[0].Min.Y, 0.01f);
    }

    [Fact]
    public void APictureHasItsBoxAndMakesRoom()
    {
        var label = Label("a<quad material=1 size=0040 width=1.500 />\nb");
        var picture = label.Cells[1];
        Assert.True(picture.IsPicture);
        // The height is the size, 40, and the width is 1.5 times that. The picture also sets its
        // line's height, so both lines make 40 + 11.5.
        Assert.Equal((60, 40), (MathF.Round(picture.Max.X - picture.Min.X, 2), MathF.Round(picture.Max.Y - picture.Min.Y, 2)));
        Assert.Equal(51.5f, label.PreferredHeight, 0.01f);
        Assert.True(label.Cells[^1].Max.Y <= picture.Min.Y + 0.01f);
    }

    /// <summary>
    /// The tighter side decides: ten digits need 60 of 30 units, hence 0.5. In the wrapped case two
    /// lines need 23 of 18, hence 0.78, where a single line of 54 would come down to 0.56. A text
    /// with room to spare stays at 1.
    /// </summary>
    [Theory]
    [InlineData("1234567890", false, 30, 100, 0.5f)]
    [InlineData("12", false, 30, 5.75f, 0.5f)]
    [InlineData("12", false, 100, 100, 1)]
    // Two larger lines are better than one small one.
    [InlineData("aaaa bbbb", true, 30, 18, 0.78f)]
    public void BestFitShrinksOnlyWhatIsTooLarge(string text, bool wrap, float width, float height, float scale)
    {
        var label = Label(text, width, height);
        label.BestFit = true;
        label.Wrap = wrap;
        Assert.Equal(scale, label.FitScale, 0.03f);
        foreach (var cell in label.Cells)
            if (cell.Character != ' ')
                Assert.InRange(cell.Max.X, -width / 2, width / 2 + 0.1f);
    }

    [Fact]
    public void TruncationHidesLinesUntilThereIsRoom()
    {
        // Two lines take 23 of the 25 units and a third would need 34.5. Hidden lines are missing
        // from the cells and from LineCount.
        var label = Label("a\nb\nc", 100, 25);
        label.Truncate = true;
        Assert.Equal(["a\n", "b\n"], Lines(label));
        label.Object.Size = new Vector2(100);
        Assert.Equal(3, Lines(label).Length);
    }

    [Fact]
    public void ANumberFontDrawsItsPictures()
    {
        var canvas = Ui.Canvas();
        var label = Ui.Put<Text>(canvas, "win", 0, 0, 200, 100);
        var digit = new Sprite { Texture = new Texture(100, 100), Width = 30, Height = 40 };
        // Size 20 in a font made for 40 halves everything: a digit is 15 by 20 and its gap 1. The
        // gap follows the last digit too, so two digits make 32.
        label.Font = new Font { PictureSize = 40, PictureGap = 2, Pictures = new() { ['1'] = digit } };
        label.FontSize = 20;
        label.Text = "11";
        Assert.Equal(32, label.PreferredWidth, 0.01f);
        Assert.Equal(["-16,-10..-1,10", "0,-10..15,10"], Ui.Quads(Ui.Picture()));
    }

    [Fact]
    public void LetterSpacingAndEffectsMoveCharacters()
    {
        var label = Label("abc");
        label.LetterSpacing = 5;
        // Unlike that gap, letter spacing lies only between letters: 3 * 6 + 2 * 5 = 28.
        Assert.Equal((28, -14, 3), (label.PreferredWidth, label.Cells[0].Min.X, label.Cells[1].Max.X));
        label.Object.Add<Wave>();
        // A new text after the effect was added, so the cells read next have passed through Wave.
        label.Text = "ab";
        Assert.Equal(10, label.Cells[1].BaseLine - label.Cells[0].BaseLine, 0.01f);
    }

    public class Wave : Component, ITextEffect
    {
        public void Arrange(TextBlock text, Span<TextCell> cells)
        {
            for (var i = 0; i < cells.Length; i++)
                cells[i].BaseLine += i * 10;
        }
    }
}
