using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Pictures that are easier to say pixel by pixel than by shapes.</summary>
static class Pixels
{
    /// <summary>Fills a box; the function gets the place within it in design pixels and gives a straight colour.</summary>
    public static unsafe void Each(this SKCanvas canvas, float x, float y, float w, float h, Func<float, float, Color> at, SKBlendMode blend = SKBlendMode.SrcOver)
    {
        var m = canvas.TotalMatrix;
        float sx = MathF.Max(0.1f, MathF.Sqrt(m.ScaleX * m.ScaleX + m.SkewY * m.SkewY)), sy = MathF.Max(0.1f, MathF.Sqrt(m.ScaleY * m.ScaleY + m.SkewX * m.SkewX));
        int width = Math.Max(1, (int)MathF.Ceiling(w * sx)), height = Math.Max(1, (int)MathF.Ceiling(h * sy));
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        for (var row = 0; row < height; row++)
        {
            var p = (byte*)bitmap.GetPixels() + row * bitmap.RowBytes;
            for (var column = 0; column < width; column++, p += 4)
            {
                var c = at((column + 0.5f) / sx, (row + 0.5f) / sy);
                var a = Math.Clamp(c.A, 0, 1);
                // Soft gradients show steps on a dark ground; a grain below one step hides them.
                var grain = Noise.Dot(column, row) - 0.5f;
                p[0] = Byte(c.R, a, grain);
                p[1] = Byte(c.G, a, grain);
                p[2] = Byte(c.B, a, grain);
                p[3] = Byte(1, a, grain);
            }
        }
        using var image = SKImage.FromBitmap(bitmap);
        using var paint = new SKPaint { BlendMode = blend };
        canvas.DrawImage(image, new SKRect(x, y, x + width / sx, y + height / sy), new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    static byte Byte(float part, float alpha, float grain) => (byte)Math.Clamp(Math.Clamp(part, 0, 1) * alpha * 255 + 0.5f + (alpha is > 0 and < 1 || part is > 0 and < 1 ? grain * 0.9f : 0), 0, alpha * 255 + 0.5f);

    public static Color With(this Color c, float alpha) => c.WithAlpha(Math.Clamp(alpha, 0, 1));

    public static float Smooth(float from, float to, float x)
    {
        var t = Math.Clamp((x - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }
}
