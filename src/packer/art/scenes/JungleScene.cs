/*
 * Paints a jungle clearing from the sky to the ferns in the lower corners. Draw sets the depth by
 * its order of calls: volcano, three thickets, the clearing with its trail and flowers, trunks,
 * sunbeams, hanging leaves and ferns. Ground, at 0.80 of the height, is the line that most
 * positions start from. Lava and hanging leaves use the units of their path strings on a placed
 * canvas; the other shapes are built in picture coordinates, so their looks carry U or scale
 * themselves.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>A clearing in the jungle: a smoking volcano far off, thickets growing darker towards us, ferns in front.</summary>
sealed class JungleScene(SKCanvas canvas, Node of, Vector2 size) : Scene(canvas, of, size)
{
    const int Sunbeams = 4, HangingLeaves = 22, FernsInCorner = 7, Flowers = 26, SmokePuffs = 4, FernLeaflets = 22;
    const string Cone = "M-420 60Q-130 -60 -62 -290Q0 -270 62 -290Q130 -60 420 60Z";
    /// <summary>
    /// The upper edge follows the crater's rim one unit above the cone's, then returns in tongues
    /// of unequal length, the longest down to about -165.
    /// </summary>
    const string Lava = "M-62 -291Q0 -271 62 -291L70 -262C67 -234 54 -236 50 -258C46 -278 38 -264 38 -240C38 -190 20 -190 18 -238"
        + "C17 -262 4 -262 2 -244C0 -140 -24 -140 -25 -236C-26 -262 -40 -262 -42 -246C-44 -212 -64 -214 -70 -262Z";
    /// <summary>
    /// The blade points up from its stalk near 0 and is about 100 long, which is why HangingLeaf
    /// divides by 100 and turns it by 180 degrees.
    /// </summary>
    const string LeafBlade = "M0 4C-26 -16 -34 -58 0 -102C34 -58 26 -16 0 4Z";
    const string LeafVeins = "M0 2V-94M0 -16L-15 -32M0 -16L15 -32M0 -36L-18 -54M0 -36L18 -54M0 -56L-13 -74M0 -56L13 -74";

    static readonly string[] petalColors = ["#FF5A7A", "#FFD23A", "#B27AFF", "#FFFFFF"];
    static readonly string[] leafColors = ["#3EA83A", "#228A48", "#5CBE3A", "#187250"];

    float Ground => H * 0.80f;

    public override void Draw()
    {
        Sky(H, "#FF7A2A", "#FFB83A", "#FFEE8A", "#C8F08A", "#58B050");
        Light(W / 2, H * 0.36f, radius: 620 * U, "#FFF4B0", strength: 0.9f);
        Volcano(W / 2, Ground - 30 * U, scale: 1.3f * U);
        // Each further thicket is 30 U lower and darker, and covers the foot of the one before.
        Thicket(Ground - 70 * U, height: 150 * U, bushWidth: 200, "#7CCB52", seed: 10);
        Thicket(Ground - 40 * U, height: 140 * U, bushWidth: 230, "#3EAA3A", seed: 11);
        Thicket(Ground - 10 * U, height: 130 * U, bushWidth: 260, "#16803A", seed: 12);
        Clearing();
        foreach (var side in (float[])[-1, 1])
        {
            // The smaller trunk, farther from the edge, comes first so that the large one can
            // overlap it.
            Trunk(side, fromEdge: 140 * U, Ground + 20 * U, scale: 0.75f * U, "#6E7A3E");
            Trunk(side, fromEdge: 20 * U, Ground + 60 * U, scale: U, "#7A5230");
        }
        for (var i = 0; i < Sunbeams; i++)
        {
            var spread = (50 + 30 * Random(i, 5)) * U;
            Shaft(W * (0.2f + 0.2f * i), -40 * U, lean: 14 - i * 3, length: H * 0.95f, spread, "#FFFFC0", strength: 0.34f);
        }
        for (var i = 0; i < HangingLeaves; i++)
            HangingLeaf(i);
        Ferns(edge: 0, inwards: 1);
        Ferns(edge: W, inwards: -1);
        Vignette(0.7f, "#0A4A2A");
    }

    void Volcano(float x, float y, float scale)
    {
        using var cone = Shapes.Parse(Cone);
        // Transform changes the path in place and using disposes it, so this needs Parse to return
        // a path of its own. Since the cone is then in picture coordinates, its bevel is
        // multiplied by scale; the lava below gets its scale from the canvas.
        cone.Transform(SKMatrix.CreateScaleTranslation(scale, scale, x, y));
        Canvas.Solid(cone, LookOf("#A07A9A").Bare with
        {
            Bevel = 80 * scale,
            Steep = 0.6f,
            Soft = 4 * scale,
            Slope = -0.2f,
            Shine = 0,
            Tone = 0.1f,
            Grain = Grains.Stone(0.4f, seed: 3),
        });
        var lava = LookOf("#FF8A1E") with { Bevel = 9, Slope = 0.3f, Tone = 0.08f, Shine = 0.6f, Outline = 2, Blur = 6 };
        using (Canvas.Placed(x, y, scale))
            Canvas.Solid(Shapes.Parse(Lava), lava with { Line = ColorOf("#C8321E") });
        // Centred on the crater, 290 scaled units above y, and painted over the lava so that it
        // glows.
        Light(x, y - 290 * scale, radius: 170 * scale, "#FF7A2A", strength: 0.9f);
        for (var i = 0; i < SmokePuffs; i++)
        {
            // The first puff is 110 high and starts at 400, so it rests on the crater at 290. The
            // left side hardly moves while the width grows by 44 each time, so the centres drift
            // right: 5, 29, 53 and 77 scaled units from x. Opacity falls from 0.8 to 0.38.
            var (left, top) = (x - (60 - i * 2) * scale, y - (400 + i * 62) * scale);
            var box = SKRect.Create(left, top, (130 + i * 44) * scale, (110 + i * 16) * scale);
            Puff(box, i == 0 ? "#D88A7A" : "#E8B8A0", seed: 50 + i * 4, balls: 14, soft: 9, alpha: 0.8f - i * 0.14f);
        }
    }

    /// <summary>
    /// The height already includes U, but bushWidth does not and is multiplied here.
    /// </summary>
    void Thicket(float y, float height, float bushWidth, string color, int seed)
    {
        using var below = new SKPaint { Color = Ink(color) };
        // Fills everything below the bushes. The rectangle is H high and so passes the lower edge,
        // while the bushes, reaching from above y to 30 U under it, hide its straight top.
        Canvas.DrawRect(0, y - 12 * U, W, H, below);
        // The step is 0.6 of bushWidth and a bush is 1.1 wide, so neighbours overlap by almost
        // half and the row has no holes.
        for (var x = -60 * U; x < W + 60 * U; x += bushWidth * 0.6f * U)
        {
            var high = height * (0.8f + 0.6f * Random((int)x, seed));
            var bush = SKRect.Create(x - bushWidth * 0.5f * U, y - high, bushWidth * 1.1f * U, high + 30 * U);
            // The remainder varies the seed along the row and keeps its sign: with U = 1 the first
            // bush is at -60, and seed 10 gives 400 - 60 = 340.
            Puff(bush, color, seed: seed * 40 + (int)(x / U) % 97, balls: 22, soft: 2.5f, level: 0.5f);
        }
    }

    /// <summary>Grass with flowers, and a trail that leads to the trees.</summary>
    void Clearing()
    {
        using var meadow = Hills(Ground, rise: 16, wavelength: 400, seed: 7);
        FillGradient(meadow, Ink("#7AB83A"), Ink("#1E5A2A"));
        RimLight(meadow, "#F0FF9A", width: 8 * U, alpha: 0.5f);
        Grass(Ground + 12 * U, height: 26, width: 7, spacing: 7, ("#3E8A2A", "#D0F060"), seed: 60);
        using var trail = Shapes.Build(path =>
        {
            // The trail is 360 U wide at the lower edge and 26 U at its far end, 6 U below the
            // ground line. AtBottom puts its near edge below the picture, so the closing line is
            // not seen.
            path.MoveTo(AtBottom(-190));
            path.CubicTo(At(-150, 70), At(60, 50), At(-14, 6));
            path.LineTo(At(12, 6));
            path.CubicTo(At(130, 50), At(60, 90), AtBottom(170));
            path.Close();
        });
        var earth = LookOf("#D8A85A").Bare with { Edge = Edge.Flat, Slope = -0.04f, Sunk = 8 * U, Shine = 0 };
        Canvas.Solid(trail, earth with { Grain = Grains.Paper(wear: 1, seed: 4) });
        for (var i = 0; i < Flowers; i++)
            Flower(i);

        SKPoint At(float x, float y) => new(W / 2 + x * U, Ground + y * U);
        SKPoint AtBottom(float x) => new(W / 2 + x * U, H + Bleed);
    }

    void Flower(int i)
    {
        var x = W * Random(i, 80);
        // Keeps flowers off the trail, which reaches 190 U from the centre at its widest. A flower
        // that falls here is dropped, not moved, so fewer than the constant may appear.
        if (Math.Abs(x - W / 2) < 200 * U)
            return;
        // Serves as both depth and size: a flower 26 U below the ground line has a radius of 5.3
        // U, one at 126 U has 10.3 U.
        var nearness = 26 + 100 * Random(i, 81);
        var y = Ground + nearness * U;
        var radius = (4 + nearness * 0.05f) * U;
        var petals = LookOf(petalColors[i % petalColors.Length]) with
        {
            Grow = radius * 0.3f,
            Bevel = radius,
            Outline = 1.2f * U,
            Line = ColorOf("#1A4A1A"),
            Drop = 3 * U,
            Blur = 4 * U,
        };
        Canvas.Solid(Shapes.Star(x, y, radius * 1.5f, radius * 0.8f, turn: i * 20), petals);
        Canvas.Solid(Shapes.Circle(x, y, radius / 2), LookOf("#FFB81E").Bare with { Bevel = radius * 0.4f });
    }

    /// <summary>Draws a tree from its roots to above the picture. It leans towards the middle.</summary>
    void Trunk(float side, float fromEdge, float foot, float scale, string color)
    {
        // With side -1 this is fromEdge, with 1 it is W - fromEdge.
        var axis = W / 2 + side * (W / 2 - fromEdge);
        using var trunk = Shapes.Build(path =>
        {
            path.MoveTo(At(-84, 18));
            path.QuadTo(At(-34, -30), At(-34, -200));
            path.QuadTo(At(-30, -500), AtTop(-44));
            path.LineTo(AtTop(44));
            path.QuadTo(At(36, -400), At(34, -200));
            path.QuadTo(At(34, -30), At(84, 18));
            // The roots' underside arches upwards between the two outer tips.
            path.QuadTo(At(0, -14), At(-84, 18));
            path.Close();
        });
        Canvas.Solid(trunk, LookOf(color) with
        {
            Bevel = 34 * scale,
            Steep = 0.8f,
            Slope = 0,
            Tone = -0.05f,
            Shine = 0.1f,
            Grain = Bark,
            Outline = 2.4f * scale,
            Drop = 6 * scale,
            Blur = 16 * scale,
        });

        SKPoint At(float x, float y) => new(axis + x * scale, foot + y * scale);
        // Subtracting side * 40 shifts the top towards the middle on either side. The end is above
        // the picture, so it is not seen.
        SKPoint AtTop(float x) => new(axis + (x - side * 40) * scale, -3 * Bleed);

        (float Height, float Tone) Bark(float x, float y)
        {
            // Shifts the ridges sideways by a slowly changing amount, so that they wander instead
            // of running straight.
            var warp = Noise.At(x / 40, y / 60) * 2;
            // The pattern is stretched about eleven times more in height than in width, which
            // makes long upright ridges.
            var ridges = Noise.Fractal(x / (11 * scale) + warp, y / (120 * scale), octaves: 4, seed: 5);
            // A ridge value of 0.5 leaves the tone as it is, and 1 raises it by 0.15.
            return (ridges * 9 * scale, (ridges - 0.5f) * 0.3f);
        }
    }

    /// <summary>Draws a leaf that hangs from the upper edge. Leaves in the middle are short, to keep the view free.</summary>
    void HangingLeaf(int i)
    {
        var across = (i + 0.5f) / HangingLeaves;
        // The length is smallest in the middle: i = 0 gives about 204 U and i = 10 about 86 U.
        var length = (210 - 130 * (1 - Math.Abs(across * 2 - 1))) * U;
        // The leaves fan out by up to 33 degrees at the ends of the row; chance adds up to 20
        // either way if Random gives 0 to 1.
        var turn = 180 + (across - 0.5f) * 70 + (Random(i, 20) - 0.5f) * 40;
        using var placed = Canvas.Placed(W * across, -24 * U, length / 100, turn);
        Canvas.Solid(Shapes.Parse(LeafBlade), LookOf(leafColors[i % leafColors.Length]) with
        {
            Bevel = 15,
            Steep = 0.5f,
            Slope = 0.2f,
            Tight = 14,
            Outline = 1.2f,
            Drop = 5,
            Blur = 9,
        });
        using var veins = Paints.Stroke(Ink("#D8F48A", 0.65f), width: 1.8f, SKStrokeCap.Round);
        Canvas.DrawPath(Shapes.Parse(LeafVeins), veins);
    }

    void Ferns(float edge, float inwards)
    {
        for (var i = 0; i < FernsInCorner; i++)
        {
            // The first fern stands 20 U outside the edge and leans 10 degrees outwards. The last
            // stands 112 U inside and leans 68 degrees inwards; it is shorter and is painted over
            // the earlier ones.
            var x = edge + inwards * (i * 22 - 20) * U;
            using var fern = Fern(x, H + 14 * U, lean: inwards * (i * 13 - 10), length: (280 - i * 14) * U);
            Canvas.Solid(fern, LookOf(i % 2 == 0 ? "#2C8A3E" : "#1A6A3A") with
            {
                Bevel = 6 * U,
                Steep = 0.6f,
                Slope = 0.4f,
                Tone = 0.04f,
                Shine = 0.2f,
                Outline = 1.2f * U,
                Drop = 5 * U,
                Blur = 9 * U,
            });
        }
    }

    /// <summary>Pairs of leaflets along a stem that bends over towards its tip.</summary>
    static SKPath Fern(float x, float y, float lean, float length) => Shapes.Build(path =>
    {
        for (var i = 0; i < FernLeaflets; i++)
        {
            var along = i / (float)FernLeaflets;
            // Leaflets turn faster than the stem's own angle, which grows by only half of lean, so
            // the fern seems to curl at its tip.
            var direction = lean + lean * along * 1.6f;
            // Leaflets start at 0.11 of the length, peak at 0.30 a little before the middle and
            // shrink to about 0.06 at the tip.
            var leaflet = length * 0.30f * MathF.Sin(MathF.PI * (0.12f + 0.86f * along));
            var root = Shapes.OnCircle(x, y, length * along, lean * (1 + along * 0.5f));
            foreach (var side in (float[])[-1, 1])
            {
                // Mirrors the angle with side, so one outline serves both leaflets of a pair. The
                // stem itself is not drawn; the leaflets alone suggest it.
                SKPoint Towards(float degrees, float distance) => Shapes.OnCircle(root.X, root.Y, distance, direction + side * degrees);
                path.MoveTo(root);
                path.QuadTo(Towards(42, leaflet / 2), Towards(62, leaflet));
                path.QuadTo(Towards(88, leaflet / 2), root);
                path.Close();
            }
        }
    });
}
