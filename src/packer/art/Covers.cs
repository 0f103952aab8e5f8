using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>What moves across the screen and hides it while the scene behind changes.</summary>
static class Covers
{
    /// <summary>A heap of round cloud, thick enough to hide what is behind. size, color, seed.</summary>
    [Painter]
    public static Picture Cloud(Node of)
    {
        var size = of.Vector2("size", new Vector2(360, 220));
        var color = Ramp.Airy(of.Ramp("color", "#E8F2FF")[0.5f]);
        var seed = of.Int("seed");
        var balls = new (float X, float Y, float R)[34];
        for (var i = 0; i < balls.Length; i++)
        {
            float side = Noise.Dot(i, 1, seed) * 2 - 1, r = (24 + 22 * (1 - side * side)) * (0.7f + 0.6f * Noise.Dot(i, 2, seed));
            balls[i] = (180 + side * (176 - r), r + 4 + (212 - 2 * r) * (1 - (1 - side * side) * Noise.Dot(i, 3, seed)), r);
        }
        var cloud = new Puffs(color, balls, 7);
        return new Picture(size.X, size.Y, canvas => canvas.Each(0, 0, size.X, size.Y, (x, y) => cloud.At(x * 360 / size.X, y * 220 / size.Y)));
    }

    /// <summary>A curtain of heavy cloth. size, color, trim (a metal), folds. The hem is at the bottom.</summary>
    [Painter]
    public static Picture Curtain(Node of)
    {
        var size = of.Vector2("size", new Vector2(420, 720));
        Ramp color = of.Ramp("color", "wine"), trim = of.Ramp("trim", "gold");
        var folds = of.Float("folds", 7);
        var hem = Math.Min(60, size.Y * 0.1f);
        return new Picture(size.X, size.Y, canvas => canvas.Each(0, 0, size.X, size.Y, (x, y) =>
        {
            float v = y / size.Y, u = x / size.X * folds;
            u += 0.22f * MathF.Sin(u * 1.7f + 1) + 0.10f * MathF.Sin(v * 5 + u);
            float wave = MathF.Sin(u * MathF.Tau), slope = MathF.Cos(u * MathF.Tau), edge = size.Y - 3 - 5 * (wave + 1);
            if (y > edge)
                return default;
            var light = 0.44f + wave * 0.17f + slope * 0.13f + (Noise.At(x / 1.2f, y / 5) - 0.5f) * 0.04f - v * 0.07f - 0.10f * MathF.Pow(v, 8);
            // The trim near the hem follows the folds.
            var band = (edge - y) / hem;
            var gold = Pixels.Smooth(0.16f, 0.2f, band) * Pixels.Smooth(0.52f, 0.48f, band) + Pixels.Smooth(0.62f, 0.65f, band) * Pixels.Smooth(0.74f, 0.71f, band);
            return Color.Lerp(color[light], trim[light + 0.10f + 0.10f * MathF.Sin(band * 40)], gold).With(Pixels.Smooth(0, 1.2f, edge - y));
        }))
        { Pivot = new Vector2(0.5f, 1) };
    }
}
