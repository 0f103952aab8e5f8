using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Measures of a font in units, whether it has a typeface or pictures.</summary>
static class FontMeasures
{
    /// <summary>Fonts for many scripts ask for more height than a line needs to look right.</summary>
    const float TallestLine = 1.25f;

    /// <summary>The middle of capitals, digits and Chinese characters above the base line: it belongs into the middle of a line.</summary>
    const float Middle = 0.37f;

    sealed class Known
    {
        public Font Bold;
        public IGlyphs HeightFrom;
        public float Ascent, Descent;
    }

    static readonly ConditionalWeakTable<Font, Known> known = [];

    /// <summary>Used by texts that name no font.</summary>
    public static readonly Font Usual = new() { Name = "usual" };

    public static Font For(this Font font, bool bold) =>
        !bold || font.Bold || font.Pictures != null ? font : known.GetOrCreateValue(font).Bold ??= new Font { Name = font.Name, Family = font.Family, Bold = true };

    /// <summary>In parts of the font size.</summary>
    public static float Advance(this Font font, int character)
    {
        if (font.Pictures is not { } pictures)
            return Platform.Glyphs.Advance(font, character);
        if (pictures.TryGetValue(character, out var picture))
            return (picture.Size.X + font.PictureGap) / font.PictureSize;
        return LineBreaks.IsBlank(character) ? 0.3f : Platform.Glyphs.Advance(font, character);
    }

    /// <summary>Above and below the base line; pictures stand on it.</summary>
    public static (float Ascent, float Descent) Height(this Font font, float size)
    {
        var measures = known.GetOrCreateValue(font);
        if (measures.HeightFrom != Platform.Glyphs)
        {
            measures.HeightFrom = Platform.Glyphs;
            (measures.Ascent, measures.Descent) = Measure(font);
        }
        return (measures.Ascent * size, measures.Descent * size);
    }

    static (float Ascent, float Descent) Measure(Font font)
    {
        if (font.Pictures is { Count: > 0 } pictures)
            return (pictures.Values.Max(p => p.Size.Y) / font.PictureSize, 0);
        var (ascent, descent) = Platform.Glyphs.Height(font);
        var half = Math.Min(ascent + descent, TallestLine) / 2;
        return (half + Middle, half - Middle);
    }
}
