using SkiaSharp;

namespace Engine.Desktop;

/// <summary>Draws glyphs when they are first asked for and keeps them in a few pages.</summary>
public sealed class SkiaGlyphs : IGlyphs
{
    /// <summary>Measures are taken at this size, unhinted, and hold for every other.</summary>
    const float Em = 1000;

    const int MostPages = 4;

    readonly record struct Key(string Family, bool Bold, int Character, int Pixels, int Outline);

    readonly Dictionary<Key, Glyph> drawn = [];
    readonly Dictionary<(string Family, bool Bold, int Character), float> advances = [];
    readonly Queue<GlyphPage> pages = new();
    GlyphPage page;

    public float Advance(Font font, int character)
    {
        if (advances.TryGetValue((font.Family, font.Bold, character), out var known))
            return known;
        using var measure = new SKFont(Typefaces.Find(font.Family, font.Bold, character), Em) { Hinting = SKFontHinting.None, LinearMetrics = true };
        return advances[(font.Family, font.Bold, character)] = measure.MeasureText([measure.GetGlyph(character)]) / Em;
    }

    public (float Ascent, float Descent) Height(Font font)
    {
        using var measure = new SKFont(Typefaces.Family(font.Family, font.Bold), Em);
        var metrics = measure.Metrics;
        return (-metrics.Ascent / Em, metrics.Descent / Em);
    }

    public Glyph Shape(Font font, int character, int pixels, int outline)
    {
        var key = new Key(font.Family, font.Bold, character, pixels, outline);
        return drawn.TryGetValue(key, out var known) ? known : drawn[key] = Draw(key);
    }

    Glyph Draw(Key key)
    {
        using var face = new SKFont(Typefaces.Find(key.Family, key.Bold, key.Character), key.Pixels) { Hinting = SKFontHinting.Slight, Subpixel = true };
        using var shape = face.GetGlyphPath(face.GetGlyph(key.Character));
        if (shape == null || shape.IsEmpty)
            return default;
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        if (key.Outline > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = key.Outline * 2;
            paint.StrokeJoin = SKStrokeJoin.Round;
        }
        var bounds = shape.TightBounds;
        bounds.Inflate(key.Outline, key.Outline);
        var whole = SKRectI.Ceiling(bounds, true);
        page ??= NextPage();
        if (page.TryAdd(shape, paint, whole, out var glyph) || NextPage().TryAdd(shape, paint, whole, out glyph))
            return glyph;
        Log.Error($"A character {key.Pixels} pixels high is too large to draw");
        return default;
    }

    /// <summary>
    /// A fresh page. The oldest is forgotten but not overwritten: whoever still shows glyphs of it holds its texture,
    /// so nothing on the screen changes.
    /// </summary>
    GlyphPage NextPage()
    {
        if (pages.Count == MostPages)
        {
            var oldest = pages.Dequeue().Texture;
            foreach (var (key, glyph) in drawn)
                if (glyph.Page == oldest)
                    drawn.Remove(key);
        }
        page = new GlyphPage();
        pages.Enqueue(page);
        return page;
    }
}
