using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Light, smoke and shade for effects. Light is meant to be added to what lies below.</summary>
static class Effects
{
    /// <summary>A cone of light from above. size, color, spread (width at the top as a part of that below).</summary>
    [Painter]
    public static Picture Beam(Node of)
    {
        var size = of.Vector2("size", new Vector2(200, 420));
        var color = of.Ramp("color", "#FFE9A0");
        float spread = of.Float("spread", 0.15f);
        return new Picture(size.X, size.Y, canvas => canvas.Each(0, 0, size.X, size.Y, (x, y) =>
        {
            float v = y / size.Y, half = size.X / 2 * (spread + (1 - spread) * v), side = Math.Abs(x - size.X / 2) / half;
            var across = Pixels.Smooth(1, 0.1f, side);
            var along = (1 - v) * (1 - v) * Pixels.Smooth(0, 0.04f, v) * 0.9f;
            return color[0.75f + across * 0.25f].With(across * across * along);
        }));
    }

    /// <summary>Light in all directions, to turn slowly behind a prize. size, color, rays, soft (0 hard to 1 soft edges).</summary>
    [Painter]
    public static Picture Rays(Node of)
    {
        var size = of.Float("size", 512);
        var color = of.Ramp("color", "#FFE27A");
        var rays = of.Int("rays", 14);
        var soft = Math.Clamp(of.Float("soft", 0.35f), 0.02f, 1);
        return new Picture(size, size, canvas => canvas.Each(0, 0, size, size, (x, y) =>
        {
            float dx = x / size * 2 - 1, dy = y / size * 2 - 1, r = MathF.Sqrt(dx * dx + dy * dy);
            if (r >= 1)
                return default;
            var wave = MathF.Cos(MathF.Atan2(dy, dx) * rays);
            // Edges as soft as the ray is wide would vanish in the middle, where rays meet.
            var edge = Pixels.Smooth(-soft - 0.02f / (r + 0.02f), soft + 0.02f / (r + 0.02f), wave);
            var alpha = edge * MathF.Pow(1 - r, 1.3f) * 0.85f + 0.5f * MathF.Pow(Math.Max(0, 1 - r * 2.2f), 2);
            return color[0.62f + 0.38f * (1 - r)].With(alpha);
        }));
    }

    /// <summary>The flash of an impact: thin uneven streaks around a white core. size, color, seed.</summary>
    [Painter]
    public static Picture Burst(Node of)
    {
        var size = of.Float("size", 256);
        var color = of.Ramp("color", "orange");
        var seed = of.Int("seed");
        return new Picture(size, size, canvas => canvas.Each(0, 0, size, size, (x, y) =>
        {
            float dx = x / size * 2 - 1, dy = y / size * 2 - 1, r = MathF.Sqrt(dx * dx + dy * dy);
            if (r >= 1)
                return default;
            var turn = (MathF.Atan2(dy, dx) / MathF.Tau + 0.5f) * 44;
            int k = (int)turn;
            float Streak(int i) => 0.25f + 0.75f * Noise.Dot(i % 44, 3, seed) * Noise.Dot(i % 44, 4, seed);
            float f = turn - k, length = Math.Max(Streak(k) * (1 - Math.Abs(f - 0.5f) * 2), 0.16f);
            var streak = Pixels.Smooth(length, length * 0.2f, r);
            var core = MathF.Pow(Math.Max(0, 1 - r * 2.6f), 1.4f);
            return color[0.5f + 0.5f * Math.Max(core, 1 - r * 1.8f)].With(streak * 0.9f + core + 0.25f * MathF.Pow(1 - r, 3));
        }));
    }

