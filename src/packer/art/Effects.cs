using System.Numerics;
using Engine;

namespace Packer.Art;

/// <summary>Light and smoke for effects. Light is meant for additive blending.</summary>
static class Effects
{
    /// <summary>A cone of light from above. size, color, spread (its width at the top as a fraction of that below).</summary>
    [Painter]
    public static Picture Beam(Node of)
    {
        var size = of.Vector2("size", new Vector2(200, 420));
        var color = of.Ramp("color", "#FFE9A0");
        var spread = of.Float("spread", 0.15f);
        return Pixels.Computed(size, (x, y) =>
        {
            var down = y / size.Y;
            var halfWidth = size.X / 2 * (spread + (1 - spread) * down);
            var across = Pixels.SmoothStep(1, 0.1f, Math.Abs(x - size.X / 2) / halfWidth);
            var along = (1 - down) * (1 - down) * Pixels.SmoothStep(0, 0.04f, down) * 0.9f;
            return color[0.75f + across * 0.25f].WithOpacity(across * across * along);
        });
    }

    /// <summary>Light in all directions, to turn slowly behind a prize. size, color, rays, soft (0 hard to 1 soft edges).</summary>
    [Painter]
    public static Picture Rays(Node of)
    {
        var color = of.Ramp("color", "#FFE27A");
        var rays = of.Int("rays", 14);
        var soft = Math.Clamp(of.Float("soft", 0.35f), 0.02f, 1);
        return Disc(of.Float("size", 512), (at, r) =>
        {
            var wave = MathF.Cos(MathF.Atan2(at.Y, at.X) * rays);
            // Softer towards the centre, where the rays are thinner than a pixel.
            var edge = soft + 0.02f / (r + 0.02f);
            var ray = Pixels.SmoothStep(-edge, edge, wave) * MathF.Pow(1 - r, 1.3f);
            var core = MathF.Pow(Math.Max(0, 1 - r * 2.2f), 2);
            return color[0.62f + 0.38f * (1 - r)].WithOpacity(ray * 0.85f + 0.5f * core);
        });
    }

    /// <summary>The flash of an impact: thin uneven streaks around a white core. size, color, seed.</summary>
    [Painter]
    public static Picture Burst(Node of)
    {
        const int streaks = 44;
        const float shortest = 0.16f;
        var color = of.Ramp("color", "orange");
        var seed = of.Int("seed");
        return Disc(of.Float("size", 256), (at, r) =>
        {
            var around = (MathF.Atan2(at.Y, at.X) / MathF.Tau + 0.5f) * streaks;
            var index = (int)around;
            var tip = 0.25f + 0.75f * Noise.Hash(index % streaks, 3, seed) * Noise.Hash(index % streaks, 4, seed);
            var length = Math.Max(tip * (1 - Math.Abs(around - index - 0.5f) * 2), shortest);
            var streak = Pixels.SmoothStep(length, length * 0.2f, r);
            var core = MathF.Pow(Math.Max(0, 1 - r * 2.6f), 1.4f);
            var haze = 0.25f * MathF.Pow(1 - r, 3);
            return color[0.5f + 0.5f * Math.Max(core, 1 - r * 1.8f)].WithOpacity(streak * 0.9f + core + haze);
        });
    }

    /// <summary>A glint: a core with long thin rays. size, color, rays (2 crossed ones give four).</summary>
    [Painter]
    public static Picture Spark(Node of)
    {
        var color = of.Ramp("color", "#FFF0B0");
        var lines = of.Int("rays", 2);
        return Disc(of.Float("size", 96), (at, r) =>
        {
            float light = 0;
            for (var i = 0; i < lines; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / lines);
                var along = Math.Abs(at.X * cos + at.Y * sin);
                var across = Math.Abs(at.Y * cos - at.X * sin);
                var length = i < 2 ? 1 : 0.6f;
                light += MathF.Pow(Math.Max(0, 1 - along / length), 2) * 0.012f / (across * across * 6 + 0.010f);
            }
            var core = MathF.Pow(Math.Max(0, 1 - r * 1.4f), 4) * 0.7f;
            light = Math.Min(1, light) + core;
            return color[0.6f + 0.4f * Math.Min(1, light * 1.2f)].WithOpacity(light * Pixels.SmoothStep(1, 0.7f, r));
        });
    }

    /// <summary>A puff for smoke, dust and steam. size, color, seed, dense.</summary>
    [Painter]
    public static Picture Smoke(Node of)
    {
        const float box = 160, reach = 74, smallestBall = 20, ballVariation = 16;
        var size = of.Float("size", box);
        var seed = of.Int("seed");
        var opacity = of.Float("dense", 1) * 0.92f;
        var balls = new (float X, float Y, float R)[12];
        for (var i = 0; i < balls.Length; i++)
        {
            var radius = smallestBall + ballVariation * Noise.Hash(i, 1, seed);
            var fromCentre = (reach - radius) * MathF.Sqrt(Noise.Hash(i, 2, seed));
            var at = Shapes.OnCircle(box / 2, box / 2, fromCentre, 360 * Noise.Hash(i, 3, seed));
            balls[i] = (at.X, at.Y, radius);
        }
        var puffs = new Puffs(of.Ramp("color", "#C8CCDA"), balls, soft: 20, rough: 12, seed);
        return Pixels.Computed(new Vector2(size), (x, y) =>
        {
            var color = puffs.At(x * box / size, y * box / size);
            return color.WithOpacity(color.A * opacity);
        });
    }

    /// <summary>
    /// A round picture. The function gets a place in the unit disc and its distance from the centre. The corners are transparent.
    /// </summary>
    static Picture Disc(float size, Func<Vector2, float, Color> colorAt) =>
        Pixels.Centred(new Vector2(size), at => at.Length() is < 1 and var r ? colorAt(at, r) : default);
}
