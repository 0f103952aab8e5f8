/*
 * Computes its pictures point by point: a cloud made of balls, and a curtain whose folds come from
 * sine waves. Cloud places the balls in a fixed layout and lets Puffs colour each point, mapped
 * back to that layout. In Curtain, ColorAt works out fold, lower edge, shade and hem, and Band
 * marks the trim.
 */
using System.Numerics;
using Engine;

namespace Packer.Art;

/// <summary>What moves across the screen and hides it while the scene behind changes.</summary>
static class Covers
{
    /// <summary>A heap of round cloud, thick enough to hide what is behind. size, color, seed.</summary>
    [Painter]
    public static Picture Cloud(Node of)
    {
        const float width = 360, height = 220, margin = 4, ballAtSide = 24, growthToMiddle = 22;
        var size = of.Vector2("size", new Vector2(width, height));
        var color = Ramp.Airy(of.Ramp("color", "#E8F2FF")[0.5f]);
        var seed = of.Int("seed");
        var balls = new (float X, float Y, float R)[34];
        for (var i = 0; i < balls.Length; i++)
        {
            var side = Noise.Hash(i, 1, seed) * 2 - 1;
            // This is 1 in the middle and 0 at the sides, so middle balls are larger and may rise
            // to the top, while those at the sides stay small and at the bottom.
            var dome = 1 - side * side;
            var radius = (ballAtSide + growthToMiddle * dome) * (0.7f + 0.6f * Noise.Hash(i, 2, seed));
            var x = width / 2 + side * (width / 2 - margin - radius);
            var y = radius + margin + (height - 2 * margin - 2 * radius) * (1 - dome * Noise.Hash(i, 3, seed));
            balls[i] = (x, y, radius);
        }
        var cloud = new Puffs(color, balls, soft: 7);
        return Pixels.Computed(size, (x, y) => cloud.At(x * width / size.X, y * height / size.Y));
    }

    /// <summary>A curtain of heavy cloth. size, color, trim (a metal), folds. The hem is at the bottom.</summary>
    [Painter]
    public static Picture Curtain(Node of)
    {
        var size = of.Vector2("size", new Vector2(420, 720));
        Ramp color = of.Ramp("color", "wine"), trim = of.Ramp("trim", "gold");
        var folds = of.Float("folds", 7);
        var hemHeight = Math.Min(60, size.Y * 0.1f);
        return Pixels.Computed(size, ColorAt) with { Pivot = new Vector2(0.5f, 1) };

        Color ColorAt(float x, float y)
        {
            var down = y / size.Y;
            var fold = x / size.X * folds;
            // Uneven folds that sway on their way down.
            fold += 0.22f * MathF.Sin(fold * 1.7f + 1) + 0.10f * MathF.Sin(down * 5 + fold);
            var (wave, slope) = MathF.SinCos(fold * MathF.Tau);
            // The edge follows the folds: it ends 3 above the bottom where wave is -1 and 13 where
            // it is 1.
            var aboveEdge = size.Y - 3 - 5 * (wave + 1) - y;
            if (aboveEdge < 0)
                return default;
            var weave = (Noise.At(x / 1.2f, y / 5) - 0.5f) * 0.04f;
            var darkening = down * 0.07f + 0.10f * MathF.Pow(down, 8);
            var tone = 0.44f + wave * 0.17f + slope * 0.13f + weave - darkening;
            var inHem = aboveEdge / hemHeight;
            // The two bands do not overlap, so their sum stays within 0 and 1.
            var onTrim = Band(inHem, from: 0.16f, to: 0.52f, fade: 0.04f) + Band(inHem, from: 0.62f, to: 0.74f, fade: 0.03f);
            var braid = trim[tone + 0.10f + 0.10f * MathF.Sin(inHem * 40)];
            return Color.Lerp(color[tone], braid, onTrim).WithOpacity(Pixels.SmoothStep(0, 1.2f, aboveEdge));
        }
    }

    /// <summary>
    /// Multiplies a rise by a fall. From 0.16 to 0.52 with a fade of 0.04, it is 1 between 0.20 and
    /// 0.48.
    /// </summary>
    static float Band(float at, float from, float to, float fade) =>
        Pixels.SmoothStep(from, from + fade, at) * Pixels.SmoothStep(to, to - fade, at);
}
