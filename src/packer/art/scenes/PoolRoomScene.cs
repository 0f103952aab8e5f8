using SkiaSharp;

namespace Packer.Art;

/// <summary>A club room in the evening: panelled walls, lamps over a green table, bottles shining at the bar.</summary>
static class PoolRoomScene
{
    public static void Draw(Scene s)
    {
        float u = s.U, h = s.H, floor = h * 0.74f, middle = s.W / 2;
        if (s.Far)
        {
            Wall(s, floor);
            foreach (var side in (float[])[-1, 1])
                Shelf(s, middle + side * (s.W > h ? s.W * 0.33f : s.W * 0.27f), floor - 250 * u, s.W > h ? 330 * u : 250 * u, u);
            s.Light(middle, floor - 60 * u, 620 * u, "#FFB45A", 0.55f, 0.8f);
        }
        if (s.Middle)
        {
            Floor(s, floor);
            Table(s, middle, h * 0.86f, s.W > h ? u * 1.1f : u * 0.78f);
        }
        if (s.Near)
        {
            var lamps = s.W > h ? 3 : 2;
            for (var i = 0; i < lamps; i++)
                Lamp(s, middle + (i - (lamps - 1) / 2f) * 230 * u, (s.W > h ? 150 : 250) * u, u, h * 0.86f);
            s.Canvas.Bokeh(0, 0, s.W, floor, s.Ramp("#FFB04A"), 20, s.Seed + 3, 1.2f * u, 0.8f);
        }
        s.Vignette(0.9f, "#1A0A04");
    }

    static void Wall(Scene s, float floor)
    {
        var wood = s.Ramp("#7A3E22");
        var grain = Grains.Wood(2000, 0.6f, s.Seed);
        float u = s.U, paper = floor * 0.62f, wide = 150 * u;
        var cloth = s.Ramp("#1E5A48");
        s.Canvas.Each(0, 0, s.W, floor + 2, (x, y) =>
        {
            var fall = MathF.Exp(-MathF.Pow((x - s.W / 2) / (620 * u), 2));
            if (y < paper)
            {
                // Striped paper with a small diamond where stripes meet.
                float t = x / (34 * u), stripe = MathF.Abs(t - MathF.Floor(t) - 0.5f) < 0.25f ? 0.035f : -0.02f;
                return cloth[0.24f + stripe + 0.22f * fall * (0.4f + y / paper)];
            }
            // Panels stand upright; their edges rise and fall once more inside.
            float px = MathF.Abs((x - s.W / 2) / wide - MathF.Floor((x - s.W / 2) / wide) - 0.5f) * 2, py = (y - paper) / (floor - paper);
            var edge = Math.Min((1 - px) * wide / 2, Math.Min(py, 1 - py) * (floor - paper)) / u;
            var relief = edge < 16 ? 0 : edge < 22 ? (py < 0.5f ? -0.16f : 0.14f) : edge < 30 ? (py < 0.5f ? 0.1f : -0.08f) : 0.02f;
            return wood[0.3f + relief + grain(y / u, x / u).Tone * 0.7f + 0.2f * fall - (py < 0.03f ? -0.24f : 0)];
        });
    }

    static void Shelf(Scene s, float x, float y, float wide, float u)
    {
        var frame = new Look(s.Ramp("#6A3218")) { Bevel = 7 * u, Outline = 2 * u, Grain = Grains.Wood(400, 0.5f), Drop = 6 * u, Blur = 12 * u };
        s.Canvas.Solid(Shapes.Box(x - wide / 2, y - 160 * u, wide, 260 * u, 8 * u), frame);
        s.Canvas.Solid(Shapes.Box(x - wide / 2 + 14 * u, y - 146 * u, wide - 28 * u, 232 * u, 4 * u), new Look(s.Ramp("#5A2A14")) { Edge = Edge.Flat, Tone = -0.14f, Sunk = 20 * u, Outline = 1, Shadow = 0 });
        string[] glass = ["#3AA85A", "#E88A1E", "#C8323A", "#4A8AE0", "#E8C85A", "#8A4AC8"];
        for (var row = 0; row < 2; row++)
        {
            var foot = y + (-38 + row * 112) * u;
            s.Light(x, foot - 50 * u, wide * 0.5f, "#FFC06A", 0.6f, 0.42f);
            for (var i = 0; i * 33 * u < wide - 70 * u; i++)
            {
                float k = (0.82f + 0.3f * s.Chance(i + row * 20, 2)) * u, px = x - wide / 2 + (34 + i * 33) * u;
                s.Canvas.Save();
                s.Canvas.Translate(px, foot);
                s.Canvas.Scale(k);
                s.Canvas.Solid(Shapes.Data("M-11 0V-44C-11 -54 -4.5 -54 -4.5 -64V-80H4.5V-64C4.5 -54 11 -54 11 -44V0Z"),
                    new Look(s.Ramp(glass[(int)(s.Chance(i, row + 4) * 5.99f)])) { Bevel = 10, Slope = 0.1f, Outline = 1.2f, Shine = 1, Tight = 50, Bounce = 0.8f, Shadow = 0.3f });
                s.Canvas.Restore();
            }
            s.Canvas.Solid(Shapes.Box(x - wide / 2 + 12 * u, foot, wide - 24 * u, 10 * u, 2 * u), frame with { Bevel = 3 * u });
        }
    }

