using SkiaSharp;

namespace Packer.Art;

/// <summary>A lagoon at noon: clouds over a far island, clear water that grows shallow, white sand between palms.</summary>
static class BeachScene
{
    public static void Draw(Scene s)
    {
        float u = s.U, h = s.H, horizon = h * 0.50f, shore = h * 0.74f;
        if (s.Far)
        {
            s.Sky(0, horizon + 2, "#0E86EE", "#4CC0FF", "#C4F2FF");
            s.Light(s.W * 0.24f, h * 0.12f, 420 * u, "#FFF6C0", 1);
            for (var i = 0; i < 6; i++)
            {
                float k = (0.7f + 0.8f * s.Chance(i, 1)) * u;
                s.Puff(s.W * ((i + 0.5f * s.Chance(i, 2)) / 5.4f) - 110 * u, h * (0.06f + 0.26f * s.Chance(i, 3)), 260 * k, 92 * k, "#F4FAFF", 20 + i * 4, 20, 4, 0.95f);
            }
            Isle(s, s.W * 0.68f, horizon, 330 * u, 96 * u);
            Isle(s, s.W * 0.16f, horizon, 200 * u, 52 * u);
            Sea(s, horizon, shore);
        }
        if (s.Middle)
            Sand(s, shore);
        if (s.Near)
        {
            // A narrow screen shows one palm whole instead of two halves.
            Palm(s, s.W > h ? s.W * 0.05f : -4 * u, h + 10 * u, h * 0.66f, 0.20f, u * 1.25f, 1);
            Palm(s, s.W > h ? s.W * 0.96f : s.W + 10 * u, h + 14 * u, h * (s.W > h ? 0.74f : 0.52f), -0.16f, u * 1.35f, 2);
            s.Blades(h + 8 * u, 60 * u, 14 * u, (int)(s.W / u / 60), "#1E8A3A", "#9AE04A", 44, 0.8f);
        }
        s.Vignette(0.4f, "#0A4A8A");
    }

    static void Isle(Scene s, float x, float y, float wide, float high)
    {
        s.Puff(x - wide / 2, y - high, wide, high * 1.3f, "#4AA86A", (int)wide, 26, 2);
        using var beach = Shapes.Oval(x, y + 3 * s.U, wide * 0.54f, 7 * s.U);
        s.Fill(beach, s.Ink("#FFF0C0"), s.Ink("#F0D090"));
    }

    /// <summary>Deep at the horizon, clear over the sand, with nets of light and small crests that shrink with distance.</summary>
    static void Sea(Scene s, float from, float to)
    {
        var water = new Ramp((0, s.Color("#0A6AC8")), (0.3f, s.Color("#12A0E0")), (0.68f, s.Color("#2AD4DC")), (1, s.Color("#A8F6E4")));
        var white = Engine.Color.White;
        s.Canvas.Each(0, from, s.W, s.H - from, (x, y) =>
        {
            float t = y / (to - from), deep = 1 / (t + 0.10f), px = (x - s.W / 2) / s.U * deep / 60, pz = deep * 9;
            var net = MathF.Abs(Noise.Cloud(px * 0.55f, pz, 3, s.Seed + 3) - 0.5f);
            var light = MathF.Exp(-net * 34) * (0.14f + 0.34f * Math.Min(1, t));
            var crest = Pixels.Smooth(0.70f, 0.80f, Noise.At(px * 0.3f, pz * 1.6f, s.Seed + 8)) * 0.16f;
            return Engine.Color.Lerp(water[Math.Min(1, t)], white, Math.Min(0.7f, light + crest));
        });
        s.Light(s.W * 0.26f, from + 8 * s.U, 380 * s.U, "#FFFFFF", 0.5f, 0.16f);
    }

