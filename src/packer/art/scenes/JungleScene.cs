using SkiaSharp;

namespace Packer.Art;

/// <summary>A clearing in the jungle: a smoking volcano far off, walls of leaves growing darker towards us, ferns in front.</summary>
static class JungleScene
{
    public static void Draw(Scene s)
    {
        float u = s.U, h = s.H, ground = h * 0.80f;
        if (s.Far)
        {
            s.Sky(0, h, "#FF7A2A", "#FFB83A", "#FFEE8A", "#C8F08A", "#58B050");
            s.Light(s.W * 0.5f, h * 0.36f, 620 * u, "#FFF4B0", 0.9f);
            Volcano(s, s.W * 0.5f, ground - 30 * u, 1.3f * u);
            for (var i = 0; i < 3; i++)
                Wall(s, ground - (70 - i * 30) * u, (150 - i * 10) * u, i == 0 ? "#7CCB52" : i == 1 ? "#3EAA3A" : "#16803A", 10 + i, 200 + i * 30);
        }
        if (s.Middle)
        {
            using var floor = s.Ridge(ground, 16 * u, 400 * u, 7);
            s.Fill(floor, s.Ink("#7AB83A"), s.Ink("#1E5A2A"));
            s.Crest(floor, "#F0FF9A", 8 * u, 0.5f);
            s.Blades(ground + 12 * u, 26 * u, 7 * u, (int)(s.W / u / 7), "#3E8A2A", "#D0F060", 60);
            Path(s, ground);
            foreach (var side in (float[])[-1, 1])
                for (var i = 1; i >= 0; i--)
                    Trunk(s, s.W / 2 + side * (s.W / 2 - (20 + i * 120) * u), ground + (60 - i * 40) * u, (1 - i * 0.25f) * u, i, side);
            for (var i = 0; i < 4; i++)
                s.Shaft(s.W * (0.2f + 0.2f * i), -40 * u, 14 - i * 3, h * 0.95f, (50 + 30 * s.Chance(i, 5)) * u, "#FFFFC0", 0.34f);
        }
        if (s.Near)
        {
            for (var i = 0; i < 22; i++)
            {
                // Leaves hang in from above and grow in from the corners, and keep out of the middle.
                float t = (i + 0.5f) / 22, x = s.W * t, middle = 1 - Math.Abs(t * 2 - 1);
                Leaf(s, x, -24 * u, 180 + (t - 0.5f) * 70 + (s.Chance(i, 20) - 0.5f) * 40, (210 - 130 * middle) * u, i);
            }
            foreach (var side in (float[])[0, 1])
                for (var i = 0; i < 7; i++)
                    Fern(s, side * s.W + (side == 0 ? 1 : -1) * (i * 22 - 20) * u, h + 14 * u, (side == 0 ? 1 : -1) * (-10 + i * 13), (280 - i * 14) * u, i % 2 == 0 ? "#2C8A3E" : "#1A6A3A");
        }
        s.Vignette(0.7f, "#0A4A2A");
    }

