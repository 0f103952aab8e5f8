using System.Numerics;

namespace Engine;

/// <summary>Puts the shapes of characters on the screen, at a size in real pixels that keeps them sharp.</summary>
readonly ref struct GlyphPen
{
    const int LargestPixels = 300;
    const int SmallPixels = 32;

    readonly Painter painter;
    readonly Font font;
    readonly float fit;
    readonly float density;
    readonly float outline;

    // Text that stands still and upright lies on whole pixels.
    readonly bool isSharp;

    /// <param name="fit">How much smaller than its font size all text is.</param>
    /// <param name="outline">Width in units at full size.</param>
    public GlyphPen(Painter painter, Font font, float fit, float outline)
    {
        this.painter = painter;
        this.font = font;
        this.fit = fit;
        this.outline = outline * fit;
        // A growing or shrinking text keeps its shapes for a while, or each frame would draw new ones.
        ref var m = ref painter.Matrix;
        var scale = MathF.Max(0.01f, MathF.Sqrt(m.M21 * m.M21 + m.M22 * m.M22 + m.M23 * m.M23));
        var step = MathF.Pow(2, MathF.Round(MathF.Log2(scale) * 4) / 4);
        density = painter.PixelScale * step;
        isSharp = painter.IsLevel && MathF.Abs(scale / step - 1) < 0.001f && MathF.Abs(m.M11 / m.M22 - 1) < 0.001f;
    }

    public bool Sees(ReadOnlySpan<TextCell> cells)
    {
        Vector2 min = cells[0].Min, max = cells[0].Max;
        foreach (ref readonly var cell in cells)
            (min, max) = (Vector2.Min(min, cell.Min), Vector2.Max(max, cell.Max));
        // Letters may stand out of their boxes a little.
        var margin = new Vector2(outline + (cells[0].Max.Y - cells[0].Min.Y) / 2);
        return painter.Sees(min - margin, max + margin);
    }

    /// <summary>All characters in one colour, grown by the outline: the outline itself, or a shadow.</summary>
    public void DrawUnder(ReadOnlySpan<TextCell> cells, Vector2 offset, uint color, bool picturesToo)
    {
        var grown = (int)MathF.Round(outline * density);
        if (outline > 0)
            grown = Math.Max(1, grown);
        foreach (ref readonly var cell in cells)
            if (picturesToo || font.Pictures == null)
                Draw(cell, offset, color, color, grown);
    }

    public void Draw(in TextCell cell, uint top, uint foot) => Draw(cell, Vector2.Zero, top, foot, 0);

    /// <summary>
    /// Moves the pen to whole pixels. Across, small letters keep their distances to a quarter of a pixel by shapes
    /// of their own; in large ones nobody sees the difference.
    /// </summary>
    Vector2 Settle(Vector2 pen, int pixels, out int quarters)
    {
        quarters = 0;
        if (!isSharp)
            return pen;
        var at = painter.ToPixels(pen);
        if (pixels <= SmallPixels)
        {
            var across = (int)MathF.Floor(at.X * 4 + 0.5f);
            quarters = across & 3;
            at.X = across >> 2;
        }
        return painter.FromPixels(new Vector2(at.X, MathF.Round(at.Y)));
    }

    void Draw(in TextCell cell, Vector2 offset, uint top, uint foot, int grown)
    {
        if (cell.Character <= ' ')
            return;
        var size = cell.FontSize * fit;
        var pen = new Vector2(cell.Min.X, cell.BaseLine) + offset;
        if (font.Pictures is { } pictures && pictures.TryGetValue(cell.Character, out var picture))
        {
            var scale = size / font.PictureSize;
            painter.Quad(picture, pen, pen + picture.Size * scale, top);
            return;
        }
        var pixels = Math.Clamp((int)MathF.Round(size * density), 1, LargestPixels);
        pen = Settle(pen, pixels, out var quarters);
        var glyph = Platform.Glyphs.Shape(font.For(cell.Bold), cell.Character, pixels, grown, quarters);
        if (glyph.Page == null)
            return;
        var unit = isSharp ? 1 / density : size / pixels;
        var min = pen + glyph.Offset * unit;
        var max = min + glyph.Size * unit;
        var (low, high) = (top, top);
        if (top != foot)
            (low, high) = (Shade(min.Y), Shade(max.Y));
        var quad = painter.Quads(glyph.Page, 1);
        var uv = glyph.Uv;
        quad[0] = new Vertex { Position = painter.Place(min.X, min.Y), Uv = new Vector2(uv.X, uv.W), Color = low };
        quad[1] = new Vertex { Position = painter.Place(min.X, max.Y), Uv = new Vector2(uv.X, uv.Y), Color = high };
        quad[2] = new Vertex { Position = painter.Place(max.X, max.Y), Uv = new Vector2(uv.Z, uv.Y), Color = high };
        quad[3] = new Vertex { Position = painter.Place(max.X, min.Y), Uv = new Vector2(uv.Z, uv.W), Color = low };

        // From the base line to the top of capitals, so that all letters change alike.
        uint Shade(float y) => Trimmer.Mix(foot, top, Math.Clamp((y - pen.Y) / (size * 0.75f), 0, 1));
    }
}
