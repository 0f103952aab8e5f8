/*
 * Paints an underwater background in up to three layers, back to front: water, light and rocks,
 * then sand and corals, then weed and bubbles. The flags Far, Middle and Near of the given scene
 * choose which layers are drawn, and a vignette follows whichever ran. Draw is the entry and hands
 * the scene on to the helpers, which take canvas, size, unit and chance from it, so the class
 * keeps no state of its own. The order of calls matters, because later shapes cover earlier ones.
 */
using SkiaSharp;

namespace Packer.Art;

/// <summary>The bottom of a warm sea: light from above, rocks in the haze, corals, weed and ribbed sand.</summary>
static class SeabedScene
{
    public static void Draw(Scene s)
    {
        // The sand line lies at 80% of the height, 576 of 720, and rocks and corals are placed
        // relative to it.
        float u = s.U, h = s.H, sand = h * 0.80f;
        if (s.Far)
        {
            s.Sky(0, h, "#A0FFF4", "#2ACCF0", "#0A7CCC", "#0A4A9A", "#08306E");
            s.Light(s.W * 0.5f, -40 * u, 700 * u, "#E8FFF4", 0.9f, 0.7f);
            Rocks(s, sand - 150 * u, 170 * u, 5, "#1C88C8", "#0E5CA4");
            Rocks(s, sand - 60 * u, 130 * u, 9, "#1668A8", "#0A3E80");
            // The shafts fan out: their lean runs from 12 degrees at i = 0 through -4 in the
            // middle to -20 at i = 8.
            for (var i = 0; i < 9; i++)
                s.Shaft(s.W * (i + s.Chance(i, 1)) / 9, -60 * u, (i - 4) * -4 - 4, h * (0.7f + 0.4f * s.Chance(i, 2)), (30 + 60 * s.Chance(i, 3)) * u, "#CFFFF4", 0.20f + 0.2f * s.Chance(i, 4));
        }
        if (s.Middle)
        {
            Sand(s, sand);
            for (var i = 0; i < 9; i++)
            {
                // Corals gather at the sides and leave the middle free.
                float side = i % 2 == 0 ? -1 : 1, x = s.W / 2 + side * s.W * (0.24f + 0.24f * s.Chance(i, 5)), k = (0.7f + 0.6f * s.Chance(i, 6)) * u;
                string[] colors = ["#FF5A7A", "#FF9A3A", "#B25AF0", "#FFD24A", "#FF7AC0"];
                // Nine corals share five colours, so the palette repeats from the sixth on; the
                // seed 30 + i still gives each its own shape.
                Coral(s, x, sand + (14 + 70 * s.Chance(i, 7)) * u, 130 * k, colors[i % 5], 30 + i);
            }
        }
        if (s.Near)
        {
            // Weed is tallest at the picture's edges and loses 36 units per plant inwards, from
            // 330 down to 114 before the chance part. Roots sit 10 pixels below the picture so
            // that their ends are not seen.
            foreach (var side in (float[])[0, 1])
                for (var i = 0; i < 7; i++)
                    Weed(s, side * s.W + (side == 0 ? 1 : -1) * (10 + i * 30) * u, h + 10, (330 - i * 36 + 60 * s.Chance(i, 12 + (int)side)) * u, i + (int)side * 9);
            // The cube favours small bubbles: a chance of 0.5 gives 3 + 13 * 0.125, about 4.6
            // units.
            for (var i = 0; i < 34; i++)
                Bubble(s, s.W * s.Chance(i, 20), h * s.Chance(i, 21), (3 + 13 * MathF.Pow(s.Chance(i, 22), 3)) * u);
        }
        s.Vignette(0.8f, "#0A4AA0");
    }

    static void Rocks(Scene s, float y, float rise, int seed, string top, string low)
    {
        using var ridge = s.Ridge(y, rise, 240 * s.U, seed, 1);
        s.Fill(ridge, s.Ink(top, 0.9f), s.Ink(low, 0.9f));
        s.Crest(ridge, "#7AE4FF", 8 * s.U, 0.30f);
    }

    static void Sand(Scene s, float y)
    {
        Ramp sand = s.Ramp("#F4CE86"), sea = s.Ramp("#1E8CC8");
        // The box begins 30 units above y to leave room for the wavy sand line, which lies at y
        // itself where the noise is 0.5.
        s.Canvas.Each(0, y - 30 * s.U, s.W, s.H - y + 30 * s.U, (x, py) =>
        {
            // Depth is 0 at the wavy line and about 1 at the bottom of the picture; pixels above
            // the line stay empty.
            float line = 30 * s.U + (Noise.Cloud(x / (300 * s.U), 2, 2, s.Seed + 4) - 0.5f) * 50 * s.U, deep = (py - line) / (s.H - y);
            if (deep < 0)
                return default;
            // The root gives perspective: it changes fastest near the line, so ribs crowd there
            // and widen towards the viewer. Adding 0.02 keeps that change finite at depth 0.
            float px = x / s.U, pz = MathF.Sqrt(deep + 0.02f) * 420;
            var rib = MathF.Sin(pz / 9 + Noise.Cloud(px / 130, pz / 90, 2, s.Seed) * 9);
            // Where waves bundle the light it draws a bright net on the ground.
            float net = MathF.Abs(Noise.Cloud(px / 60, pz / 40, 2, s.Seed + 6) - 0.5f), net2 = MathF.Abs(Noise.Cloud(px / 48 + 40, pz / 36, 2, s.Seed + 8) - 0.5f);
            // Each net is brightest where its noise crosses 0.5 and falls to about 0.03 at a
            // difference of 0.1. Halving both keeps their sum at 1 or less.
            var light = 0.5f * MathF.Exp(-net * 34) + 0.5f * MathF.Exp(-net2 * 34);
            var ground = sand[0.46f + rib * 0.045f + light * 0.30f - deep * 0.12f];
            // Sand fades into the sea colour with distance, and the opacity rises over the first
            // 2% of depth so that the line has no hard edge.
            return Engine.Color.Lerp(sea[0.5f + light * 0.2f], ground, Pixels.Smooth(-0.12f, 0.34f, deep) * 0.95f).With(Pixels.Smooth(0, 0.02f, deep));
        });
    }

