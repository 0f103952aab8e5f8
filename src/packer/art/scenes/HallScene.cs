/*
 * Paints a hall with a lit stage, working from the back wall towards the viewer. Draw lays down
 * the sky gradient and the arches from far to near, then the floor, the columns and the beams of
 * light. The floor has to follow the arches because they extend below its line, and has to precede
 * the columns because they stand on it. Arch and Column take an index from which they derive size
 * and position, but Arch counts up towards the viewer while Column's row 0 is the nearest.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>A casino's great hall: columns in rows, a lit stage, spotlights and a shining floor.</summary>
sealed class HallScene(SKCanvas canvas, Node of, Vector2 size) : Scene(canvas, of, size)
{
    const int Arches = 3, Spotlights = 6;

    /// <summary>The columns' colours, from the nearest to the farthest.</summary>
    static readonly string[] columnColors = ["#7A2AA0", "#8A2E9A", "#9A3494"];

    float Floor => H * 0.76f;

    public override void Draw()
    {
        Sky(H, "#2A0B5E", "#6A1B9E", "#B02A8C", "#7A1A78");
        Light(W / 2, Floor - 190 * U, radius: 560 * U, "#FF9A5A", strength: 0.75f);
        for (var i = 0; i < Arches; i++)
            Arch(i);
        Light(W / 2, Floor - 150 * U, radius: 340 * U, "#FFE0A0", strength: 0.55f);
        Bokeh(top: 0, Floor, "#FFC84A", count: 46, seed: 5, scale: 0.9f, strength: 1.5f);
        TiledFloor();
        // Counts down so that nearer columns cover farther ones. Without IsWide only row 0, the
        // nearest pair, is drawn.
        for (var row = IsWide ? columnColors.Length - 1 : 0; row >= 0; row--)
        {
            Column(row, side: -1);
            Column(row, side: 1);
        }
        for (var i = 0; i < Spotlights; i++)
        {
            var color = i % 2 == 0 ? "#FFE6B0" : "#FF9AE0";
            // The leans run from 22.5 to -22.5 degrees in steps of 9, so the left and right halves
            // mirror each other.
            Shaft(W * (i + 0.5f) / Spotlights, -20 * U, lean: (2.5f - i) * 9, length: H * 0.95f, spread: 90 * U, color, strength: 0.32f);
        }
        Bokeh(top: H * 0.1f, H * 0.8f, "#FFE08A", count: 18, seed: 9, scale: 1.4f);
        Vignette(0.9f, "#1A0440");
    }

    /// <summary>A wall with an opening. Each nearer one darkens those behind it, and its opening is larger.</summary>
    void Arch(int nearness)
    {
        // Openings are 250, 400 and 550 units to each side. W / 1060 limits them in narrow
        // pictures, where the nearest then spans slightly more than the width.
        var halfWidth = (250 + nearness * 150) * Math.Min(U, W / 1060);
        var top = Floor - (330 + nearness * 80) * (Floor / 547);
        var (left, right, foot) = (W / 2 - halfWidth, W / 2 + halfWidth, Floor + Bleed + 2);
        // These are the curve's ends and control height, not its top. The cubic peaks at a quarter
        // of spring plus three quarters of crown, which is only 0.0125 halfWidth above top.
        var (spring, crown) = (top + halfWidth * 0.7f, top - halfWidth * 0.25f);
        using var wall = Shapes.Build(path =>
        {
            // Even-odd filling turns the second contour into a hole. Its foot lies 2 below the
            // rectangle, so no strip of wall crosses the opening.
            path.FillType = SKPathFillType.EvenOdd;
            path.AddRect(new SKRect(-Bleed, -Bleed, W + Bleed, Floor + Bleed), SKPathDirection.Clockwise);
            path.MoveTo(left, foot);
            path.LineTo(left, spring);
            path.CubicTo(left, crown, right, crown, right, spring);
            path.LineTo(right, foot);
            path.Close();
        });
        FillGradient(wall, Ink("#2C0C62", 0.50f), Ink("#8A2288", 0.42f));
        using var gold = Paints.Stroke(Ink("#FFB84A", 0.55f + 0.12f * nearness), width: (5 + nearness * 2) * U);
        Canvas.DrawPath(wall, gold);
        using var highlight = Paints.Stroke(Ink("#FFF2C0", 0.8f), width: 1.6f * U);
        Canvas.DrawPath(wall, highlight);

        using var opening = new SKPathMeasure(wall);
        // Skips the rectangle, which was added first; the lamps then follow the opening. Changing
        // the order of the contours would move them to the outer border.
        opening.NextContour();
        var lampSpacing = 34 * U;
        for (float at = 0; at < opening.Length; at += lampSpacing)
            if (opening.GetPosition(at) is var lamp && lamp.Y < Floor)
                Light(lamp.X, lamp.Y, radius: 13 * U, "#FFE8A0", strength: 0.9f);
    }

    void Column(int row, float side)
    {
        var x = W / 2 + side * (W / 2 - (26 + row * 128) * U);
        var foot = Floor + (56 - row * 26) * U;
        var scale = (1 - row * 0.2f) * U;
        var radius = 34 * scale;
        var stone = RampOf(columnColors[row]);
        Canvas.FillPixels(new SKRect(x - radius, -Bleed, x + radius, foot - 40 * scale), (across, _) =>
        {
            var fromAxis = across / radius - 1;
            // The linear part makes the shading one-sided: the ramp position is 0.40 at the left
            // edge, 0.44 on the axis and -0.20 at the right. It peaks near 0.51, a little left of
            // the axis.
            var roundness = 0.30f * fromAxis + 0.34f * fromAxis * fromAxis;
            var fluting = 0.05f * MathF.Sin(fromAxis * 30);
            return stone[0.44f - roundness + fluting];
        });
        var plinth = new Look(stone) { Slope = 0.12f, Tone = -0.04f, Bevel = 6 * scale, Outline = 1.5f * scale, Shadow = 0, Shine = 0 };
        var gold = new Look(Palette.Ramp("gold"))
        {
            Metal = 1, Bevel = 5 * scale, Slope = 0.3f, Outline = 1.5f * scale, Shadow = 0.3f, Drop = 3 * scale, Blur = 5 * scale,
        };
        // The shaft ends 40 scaled units above the foot, behind the rings. Each ring overlaps the
        // one before by 2, so no gap opens between them.
        Ring(foot - 58 * scale, overhang: 5, height: 16, corner: 6, gold);
        Ring(foot - 44 * scale, overhang: 10, height: 22, corner: 4, plinth);
        Ring(foot - 24 * scale, overhang: 14, height: 20, corner: 4, gold);
        Ring(150 * scale, overhang: 6, height: 14, corner: 6, gold);

        void Ring(float top, float overhang, float height, float corner, Look look)
        {
            // Only top is in picture coordinates; the other sizes are still to be scaled.
            var half = radius + overhang * scale;
            Canvas.Solid(Shapes.Box(x - half, top, 2 * half, height * scale, corner * scale), look);
        }
    }

    /// <summary>Polished squares that run to the horizon and reflect the stage.</summary>
    void TiledFloor()
    {
        Ramp dark = RampOf("#4A1270"), light = RampOf("#A03A9A");
        var shine = ColorOf("#FFC890");
        FillBand(Floor, H, (x, y) =>
        {
            var near = y / (H - Floor);
            // The 0.13 keeps the division finite at the horizon. Depth falls from about 7.7 there
            // to 0.88 in front, so a tile grows from roughly 42 U to 362 U wide.
            var depth = 1 / (near + 0.13f);
            var (column, row) = ((x - W / 2) / U * depth / 320, depth * 1.9f);
            // Addition binds before &, so this tests whether the sum is odd or even. Floor is
            // needed left of the centre: a plain cast would turn both -0.5 and 0.5 into 0 and make
            // two equal tiles meet.
            var isDark = ((int)MathF.Floor(column) + (int)MathF.Floor(row) & 1) == 0;
            var isJoint = Math.Max(FromCellCentre(column), FromCellCentre(row)) > 0.47f;
            var tile = (isDark ? dark : light)[0.50f - near * 0.16f - (isJoint ? 0.1f : 0)];
            // Fades to nothing at the front edge. At the centre of the horizon it could reach
            // 0.85, which the limit of 0.8 below holds back so that tiles stay visible.
            var reflection = (Bell(x - W / 2, 300 * U) * 0.75f + 0.1f) * (1 - near);
            return Color.Lerp(tile, shine, Math.Min(0.8f, reflection));
        });
    }
}
