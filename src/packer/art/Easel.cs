using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>
/// A picture in the making. All lengths are design pixels; <see cref="Scale"/> pixels are drawn for each, so the same
/// drawing serves every density. The canvas may be turned and stretched: light comes from the top left all the same.
/// </summary>
public sealed class Easel : IDisposable
{

    public float Width { get; }
    public float Height { get; }
    public float Scale { get; }
    public SKBitmap Bitmap { get; }
    public SKCanvas Canvas { get; }

    public Easel(float width, float height, float scale = 2)
    {
        (Width, Height, Scale) = (width, height, scale);
        Bitmap = new SKBitmap(new SKImageInfo((int)MathF.Ceiling(width * scale), (int)MathF.Ceiling(height * scale), SKColorType.Rgba8888, SKAlphaType.Premul));
        Bitmap.Erase(SKColors.Transparent);
        Canvas = new SKCanvas(Bitmap);
        Canvas.Scale(scale);
    }

    /// <summary>Draws a body with shadow, outline, relief, light and gloss.</summary>
    public void Solid(SKPath path, Look look)
    {
        var matrix = Canvas.TotalMatrix;
        var unit = MathF.Sqrt(Math.Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        using var shape = new SKPath(path);
        shape.Transform(matrix);
        var around = (look.Grow + look.Outline + (look.Shadow > 0 ? look.Drop + look.Blur : 0)) * unit + 3;
        var bounds = shape.Bounds;
        bounds.Inflate(around, around);
        var area = SKRectI.Intersect(SKRectI.Ceiling(bounds), new SKRectI(-64, -64, Bitmap.Width + 64, Bitmap.Height + 64));
        if (area.Width <= 0 || area.Height <= 0)
            return;
        using var cover = Cover(shape, area);
        var field = new Field(cover);
        using var body = new Relief(field, look, unit, new SKPoint(area.Left / Scale, area.Top / Scale), Scale).Render();
        Canvas.Save();
        Canvas.ResetMatrix();
        Canvas.DrawBitmap(body, area.Left, area.Top, SKSamplingOptions.Default);
        Canvas.Restore();
    }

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

    /// <summary>The finished picture at <paramref name="density"/> pixels for each design pixel.</summary>
    public SKBitmap Finish(float density)
    {
        Canvas.Flush();
        if (density == Scale)
            return Bitmap.Copy();
        var small = new SKBitmap(new SKImageInfo((int)MathF.Ceiling(Width * density), (int)MathF.Ceiling(Height * density), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var image = SKImage.FromBitmap(Bitmap);
        image.ScalePixels(small.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return small;
    }

    public void Dispose()
    {
        Canvas.Dispose();
        Bitmap.Dispose();
    }
}
