/*
 * Paints a beach from back to front, each layer covering the lower edge of the one before: sky,
 * sun and clouds, islands, sea, sand, shells, palms, grass and a final vignette. Horizon and Shore
 * split the height, and the layers are placed from them, so Draw's order and these two lines hold
 * the picture together. Most sizes are multiples of U, and the random values and noise come from
 * seeds.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>A lagoon at noon: clouds over a far island, clear water that grows shallow, white sand between palms.</summary>
sealed class BeachScene(SKCanvas canvas, Node of, Vector2 size) : Scene(canvas, of, size)
{
    const int Clouds = 6, Leaflets = 9;
    /// <summary>
    /// The frond length for which the bevel, outline and shadow sizes in Frond are meant; a frond
    /// of 175 gets them 1.17 times as large.
    /// </summary>
    const float UsualFrond = 150;

    /// <summary>X and Y are fractions of the dry sand.</summary>
    static readonly (string Kind, float X, float Y, float Size, float Turn)[] shells =
        [("star-fish", 0.30f, 0.36f, 46, 14), ("shell", 0.66f, 0.52f, 42, -12), ("shell", 0.20f, 0.74f, 30, 20)];

    /// <summary>The palm's leaves, from back to front.</summary>
    static readonly (float Turn, float Length, float Tone)[] fronds =
    [
        (-100, 150, -0.16f), (100, 150, -0.16f),
        (-20, 130, -0.12f), (28, 135, -0.1f),
        (-128, 140, -0.04f), (128, 140, -0.04f),
        (-62, 175, 0.02f), (64, 175, 0.02f),
        (-88, 165, 0.07f), (92, 160, 0.07f),
    ];

    static readonly Vector2[] coconuts = [new(-13, 10), new(12, 12), new(0, 17)];

    float Horizon => H * 0.50f;
    float Shore => H * 0.74f;

    public override void Draw()
    {
        // Reaches 2 past the horizon so that no gap opens where the sea begins.
        Sky(Horizon + 2, "#0E86EE", "#4CC0FF", "#C4F2FF");
        Light(W * 0.24f, H * 0.12f, radius: 420 * U, "#FFF6C0", strength: 1);
        for (var i = 0; i < Clouds; i++)
            Cloud(i);
        // Islands come before the sea, which hides whatever of them lies below the horizon. Of the
        // beach oval only the top 4 U stay visible.
        Isle(W * 0.68f, width: 330 * U, height: 96 * U);
        Isle(W * 0.16f, width: 200 * U, height: 52 * U);
        Sea();
        Sand();
        Shells();
        // In a narrow picture both palms stand partly or wholly beyond the sides, which leaves the
        // middle open. Their feet lie below the lower edge, so the trunks have no visible end.
        Palm(IsWide ? W * 0.05f : -4 * U, H + 10 * U, height: H * 0.66f, lean: 0.20f, scale: U * 1.25f, seed: 1);
        Palm(IsWide ? W * 0.96f : W + 10 * U, H + 14 * U, height: H * (IsWide ? 0.74f : 0.52f), lean: -0.16f, scale: U * 1.35f, seed: 2);
        Grass(H + 8 * U, height: 60, width: 14, spacing: 60, ("#1E8A3A", "#9AE04A"), seed: 44, wild: 0.8f);
        Vignette(0.4f, "#0A4A8A");
    }

    void Cloud(int i)
    {
        var scale = (0.7f + 0.8f * Random(i, 1)) * U;
        // Each cloud has its own step of W / 5.4 and is shifted within it, so the clouds spread
        // over the width instead of bunching up.
        var left = W * ((i + 0.5f * Random(i, 2)) / 5.4f) - 110 * U;
        var top = H * (0.06f + 0.26f * Random(i, 3));
        Puff(SKRect.Create(left, top, 260 * scale, 92 * scale), "#F4FAFF", seed: 20 + i * 4, balls: 20, soft: 4, alpha: 0.95f);
    }

    void Isle(float x, float width, float height)
    {
        Puff(SKRect.Create(x - width / 2, Horizon - height, width, height * 1.3f), "#4AA86A", seed: (int)width, balls: 26, soft: 2);
        using var beach = Shapes.Oval(x, Horizon + 3 * U, width * 0.54f, 7 * U);
        FillGradient(beach, Ink("#FFF0C0"), Ink("#F0D090"));
    }

    /// <summary>Draws the sea: dark at the horizon, clear over the sand, with waves that are smaller in the distance.</summary>
    void Sea()
    {
        var water = RampOf((0, "#0A6AC8"), (0.3f, "#12A0E0"), (0.68f, "#2AD4DC"), (1, "#A8F6E4"));
        FillBand(Horizon, H, (x, y) =>
        {
            // Counts y from the top of the band: 0 at the horizon, 1 at Shore, and above 1 further
            // down, where the bays show water only in part.
            var near = y / (Shore - Horizon);
            // Falls from 10 at the horizon to about 0.9 at the shore. As it multiplies both noise
            // coordinates, the pattern shrinks with distance; the 0.10 keeps the division finite
            // at the horizon.
            var depth = 1 / (near + 0.10f);
            var (across, away) = ((x - W / 2) / U * depth / 60, depth * 9);
            var toCaustic = MathF.Abs(Noise.Fractal(across * 0.55f, away, octaves: 3, Seed + 3) - 0.5f);
            // Bright only where the noise passes close to 0.5, which draws thin, winding lines:
            // full strength on the line, about 0.18 of it at a distance of 0.05.
            var caustic = MathF.Exp(-toCaustic * 34) * (0.14f + 0.34f * Math.Min(1, near));
            var crest = Pixels.SmoothStep(0.70f, 0.80f, Noise.At(across * 0.3f, away * 1.6f, Seed + 8)) * 0.16f;
            return Color.Lerp(water[near], Color.White, Math.Min(0.7f, caustic + crest));
        });
        Light(W * 0.26f, Horizon + 8 * U, radius: 380 * U, "#FFFFFF", strength: 0.5f, stretchY: 0.16f);
    }

    void Sand()
    {
        using var foam = Waterline(inland: 0);
        using var wet = Waterline(inland: 14 * U);
        using var dry = Waterline(inland: 38 * U);
        using var white = new SKPaint { IsAntialias = true, Color = Ink("#FFFFFF", 0.85f), MaskFilter = Paints.Blur(2.5f * U) };
        // Foam, wet and dry sand are painted over one another, each starting lower, so strips of
        // 14 U foam and 24 U wet sand remain.
        Canvas.DrawPath(foam, white);
        FillGradient(wet, Ink("#F2D8A0"), Ink("#E6C080"));
        FillGradient(dry, Ink("#FFF4D0"), Ink("#F6D494"));
        // Keeps the grain below off the wet sand and the foam.
        using var clip = Canvas.Clipped(dry);
        var sand = RampOf("#FBE4AC");
        // The dry sand rises highest at the sides, at most to Shore - 26 U (38 - 54 - 10), so the
        // band starts safely above it.
        var top = Shore - 60 * U;
        FillBand(top, H, (x, y) =>
        {
            var ripples = Noise.Fractal(x / (120 * U), y / (13 * U), octaves: 3, Seed + 12) * 0.5f;
            // Grains are measured in pixels, not in U, so they stay fine at any size, while the
            // ripples grow with the picture.
            var grains = (Noise.At(x / 1.6f, y / 1.6f, seed: 5) - 0.5f) * 0.07f;
            return sand[0.34f + ripples + grains - y / (H - top) * 0.04f].WithOpacity(0.6f);
        });
    }

    /// <summary>
    /// The square of side is 0 in the middle and 1 at both edges, so the line climbs by 54 U
    /// towards the sides and forms a bay. The waves do not depend on inland, so the lines for foam,
    /// wet and dry sand run parallel.
    /// </summary>
    SKPath Waterline(float inland) => Below(x =>
    {
        var side = x / W * 2 - 1;
        var bay = 54 * U * (side * side);
        var waves = (MathF.Sin(x / (70 * U)) * 7 + MathF.Sin(x / (31 * U) + 2) * 3) * U;
        return Shore + inland - bay + waves;
    }, step: 6 * U);

    void Shells()
    {
        var top = Shore + 46 * U;
        foreach (var (kind, x, y, width, turn) in shells)
        {
            using var placed = Canvas.Placed(W * x, top + (H - top) * y, turn: turn);
            Canvas.Scale(1, 0.8f);
            Things.Draw(kind, width * U).Draw(Canvas);
        }
    }

    void Palm(float x, float foot, float height, float lean, float scale, int seed)
    {
        var bark = LookOf("#B07A44") with
        {
            Bevel = 9 * scale,
            Steep = 0.8f,
            Slope = 0.1f,
            Shine = 0.2f,
            Outline = 1.6f * scale,
            Shadow = 0,
        };
        // One ring's share of the trunk, where 0 is the foot and 1 the top. At scale 1 and height
        // 340 it is 0.05, about 20 rings.
        var segment = 17 * scale / height;
        for (float up = 0; up < 1; up += segment)
        {
            // Each ring reaches a fifth of a step into the next, which is painted over it, so no
            // gaps show; the minimum stops the last one at the top.
            var (low, high) = (OnTrunk(up), OnTrunk(Math.Min(1, up + segment * 1.2f)));
            var radius = (17 - 6 * up) * scale;
            // Narrower below than above, so every ring flares out and the bark looks stepped.
            SKPoint atLow = new(radius * 0.8f, 0), atHigh = new(radius, 0);
            Canvas.Solid(Shapes.Polygon(low - atLow, low + atLow, high + atHigh, high - atHigh), bark with { Tone = 0.06f * up });
        }
        var top = OnTrunk(1);
        foreach (var (turn, length, tone) in fronds)
            using (Canvas.Placed(top.X, top.Y))
                Frond(turn + (Random(seed, (int)turn) - 0.5f) * 10, length * scale, tone);
        var husk = LookOf("#8A4E22") with { Bevel = 11 * scale, Shine = 0.6f, Outline = 1.6f * scale, Drop = 2 * scale, Blur = 3 * scale };
        foreach (var at in coconuts)
            Canvas.Solid(Shapes.Circle(top.X + at.X * scale, top.Y + at.Y * scale, 12 * scale), husk);

        // The sideways shift grows with the square of up, so the trunk leaves the ground upright
        // and bends towards the top. With lean 0.2 and height 400 it is 20 halfway and 80 at the
        // top.
        SKPoint OnTrunk(float up) => new(x + lean * height * up * up, foot - height * up);
    }

    /// <summary>Draws a palm leaf from the origin: a rib that bends down, with leaflets on both sides.</summary>
    void Frond(float turn, float length, float tone)
    {
        var direction = Shapes.OnCircle(0, 0, 1, turn);
        var corners = Enumerable.Range(0, 2 * Leaflets + 1).ToArray();
        // Goes out along one side from corner 0 to 18 and back along the other, so that the points
        // form one closed outline.
        var outwardsAndBack = corners.Select(i => Corner(i, side: 1)).Concat(corners.Reverse().Select(i => Corner(i, side: -1)));
        using var blade = Shapes.Polygon([.. outwardsAndBack]);
        var scale = length / UsualFrond;
        Canvas.Solid(blade, LookOf("#3AAE3A") with
        {
            Bevel = 7 * scale,
            Steep = 0.6f,
            Slope = 0.24f,
            Tone = tone,
            Shine = 0.3f,
            Outline = 1.6f * scale,
            Drop = 4 * scale,
            Blur = 6 * scale,
            Shadow = 0.25f,
        });
        using var paint = Paints.Stroke(Ink("#C8F07A", 0.8f), width: 2 * scale, SKStrokeCap.Round);
        using var rib = Shapes.Build(path =>
        {
            path.MoveTo(0, 0);
            for (var tenth = 1; tenth < 10; tenth++)
                path.LineTo(OnRib(tenth / 10f));
        });
        Canvas.DrawPath(rib, paint);

        // The last term bends the rib down ever faster: a level frond of length 150 has sunk by 23
        // halfway and by 93 at its tip.
        Vector2 OnRib(float t) => new(direction.X * length * t, direction.Y * length * t * 0.7f + length * 0.62f * t * t);

        // Leaflets point towards the tip and hang.
        SKPoint Corner(int i, float side)
        {
            var t = i / (2f * Leaflets);
            // The direction is taken between two nearby points. Clamping to 0 and 1 still leaves
            // them apart at the ends, so there is always a length to normalize.
            var along = Vector2.Normalize(OnRib(Math.Min(1, t + 0.02f)) - OnRib(Math.Max(0, t - 0.02f)));
            var outwards = new Vector2(-along.Y, along.X) * side;
            // Odd corners reach far and even ones little, which gives nine leaflets a side with
            // notches between. The sine makes them longest near t = 0.44 and shrinks them to
            // almost nothing at the tip.
            var reach = (i % 2 == 0 ? 0.05f : 0.17f) * length * MathF.Sin(MathF.PI * (0.12f + 0.86f * t));
            return OnRib(t) + (outwards + along * 0.7f + Vector2.UnitY * 0.35f) * reach;
        }
    }
}
