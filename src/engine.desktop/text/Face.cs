using SkiaSharp;

namespace Engine.Desktop;

/// <summary>One typeface at one weight, with its cached metrics and glyphs.</summary>
sealed class Face(string family, bool bold)
{
    /// <summary>Glyphs are measured once at this size, without hinting; the results are scaled to all other sizes.</summary>
    const float Em = 1000;

    readonly Dictionary<int, float> advances = [];

    public bool IsBold => bold;

    /// <summary>The glyph cache, keyed by character, size, outline and subpixel shift packed into one number for fast look-ups.</summary>
    public Dictionary<ulong, Glyph> Drawn { get; } = [];

    public (float Ascent, float Descent) Height { get; } = Measure(Typefaces.Family(family, bold));

    public static ulong Key(int character, int pixels, int outline, int quarters) =>
        (ulong)(uint)character << 32 | (uint)pixels << 16 | (uint)outline << 2 | (uint)quarters;

    public float Advance(int character)
    {
        if (advances.TryGetValue(character, out var known))
            return known;
        using var font = new SKFont(Typefaces.Find(family, bold, character), Em) { Hinting = SKFontHinting.None, LinearMetrics = true };
        return advances[character] = font.MeasureText([font.GetGlyph(character)]) / Em;
    }

    /// <summary>The outlines of a character at a size in pixels, around the pen; null when there is nothing to see.</summary>
    public SKPath Shape(int character, int pixels)
    {
        using var font = new SKFont(Typefaces.Find(family, bold, character), pixels) { Hinting = SKFontHinting.Slight, Subpixel = true };
        return font.GetGlyphPath(font.GetGlyph(character)) is { IsEmpty: false } shape ? shape : null;
    }

    static (float, float) Measure(SKTypeface typeface)
    {
        using var font = new SKFont(typeface, Em);
        return (-font.Metrics.Ascent / Em, font.Metrics.Descent / Em);
    }
}