    /// <summary>A trodden path that leads to the trees, with stones and flowers beside it.</summary>
    static void Path(Scene s, float y)
    {
        float u = s.U, m = s.W / 2;
        using var path = Shapes.Build(b =>
        {
            b.MoveTo(m - 190 * u, s.H + 10);
            b.CubicTo(m - 150 * u, y + 70 * u, m + 60 * u, y + 50 * u, m - 14 * u, y + 6 * u);
            b.LineTo(m + 12 * u, y + 6 * u);
            b.CubicTo(m + 130 * u, y + 50 * u, m + 60 * u, y + 90 * u, m + 170 * u, s.H + 10);
            b.Close();
        });
        s.Canvas.Solid(path, new Look(s.Ramp("#D8A85A")) { Edge = Edge.Flat, Slope = -0.04f, Sunk = 8 * u, Outline = 0, Shadow = 0, Grain = Grains.Paper(1, 4), Shine = 0 });
        string[] petals = ["#FF5A7A", "#FFD23A", "#B27AFF", "#FFFFFF"];
        for (var i = 0; i < 26; i++)
        {
            float x = s.W * s.Chance(i, 80), py = y + (26 + 100 * s.Chance(i, 81)) * u, r = (4 + (py - y) / u * 0.05f) * u;
            if (Math.Abs(x - m) < 200 * u)
                continue;
            s.Canvas.Solid(Shapes.Star(x, py, r * 1.5f, r * 0.8f, 5, i * 20), new Look(s.Ramp(petals[i % 4])) { Grow = r * 0.3f, Bevel = r, Outline = 1.2f * u, Line = s.Color("#1A4A1A"), Drop = 3 * u, Blur = 4 * u });
            s.Canvas.Solid(Shapes.Circle(x, py, r * 0.5f), new Look(s.Ramp("#FFB81E")) { Bevel = r * 0.4f, Outline = 0, Shadow = 0 });
        }
    }

    static void Volcano(Scene s, float x, float y, float u)
    {
        using var cone = Shapes.Build(b =>
        {
            b.MoveTo(x - 420 * u, y + 60 * u);
            b.QuadTo(x - 130 * u, y - 60 * u, x - 62 * u, y - 290 * u);
            b.QuadTo(x, y - 270 * u, x + 62 * u, y - 290 * u);
            b.QuadTo(x + 130 * u, y - 60 * u, x + 420 * u, y + 60 * u);
            b.Close();
        });
        s.Canvas.Solid(cone, new Look(s.Ramp("#A07A9A")) { Bevel = 80 * u, Steep = 0.6f, Soft = 4 * u, Slope = -0.2f, Outline = 0, Shadow = 0, Shine = 0, Tone = 0.1f, Grain = Grains.Stone(0.4f, 3) });
        // The lava brims over and runs down in drops of uneven length.
        s.Canvas.Save();
        s.Canvas.Translate(x, y);
        s.Canvas.Scale(u);
        s.Canvas.Solid(Shapes.Data("M-62 -291Q0 -271 62 -291L70 -262C67 -234 54 -236 50 -258C46 -278 38 -264 38 -240C38 -190 20 -190 18 -238C17 -262 4 -262 2 -244C0 -140 -24 -140 -25 -236C-26 -262 -40 -262 -42 -246C-44 -212 -64 -214 -70 -262Z"),
            new Look(s.Ramp("#FF8A1E")) { Bevel = 9, Slope = 0.3f, Tone = 0.08f, Shine = 0.6f, Outline = 2, Line = s.Color("#C8321E"), Drop = 3, Blur = 6 });
        s.Canvas.Restore();
        s.Light(x, y - 290 * u, 170 * u, "#FF7A2A", 0.9f);
        for (var i = 0; i < 4; i++)
            s.Puff(x - (60 + i * 24) * u + i * 26 * u, y - (400 + i * 62) * u, (130 + i * 44) * u, (110 + i * 16) * u, i == 0 ? "#D88A7A" : "#E8B8A0", 50 + i * 4, 14, 9, 0.8f - i * 0.14f);
    }

    static void Wall(Scene s, float y, float high, string color, int seed, float each)
    {
        using var below = new SKPaint { Color = s.Ink(color) };
        s.Canvas.DrawRect(0, y - 12 * s.U, s.W, s.H, below);
        for (float x = -60 * s.U; x < s.W + 60 * s.U; x += each * 0.6f * s.U)
        {
            var k = 0.8f + 0.6f * s.Chance((int)x, seed);
            s.Puff(x - each * 0.5f * s.U, y - high * k, each * 1.1f * s.U, high * k + 30 * s.U, color, seed * 40 + (int)(x / s.U) % 97, 22, 2.5f, 1, 0.5f);
        }
    }