    static void Floor(Scene s, float y)
    {
        var wood = s.Ramp("#9A5A2E");
        var grain = Grains.Wood(34, 0.8f, s.Seed + 4);
        s.Canvas.Each(0, y, s.W, s.H - y, (x, py) =>
        {
            float t = py / (s.H - y), deep = 1 / (t + 0.22f), px = (x - s.W / 2) / s.U * deep / 2.4f;
            var fall = MathF.Exp(-MathF.Pow((x - s.W / 2) / (560 * s.U), 2));
            return wood[0.22f + grain(deep * 150, px).Tone + 0.26f * fall * (1 - t * 0.5f)];
        });
        s.Canvas.Solid(Shapes.Box(-20, y - 14 * s.U, s.W + 40, 18 * s.U, 3), new Look(s.Ramp("#5A2A14")) { Bevel = 6 * s.U, Outline = 1.5f * s.U, Drop = 4 * s.U, Blur = 8 * s.U });
    }

    static void Table(Scene s, float x, float y, float k)
    {
        s.Canvas.Save();
        s.Canvas.Translate(x, y);
        s.Canvas.Scale(k);
        var wood = new Look(s.Ramp("#8A3E1E")) { Bevel = 8, Outline = 2.4f, Grain = Grains.Wood(500, 0.5f), Drop = 8, Blur = 18, Shadow = 0.6f };
        foreach (var side in (float[])[-1, 1])
            s.Canvas.Solid(Shapes.Polygon(new(side * 300, 30), new(side * 352, 30), new(side * 340, 150), new(side * 308, 150)), wood);
        s.Canvas.Solid(Shapes.Polygon(new(-430, 6), new(430, 6), new(412, 72), new(-412, 72)), wood with { Tone = -0.08f });
        s.Canvas.Solid(Shapes.Polygon(new(-318, -118), new(318, -118), new(440, 8), new(-440, 8)), wood);
        s.Canvas.Solid(Shapes.Polygon(new(-292, -104), new(292, -104), new(392, -12), new(-392, -12)), new Look(s.Ramp("#12A05A")) { Edge = Edge.Flat, Core = 0.12f, Slope = -0.1f, Sunk = 12, Outline = 1.6f, Shadow = 0, Grain = Grains.Felt() });
        foreach (var (px, py, r) in new[] { (-300f, -106f, 13f), (0f, -110f, 12f), (300f, -106f, 13f), (-402f, -8f, 19f), (0f, -6f, 17f), (402f, -8f, 19f) })
        {
            s.Canvas.Solid(Shapes.Oval(px, py, r * 1.25f, r * 0.72f), new Look(Palette.Ramp("gold")) { Metal = 1, Bevel = 3, Outline = 1.4f, Shadow = 0 });
            s.Canvas.Solid(Shapes.Oval(px, py + 1, r, r * 0.52f), new Look(s.Ramp("#1A1410")) { Edge = Edge.Flat, Tone = -0.3f, Outline = 0, Shadow = 0 });
        }
        string[] balls = ["#FFC81E", "#2A6AF0", "#F0302A", "#8A3AD8", "#FF8A1E", "#1EA84A", "#8A1E2A", "#2A2A34"];
        for (var i = 0; i < 8; i++)
        {
            var row = (int)((MathF.Sqrt(8 * i + 1) - 1) / 2);
            float px = 96 + row * 21, py = -62 + (i - row * (row + 1) / 2 - row / 2f) * 15;
            s.Canvas.Solid(Shapes.Circle(px, py - 8, 12), new Look(s.Ramp(balls[i])) { Bevel = 12, Shine = 1, Tight = 60, Outline = 1, Drop = 5, Blur = 6, Bounce = 0.5f });
        }
        s.Canvas.Solid(Shapes.Circle(-150, -60, 13), new Look(s.Ramp("#FFF8E8")) { Bevel = 13, Shine = 1, Tight = 60, Outline = 1, Drop = 5, Blur = 6, Bounce = 0.3f });
        s.Canvas.Restore();
    }

    static void Lamp(Scene s, float x, float y, float u, float table)
    {
        s.Shaft(x, y + 10 * u, 0, table - y, 250 * u, "#FFD890", 0.42f);
        s.Canvas.Solid(Shapes.Box(x - 2.5f * u, -20, 5 * u, y - 20 * u, 1), new Look(Palette.Ramp("bronze")) { Metal = 1, Bevel = 2 * u, Outline = u, Shadow = 0 });
        s.Canvas.Save();
        s.Canvas.Translate(x, y);
        s.Canvas.Scale(u);
        s.Canvas.Solid(Shapes.Oval(0, 6, 66, 12), new Look(s.Ramp("#FFF0B0")) { Edge = Edge.Flat, Tone = 0.3f, Outline = 1.5f, Shadow = 0 });
        s.Canvas.Solid(Shapes.Data("M-74 6C-66 -30 -40 -56 -14 -62V-74H14V-62C40 -56 66 -30 74 6C40 -6 -40 -6 -74 6Z"), new Look(s.Ramp("#0E8A5A")) { Bevel = 22, Steep = 0.8f, Slope = 0.2f, Gloss = 0.12f, Outline = 2.4f, Shine = 0.9f });
        s.Canvas.Solid(Shapes.Box(-17, -80, 34, 12, 4), new Look(Palette.Ramp("gold")) { Metal = 1, Bevel = 4, Outline = 1.6f });
        s.Canvas.Restore();
        s.Light(x, y + 10 * u, 190 * u, "#FFE8B0", 0.8f, 0.7f);
    }
}
