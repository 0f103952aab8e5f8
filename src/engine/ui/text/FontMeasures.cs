using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Font metrics in units, for typefaces and picture fonts alike.</summary>
static class FontMeasures
{
    /// <summary>Caps the line height, in em: fonts that cover many scripts report more than a line needs.</summary>
    const float TallestLine = 1.25f;

    /// <summary>The height of the middle of capitals, digits and Chinese characters, in em. It is centred in the line.</summary>
    const float Middle = 0.37f;

    /// <summary>The width of a blank in a picture font, in em.</summary>
    const float BlankWidth = 0.3f;

    sealed class Cached
    {
        public Font Bold;
        public IGlyphs HeightFrom;
        public float Ascent, Descent;
    }

    static readonly ConditionalWeakTable<Font, Cached> cache = [];

    /// <summary>The font of texts that name none.</summary>
    public static readonly Font Default = new() { Name = "usual" };

    public static Font For(this Font font, bool bold)
    {
        if (!bold || font.Bold || font.Pictures != null)
            return font;
        return cache.GetOrCreateValue(font).Bold ??= new Font { Name = font.Name, Family = font.Family, Bold = true };
    }

    /// <summary>The advance width of a character, in em.</summary>
    public static float Advance(this Font font, int character)
    {
        if (font.Pictures is not { } pictures)
            return Platform.Glyphs.Advance(font, character);
        if (pictures.TryGetValue(character, out var picture))
            return (picture.Size.X + font.PictureGap) / font.PictureSize;
        return LineBreaks.IsBlank(character) ? BlankWidth : Platform.Glyphs.Advance(font, character);
    }

    /// <summary>How far the font extends above and below the baseline. Pictures stand on the baseline.</summary>
    public static (float Ascent, float Descent) Height(this Font font, float size)
    {
        var measures = cache.GetOrCreateValue(font);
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
