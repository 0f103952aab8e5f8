using SkiaSharp;

namespace Packer.Art;

/// <summary>Draws shapes as lit bodies. The light comes from the top left, however the canvas is turned or stretched.</summary>
static class Bodies
{
    /// <summary>Below this many pixels to a design pixel a body is drawn at twice the size, so that its ridges come out clean.</summary>
    const float SupersampleBelow = 1.3f;

    /// <summary>Pixels outside the clip that are measured too: they shape the bevel of what lies inside.</summary>
    const int ClipMargin = 64;

    const int Padding = 3;

    public static void Solid(this SKCanvas canvas, SKPath path, Look look)
    {
        var samples = ScaleOf(canvas.TotalMatrix) < SupersampleBelow ? 2 : 1;
        var matrix = canvas.TotalMatrix.PostConcat(SKMatrix.CreateScale(samples, samples));
        var unit = ScaleOf(matrix);
        using var shape = new SKPath(path);
        shape.Transform(matrix);

        var margin = Math.Max(0, look.Grow + look.Outline + (look.Shadow > 0 ? look.Drop + look.Blur : 0)) * unit + Padding;
        var bounds = RoundOut(SKRect.Inflate(shape.Bounds, margin, margin), samples);
        canvas.GetDeviceClipBounds(out var clip);
        var visible = new SKRectI(clip.Left * samples, clip.Top * samples, clip.Right * samples, clip.Bottom * samples);
        var area = SKRectI.Intersect(bounds, SKRectI.Inflate(visible, ClipMargin, ClipMargin));
        if (area.Width <= 0 || area.Height <= 0)
            return;

        using var mask = MaskOf(shape, area);
        using var field = new DistanceField(mask);
        using var relief = new Relief(field, look, unit, new SKPoint(area.Left, area.Top), visible);
        using var body = relief.Render();
        using var image = Skia.ImageOf(body);
        using var saved = canvas.Saved();
        canvas.ResetMatrix();
        var target = new SKRect(area.Left / samples, area.Top / samples, area.Right / samples, area.Bottom / samples);
        canvas.DrawImage(image, target, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.None));
    }

    /// <summary>Paints a part of a body that is already drawn in another look, lit as the whole body is.</summary>
    public static void Patch(this SKCanvas canvas, SKPath body, SKPath part, Look look)
    {
        using var clip = canvas.Clipped(part);
        canvas.Solid(body, look.Bare);
    }

    static float ScaleOf(SKMatrix m) => MathF.Sqrt(Math.Abs(m.ScaleX * m.ScaleY - m.SkewX * m.SkewY));

    /// <summary>Enlarges the box to whole pixels of the canvas, so that scaling the body down blurs nothing.</summary>
    static SKRectI RoundOut(SKRect r, int samples) => new(
        (int)MathF.Floor(r.Left / samples) * samples, (int)MathF.Floor(r.Top / samples) * samples,
        (int)MathF.Ceiling(r.Right / samples) * samples, (int)MathF.Ceiling(r.Bottom / samples) * samples);

    static SKBitmap MaskOf(SKPath shape, SKRectI area)
    {
        var mask = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Alpha8, SKAlphaType.Premul));
        mask.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(mask);
        canvas.Translate(-area.Left, -area.Top);
        canvas.Fill(shape, SKColors.White);
        return mask;
    }
}
