using SkiaSharp;

namespace Packer.Art;

/// <summary>A sunny farm: rolling fields, a red barn, a windmill, a fence and wheat in front.</summary>
static class FarmScene
{
    public static void Draw(Scene s)
    {
        float u = s.U, h = s.H, horizon = h * 0.60f;
        if (s.Far)
        {
            s.Sky(0, h, "#1E8CF0", "#6CC8FF", "#D8F4FF", "#FFF4D0");
            s.Light(s.W * 0.20f, h * 0.16f, 460 * u, "#FFF6C0", 1);
            for (var i = 0; i < 7; i++)
            {
                float k = (0.7f + 0.7f * s.Chance(i, 1)) * u;
                s.Puff(s.W * ((i + 0.4f * s.Chance(i, 2)) / 6.4f) - 90 * u, h * (0.05f + 0.30f * s.Chance(i, 3)), 250 * k, 96 * k, "#F4FAFF", 20 + i * 4, 20, 4, 0.96f);
            }
            Field(s, horizon - 30 * u, 62 * u, 420 * u, 3, "#8CCB7A", "#A8D88E");
        }
        if (s.Middle)
        {
            Field(s, horizon + 22 * u, 40 * u, 520 * u, 11, "#7CC63E", "#5AA62E");
            Trees(s, horizon + 26 * u, 0.62f * u, 10);
            Mill(s, s.W * 0.20f, horizon + 40 * u, u);
            Barn(s, s.W > s.H ? s.W * 0.80f : s.W * 0.70f, horizon + 56 * u, 1.05f * u);
            Field(s, horizon + 82 * u, 26 * u, 640 * u, 23, "#9ED43A", "#5EAE28");
            Rows(s, horizon + 92 * u);
        }
        if (s.Near)
        {
            Fence(s, h - 96 * u, u);
            s.Blades(h + 10 * u, 120 * u, 9 * u, (int)(s.W / u / 5), "#C87A10", "#FFD850", 40, 0.3f);
            s.Blades(h + 12 * u, 66 * u, 12 * u, (int)(s.W / u / 8), "#2C7A1C", "#A8E04A", 44, 0.6f);
        }
        s.Vignette(0.5f, "#2A6AA0");
    }

    static void Field(Scene s, float y, float rise, float length, int seed, string top, string low)
    {
        using var ridge = s.Ridge(y, rise, length, seed);
        s.Fill(ridge, s.Ink(top), s.Ink(low));
        s.Crest(ridge, "#F4FFB0", 7 * s.U, 0.55f);
    }

    static void Trees(Scene s, float y, float k, int count)
    {
        for (var i = 0; i < count; i++)
        {
            float x = s.W * (i + 0.7f * s.Chance(i, 8)) / count, size = (90 + 70 * s.Chance(i, 9)) * k;
            s.Canvas.Solid(Shapes.Box(x - 6 * k, y - 14 * k, 12 * k, 40 * k, 3 * k), new Look(s.Ramp("#7A4A20")) { Outline = 0, Bevel = 5 * k, Shadow = 0 });
            s.Puff(x - size * 0.6f, y - size * 1.05f, size * 1.2f, size * 1.15f, i % 3 == 0 ? "#5CB02C" : "#3E9A34", 60 + i * 3, 16, 2.5f);
        }
    }

    /// <summary>Furrows that run together at the horizon.</summary>
    static void Rows(Scene s, float y)
    {
        using var ridge = s.Ridge(y + 20 * s.U, 18 * s.U, 700 * s.U, 23);
        s.Canvas.Save();
        s.Canvas.ClipPath(ridge, SKClipOperation.Intersect, true);
        using var dark = new SKPaint { IsAntialias = true, IsStroke = true, Color = s.Ink("#3E8A1E", 0.35f) };
        for (var i = -14; i <= 14; i++)
        {
            dark.StrokeWidth = (5 + Math.Abs(i) * 0.6f) * s.U;
            s.Canvas.DrawLine(s.W / 2 + i * 26 * s.U, y - 40 * s.U, s.W / 2 + i * 190 * s.U, s.H, dark);
        }
        s.Canvas.Restore();
    }

