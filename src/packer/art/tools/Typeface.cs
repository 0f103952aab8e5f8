using SkiaSharp;

namespace Packer.Art;

/// <summary>Outlines of text from the system's heaviest face that also has Chinese.</summary>
static class Typeface
{
    const string Family = "Noto Sans CJK SC";

    static readonly SKTypeface plain = SKTypeface.FromFamilyName(Family);
    static readonly SKTypeface bold =
        SKFontManager.Default.MatchFamily(Family, SKFontStyle.Bold)
        ?? SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, null, '大')
        ?? SKTypeface.Default;

    const float OutlineSize = 400;

    /// <summary>A plain font for captions on pages that only developers see.</summary>
    public static SKFont Plain(float em) => new(plain, em);

    public static SKFont Font(float em) => new(bold, em) { Hinting = SKFontHinting.None, Subpixel = true };

    /// <summary>
    /// The text's outline, which begins at (0, 0) on the baseline. <paramref name="width"/> does not include the side bearings.
    /// </summary>
    public static SKPath Path(string text, float em, out float width)
    {
        using var font = Font(em);
        var path = font.GetTextPath(text, SKPoint.Empty);
        var bounds = path.TightBounds;
        path.Transform(SKMatrix.CreateTranslation(-bounds.Left, 0));
        width = bounds.Width;
        return path;
    }

    /// <summary>
    /// One letter at a fixed size, to be scaled: Skia's union of outlines fails for some letters at some sizes,
    /// and a test checks every letter at this one.
    /// </summary>
    internal static SKPath Letter(char letter, float bold)
    {
        using var font = Font(OutlineSize);
        var path = font.GetTextPath(letter.ToString(), SKPoint.Empty);
        return bold > 0 ? path.Op(Shapes.Stroke(path, 2 * bold * OutlineSize), SKPathOp.Union).ToWinding() : path;
    }

    /// <summary>Letters set close together, each turned along the arc; bold ones grow by that part of the size on all sides.</summary>
    public static SKPath Word(string text, float em, float arc, float lean, float first, float bold = 0)
    {
        var letters = new List<(SKPath Path, float Middle, float Size)>();
        float pen = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var size = em * (i == 0 || text[i - 1] == ' ' ? first : 1);
            using var font = Font(size);
            var step = font.MeasureText(text[i].ToString());
            var letter = Letter(text[i], bold * em / size);
            letter.Transform(SKMatrix.CreateScaleTranslation(size / OutlineSize, size / OutlineSize, -step / 2, 0));
            // The hook of a J reaches under the letter before it.
            if (text[i] == 'J' && i > 0)
                pen += 0.06f * size;
            letters.Add((letter, pen + step / 2, size));
            pen += step * (text[i] == ' ' ? 1.15f : 0.985f) + 1.9f * bold * em;
        }
        return Shapes.Build(all =>
        {
            foreach (var (path, middle, size) in letters)
            {
                var side = pen == 0 ? 0 : middle / pen * 2 - 1;
                var place = SKMatrix.CreateTranslation(middle, arc * side * side + (size - em) * 0.12f);
                place = place.PreConcat(SKMatrix.CreateRotation(4 * arc * side / Math.Max(pen, 1)));
                place = place.PreConcat(SKMatrix.CreateSkew(-MathF.Tan(lean * MathF.PI / 180), 0));
                path.Transform(place);
                all.AddPath(path);
                path.Dispose();
            }
        });
    }
}