    /// <summary>A glint: a core with long thin rays. size, color, rays (2 crossed ones give four).</summary>
    [Painter]
    public static Picture Spark(Node of)
    {
        var size = of.Float("size", 96);
        var color = of.Ramp("color", "#FFF0B0");
        var lines = of.Int("rays", 2);
        return new Picture(size, size, canvas => canvas.Each(0, 0, size, size, (x, y) =>
        {
            float dx = x / size * 2 - 1, dy = y / size * 2 - 1, r = MathF.Sqrt(dx * dx + dy * dy);
            if (r >= 1)
                return default;
            float light = 0;
            for (var i = 0; i < lines; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / lines);
                float along = Math.Abs(dx * cos + dy * sin), across = Math.Abs(dy * cos - dx * sin), reach = i < 2 ? 1 : 0.6f;
                light += MathF.Pow(Math.Max(0, 1 - along / reach), 2) * 0.012f / (across * across * 6 + 0.010f);
            }
            light = Math.Min(1, light) + MathF.Pow(Math.Max(0, 1 - r * 1.4f), 4) * 0.7f;
            return color[0.6f + 0.4f * Math.Min(1, light * 1.2f)].With(light * Pixels.Smooth(1, 0.7f, r));
        }));
    }

    /// <summary>A puff for smoke, dust and steam. size, color, seed, dense.</summary>
    [Painter]
    public static Picture Smoke(Node of)
    {
        var size = of.Float("size", 160);
        var color = of.Ramp("color", "#C8CCDA");
        var seed = of.Int("seed");
        var dense = of.Float("dense", 1);
        var balls = new (float X, float Y, float R)[12];
        for (var i = 0; i < balls.Length; i++)
        {
            float r = 20 + 16 * Noise.Dot(i, 1, seed), far = (74 - r) * MathF.Sqrt(Noise.Dot(i, 2, seed));
            var at = Shapes.On(80, 80, far, 360 * Noise.Dot(i, 3, seed));
            balls[i] = (at.X, at.Y, r);
        }
        var puff = new Puffs(color, balls, 20, 12, seed);
        return new Picture(size, size, canvas => canvas.Each(0, 0, size, size, (x, y) => puff.At(x * 160 / size, y * 160 / size) is var c ? c.With(c.A * dense * 0.92f) : default));
    }

    /// <summary>Discs of light out of focus. size, color, count, seed.</summary>
    [Painter]
    public static Picture Bokeh(Node of)
    {
        var size = of.Vector2("size", new Vector2(512, 256));
        var color = of.Ramp("color", "yellow");
        int count = of.Int("count", 26), seed = of.Int("seed");
        return new Picture(size.X, size.Y, canvas => canvas.Bokeh(0, 0, size.X, size.Y, color, count, seed));
    }

    public static void Bokeh(this SKCanvas canvas, float left, float top, float w, float h, Ramp color, int count, int seed, float scale = 1, float strength = 1)
    {
        for (var i = 0; i < count; i++)
        {
            float r = (6 + 30 * MathF.Pow(Noise.Dot(i, 2, seed), 2)) * scale;
            float x = left + r + Noise.Dot(i, 0, seed) * Math.Max(0, w - 2 * r), y = top + r + Noise.Dot(i, 1, seed) * Math.Max(0, h - 2 * r), alpha = (0.08f + 0.24f * Noise.Dot(i, 3, seed)) * strength;
            var tone = Skia.Color(color[0.55f + 0.35f * Noise.Dot(i, 4, seed)]);
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Shader = SKShader.CreateRadialGradient(new(x, y), r, [tone.WithAlpha((byte)(alpha * 170)), tone.WithAlpha((byte)(alpha * 200)), tone.WithAlpha((byte)(alpha * 255)), tone.WithAlpha(0)], [0, 0.7f, 0.9f, 1], SKShaderTileMode.Clamp),
            };
            canvas.DrawCircle(x, y, r, paint);
        }
    }

    /// <summary>Dark towards the edges, to be stretched over a whole screen. size, color, strength.</summary>
    [Painter]
    public static Picture Vignette(Node of)
    {
        var size = of.Vector2("size", new Vector2(320, 180));
        var color = of.Color("color", new Color(0.03f, 0, 0.08f));
        var strength = of.Float("strength", 0.85f);
        return new Picture(size.X, size.Y, canvas => canvas.Each(0, 0, size.X, size.Y, (x, y) =>
        {
            float dx = x / size.X * 2 - 1, dy = y / size.Y * 2 - 1, r = MathF.Sqrt(dx * dx + dy * dy) / 1.414f;
            return color.With(Pixels.Smooth(0.42f, 1.02f, r) * strength);
        }));
    }

    /// <summary>A soft shade to lie under things. size, color, strength; square="true" stretches between its edges.</summary>
    [Painter]
    public static Picture Shade(Node of)
    {
        var size = of.Vector2("size", new Vector2(128, 40));
        var color = of.Color("color", new Color(0.02f, 0, 0.06f));
        var strength = of.Float("strength", 0.55f);
        if (!of.Bool("square"))
            return new Picture(size.X, size.Y, canvas => canvas.Each(0, 0, size.X, size.Y, (x, y) =>
            {
                float dx = x / size.X * 2 - 1, dy = y / size.Y * 2 - 1;
                return color.With(Pixels.Smooth(1, 0.15f, MathF.Sqrt(dx * dx + dy * dy)) * strength);
            }));
        var soft = of.Float("soft", 20);
        return new Picture(size.X, size.Y, canvas => canvas.Each(0, 0, size.X, size.Y, (x, y) =>
        {
            float dx = Math.Max(0, soft - Math.Min(x, size.X - x)), dy = Math.Max(0, soft - Math.Min(y, size.Y - y));
            return color.With(Pixels.Smooth(1, 0, MathF.Sqrt(dx * dx + dy * dy) / soft) * strength);
        }))
        { Border = new Vector4(soft + 1) };
    }

    /// <summary>White shapes that cut others: kind (round, box, fade-x, fade-y); size, radius, soft (width of the fading edge).</summary>
    [Painter]
    public static Picture Mask(Node of)
    {
        var size = of.Vector2("size", new Vector2(128));
        var soft = of.Float("soft", 24);
        var radius = of.Float("radius", 24);
        switch (of.Text("kind", "round"))
        {
            case "round":
                return Filled(size, Shapes.Oval(size.X / 2, size.Y / 2, size.X / 2 - 0.5f, size.Y / 2 - 0.5f), default);
            case "box":
                return Filled(size, Shapes.Box(0.5f, 0.5f, size.X - 1, size.Y - 1, radius), new Vector4(radius + 1));
            case "fade-x":
                return new Picture(size.X, size.Y, canvas => canvas.Each(0, 0, size.X, size.Y, (x, _) => Color.White.With(Pixels.Smooth(0, soft, Math.Min(x, size.X - x))))) { Border = new Vector4(soft, 0, soft, 0) };
            case "fade-y":
                return new Picture(size.X, size.Y, canvas => canvas.Each(0, 0, size.X, size.Y, (_, y) => Color.White.With(Pixels.Smooth(0, soft, Math.Min(y, size.Y - y))))) { Border = new Vector4(0, soft, 0, soft) };
            default:
                throw of.Wrong("kind", "one of round, box, fade-x, fade-y");
        }
    }

    static Picture Filled(Vector2 size, SKPath path, Vector4 border) => new(size.X, size.Y, canvas =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        canvas.DrawPath(path, paint);
    })
    { Border = border };
}
