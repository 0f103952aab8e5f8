using SkiaSharp;

namespace Packer.Art;

/// <summary>A casino's great hall: columns in rows, a lit stage, spotlights and a shining floor.</summary>
static class HallScene
{
    public static void Draw(Scene s)
    {
        float u = s.U, floor = s.H * 0.76f, middle = s.W / 2;
        float wide = Math.Min(u, s.W / 1060), high = floor / 547;
        if (s.Far)
        {
            s.Sky(0, s.H, "#2A0B5E", "#6A1B9E", "#B02A8C", "#7A1A78");
            s.Light(middle, floor - 190 * u, 560 * u, "#FF9A5A", 0.75f);
            // Arches behind arches, each nearer one darker and larger.
            for (var i = 0; i < 3; i++)
                Arch(s, middle, floor, (250 + i * 150) * wide, (330 + i * 80) * high, i);
            s.Light(middle, floor - 150 * u, 340 * u, "#FFE0A0", 0.55f);
            s.Canvas.Bokeh(0, 0, s.W, floor, s.Ramp("#FFC84A"), 46, s.Seed + 5, 0.9f * u, 1.5f);
        }
        if (s.Middle)
        {
            Floor(s, floor);
            for (var i = s.W > s.H ? 2 : 0; i >= 0; i--)
                foreach (var side in (float[])[-1, 1])
                    Column(s, middle + side * (s.W * 0.5f - (26 + i * 128) * u), floor + (56 - i * 26) * u, (1 - i * 0.2f) * u, i);
        }
        if (s.Near)
        {
            for (var i = 0; i < 6; i++)
                s.Shaft(s.W * (i + 0.5f) / 6, -20 * u, (2.5f - i) * 9, s.H * 0.95f, 90 * u, i % 2 == 0 ? "#FFE6B0" : "#FF9AE0", 0.32f);
            s.Canvas.Bokeh(0, s.H * 0.1f, s.W, s.H * 0.8f, s.Ramp("#FFE08A"), 18, s.Seed + 9, 1.4f * u);
        }
        s.Vignette(0.9f, "#1A0440");
    }

    static void Arch(Scene s, float x, float floor, float half, float high, int i)
    {
        using var wall = Shapes.Build(b =>
        {
            b.FillType = SKPathFillType.EvenOdd;
            b.AddRect(new SKRect(-10, -10, s.W + 10, floor + 10), SKPathDirection.Clockwise);
            b.MoveTo(x - half, floor + 12);
            b.LineTo(x - half, floor - high + half * 0.7f);
            b.CubicTo(x - half, floor - high - half * 0.25f, x + half, floor - high - half * 0.25f, x + half, floor - high + half * 0.7f);
            b.LineTo(x + half, floor + 12);
            b.Close();
        });
        s.Fill(wall, s.Ink("#2C0C62", 0.50f), s.Ink("#8A2288", 0.42f));
        using var gold = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = (5 + i * 2) * s.U, Color = s.Ink("#FFB84A", 0.55f + 0.12f * i) };
        s.Canvas.DrawPath(wall, gold);
        gold.StrokeWidth = 1.6f * s.U;
        gold.Color = s.Ink("#FFF2C0", 0.8f);
        s.Canvas.DrawPath(wall, gold);
        // A string of lamps follows the arch.
        using var measure = new SKPathMeasure(wall);
        measure.NextContour();
        for (float at = 0; at < measure.Length; at += 34 * s.U)
            if (measure.GetPosition(at) is var p && p.Y < floor)
                s.Light(p.X, p.Y, 13 * s.U, "#FFE8A0", 0.9f);
    }

    static void Column(Scene s, float x, float foot, float k, int far)
    {
        var body = s.Ramp(far == 0 ? "#7A2AA0" : far == 1 ? "#8A2E9A" : "#9A3494");
        var gold = Palette.Ramp("gold");
        var look = new Look(body) { Slope = 0.12f, Outline = 0, Shadow = 0, Shine = 0, Tone = -0.04f };
        float half = 34 * k, top = -10;
        s.Canvas.Each(x - half, top, 2 * half, foot - 40 * k - top, (px, _) =>
        {
            // Round and fluted: a bright band left of the middle, fine grooves all over.
            var side = px / half - 1;
            return body[0.44f - 0.30f * side - 0.34f * side * side + 0.05f * MathF.Sin(side * 30)];
        });
        var metal = new Look(gold) { Metal = 1, Bevel = 5 * k, Slope = 0.3f, Outline = 1.5f * k, Shadow = 0.3f, Drop = 3 * k, Blur = 5 * k };
        s.Canvas.Solid(Shapes.Box(x - half - 5 * k, foot - 58 * k, 2 * half + 10 * k, 16 * k, 6 * k), metal);
        s.Canvas.Solid(Shapes.Box(x - half - 10 * k, foot - 44 * k, 2 * half + 20 * k, 22 * k, 4 * k), look with { Outline = 1.5f * k, Bevel = 6 * k });
        s.Canvas.Solid(Shapes.Box(x - half - 14 * k, foot - 24 * k, 2 * half + 28 * k, 20 * k, 4 * k), metal);
        s.Canvas.Solid(Shapes.Box(x - half - 6 * k, 150 * k, 2 * half + 12 * k, 14 * k, 6 * k), metal);
    }

    /// <summary>Polished squares that run to the horizon and mirror the stage.</summary>
    static void Floor(Scene s, float floor)
    {
        Ramp dark = s.Ramp("#4A1270"), light = s.Ramp("#A03A9A");
        var shine = s.Color("#FFC890");
        s.Canvas.Each(0, floor, s.W, s.H - floor, (x, y) =>
        {
            float deep = 1 / (y / (s.H - floor) + 0.13f), px = (x - s.W / 2) / s.U * deep / 320, pz = deep * 1.9f;
            float cx = MathF.Abs(px - MathF.Floor(px) - 0.5f), cz = MathF.Abs(pz - MathF.Floor(pz) - 0.5f);
            var odd = ((int)MathF.Floor(px) + (int)MathF.Floor(pz) & 1) == 0;
            var near = y / (s.H - floor);
            var tile = (odd ? dark : light)[0.50f - near * 0.16f - (Math.Max(cx, cz) > 0.47f ? 0.1f : 0)];
            var mirror = MathF.Exp(-MathF.Pow((x - s.W / 2) / (300 * s.U), 2)) * (1 - near) * 0.75f + 0.1f * (1 - near);
            return Engine.Color.Lerp(tile, shine, Math.Min(0.8f, mirror));
        });
    }
}