    static void Trunk(Scene s, float x, float y, float k, int far, float side)
    {
        using var trunk = Shapes.Build(b =>
        {
            b.MoveTo(x - 84 * k, y + 18 * k);
            b.QuadTo(x - 34 * k, y - 30 * k, x - 34 * k, y - 200 * k);
            b.QuadTo(x - 30 * k, y - 500 * k, x - side * 40 * k - 44 * k, -30);
            b.LineTo(x - side * 40 * k + 44 * k, -30);
            b.QuadTo(x + 36 * k, y - 400 * k, x + 34 * k, y - 200 * k);
            b.QuadTo(x + 34 * k, y - 30 * k, x + 84 * k, y + 18 * k);
            b.QuadTo(x, y - 14 * k, x - 84 * k, y + 18 * k);
            b.Close();
        });
        Grain bark = (px, py) => { var n = Noise.Cloud(px / (11 * k) + Noise.At(px / 40, py / 60) * 2, py / (120 * k), 4, 5); return (n * 9 * k, (n - 0.5f) * 0.3f); };
        s.Canvas.Solid(trunk, new Look(s.Ramp(far == 0 ? "#7A5230" : "#6E7A3E")) { Bevel = 34 * k, Steep = 0.8f, Slope = 0, Tone = -0.05f, Outline = 2.4f * k, Drop = 6 * k, Blur = 16 * k, Grain = bark, Shine = 0.1f });
    }

    /// <summary>A broad leaf with a bent middle rib.</summary>
    static void Leaf(Scene s, float x, float y, float turn, float length, int i)
    {
        s.Canvas.Save();
        s.Canvas.Translate(x, y);
        s.Canvas.RotateDegrees(turn);
        s.Canvas.Scale(length / 100);
        string[] greens = ["#3EA83A", "#228A48", "#5CBE3A", "#187250"];
        var look = new Look(s.Ramp(greens[i % 4])) { Bevel = 15, Steep = 0.5f, Slope = 0.2f, Outline = 1.2f, Drop = 5, Blur = 9, Shine = 0.5f, Tight = 14 };
        s.Canvas.Solid(Shapes.Data("M0 4C-26 -16 -34 -58 0 -102C34 -58 26 -16 0 4Z"), look);
        using var rib = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 1.8f, StrokeCap = SKStrokeCap.Round, Color = s.Ink("#D8F48A", 0.65f) };
        s.Canvas.DrawPath(Shapes.Data("M0 2V-94M0 -16L-15 -32M0 -16L15 -32M0 -36L-18 -54M0 -36L18 -54M0 -56L-13 -74M0 -56L13 -74"), rib);
        s.Canvas.Restore();
    }

    static void Fern(Scene s, float x, float y, float lean, float length, string color)
    {
        using var fern = Shapes.Build(b =>
        {
            for (var i = 0; i < 22; i++)
            {
                // The stem bends over towards its tip.
                float t = i / 22f, turn = lean + lean * t * 1.6f, size = length * 0.30f * MathF.Sin(MathF.PI * (0.12f + 0.86f * t));
                var at = Shapes.On(x, y, length * t, lean * (1 + t * 0.5f));
                foreach (var side in (float[])[-1, 1])
                {
                    SKPoint tip = Shapes.On(at.X, at.Y, size, turn + side * 62), a = Shapes.On(at.X, at.Y, size * 0.5f, turn + side * 42), c = Shapes.On(at.X, at.Y, size * 0.5f, turn + side * 88);
                    b.MoveTo(at);
                    b.QuadTo(a, tip);
                    b.QuadTo(c, at);
                    b.Close();
                }
            }
        });
        s.Canvas.Solid(fern, new Look(s.Ramp(color)) { Bevel = 6 * s.U, Steep = 0.6f, Slope = 0.4f, Tone = 0.04f, Outline = 1.2f * s.U, Drop = 5 * s.U, Blur = 9 * s.U, Shine = 0.2f });
    }
}
