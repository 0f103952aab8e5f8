using System.Numerics;

namespace Engine;

/// <summary>Puts the shapes of characters on the screen, at a size in real pixels that keeps them sharp.</summary>
readonly ref struct GlyphPen
{
    const int LargestPixels = 300;

    /// <summary>Up to here, uneven distances between letters would show.</summary>
    const int SmallPixels = 32;

    /// <summary>Pixels for a unit at most, for text that a camera is flying past.</summary>
    const float DensityInFlight = 2;

    readonly Painter painter;
    readonly Font font;
    readonly float fit;
    readonly float density;
    readonly float outline;
    // Each letter begins at a whole pixel: sharp, but moving text would tremble.
    readonly bool sharp;

    /// <param name="fit">How much smaller than its font size all text is.</param>
    /// <param name="outline">Width in units at full size.</param>
    /// <param name="still">It doesn't move.</param>
    /// <param name="inFlight">Its distance from a perspective camera is changing.</param>
    public GlyphPen(Painter painter, Font font, float fit, float outline, bool still, bool inFlight)
    {
        this.painter = painter;
        this.font = font;
        this.fit = fit;
        this.outline = outline * fit;
        // A growing or shrinking text keeps its shapes for a while, or each frame would draw new ones.
        ref var m = ref painter.Matrix;
        var scale = MathF.Max(0.01f, MathF.Sqrt(m.M21 * m.M21 + m.M22 * m.M22 + m.M23 * m.M23));
        density = painter.PixelScale * MathF.Pow(2, MathF.Round(MathF.Log2(scale) * 4) / 4);
        if (inFlight)
            density = MathF.Min(DensityInFlight, MathF.Pow(2, MathF.Round(MathF.Log2(density))));
        sharp = still && painter.IsInScale(density);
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
        var (corner, quarters) = (Vector3.Zero, 0);
        if (sharp)
            corner = painter.ToPixel(painter.Place(pen.X, pen.Y), pixels <= SmallPixels, out quarters);
        var glyph = Platform.Glyphs.Shape(font.For(cell.Bold), cell.Character, pixels, grown, quarters);
        if (glyph.Page == null)
            return;
        var unit = size / pixels;
        var (low, high) = (top, top);
        if (top != foot)
            (low, high) = (Shade(glyph.Offset.Y * unit), Shade((glyph.Offset.Y + glyph.Size.Y) * unit));
        var quad = painter.Quads(glyph.Page, 1);
        var uv = glyph.Uv;
        if (sharp)
        {
            var pixel = 1 / painter.PixelScale;
            var min = corner + new Vector3(glyph.Offset * pixel, 0);
            var (width, height) = (new Vector3(glyph.Size.X * pixel, 0, 0), new Vector3(0, glyph.Size.Y * pixel, 0));
            quad[0].Position = min;
            quad[1].Position = min + height;
            quad[2].Position = min + width + height;
            quad[3].Position = min + width;
        }
        else
        {
            var min = pen + glyph.Offset * unit;
            var max = min + glyph.Size * unit;
            quad[0].Position = painter.Place(min.X, min.Y);
            quad[1].Position = painter.Place(min.X, max.Y);
            quad[2].Position = painter.Place(max.X, max.Y);
            quad[3].Position = painter.Place(max.X, min.Y);
        }
        (quad[0].Uv, quad[1].Uv, quad[2].Uv, quad[3].Uv) = (new(uv.X, uv.W), new(uv.X, uv.Y), new(uv.Z, uv.Y), new(uv.Z, uv.W));
        (quad[0].Color, quad[1].Color, quad[2].Color, quad[3].Color) = (low, high, high, low);

        // From the base line to the top of capitals, so that all letters change alike.
        uint Shade(float y) => Trimmer.Mix(foot, top, Math.Clamp(y / (size * 0.75f), 0, 1));
    }
}
