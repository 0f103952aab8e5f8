/*
 * Paints a landscape of sweets on the canvas of the Scene it is given, from back to front. Draw is
 * the entry point: the flags Far, Middle and Near choose which depth layers it paints, and the
 * vignette follows in every case. The helpers add one motif each and depend on that order, because
 * later shapes cover earlier ones. They either multiply sizes by s.U or move and scale the canvas,
 * which they restore before returning. Swirl is public and needs just a canvas and two ramps, so
 * it works without a Scene.
 */
using SkiaSharp;

namespace Packer.Art;

/// <summary>A land of sweets: hills under icing, lollipop trees, candy canes and clouds of sugar.</summary>
static class CandyScene
{
    public static void Draw(Scene s)
    {
        float u = s.U, h = s.H, ground = h * 0.68f;
        if (s.Far)
        {
            s.Sky(0, h, "#5AA8FF", "#A8B8FF", "#FFC0EC", "#FFE6C8");
            s.Light(s.W * 0.5f, h * 0.40f, 560 * u, "#FFF0D8", 0.9f);
            // The rings are whole circles around a point below the ground line; the hill painted
            // after them hides what lies under its crest.
            Rainbow(s, s.W * 0.5f, ground + 60 * u, 470 * u);
            for (var i = 0; i < 7; i++)
            {
                var k = (0.7f + 0.8f * s.Chance(i, 1)) * u;
                s.Puff(s.W * (i + 0.5f * s.Chance(i, 2)) / 6.6f - 100 * u, h * (0.04f + 0.32f * s.Chance(i, 3)), 250 * k, 110 * k, i % 2 == 0 ? "#FFD0EC" : "#FFF4FA", 20 + i * 4, 22, 4, 0.95f);
            }
            Hill(s, ground - 40 * u, 70 * u, 360 * u, 4, "#C8A0F4", "#E8D0FF");
        }
        if (s.Middle)
        {
            Hill(s, ground + 26 * u, 46 * u, 420 * u, 9, "#FF9ACC", "#FFE4F2");
            for (var i = 0; i < 10; i++)
            {
                // Even i goes left and odd i right, and the whole-number division i / 2 gives each
                // pair one of five slots. With Chance from 0 to 1 the sweets stay 0.16 to 0.48 of
                // the width from the centre, so the middle is free. For i = 6 and Chance 0.5 the
                // offset is 0.16 + 0.32 * 0.7 = 0.384, which puts x at 0.116 W.
                float side = i % 2 == 0 ? -1 : 1, x = s.W / 2 + side * s.W * (0.16f + 0.32f * ((i / 2 + s.Chance(i, 5)) / 5)), k = (0.66f + 0.5f * s.Chance(i, 6)) * u;
                string[] colors = ["#FF4A6A", "#FF9A1E", "#3ACB5A", "#3AA8FF", "#B25AF4"];
                if (i % 5 == 3)
                    Cane(s, x, ground + 90 * u, 1.2f * k);
                else
                    Lollipop(s, x, ground + (70 + 30 * s.Chance(i, 7)) * u, k, colors[i % 5]);
            }
            // Comes after the sweets so that it covers their feet where they overlap.
            Hill(s, ground + 112 * u, 26 * u, 520 * u, 17, "#7ADCC8", "#E8FFF8");
            Sprinkles(s, ground + 150 * u);
        }
        if (s.Near)
        {
            string[] drops = ["#FF5A8A", "#FFC23A", "#5AC8FF", "#8ADC4A", "#C87AF8"];
            for (var i = 0; i < 14; i++)
            {
                // Here side is 0 or 1, the left or right edge, and x moves inwards from it. The
                // drops shrink from 66 u at the corner to 32.2 u for i = 13, which sits 348 u in.
                float side = i % 2, x = side * s.W + (side == 0 ? 1 : -1) * (10 + 26 * i) * u, r = (66 - i * 2.6f) * u;
                // A cubic with both control points level rises three quarters of the way to them.
                // With u = 1 and r = 66 the top is about 59 above the lower edge. The flat base
                // lies 20 below the picture, out of view.
                s.Canvas.Solid(Shapes.Data($"M{F(x - r)} {F(h + 20)}C{F(x - r)} {F(h - r * 1.3f)} {F(x + r)} {F(h - r * 1.3f)} {F(x + r)} {F(h + 20)}Z"),
                    new Look(s.Ramp(drops[i % 5])) { Bevel = r * 0.6f, Slope = 0.3f, Gloss = 0.16f, GlossInset = r * 0.14f, Outline = 2.4f * u, Drop = 4 * u, Blur = 8 * u, Shine = 0.9f, Tight = 40, Bounce = 0.5f });
            }
        }
        s.Vignette(0.5f, "#B04AC0");
    }

