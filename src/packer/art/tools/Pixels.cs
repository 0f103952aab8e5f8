using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Pictures that are computed pixel by pixel, as a shader would.</summary>
static class Pixels
{
    const float SmallestScale = 0.1f, DitherStrength = 0.9f;

    /// <summary>Fills a box. The function gets a place within the box in design pixels and gives a colour with straight alpha.</summary>
    public static unsafe void FillPixels(
        this SKCanvas canvas, SKRect box, Func<float, float, Color> colorAt, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        var m = canvas.TotalMatrix;
        var scaleX = MathF.Max(SmallestScale, MathF.Sqrt(m.ScaleX * m.ScaleX + m.SkewY * m.SkewY));
        var scaleY = MathF.Max(SmallestScale, MathF.Sqrt(m.ScaleY * m.ScaleY + m.SkewX * m.SkewX));
        var (width, height) = Skia.PixelsOf(box.Width * scaleX, box.Height * scaleY);
        using var bitmap = Skia.Bitmap(width, height);
        var pixel = (byte*)bitmap.GetPixels();
        for (var row = 0; row < height; row++)
            for (var column = 0; column < width; column++, pixel += 4)
            {
                var color = colorAt((column + 0.5f) / scaleX, (row + 0.5f) / scaleY);
                var alpha = Math.Clamp(color.A, 0, 1);
                // Soft gradients show bands on a dark ground; dithering hides them.
                var dither = (Noise.Hash(column, row) - 0.5f) * DitherStrength;
                pixel[0] = Premultiply(color.R, alpha, dither);
                pixel[1] = Premultiply(color.G, alpha, dither);
                pixel[2] = Premultiply(color.B, alpha, dither);
                pixel[3] = Premultiply(1, alpha, dither);
            }
        using var image = Skia.ImageOf(bitmap);
        using var paint = new SKPaint { BlendMode = blend };
        var target = SKRect.Create(box.Left, box.Top, width / scaleX, height / scaleY);
        canvas.DrawImage(image, target, new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    /// <summary>A picture whose colours are computed by the function.</summary>
    public static Picture Computed(Vector2 size, Func<float, float, Color> colorAt) =>
        new(size.X, size.Y, canvas => canvas.FillPixels(SKRect.Create(size.X, size.Y), colorAt));

    /// <summary>The same from a function of the place from the centre, where the picture's edges lie at -1 and 1.</summary>
    public static Picture Centred(Vector2 size, Func<Vector2, Color> colorAt) =>
        Computed(size, (x, y) => colorAt(new Vector2(x, y) / size * 2 - Vector2.One));

    public static Color WithOpacity(this Color color, float alpha) => color.WithAlpha(Math.Clamp(alpha, 0, 1));

    /// <summary>0 at <paramref name="from"/>, 1 at <paramref name="to"/>, which may be the smaller one.</summary>
    public static float SmoothStep(float from, float to, float x)
    {
        var t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>Values that are exactly 0 or 1 are not dithered.</summary>
    static byte Premultiply(float channel, float alpha, float dither)
    {
        var isBetween = alpha is > 0 and < 1 || channel is > 0 and < 1;
        var value = Math.Clamp(channel, 0, 1) * alpha * 255 + 0.5f + (isBetween ? dither : 0);
        return (byte)Math.Clamp(value, 0, alpha * 255 + 0.5f);
    }
}
