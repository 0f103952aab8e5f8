using SkiaSharp;

namespace Packer.Art;

/// <summary>Anti-aliased paints.</summary>
static class Paints
{
    public static SKPaint Stroke(SKColor color, float width, SKStrokeCap cap = SKStrokeCap.Butt) =>
        new() { IsAntialias = true, IsStroke = true, Color = color, StrokeWidth = width, StrokeCap = cap };

    /// <param name="stops">Where each colour stands, 0 to 1; evenly spaced when left out.</param>
    public static SKPaint Linear(SKPoint from, SKPoint to, SKColor[] colors, float[] stops = null) =>
        new() { IsAntialias = true, Shader = SKShader.CreateLinearGradient(from, to, colors, stops, SKShaderTileMode.Clamp) };

    public static SKPaint Radial(SKPoint centre, float radius, SKColor[] colors, float[] stops = null) =>
        new() { IsAntialias = true, Shader = SKShader.CreateRadialGradient(centre, radius, colors, stops, SKShaderTileMode.Clamp) };

    public static SKMaskFilter Blur(float sigma) => SKMaskFilter.CreateBlur(SKBlurStyle.Normal, sigma);

    /// <summary>The colour with each of the alphas, which run from 0 to 255 and are multiplied by the strength.</summary>
    public static SKColor[] Fading(SKColor color, float strength, int[] alphas) =>
        Array.ConvertAll(alphas, alpha => color.WithAlpha((byte)(strength * alpha)));
}