    static string F(float x) => x.ToString("0.#");

    /// <summary>A hill with icing that runs down from its crest in drops.</summary>
    static void Hill(Scene s, float y, float rise, float length, int seed, string color, string icing)
    {
        var u = s.U;
        // Noise of 0.5 gives y itself and 1 gives y - rise, which is higher on screen. The icing
        // follows this line while the body comes from Ridge, so both must describe the same crest
        // or the icing would leave the hill.
        float Crest(float x) => y - (Noise.Cloud(x / length, 3.3f, 2, s.Seed + seed) * 2 - 1) * rise;
        using var hill = s.Ridge(y, rise, length, seed);
        // The pattern "is var" matches any value; it only names the ramp's colour at 0.36 so that
        // it can be converted.
        s.Fill(hill, s.Ink(color), s.Ramp(color)[0.36f] is var low ? Skia.Color(low) : default);
        using var top = Shapes.Build(b =>
        {
            b.MoveTo(-30, Crest(-30) - 4 * u);
            for (float x = -30; x <= s.W + 30; x += 6 * u)
                b.LineTo(x, Crest(x) - 5 * u);
            // Returns along the lower edge to close the outline, in finer steps because the drops
            // bend more sharply than the crest.
            for (float x = s.W + 30; x >= -30; x -= 3 * u)
            {
                // Squaring the wave narrows the drops and widens the gaps: a sine of 1 keeps the
                // full length, 0 keeps a quarter, -1 none. With noise 0.5 the full length is 31,
                // so a sine of 0 gives 7.75 and an edge 16.75 u below the crest.
                var drop = MathF.Pow(0.5f + 0.5f * MathF.Sin(x / (15 * u) + 2.4f * Noise.At(x / (80 * u), seed)), 2) * (14 + 34 * Noise.At(x / (52 * u), seed + 2));
                b.LineTo(x, Crest(x) + (9 + drop) * u);
            }
            b.Close();
        });
        s.Canvas.Solid(top, new Look(s.Ramp(icing)) { Bevel = 9 * u, Slope = 0.1f, Tone = 0.06f, Outline = 0, Drop = 5 * u, Blur = 6 * u, Shadow = 0.22f, Shine = 0.6f, Bounce = 0.2f });
    }