    static void Coral(Scene s, float x, float y, float size, string color, int seed)
    {
        var branches = new SKPath();
        // Adds one segment and then two thinner children until left is 0, so a trunk started with
        // 3 yields 1 + 2 + 4 + 8 = 15 segments. Both children use the same chance values and turn
        // by equal angles to opposite sides; k * 2 + i numbers them for the next level.
        void Grow(float px, float py, float turn, float length, float thick, int left, int k)
        {
            var to = Shapes.On(px, py, length, turn);
            var branch = Shapes.Line(Shapes.Build(b => { b.MoveTo(px, py); b.LineTo(to); }), thick);
            // Merging the segments lets Solid shade the coral as one body, without outlines where
            // branches meet.
            branches = branches.Op(branch, SKPathOp.Union);
            for (var i = 0; left > 0 && i < 2; i++)
                Grow(to.X, to.Y, turn + (i * 2 - 1) * (16 + 22 * s.Chance(k, seed)), length * (0.66f + 0.2f * s.Chance(k, seed + 1)), thick * 0.78f, left - 1, k * 2 + i);
        }
        foreach (var lean in (float[])[-34, 4, 38])
            Grow(x, y, lean + (s.Chance((int)lean, seed + 2) - 0.5f) * 16, size * 0.27f, size * 0.13f, 3, 1 + (int)lean);
        s.Canvas.Solid(branches, new Look(s.Ramp(color)) { Bevel = size * 0.07f, Slope = 0.4f, Outline = 1.6f * s.U, Drop = 5 * s.U, Blur = 10 * s.U, Shadow = 0.3f, Shine = 0.3f, Bounce = 0.3f });
        branches.Dispose();
        // Sand has gathered around its foot.
        s.Canvas.Solid(Shapes.Data($"M{x - size * 0.32f:0.#} {y + size * 0.12f:0.#}C{x - size * 0.12f:0.#} {y - size * 0.10f:0.#} {x + size * 0.12f:0.#} {y - size * 0.10f:0.#} {x + size * 0.32f:0.#} {y + size * 0.12f:0.#}Z"),
            new Look(s.Ramp("#E8C07A")) { Bevel = size * 0.1f, Steep = 0.4f, Soft = 2, Outline = 0, Drop = 2 * s.U, Blur = 6 * s.U, Shadow = 0.3f, Shine = 0, Tone = -0.03f });
    }

    static void Weed(Scene s, float x, float y, float high, int seed)
    {
        float thick = (15 + 9 * s.Chance(seed, 30)) * s.U, phase = s.Chance(seed, 31) * 6;
        using var blade = Shapes.Build(b =>
        {
            const int steps = 30;
            // Steps 0 to 30 climb the left edge and 31 to 60 come back down the right one, so a
            // single closed path forms the blade.
            for (var i = 0; i <= 2 * steps; i++)
            {
                float t = (i <= steps ? i : 2 * steps - i) / (float)steps, side = i <= steps ? -1 : 1;
                // The sway is multiplied by t, which keeps the root in place, and 1 - t * t
                // narrows the blade to nothing at the tip, where both edges meet.
                float px = x + MathF.Sin(t * 5 + phase) * 24 * t * s.U + side * thick * (1 - t * t) * (0.7f + 0.3f * MathF.Sin(t * 26)) / 2;
                if (i == 0)
                    b.MoveTo(px, y);
                else
                    b.LineTo(px, y - t * high);
            }
            b.Close();
        });
        s.Canvas.Solid(blade, new Look(s.Ramp(seed % 3 == 0 ? "#1EA86A" : "#0E7E70")) { Bevel = thick * 0.5f, Steep = 0.7f, Slope = 0.4f, Outline = 1.4f * s.U, Drop = 4 * s.U, Blur = 8 * s.U, Shadow = 0.3f, Shine = 0.2f });
    }

    public static void Bubble(Scene s, float x, float y, float r)
    {
        // Opacity grows from 0.02 in the middle to 0.62 at the rim, which makes the disc read as a
        // hollow ball.
        using var body = new SKPaint { IsAntialias = true, Shader = SKShader.CreateRadialGradient(new(x, y), r, [s.Ink("#FFFFFF", 0.02f), s.Ink("#D8FFFF", 0.12f), s.Ink("#FFFFFF", 0.62f)], [0, 0.72f, 1], SKShaderTileMode.Clamp) };
        s.Canvas.DrawCircle(x, y, r, body);
        using var spot = new SKPaint { IsAntialias = true, Color = s.Ink("#FFFFFF", 0.85f) };
        s.Canvas.DrawOval(x - r * 0.38f, y - r * 0.42f, r * 0.24f, r * 0.17f, spot);
    }
}
