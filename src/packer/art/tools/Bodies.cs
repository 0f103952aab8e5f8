using SkiaSharp;

namespace Packer.Art;

/// <summary>Draws bodies with relief onto any canvas. The canvas may be turned and stretched; light comes from the top left all the same.</summary>
static class Bodies
{
    /// <summary>Reliefs are worked out at this many pixels for each one drawn, so that ridges come out clean.</summary>
    const int Fine = 2;

    public static void Solid(this SKCanvas canvas, SKPath path, Look look)
    {
        var matrix = canvas.TotalMatrix.PostConcat(SKMatrix.CreateScale(Fine, Fine));
        var unit = MathF.Sqrt(Math.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        using var shape = new SKPath(path);
        shape.Transform(matrix);
        var bounds = shape.Bounds;
        var around = (look.Grow + look.Outline + (look.Shadow > 0 ? look.Drop + look.Blur : 0)) * unit + 3;
        bounds.Inflate(around, around);
        canvas.GetDeviceClipBounds(out var clip);
        // What lies outside the picture still shapes what is inside, as far as a bevel reaches.
        clip = new SKRectI(clip.Left * Fine - 64, clip.Top * Fine - 64, clip.Right * Fine + 64, clip.Bottom * Fine + 64);
        var area = SKRectI.Intersect(Whole(bounds), clip);
        if (area.Width <= 0 || area.Height <= 0)
            return;

        using var cover = Cover(shape, area);
        using var body = new Relief(new Field(cover), look, unit, new SKPoint(area.Left, area.Top)).Render();
        using var image = SKImage.FromBitmap(body);
        canvas.Save();
        canvas.ResetMatrix();
        canvas.DrawImage(image, new SKRect(area.Left / Fine, area.Top / Fine, area.Right / Fine, area.Bottom / Fine), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.None));
        canvas.Restore();
    }

    /// <summary>Whole pixels of the canvas, so that bringing the body down to its size blurs nothing.</summary>
    static SKRectI Whole(SKRect r) => new(
        (int)MathF.Floor(r.Left / Fine) * Fine, (int)MathF.Floor(r.Top / Fine) * Fine,
        (int)MathF.Ceiling(r.Right / Fine) * Fine, (int)MathF.Ceiling(r.Bottom / Fine) * Fine);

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
