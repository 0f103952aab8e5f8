using System.Numerics;

namespace Engine;

/// <summary>Draws glyphs, rasterised at their size in real pixels so that they stay sharp.</summary>
readonly ref struct GlyphPen
{
    const int LargestPixels = 300;

    /// <summary>Glyphs up to this size get subpixel positions, or their spacing would look uneven.</summary>
    const int SmallPixels = 32;

    /// <summary>The raster size follows the object's scale in this many steps for each doubling.</summary>
    const int StepsPerOctave = 4;

    /// <summary>The height of capitals, in em.</summary>
    const float CapHeight = 0.75f;

    /// <summary>The most pixels for one unit in text whose distance from the camera is changing.</summary>
    const float DensityInFlight = 2;

    readonly Painter painter;
    readonly Font font;
    readonly float fit;
    readonly float density;
    readonly float outline;
    // Whether glyphs are snapped to whole pixels. That is sharp, but would make moving text jitter.
    readonly bool snapsToPixels;

    /// <param name="fit">The factor by which all text is shrunk to fit.</param>
    /// <param name="outline">The outline's width in units, before the text is shrunk.</param>
    /// <param name="still">The text has not moved since the last frame.</param>
    /// <param name="inFlight">Its distance from a perspective camera is changing.</param>
    public GlyphPen(Painter painter, Font font, float fit, float outline, bool still, bool inFlight)
    {
        this.painter = painter;
        this.font = font;
        this.fit = fit;
        this.outline = outline * fit;
        // The scale is quantised, or a growing text would rasterise new glyphs in every frame.
        ref var m = ref painter.Matrix;
        var scale = MathF.Max(0.01f, MathF.Sqrt(m.M21 * m.M21 + m.M22 * m.M22 + m.M23 * m.M23));
        density = painter.PixelScale * MathF.Pow(2, MathF.Round(MathF.Log2(scale) * StepsPerOctave) / StepsPerOctave);
        if (inFlight)
            density = MathF.Min(DensityInFlight, MathF.Pow(2, MathF.Round(MathF.Log2(density))));
        snapsToPixels = still && painter.IsInScale(density);
    }

    public bool Sees(ReadOnlySpan<TextCell> cells)
    {
        Vector2 min = cells[0].Min, max = cells[0].Max;
        foreach (ref readonly var cell in cells)
        {
            min = Vector2.Min(min, cell.Min);
            max = Vector2.Max(max, cell.Max);
        }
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

    public void Draw(in TextCell cell, uint top, uint bottom) => Draw(cell, Vector2.Zero, top, bottom, 0);

    void Draw(in TextCell cell, Vector2 offset, uint top, uint bottom, int grown)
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
        var corner = Vector3.Zero;
        var quarters = 0;
        if (snapsToPixels)
            corner = painter.ToPixel(painter.Place(pen.X, pen.Y), pixels <= SmallPixels, out quarters);
        var glyph = Platform.Glyphs.Shape(font.For(cell.Bold), cell.Character, pixels, grown, quarters);
        if (glyph.Page == null)
            return;
        var unit = size / pixels;
        var (low, high) = (top, top);
        if (top != bottom)
        {
            low = ColorAt(glyph.Offset.Y * unit);
            high = ColorAt((glyph.Offset.Y + glyph.Size.Y) * unit);
        }
        var quad = painter.Quads(glyph.Page, 1);
        var uv = glyph.Uv;
        if (snapsToPixels)
        {
            var pixel = 1 / painter.PixelScale;
            var min = corner + new Vector3(glyph.Offset * pixel, 0);
            var width = new Vector3(glyph.Size.X * pixel, 0, 0);
            var height = new Vector3(0, glyph.Size.Y * pixel, 0);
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
        quad[0].Uv = new Vector2(uv.X, uv.W);
        quad[1].Uv = new Vector2(uv.X, uv.Y);
        quad[2].Uv = new Vector2(uv.Z, uv.Y);
        quad[3].Uv = new Vector2(uv.Z, uv.W);
        quad[0].Color = quad[3].Color = low;
        quad[1].Color = quad[2].Color = high;

        // The gradient runs from the baseline to the cap height, so that it is the same on all letters.
        uint ColorAt(float y) => Clipper.LerpColor(bottom, top, Math.Clamp(y / (size * CapHeight), 0, 1));
    }
}
