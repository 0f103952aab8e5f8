using SkiaSharp;

namespace Packer.Art;

/// <summary>Draws bodies with relief onto any canvas. The canvas may be turned and stretched; light comes from the top left all the same.</summary>
static class Bodies
{
    public static void Solid(this SKCanvas canvas, SKPath path, Look look)
    {
        var matrix = canvas.TotalMatrix;
        // Small pictures are worked out at twice their size, so that ridges come out clean.
        var fine = Unit(matrix) < 1.3f ? 2 : 1;
        matrix = matrix.PostConcat(SKMatrix.CreateScale(fine, fine));
        var unit = Unit(matrix);
        using var shape = new SKPath(path);
        shape.Transform(matrix);
        var bounds = shape.Bounds;
        var around = Math.Max(0, look.Grow + look.Outline + (look.Shadow > 0 ? look.Drop + look.Blur : 0)) * unit + 3;
        bounds.Inflate(around, around);
        canvas.GetDeviceClipBounds(out var clip);
        var seen = new SKRectI(clip.Left * fine, clip.Top * fine, clip.Right * fine, clip.Bottom * fine);
        // What lies outside the picture still shapes what is inside, as far as a bevel reaches.
        clip = new SKRectI(clip.Left * fine - 64, clip.Top * fine - 64, clip.Right * fine + 64, clip.Bottom * fine + 64);
        var area = SKRectI.Intersect(Whole(bounds, fine), clip);
        if (area.Width <= 0 || area.Height <= 0)
            return;

        using var cover = Cover(shape, area);
        using var body = new Relief(new Field(cover), look, unit, new SKPoint(area.Left, area.Top), seen).Render();
        using var image = SKImage.FromBitmap(body);
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawImage(image, new SKRect(area.Left / fine, area.Top / fine, area.Right / fine, area.Bottom / fine), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.None));
        canvas.Restore();
    }

    static float Unit(SKMatrix m) => MathF.Sqrt(Math.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY));

    /// <summary>Whole pixels of the canvas, so that bringing the body down to its size blurs nothing.</summary>
    static SKRectI Whole(SKRect r, int fine) => new(
        (int)MathF.Floor(r.Left / fine) * fine, (int)MathF.Floor(r.Top / fine) * fine,
        (int)MathF.Ceiling(r.Right / fine) * fine, (int)MathF.Ceiling(r.Bottom / fine) * fine);

    static SKBitmap Cover(SKPath shape, SKRectI area)
    {
        var cover = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        cover.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(cover);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.Translate(-area.Left, -area.Top);
        canvas.DrawPath(shape, paint);
        return cover;
    }
}
