using SkiaSharp;

namespace Packer.Art;

/// <summary>Mountains under a thunderstorm: torn clouds lit from inside, lightning, rain and wet cliffs.</summary>
static class StormScene
{
    public static void Draw(Scene s)
    {
        float u = s.U, h = s.H;
        if (s.Far)
        {
            Clouds(s);
            Bolt(s, s.W * 0.24f, h * 0.16f, h * 0.46f, 1, 3.4f);
            Bolt(s, s.W * 0.74f, h * 0.10f, h * 0.44f, 2, 4.4f);
            Mountains(s, h * 0.64f, 190 * u, 620 * u, 3, "#3E4A9A", "#2A2A70", 0.4f);
            Mountains(s, h * 0.76f, 200 * u, 520 * u, 8, "#2C3478", "#1C1C50", 0.5f);
        }
        if (s.Middle)
        {
            Mountains(s, h * 0.90f, 170 * u, 420 * u, 15, "#20265E", "#0E0E30", 0.7f);
            for (var i = 0; i < 3; i++)
                s.Light(s.W * (0.2f + 0.3f * i), h * 0.80f, 300 * u, "#5A6AE0", 0.35f, 0.35f);
        }
        if (s.Near)
        {
            using var rain = new SKPaint { IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round };
            for (var i = 0; i < 260; i++)
            {
                float x = s.W * s.Chance(i, 40) * 1.1f, y = h * s.Chance(i, 41), length = (26 + 60 * s.Chance(i, 42)) * u;
                rain.StrokeWidth = (0.8f + 1.4f * s.Chance(i, 43)) * u;
                rain.Color = s.Ink("#C8DCFF", 0.10f + 0.2f * s.Chance(i, 44));
                s.Canvas.DrawLine(x, y, x - length * 0.22f, y + length, rain);
            }
            foreach (var side in (float[])[0, 1])
                Cliff(s, side);
        }
        s.Vignette(0.8f, "#101040");
    }

    /// <summary>Clouds drawn into each other by the wind; the lightning shows through where they are thin.</summary>
    static void Clouds(Scene s)
    {
        var ramp = new Ramp((0, s.Color("#0C0A2C")), (0.35f, s.Color("#26246A")), (0.6f, s.Color("#4A52B4")), (0.8f, s.Color("#8A9CF0")), (1, s.Color("#EAF4FF")));
        s.Canvas.Each(0, 0, s.W, s.H, (x, y) =>
        {
            float px = x / s.U / 300, py = y / s.U / 170;
            float wx = Noise.Cloud(px + 3, py, 3, s.Seed), wy = Noise.Cloud(px, py + 7, 3, s.Seed + 5);
            var cloud = Noise.Cloud(px + wx * 2.2f, py + wy * 2.2f, 5, s.Seed + 9);
            var above = Noise.Cloud(px + wx * 2.2f - 0.08f, py + wy * 2.2f - 0.14f, 4, s.Seed + 9);
            float Glow(float gx, float gy, float r) => MathF.Exp(-(MathF.Pow((x - gx * s.W) / s.U / r, 2) + MathF.Pow((y - gy * s.H) / s.U / r, 2)));
            var lit = Glow(0.24f, 0.16f, 200) * 0.46f + Glow(0.74f, 0.10f, 240) * 0.52f + Glow(0.5f, 0.62f, 420) * 0.2f;
            return ramp[0.06f + cloud * 0.50f + (cloud - above) * 1.0f + lit * (0.5f + cloud) - (1 - y / s.H) * 0.06f];
        });
    }

    static void Bolt(Scene s, float x, float y, float length, int seed, float thick)
    {
        s.Light(x, y + length * 0.35f, 340 * s.U, "#8AA0FF", 0.7f, 1.2f);
        using var path = Shapes.Build(b =>
        {
            void Branch(float px, float py, float left, float lean, int k, int depth)
            {
                b.MoveTo(px, py);
                for (var i = 0; left > 0; i++)
                {
                    var step = (16 + 26 * s.Chance(i * 7 + k, 60 + seed)) * s.U;
                    px += (s.Chance(i * 7 + k, 61 + seed) - 0.5f + lean) * step * 1.5f;
                    py += step;
                    left -= step;
                    b.LineTo(px, py);
                    if (depth > 0 && s.Chance(i + k, 62 + seed) > 0.74f)
                    {
                        Branch(px, py, left * 0.45f, s.Chance(i, 63 + seed) > 0.5f ? 0.7f : -0.7f, k + i + 30, depth - 1);
                        b.MoveTo(px, py);
                    }
                }
            }
            Branch(x, y, length, 0, 1, 2);
        });
        foreach (var (width, color, alpha, blur) in new[] { (7f, "#5A7AFF", 0.55f, 9f), (3f, "#A8C0FF", 0.9f, 2.5f), (1f, "#FFFFFF", 1f, 0.4f) })
        {
            using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Bevel, StrokeWidth = width * thick * 0.5f * s.U, Color = s.Ink(color, alpha), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur * s.U) };
            s.Canvas.DrawPath(path, paint);
        }
    }

    /// <summary>Slopes that catch the lightning on one side.</summary>
    static void Mountains(Scene s, float y, float rise, float length, int seed, string top, string low, float contrast)
    {
        var ramp = s.Ramp(top);
        var foot = s.Color(low);
        float Crest(float x) => y - (1 - Math.Abs(Noise.Cloud(x / length, 3.3f, 5, s.Seed + seed) * 2 - 1) * 2) * rise;
        var from = y - rise - 4;
        s.Canvas.Each(0, from, s.W, s.H - from, (x, py) =>
        {
            float crest = Crest(x), deep = (py + from - crest) / s.U;
            if (deep < -1)
                return default;
            var rock = Noise.Cloud(x / (90 * s.U) + deep / 260, deep / 130, 5, s.Seed + seed + 1);
            var side = Noise.Cloud(x / (90 * s.U) + 0.05f + deep / 260, deep / 130, 5, s.Seed + seed + 1) - rock;
            var slope = (Crest(x + 8 * s.U) - crest) / s.U / 8;
            var light = 0.46f + (side * 3.4f + slope * 0.16f * MathF.Exp(-deep / 90)) * contrast + 0.16f * MathF.Exp(-deep / 7);
            return Engine.Color.Lerp(ramp[light], foot, Pixels.Smooth(0, 300, deep) * 0.85f).With(Math.Clamp(deep + 1, 0, 1));
        });
    }

    static void Cliff(Scene s, float side)
    {
        float u = s.U, high = s.H * 0.34f, wide = Math.Min(250 * u, s.W * 0.24f);
        using var rock = Shapes.Build(b =>
        {
            float X(float x) => side == 0 ? x : s.W - x;
            b.MoveTo(X(-20), s.H + 20);
            b.LineTo(X(-20), s.H - high);
            for (var i = 0; i <= 10; i++)
                b.LineTo(X(wide * (i + s.Chance(i, 70 + (int)side) * 0.9f) / 10), s.H - high * (1 - MathF.Pow(i / 10f, 1.4f)) * (0.86f + 0.2f * s.Chance(i, 72 + (int)side)));
            b.LineTo(X(wide * 1.2f), s.H + 20);
            b.Close();
        });
        s.Canvas.Solid(rock, new Look(s.Ramp("#343A78")) { Bevel = 16 * u, Steep = 0.9f, Slope = 0.34f, Tone = -0.06f, Outline = 2 * u, Drop = 0, Blur = 18 * u, Grain = Grains.Stone(1, s.Seed), Shine = 0.4f });
    }
}