    static void Sand(Scene s, float shore)
    {
        float u = s.U;
        SKPath Line(float down) => Shapes.Build(b =>
        {
            b.MoveTo(-10, s.H + 10);
            for (float x = -10; x <= s.W + 10; x += 6 * u)
            {
                var bay = (x / s.W * 2 - 1) * (x / s.W * 2 - 1);
                b.LineTo(x, shore + down - 54 * u * bay + (MathF.Sin(x / (70 * u)) * 7 + MathF.Sin(x / (31 * u) + 2) * 3) * u);
            }
            b.LineTo(s.W + 10, s.H + 10);
            b.Close();
        });
        using var foam = Line(0);
        using var wet = Line(14 * u);
        using var dry = Line(38 * u);
        using var white = new SKPaint { IsAntialias = true, Color = s.Ink("#FFFFFF", 0.85f), MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 2.5f * u) };
        s.Canvas.DrawPath(foam, white);
        s.Fill(wet, s.Ink("#F2D8A0"), s.Ink("#E6C080"));
        s.Fill(dry, s.Ink("#FFF4D0"), s.Ink("#F6D494"));
        s.Canvas.Save();
        s.Canvas.ClipPath(dry, SKClipOperation.Intersect, true);
        var sand = s.Ramp("#FBE4AC");
        s.Canvas.Each(0, shore - 60 * u, s.W, s.H - shore + 60 * u, (x, y) =>
        {
            float t = y / (s.H - shore + 60 * u), ripple = Noise.Cloud(x / (120 * u), y / (13 * u), 3, s.Seed + 12);
            return sand[0.34f + ripple * 0.5f + (Noise.At(x / 1.6f, y / 1.6f, 5) - 0.5f) * 0.07f - t * 0.04f].With(0.6f);
        });
        s.Canvas.Restore();
        foreach (var (kind, x, y, size, turn) in new[] { ("star-fish", 0.30f, 0.36f, 46f, 14f), ("shell", 0.66f, 0.52f, 42f, -12f), ("shell", 0.20f, 0.74f, 30f, 20f) })
        {
            var thing = Things.Draw(kind, size * u);
            s.Canvas.Save();
            s.Canvas.Translate(s.W * x, shore + 46 * u + (s.H - shore - 46 * u) * y);
            s.Canvas.RotateDegrees(turn);
            s.Canvas.Scale(1, 0.8f);
            thing.Draw(s.Canvas);
            s.Canvas.Restore();
        }
    }

    /// <summary>A trunk in rings that leans, and leaves that hang from its top, those behind first.</summary>
    static void Palm(Scene s, float x, float foot, float high, float lean, float k, int seed)
    {
        float top = foot - high, topX = x + lean * high;
        SKPoint On(float t) => new(x + lean * high * t * t, foot - high * t);
        var bark = new Look(s.Ramp("#B07A44")) { Bevel = 9 * k, Steep = 0.8f, Slope = 0.1f, Outline = 1.6f * k, Shadow = 0, Shine = 0.2f };
        for (float t = 0, step = 17 * k / high; t < 1; t += step)
        {
            SKPoint a = On(t), b = On(Math.Min(1, t + step * 1.2f));
            float w = (17 - 6 * t) * k;
            s.Canvas.Solid(Shapes.Polygon(new(a.X - w * 0.8f, a.Y), new(a.X + w * 0.8f, a.Y), new(b.X + w, b.Y), new(b.X - w, b.Y)), bark with { Tone = 0.06f * t });
        }
        foreach (var (turn, length, tone) in new[] { (-100f, 150f, -0.16f), (100f, 150f, -0.16f), (-20f, 130f, -0.12f), (28f, 135f, -0.1f), (-128f, 140f, -0.04f), (128f, 140f, -0.04f), (-62f, 175f, 0.02f), (64f, 175f, 0.02f), (-88f, 165f, 0.07f), (92f, 160f, 0.07f) })
        {
            s.Canvas.Save();
            s.Canvas.Translate(topX, top);
            Leaf(s, turn + (s.Chance(seed, (int)turn) - 0.5f) * 10, length * k, tone);
            s.Canvas.Restore();
        }
        foreach (var (dx, dy) in new[] { (-13f, 10f), (12f, 12f), (0f, 17f) })
            s.Canvas.Solid(Shapes.Circle(topX + dx * k, top + dy * k, 12 * k), new Look(s.Ramp("#8A4E22")) { Bevel = 11 * k, Outline = 1.6f * k, Shine = 0.6f, Drop = 2 * k, Blur = 3 * k });
    }

    /// <summary>A feather that bends down, with cuts between its fingers.</summary>
    static void Leaf(Scene s, float turn, float length, float tone)
    {
        var way = Shapes.On(0, 0, 1, turn);
        SKPoint At(float t) => new(way.X * length * t, way.Y * length * t * 0.7f + length * 0.62f * t * t);
        var points = new List<SKPoint>();
        const int fingers = 9;
        foreach (var side in (int[])[1, -1])
            for (var i = 0; i <= fingers * 2; i++)
            {
                var t = (side > 0 ? i : fingers * 2 - i) / (fingers * 2f);
                SKPoint p = At(t), q = At(Math.Min(1, t + 0.02f)), r = At(Math.Max(0, t - 0.02f));
                float dx = q.X - r.X, dy = q.Y - r.Y, l = MathF.Sqrt(dx * dx + dy * dy), out1 = (i % 2 == 0 ? 0.05f : 0.17f) * length * MathF.Sin(MathF.PI * (0.12f + 0.86f * t));
                // Fingers point to the tip and hang.
                points.Add(new(p.X + (-dy / l * side * out1) + dx / l * out1 * 0.7f, p.Y + dx / l * side * out1 + dy / l * out1 * 0.7f + out1 * 0.35f));
            }
        float k = length / 150;
        s.Canvas.Solid(Shapes.Polygon([.. points]), new Look(s.Ramp("#3AAE3A")) { Bevel = 7 * k, Steep = 0.6f, Slope = 0.24f, Tone = tone, Outline = 1.6f * k, Drop = 4 * k, Blur = 6 * k, Shadow = 0.25f, Shine = 0.3f });
        using var rib = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 2 * k, StrokeCap = SKStrokeCap.Round, Color = s.Ink("#C8F07A", 0.8f) };
        s.Canvas.DrawPath(Shapes.Build(b =>
        {
            b.MoveTo(0, 0);
            for (var t = 0.1f; t < 0.95f; t += 0.1f)
                b.LineTo(At(t));
        }), rib);
    }
}
