using System.Numerics;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>A glyph atlas: a texture that is filled in rows of similar height.</summary>
sealed class GlyphPage
{
    const int Size = 1024;

    sealed class Row
    {
        public int Top, Height, Used;
    }

    readonly List<Row> rows = [];
    readonly SKSurface surface;
    int used;

    public unsafe GlyphPage()
    {
        // Skia draws straight into the texture's pixels, so they must not move.
        var pixels = GC.AllocateArray<byte>(Size * Size * 4, pinned: true);
        Texture = new Texture(Size, Size, pixels) { Name = "glyphs" };
        fixed (byte* start = pixels)
            surface = SKSurface.Create(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)start, Size * 4);
    }

    public Texture Texture { get; }

    /// <summary>Draws a shape whose bounds are given around the pen; false when the page is full.</summary>
    public bool TryAdd(SKPath shape, SKPaint paint, SKRectI bounds, out Glyph glyph)
    {
        glyph = default;
        // One transparent pixel of padding on each side, so that filtering does not bleed in from neighbours.
        var (x, y) = Place(bounds.Width + 2, bounds.Height + 2);
        if (x < 0)
            return false;
        var canvas = surface.Canvas;
        canvas.Save();
        canvas.Translate(x + 1 - bounds.Left, y + 1 - bounds.Top);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
        surface.Flush();
        Texture.Changed(y, y + bounds.Height + 2);
        glyph = new Glyph
        {
            Page = Texture,
            Uv = new Vector4(x, y, x + bounds.Width + 2, y + bounds.Height + 2) / Size,
            Offset = new Vector2(bounds.Left - 1, -bounds.Bottom - 1),
            Size = new Vector2(bounds.Width + 2, bounds.Height + 2),
        };
        return true;
    }

    (int X, int Y) Place(int width, int height)
    {
        foreach (var row in rows)
            if (row.Height >= height && row.Height <= height * 5 / 4 + 2 && row.Used + width <= Size)
                return Take(row, width);
        if (used + height > Size || width > Size)
            return (-1, 0);
        var fresh = new Row { Top = used, Height = height };
        used += height;
        rows.Add(fresh);
        return Take(fresh, width);
    }

    static (int X, int Y) Take(Row row, int width)
    {
        row.Used += width;
        return (row.Used - width, row.Top);
    }
}