    static void Rainbow(Scene s, float x, float y, float r)
    {
        string[] colors = ["#FF6A7A", "#FFB04A", "#FFE85A", "#8AE86A", "#6AC0FF", "#B88AFF"];
        using var band = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 19 * s.U };
        for (var i = 0; i < colors.Length; i++)
        {
            // Rings are 18 u apart but 19 u wide, so neighbours overlap by 1 u and leave no gaps.
            band.Color = s.Ink(colors[i], 0.5f);
            s.Canvas.DrawCircle(x, y, r - i * 18 * s.U, band);
        }
    }

    static void Lollipop(Scene s, float x, float y, float k, string color)
    {
        s.Canvas.Save();
        s.Canvas.Translate(x, y);
        s.Canvas.Scale(k);
        s.Canvas.Solid(Shapes.Box(-6, -130, 12, 150, 6), new Look(s.Ramp("#FFF8F0")) { Bevel = 6, Outline = 1.8f, Drop = 3, Blur = 5 });
        // The head reaches down to -110 and so covers the top 20 units of the stick, which must be
        // drawn first.
        Swirl(s.Canvas, 0, -168, 58, s.Ramp(color), s.Ramp("#FFF6FA"));
        s.Canvas.Restore();
    }

    /// <summary>A disc of two colours wound into each other.</summary>
    public static void Swirl(SKCanvas canvas, float x, float y, float r, Ramp one, Ramp two)
    {
        var disc = Shapes.Circle(x, y, r);
        // Each size is a fraction of r, so the sweet keeps its proportions at any radius.
        var look = new Look(one) { Bevel = r * 0.36f, Steep = 0.8f, Slope = 0.24f, Gloss = 0.1f, GlossInset = r * 0.12f, Outline = r * 0.05f, Drop = r * 0.07f, Blur = r * 0.1f, Shine = 0.9f, Tight = 40, Bounce = 0.6f };
        canvas.Solid(disc, look);
        using var arms = Shapes.Build(b =>
        {
            // Six arms of 30 degrees, 60 apart, cover half of the disc. Each edge turns 7 degrees
            // per step, 140 in all, and ends at 1.02 r so that it crosses the rim.
            for (var arm = 0; arm < 6; arm++)
            {
                b.MoveTo(x, y);
                for (var i = 0; i <= 20; i++)
                    b.LineTo(Shapes.On(x, y, r * 1.02f * i / 20, arm * 60 + i * 7));
                for (var i = 20; i >= 0; i--)
                    b.LineTo(Shapes.On(x, y, r * 1.02f * i / 20, arm * 60 + 30 + i * 7));
                b.Close();
            }
        });
        canvas.Save();
        canvas.ClipPath(arms, SKClipOperation.Intersect, true);
        // Draws the same disc again, but the clip lets the second colour through only inside the
        // arms.
        canvas.Solid(disc, look.Bare with { Ramp = two });
        canvas.Restore();
    }

    static void Cane(Scene s, float x, float y, float k)
    {
        s.Canvas.Save();
        s.Canvas.Translate(x, y);
        s.Canvas.Scale(k);
        var cane = Shapes.Line(Shapes.Data("M0 0V-130C0 -176 60 -176 60 -130"), 24);
        var look = new Look(s.Ramp("#FFF6F4")) { Bevel = 12, Outline = 2.2f, Drop = 4, Blur = 6, Shine = 0.9f, Tight = 40 };
        s.Canvas.Solid(cane, look);
        s.Canvas.Save();
        using var stripes = Shapes.Build(b =>
        {
            // Stripes repeat every 34 units and are 16 high. Starting at -1 and ending at 11
            // carries the slanted bands past both the foot and the hook.
            for (var i = -1; i < 12; i++)
            {
                float at = 20 - i * 34;
                b.MoveTo(-40, at);
                b.LineTo(100, at - 80);
                b.LineTo(100, at - 64);
                b.LineTo(-40, at + 16);
                b.Close();
            }
        });
        s.Canvas.ClipPath(stripes, SKClipOperation.Intersect, true);
        s.Canvas.Solid(cane, look.Bare with { Ramp = s.Ramp("#F02A4A") });
        // Lifts the stripe clip; the next Restore undoes the placement.
        s.Canvas.Restore();
        s.Canvas.Restore();
    }

    static void Sprinkles(Scene s, float y)
    {
        string[] colors = ["#FF5A8A", "#FFD23A", "#5A9AFF", "#FFFFFF", "#C87AF8"];
        using var paint = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 5 * s.U, StrokeCap = SKStrokeCap.Round };
        for (var i = 0; i < 120; i++)
        {
            float x = s.W * s.Chance(i, 50), py = y + (s.H - y) * s.Chance(i, 51), turn = s.Chance(i, 52) * 360;
            var to = Shapes.On(x, py, 9 * s.U, turn);
            // The shadow goes first, shifted by 1 u and 2 u, so the coloured dash lies on top. One
            // paint serves both, hence the colour is set before each line.
            paint.Color = s.Ink("#1E7A70", 0.35f);
            s.Canvas.DrawLine(x + s.U, py + 2 * s.U, to.X + s.U, to.Y + 2 * s.U, paint);
            paint.Color = s.Ink(colors[i % 5]);
            s.Canvas.DrawLine(x, py, to.X, to.Y, paint);
        }
    }
}
