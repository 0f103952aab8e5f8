using SkiaSharp;

namespace Engine.Desktop;

/// <summary>Draws glyphs when they are first asked for and keeps them in a few pages.</summary>
public sealed class SkiaGlyphs : IGlyphs
{
    /// <summary>Enough for a screen full of outlined Chinese at 4K: with too few each frame would draw all of it afresh.</summary>
    const int MostPages = 12;

    /// <summary>
    /// Regular glyphs are thickened by a stroke that grows from nothing at the first size to its full width at the second.
    /// </summary>
    const float ThickenBelow = 28, ThickestAt = 14, ThickestStroke = 0.2f;

    readonly Dictionary<(string Family, bool Bold), Face> faces = [];
    readonly Dictionary<Font, Face> known = [];
    readonly Queue<GlyphPage> pages = new();
    GlyphPage page;
    Font lastFont;
    Face lastFace;

    public float Advance(Font font, int character) => Of(font).Advance(character);

    public (float Ascent, float Descent) Height(Font font) => Of(font).Height;

    public Glyph Shape(Font font, int character, int pixels, int outline, int quarters = 0)
    {
        var face = Of(font);
        var key = Face.Key(character, pixels, outline, quarters);
        return face.Drawn.TryGetValue(key, out var glyph) ? glyph : face.Drawn[key] = Draw(face, character, pixels, outline, quarters);
    }

    Face Of(Font font)
    {
        if (ReferenceEquals(font, lastFont))
            return lastFace;
        if (!known.TryGetValue(font, out var face))
        {
            if (!faces.TryGetValue((font.Family, font.Bold), out face))
                faces[(font.Family, font.Bold)] = face = new Face(font.Family, font.Bold);
            known[font] = face;
        }
        lastFont = font;
        lastFace = face;
        return face;
    }

    Glyph Draw(Face face, int character, int pixels, int outline, int quarters)
    {
        using var shape = face.Shape(character, pixels);
        if (shape == null)
            return default;
        shape.Offset(quarters / 4f, 0);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        // Light letters on dark ground look thinner than they are; the small ones of running text would fade away.
        var smallness = Math.Clamp((ThickenBelow - pixels) / (ThickenBelow - ThickestAt), 0, 1);
        var grown = outline * 2 + (face.IsBold ? 0 : ThickestStroke * smallness);
        if (grown > 0)
        {
            paint.Style = SKPaintStyle.StrokeAndFill;
            paint.StrokeWidth = grown;
            paint.StrokeJoin = SKStrokeJoin.Round;
        }
        var bounds = shape.TightBounds;
        bounds.Inflate(grown / 2, grown / 2);
        var whole = SKRectI.Ceiling(bounds, true);
        page ??= NextPage();
        if (page.TryAdd(shape, paint, whole, out var glyph) || NextPage().TryAdd(shape, paint, whole, out glyph))
            return glyph;
        Log.Error($"A character {pixels} pixels high is too large to draw");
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
            foreach (var face in faces.Values)
                foreach (var (key, glyph) in face.Drawn)
                    if (glyph.Page == oldest)
                        face.Drawn.Remove(key);
        }
        page = new GlyphPage();
        pages.Enqueue(page);
        return page;
    }
}
