using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>A soft display face drawn with a round pen. Characters that it lacks come from the system's face.</summary>
static class RoundLetters
{
    /// <summary>The pen's path for each character, from y = 0 at the top of a capital to <see cref="Height"/> at its foot.</summary>
    static readonly Dictionary<char, string> strokes = new()
    {
        ['A'] = "M0 100L31 6Q37 -5 43 6L74 100M12 76H62",
        ['B'] = "M0 0V100H30C70 100 70 48 30 48H0M0 0H26C62 0 62 48 26 48",
        ['C'] = "M64 12C42 -10 0 -2 0 50S42 110 64 88",
        ['D'] = "M0 0V100H18C80 100 80 0 18 0Z",
        ['E'] = "M48 0H0V100H48M0 50H38",
        ['F'] = "M48 0H0V100M0 54H38",
        ['G'] = "M64 10C42 -10 0 0 0 50S54 112 72 88V58H46",
        ['H'] = "M0 0V100M60 0V100M0 52H60",
        ['I'] = "M0 0V100",
        ['J'] = "M46 0V70C46 108 6 106 0 82",
        ['K'] = "M0 0V100M56 0L0 62M22 42L60 100",
        ['L'] = "M0 0V100H46",
        ['M'] = "M0 100L6 0L46 68L86 0L92 100",
        ['N'] = "M0 100V0L64 100V0",
        ['O'] = "M38 0C88 0 88 100 38 100S-12 0 38 0Z",
        ['P'] = "M0 100V0H26C70 0 70 60 26 60H0",
        ['Q'] = "M38 0C88 0 88 100 38 100S-12 0 38 0ZM50 78L76 106",
        ['R'] = "M0 100V0H26C68 0 68 56 26 56H0M30 56L58 100",
        ['S'] = "M54 8C34 -8 2 -2 2 24C2 56 58 42 58 74C58 104 20 108 0 90",
        ['T'] = "M0 0H66M33 0V100",
        ['U'] = "M0 0V62C0 113 62 113 62 62V0",
        ['V'] = "M0 0L35 100L70 0",
        ['W'] = "M0 0L22 100L55 26L88 100L110 0",
        ['X'] = "M0 0L62 100M62 0L0 100",
        ['Y'] = "M0 0L32 56L64 0M32 56V100",
        ['Z'] = "M0 0H58L0 100H58",
        ['0'] = "M30 0C70 0 70 100 30 100S-10 0 30 0Z",
        ['1'] = "M0 20L28 0V100",
        ['2'] = "M2 16C12 -8 56 -6 56 26C56 52 20 70 0 100H58",
        ['3'] = "M4 10C20 -8 54 -2 54 22C54 40 40 47 26 47C46 47 58 56 58 72C58 104 16 108 0 88",
        ['4'] = "M48 100V0L-4 74H62",
        ['5'] = "M54 0H10L6 46C30 32 58 42 58 68C58 104 16 108 0 90",
        ['6'] = "M50 3C20 -8 0 18 0 60C0 114 58 110 58 70C58 34 10 32 0 62",
        ['7'] = "M0 0H58L20 100",
        ['8'] = "M29 46C-6 46 -4 0 29 0S64 46 29 46C70 46 68 100 29 100S-12 46 29 46",
        ['9'] = "M8 97C38 108 58 82 58 40C58 -14 0 -10 0 30C0 66 48 68 58 38",
        ['+'] = "M0 52H58M29 23V81",
        ['-'] = "M0 54H34",
        ['×'] = "M0 46L48 98M48 46L0 98",
        [','] = "M6 94L0 114",
        ['.'] = "M0 99V100",
        ['!'] = "M0 0V54M0 99V100",
        ['/'] = "M0 104L36 -4",
    };

    const float Height = 100, Space = 34;

    /// <summary>Scale and baseline that bring the letters of <see cref="Typeface.Letter"/> to the height of this typeface.</summary>
    const float SystemScale = 0.33f, SystemBaseLine = 100;

    /// <summary>The system's letters are thickened by this part of the pen.</summary>
    const float SystemPen = 0.14f;

    /// <summary>
    /// The outline of an element's text around at="x,y". size (the height of capitals), pen (30 unless told, of a height of 100),
    /// gap (between letters, in the same measure), arc (how far its middle rises), hop (every other letter stands so much higher),
    /// fit (a longer text is made this narrow).
    /// </summary>
    public static SKPath Shape(Node of)
    {
        var pen = of.Float("pen", 30);
        var gap = of.Float("gap", 9);
        var letters = of.Text("text").Select(letter => Letter(letter, pen)).ToArray();
        var width = letters.Sum(letter => Width(letter) + gap) - gap;
        var scale = Math.Min(of.Float("size", 40) / (Height + pen), of.Float("fit", float.MaxValue) / width);
        var arc = of.Float("arc") / scale;
        var hop = of.Float("hop") / scale;
        var word = Shapes.Build(all =>
        {
            var left = -width / 2;
            for (var i = 0; i < letters.Length; i++)
            {
                using var letter = letters[i];
                var step = Width(letter);
                var middle = left + step / 2;
                var side = middle / (width / 2);
                var sink = arc * (side * side - 0.5f) + hop * (0.5f - i % 2);
                letter.Transform(SKMatrix.CreateTranslation(-letter.TightBounds.MidX, -Height / 2));
                letter.Transform(SKMatrix.CreateRotation(MathF.Atan(4 * arc * side / width)));
                all.AddPath(letter, middle, sink);
                left += step + gap;
            }
        });
        var at = of.Vector2("at", default);
        word.Transform(SKMatrix.CreateScaleTranslation(scale, scale, at.X, at.Y));
        return word;
    }

    static float Width(SKPath letter) => letter.IsEmpty ? Space : letter.TightBounds.Width;

    static SKPath Letter(char letter, float pen)
    {
        if (letter == ' ')
            return new SKPath();
        if (strokes.TryGetValue(letter, out var data))
        {
            using var stroke = Shapes.Parse(data);
            return Shapes.Stroke(stroke, pen);
        }
        using var outline = Typeface.Letter(letter, 0);
        outline.Transform(SKMatrix.CreateScaleTranslation(SystemScale, SystemScale, 0, SystemBaseLine));
        using var thicker = new SKPaint
        {
            Style = SKPaintStyle.StrokeAndFill, StrokeWidth = pen * SystemPen, StrokeJoin = SKStrokeJoin.Round,
        };
        return thicker.GetFillPath(outline);
    }
}