    static void Barn(Scene s, float x, float y, float k)
    {
        s.Canvas.Save();
        s.Canvas.Translate(x, y);
        s.Canvas.Scale(k);
        Look wood = new Look(s.Ramp("#D83A24")) { Bevel = 3, Outline = 2, Slope = 0.2f, Grain = Grains.Wood(13, 0.4f), Drop = 4, Blur = 8 }, white = new Look(s.Ramp("#F4F0E4")) { Bevel = 2, Outline = 1.2f, Shadow = 0.2f, Drop = 1.5f, Blur = 2 };
        s.Canvas.Solid(Shapes.Data("M-86 20V-72L-60 -120L0 -150L60 -120L86 -72V20Z"), wood);
        s.Canvas.Solid(Shapes.Line(Shapes.Data("M-96 -66L-64 -124L0 -156L64 -124L96 -66"), 13), new Look(s.Ramp("#6A3420")) { Bevel = 4, Outline = 2, Shadow = 0.4f });
        s.Canvas.Solid(Shapes.Box(-34, -54, 68, 74), wood with { Tone = -0.16f, Shadow = 0 });
        foreach (var line in (string[])["M-34 20V-54H34V20", "M-34 20L34 -54M34 20L-34 -54", "M0 -54V20", "M-15 -84H15V-108H-15Z"])
            s.Canvas.Solid(Shapes.Line(Shapes.Data(line), 5, SKStrokeCap.Butt), white);
        s.Canvas.Restore();
    }

    static void Mill(Scene s, float x, float y, float k)
    {
        s.Canvas.Save();
        s.Canvas.Translate(x, y);
        s.Canvas.Scale(k);
        s.Canvas.Solid(Shapes.Polygon(new(-34, 10), new(34, 10), new(21, -112), new(-21, -112)), new Look(s.Ramp("#F2E2C0")) { Bevel = 14, Steep = 0.5f, Outline = 2, Grain = Grains.Stone(0.2f), Drop = 4, Blur = 8 });
        s.Canvas.Solid(Shapes.Data("M-28 -108C-26 -140 26 -140 28 -108Z"), new Look(s.Ramp("#C8542A")) { Bevel = 10, Outline = 2 });
        s.Canvas.Solid(Shapes.Data("M-9 10V-16C-9 -28 9 -28 9 -16V10Z"), new Look(s.Ramp("#7A4420")) { Bevel = 3, Outline = 1.5f, Shadow = 0 });
        for (var i = 0; i < 4; i++)
        {
            s.Canvas.Save();
            s.Canvas.Translate(0, -112);
            s.Canvas.RotateDegrees(i * 90 + 24);
            s.Canvas.Solid(Shapes.Data("M-2 0H2V-92H-2ZM4 -20H22V-90H4Z"), new Look(s.Ramp("#FFF6E0")) { Bevel = 2, Outline = 1.4f, Drop = 2, Blur = 3, Shadow = 0.25f });
            s.Canvas.Restore();
        }
        s.Canvas.Solid(Shapes.Circle(0, -112, 7), new Look(s.Ramp("#8A5426")) { Bevel = 6, Outline = 1.5f });
        s.Canvas.Restore();
    }

    static void Fence(Scene s, float y, float u)
    {
        var wood = new Look(s.Ramp("#F0DEB8")) { Bevel = 3.4f * u, Outline = 2 * u, Drop = 3 * u, Blur = 5 * u, Grain = Grains.Wood(300, 0.3f) };
        foreach (var rail in (float[])[20, 52])
            s.Canvas.Solid(Shapes.Box(-20, y + rail * u, s.W + 40, 13 * u, 3 * u), wood);
        for (var x = 24 * u; x < s.W; x += 74 * u)
            s.Canvas.Solid(Shapes.Polygon(new(x, y + 120 * u), new(x, y + 10 * u), new(x + 13 * u, y - 6 * u), new(x + 26 * u, y + 10 * u), new(x + 26 * u, y + 120 * u)), wood);
    }
}
