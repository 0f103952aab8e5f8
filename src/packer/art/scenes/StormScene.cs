/*
 * Paints a thunderstorm from back to front: clouds, two bolts, three mountain ranges, mist, rain,
 * cliffs and a vignette. Draw is the entry and its order matters, since ranges cover what lies
 * behind them and the cliffs cover the rain. The clouds and the bolts share the two flash points,
 * so the glow sits where the lightning starts. Shapes come from noise and random streams tied to
 * the scene's seed, so the same seed and size give the same arrangement.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Mountains under a thunderstorm: torn clouds lit from inside, lightning, rain and wet cliffs.</summary>
sealed class StormScene(SKCanvas canvas, Node of, Vector2 size) : Scene(canvas, of, size)
{
    const int MistPatches = 3, Raindrops = 260, CliffSteps = 10;

    /// <summary>A bolt is drawn three times, from its wide glow to its white core.</summary>
    static readonly (float Width, string Color, float Alpha, float Blur)[] boltLayers =
        [(7, "#5A7AFF", 0.55f, 9), (3, "#A8C0FF", 0.9f, 2.5f), (1, "#FFFFFF", 1, 0.4f)];

    /// <summary>
    /// Flash points are fractions of the picture, so they keep their place in landscape and
    /// portrait.
    /// </summary>
    Vector2 LeftFlash => new(W * 0.24f, H * 0.16f);
    Vector2 RightFlash => new(W * 0.74f, H * 0.10f);

    public override void Draw()
    {
        Clouds();
        Bolt(LeftFlash, length: H * 0.46f, thickness: 3.4f, seed: 1);
        Bolt(RightFlash, length: H * 0.44f, thickness: 4.4f, seed: 2);
        // Nearer ranges stand lower, have shorter waves and more contrast, which gives depth.
        // Mountains also uses seed + 1 for its rock, so the seeds of two ranges must differ by
        // more than 1 to stay unrelated.
        Mountains(H * 0.64f, rise: 190 * U, wavelength: 620 * U, seed: 3, ("#3E4A9A", "#2A2A70"), contrast: 0.4f);
        Mountains(H * 0.76f, rise: 200 * U, wavelength: 520 * U, seed: 8, ("#2C3478", "#1C1C50"), contrast: 0.5f);
        Mountains(H * 0.90f, rise: 170 * U, wavelength: 420 * U, seed: 15, ("#20265E", "#0E0E30"), contrast: 0.7f);
        // Mist lies at 0.2, 0.5 and 0.8 of the width, and comes after the mountains because it
        // brightens what is already painted.
        for (var i = 0; i < MistPatches; i++)
            Light(W * (0.2f + 0.3f * i), H * 0.80f, radius: 300 * U, "#5A6AE0", strength: 0.35f, stretchY: 0.35f);
        for (var i = 0; i < Raindrops; i++)
            Raindrop(i);
        Cliff(isLeft: true, seed: 70);
        Cliff(isLeft: false, seed: 71);
        Vignette(0.8f, "#101040");
    }

    /// <summary>Warped noise, lit from behind where the lightning starts.</summary>
    void Clouds()
    {
        var ramp = RampOf((0, "#0C0A2C"), (0.35f, "#26246A"), (0.6f, "#4A52B4"), (0.8f, "#8A9CF0"), (1, "#EAF4FF"));
        var behindMountains = new Vector2(W / 2, H * 0.62f);
        FillBand(0, H, (x, y) =>
        {
            // Unequal divisors stretch the clouds sideways.
            var at = new Vector2(x / U / 300, y / U / 170);
            var warp = new Vector2(Noise.Fractal(at.X + 3, at.Y, octaves: 3, Seed), Noise.Fractal(at.X, at.Y + 7, octaves: 3, Seed + 5));
            at += warp * 2.2f;
            var density = Noise.Fractal(at.X, at.Y, octaves: 5, Seed + 9);
            // The same noise is sampled slightly up and to the left, so it needs the same seed as
            // density. Where cloud is thinner on that side the difference is positive and the edge
            // brightens: 0.6 against 0.5 moves the ramp up by 0.1.
            var towardsLight = Noise.Fractal(at.X - 0.08f, at.Y - 0.14f, octaves: 4, Seed + 9);
            var glow = Glow(LeftFlash, 200) * 0.46f + Glow(RightFlash, 240) * 0.52f + Glow(behindMountains, 420) * 0.2f;
            return ramp[density * 0.50f + (density - towardsLight) + glow * (0.5f + density) + y / H * 0.06f];

            float Glow(Vector2 centre, float radius) => Bell(Vector2.Distance(new Vector2(x, y), centre), radius * U);
        });
    }

    void Bolt(Vector2 from, float length, float thickness, int seed)
    {
        Light(from.X, from.Y + length * 0.35f, radius: 340 * U, "#8AA0FF", strength: 0.7f, stretchY: 1.2f);
        using var bolt = Shapes.Build(path => Branch(path, from, length, lean: 0, id: 1, forks: 2));
        foreach (var (width, color, alpha, blur) in boltLayers)
        {
            // One path serves all layers, so they line up. At a thickness of 3.4 the glow is 11.9
            // units wide and the core 1.7.
            using var paint = Paints.Stroke(Ink(color, alpha), width * thickness * 0.5f * U);
            (paint.StrokeJoin, paint.MaskFilter) = (SKStrokeJoin.Bevel, Paints.Blur(blur * U));
            Canvas.DrawPath(bolt, paint);
        }

        // Walks downwards in steps of 16 to 42 units until the length is used up, so it may
        // overshoot by less than one step. The position is passed by value, so a fork does not
        // move its parent.
        void Branch(SKPathBuilder path, Vector2 at, float remaining, float lean, int id, int forks)
        {
            const float forkAbove = 0.74f, leanOfFork = 0.7f;
            path.MoveTo(at);
            for (var i = 0; remaining > 0; i++)
            {
                var step = (16 + 26 * Random(i * 7 + id, 60 + seed)) * U;
                // Without lean a step drifts by -0.5 to 0.5 either way; a fork's lean of 0.7 makes
                // that 0.2 to 1.2, so it keeps moving away to its side.
                var sideways = Random(i * 7 + id, 61 + seed) - 0.5f + lean;
                at += new Vector2(sideways * step * 1.5f, step);
                remaining -= step;
                path.LineTo(at);
                if (forks == 0 || Random(i + id, 62 + seed) <= forkAbove)
                    continue;
                // A fork gets 45% of what remains and one level fewer, which ends the recursion;
                // the shifted id gives it other random numbers.
                Branch(path, at, remaining * 0.45f, Random(i, 63 + seed) > 0.5f ? leanOfFork : -leanOfFork, id + i + 30, forks - 1);
                // The fork left the pen at its own tip, so the path must return to the trunk.
                path.MoveTo(at);
            }
        }
    }

    /// <summary>Slopes that catch the lightning on one side.</summary>
    void Mountains(float y, float rise, float wavelength, int seed, (string Peak, string Foot) colors, float contrast)
    {
        var ramp = RampOf(colors.Peak);
        var foot = ColorOf(colors.Foot);
        // No crest rises above y - rise; the 4 extra pixels leave room for its soft edge.
        var top = y - rise - 4;
        FillBand(top, H, (x, belowTop) =>
        {
            var crest = CrestAt(x);
            var depth = (belowTop + top - crest) / U;
            if (depth < -1)
                return default;
            var across = x / (90 * U) + depth / 260;
            var rockFacing = (Rock(across + 0.05f, depth) - Rock(across, depth)) * 3.4f;
            // Heights count downwards, so a positive slope means ground falling to the right, and
            // that side is brightened.
            var slope = (CrestAt(x + 8 * U) - crest) / U / 8;
            var slopeFacing = slope * 0.16f * MathF.Exp(-depth / 90);
            var rimLight = 0.16f * MathF.Exp(-depth / 7);
            var lit = ramp[0.46f + (rockFacing + slopeFacing) * contrast + rimLight];
            // Opacity climbs from 0 one unit above the crest to 1 at the crest, which smooths the
            // outline.
            return Color.Lerp(lit, foot, Pixels.SmoothStep(0, 300, depth) * 0.85f).WithOpacity(depth + 1);
        });

        // Folding the noise around 0.5 makes sharp peaks: 0.5 gives y - rise, 0.25 gives y, and 0
        // or 1 gives y + rise.
        float CrestAt(float x) => y - (1 - Math.Abs(Noise.Fractal(x / wavelength, 3.3f, octaves: 5, Seed + seed) * 2 - 1) * 2) * rise;
        float Rock(float across, float depth) => Noise.Fractal(across, depth / 130, octaves: 5, Seed + seed + 1);
    }

    void Raindrop(int i)
    {
        const float slant = 0.22f;
        // Drops slant to the left, so some start up to 10% beyond the right edge to fill the lower
        // right.
        var (x, y) = (W * Random(i, 40) * 1.1f, H * Random(i, 41));
        var length = (26 + 60 * Random(i, 42)) * U;
        var width = (0.8f + 1.4f * Random(i, 43)) * U;
        using var paint = Paints.Stroke(Ink("#C8DCFF", 0.10f + 0.2f * Random(i, 44)), width, SKStrokeCap.Round);
        Canvas.DrawLine(x, y, x - length * slant, y + length, paint);
    }

    void Cliff(bool isLeft, int seed)
    {
        const float outside = -2 * Bleed;
        // The cap of 24% keeps the middle free in portrait: at 720 by 1560 a cliff is 173 wide,
        // not 250.
        var (width, height) = (Math.Min(250 * U, W * 0.24f), H * 0.34f);
        var face = Enumerable.Range(0, CliffSteps + 1).Select(OnFace);
        // The outer corners lie 20 pixels outside the picture, which hides the outline there.
        using var rock = Shapes.Polygon([At(outside, outside), At(outside, height), .. face, At(width * 1.2f, outside)]);
        Canvas.Solid(rock, LookOf("#343A78") with
        {
            Bevel = 16 * U,
            Steep = 0.9f,
            Slope = 0.34f,
            Tone = -0.06f,
            Shine = 0.4f,
            Grain = Grains.Stone(wear: 1, Seed),
            Outline = 2 * U,
            Drop = 0,
            Blur = 18 * U,
        });

        SKPoint At(float fromSide, float fromBottom) => new(isLeft ? fromSide : W - fromSide, H - fromBottom);

        SKPoint OnFace(int step)
        {
            var profile = 1 - MathF.Pow(step / (float)CliffSteps, 1.4f);
            // The shift of at most 0.9 of a step keeps the points in order, so the face does not
            // fold back on itself.
            return At(width * (step + Random(step, seed) * 0.9f) / CliffSteps, height * profile * (0.86f + 0.2f * Random(step, seed + 2)));
        }
    }
}
