/*
 * Paints a farm landscape in one pass from the sky to the grass in front. Draw fixes the horizon
 * at 0.60 of the height and places everything relative to it or to the lower edge. The order of
 * its calls is the depth order, so moving a call changes what hides what. The barn and the mill
 * are built from path strings in their own units, with the canvas placed and scaled for them,
 * while the other methods multiply by U themselves. Disposing a placement or clip ends its effect
 * on the shared canvas.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>A sunny farm: rolling fields, a red barn, a windmill, a fence and wheat in front.</summary>
sealed class FarmScene(SKCanvas canvas, Node of, Vector2 size) : Scene(canvas, of, size)
{
    const int Clouds = 7, Trees = 10;
    const string BarnWall = "M-86 20V-72L-60 -120L0 -150L60 -120L86 -72V20Z", BarnRoof = "M-96 -66L-64 -124L0 -156L64 -124L96 -66";
    /// <summary>
    /// Left open at the bottom: a fill closes it by itself, but when barnTrim strokes it there is
    /// no bar across the sill.
    /// </summary>
    const string BarnDoor = "M-34 20V-54H34V20";
    const string MillTower = "M-34 10H34L21 -112H-21Z", MillCap = "M-28 -108C-26 -140 26 -140 28 -108Z";
    /// <summary>
    /// The sail points up from its hub at 0, with the cloth on one side of the arm, so turning it
    /// about the hub gives each position.
    /// </summary>
    const string MillDoor = "M-9 10V-16C-9 -28 9 -28 9 -16V10Z", MillSail = "M-2 0H2V-92H-2ZM4 -20H22V-90H4Z";

    static readonly string[] barnTrim = [BarnDoor, "M-34 20L34 -54M34 20L-34 -54", "M0 -54V20", "M-15 -84H15V-108H-15Z"];

    public override void Draw()
    {
        var horizon = H * 0.60f;
        Sky(H, "#1E8CF0", "#6CC8FF", "#D8F4FF", "#FFF4D0");
        Light(W * 0.20f, H * 0.16f, radius: 460 * U, "#FFF6C0", strength: 1);
        for (var i = 0; i < Clouds; i++)
            Cloud(i);
        Field(Hills(horizon - 30 * U, rise: 62, wavelength: 420, seed: 3), "#8CCB7A", "#A8D88E");
        Field(Hills(horizon + 22 * U, rise: 40, wavelength: 520, seed: 11), "#7CC63E", "#5AA62E");
        for (var i = 0; i < Trees; i++)
            Tree(i, horizon + 26 * U);
        Mill(W * 0.20f, horizon + 40 * U);
        Barn(W * (IsWide ? 0.80f : 0.70f), horizon + 56 * U);
        // Comes after the mill and barn so that a rising crest covers the barn's foot, which
        // reaches about 77 U below the horizon.
        Field(Hills(horizon + 82 * U, rise: 26, wavelength: 640, seed: 23), "#9ED43A", "#5EAE28");
        Furrows(horizon + 92 * U);
        Fence(H - 96 * U);
        // The tall yellow stalks come before the short green ones, and both come after the fence
        // so that they stand in front of it.
        Grass(H + 10 * U, height: 120, width: 9, spacing: 5, ("#C87A10", "#FFD850"), seed: 40, wild: 0.3f);
        Grass(H + 12 * U, height: 66, width: 12, spacing: 8, ("#2C7A1C", "#A8E04A"), seed: 44, wild: 0.6f);
        Vignette(0.5f, "#2A6AA0");
    }

    void Cloud(int i)
    {
        var scale = (0.7f + 0.7f * Random(i, 1)) * U;
        // Seven clouds share 6.4 steps of the width and shift left by 90 U, so the row runs over
        // both edges instead of stopping short.
        var left = W * ((i + 0.4f * Random(i, 2)) / 6.4f) - 90 * U;
        var top = H * (0.05f + 0.30f * Random(i, 3));
        Puff(SKRect.Create(left, top, 250 * scale, 96 * scale), "#F4FAFF", seed: 20 + i * 4, balls: 20, soft: 4, alpha: 0.96f);
    }

    void Field(SKPath hills, string top, string bottom)
    {
        FillGradient(hills, Ink(top), Ink(bottom));
        // Must follow the fill, which would otherwise paint over the light on the crest.
        RimLight(hills, "#F4FFB0", width: 7 * U, alpha: 0.55f);
    }

    void Tree(int i, float y)
    {
        var scale = 0.62f * U;
        // Each tree keeps to the first 0.7 of its own tenth of the width, so trunks do not
        // coincide if Random gives 0 to 1.
        var x = W * (i + 0.7f * Random(i, 8)) / Trees;
        using var trunk = Shapes.Box(x - 6 * scale, y - 14 * scale, 12 * scale, 40 * scale, 3 * scale);
        Canvas.Solid(trunk, LookOf("#7A4A20").Bare with { Bevel = 5 * scale });
        var span = (90 + 70 * Random(i, 9)) * scale;
        // The box ends 0.1 span below y, at least 9 scaled units, while the trunk starts 14 above
        // y. The crown, drawn second, therefore hides the trunk's top.
        var crown = SKRect.Create(x - span * 0.6f, y - span * 1.05f, span * 1.2f, span * 1.15f);
        Puff(crown, i % 3 == 0 ? "#5CB02C" : "#3E9A34", seed: 60 + i * 3, balls: 16, soft: 2.5f);
    }

    /// <summary>Draws the furrows of the fields, which meet at the horizon.</summary>
    void Furrows(float y)
    {
        const int eachSide = 14;
        const float farSpacing = 26, nearSpacing = 190;
        // The lines start above this hill, and the clip cuts them off along its crest. It stays in
        // force until the method returns.
        using var clip = Canvas.Clipped(Hills(y + 20 * U, rise: 18, wavelength: 700, seed: 23));
        for (var i = -eachSide; i <= eachSide; i++)
        {
            using var dark = Paints.Stroke(Ink("#3E8A1E", 0.35f), width: (5 + Math.Abs(i) * 0.6f) * U);
            // Spacing grows from 26 U at the top to 190 U at the lower edge, which gives the
            // perspective; the lines are still apart where they begin. Line i = 14 runs from 364 U
            // to 2660 U right of the centre and is 13.4 U wide, against 5 U in the middle.
            Canvas.DrawLine(W / 2 + i * farSpacing * U, y - 40 * U, W / 2 + i * nearSpacing * U, H, dark);
        }
    }

    void Barn(float x, float y)
    {
        using var placed = Canvas.Placed(x, y, 1.05f * U);
        var boards = LookOf("#D83A24") with { Bevel = 3, Outline = 2, Slope = 0.2f, Drop = 4, Blur = 8, Grain = Grains.Wood(13, 0.4f) };
        var white = LookOf("#F4F0E4") with { Bevel = 2, Outline = 1.2f, Shadow = 0.2f, Drop = 1.5f, Blur = 2 };
        Canvas.Solid(Shapes.Parse(BarnWall), boards);
        // The roof is an open line thickened to 13 units. It extends 10 units past the wall on
        // both sides and covers the wall's upper edge.
        Canvas.Solid(Shapes.Stroke(Shapes.Parse(BarnRoof), width: 13), LookOf("#6A3420") with { Bevel = 4, Outline = 2 });
        Canvas.Solid(Shapes.Parse(BarnDoor), boards with { Tone = -0.16f, Shadow = 0 });
        // Butt ends stop the strokes at their end points, so the crossed boards do not stick out
        // beyond the door frame.
        foreach (var line in barnTrim)
            Canvas.Solid(Shapes.Stroke(Shapes.Parse(line), width: 5, SKStrokeCap.Butt), white);
    }

    void Mill(float x, float y)
    {
        const float hubY = -112, firstSail = 24;
        using var placed = Canvas.Placed(x, y, U);
        var plaster = LookOf("#F2E2C0") with { Bevel = 14, Steep = 0.5f, Outline = 2, Drop = 4, Blur = 8, Grain = Grains.Stone(0.2f) };
        Canvas.Solid(Shapes.Parse(MillTower), plaster);
        Canvas.Solid(Shapes.Parse(MillCap), LookOf("#C8542A") with { Bevel = 10, Outline = 2 });
        Canvas.Solid(Shapes.Parse(MillDoor), LookOf("#7A4420") with { Bevel = 3, Outline = 1.5f, Shadow = 0 });
        var cloth = LookOf("#FFF6E0") with { Bevel = 2, Outline = 1.4f, Drop = 2, Blur = 3, Shadow = 0.25f };
        // Gives turns of 24, 114, 204 and 294 degrees. The placement is disposed after each sail;
        // otherwise the turns would add up.
        for (var turn = firstSail; turn < 360; turn += 90)
            using (Canvas.Placed(0, hubY, turn: turn))
                Canvas.Solid(Shapes.Parse(MillSail), cloth);
        // Drawn last to cover the inner ends of the sails.
        Canvas.Solid(Shapes.Circle(0, hubY, r: 7), LookOf("#8A5426") with { Bevel = 6, Outline = 1.5f });
    }

    void Fence(float y)
    {
        // No placement is active here, so the look's sizes need U, unlike those of the barn.
        var wood = LookOf("#F0DEB8") with { Bevel = 3.4f * U, Outline = 2 * U, Drop = 3 * U, Blur = 5 * U, Grain = Grains.Wood(300, 0.3f) };
        foreach (var rail in (float[])[20, 52])
            Canvas.Solid(Shapes.Box(-2 * Bleed, y + rail * U, W + 4 * Bleed, 13 * U, 3 * U), wood);
        var (width, spacing) = (26 * U, 74 * U);
        // With y at H - 96 U the foot is 24 U below the picture, so the pickets' lower ends are
        // not seen.
        var (tip, shoulder, foot) = (y - 6 * U, y + 10 * U, y + 120 * U);
        // Pickets 26 U wide every 74 U leave gaps of 48 U, through which the rails drawn before
        // them show.
        for (var left = 24 * U; left < W; left += spacing)
        {
            var (middle, right) = (left + width / 2, left + width);
            SKPoint[] picket = [new(left, foot), new(left, shoulder), new(middle, tip), new(right, shoulder), new(right, foot)];
            Canvas.Solid(Shapes.Polygon(picket), wood);
        }
    }
}
