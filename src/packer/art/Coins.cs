/*
 * Draws a coin at any angle of a spin about its upright axis, in a box of 100 scaled to the wanted
 * size. Coin picks DrawFlat when the coin faces the viewer and DrawTurned otherwise. Both lay a
 * field and a raised sign on a disc with the same three looks; DrawTurned first draws the milled
 * edge and then squeezes the face in width.
 */
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Coins
{
    /// <summary>In a box of 100.</summary>
    const float CentreX = 50, CentreY = 48, Radius = 44, FieldRadius = 35.5f, MarkRadius = 21, Thickness = 11;

    /// <summary>
    /// A thick coin with a raised emblem. size, metal, mark (an emblem or letters),
    /// turn: 0 shows its face, 90 its edge, 180 its back, for the pictures of a spinning coin.
    /// </summary>
    [Painter]
    public static Picture Coin(Node of)
    {
        var size = of.Float("size", 96);
        var metal = of.Ramp("metal", "gold");
        var mark = of.Mark("star");
        var turn = of.Float("turn");
        return new Picture(size, size, canvas =>
        {
            canvas.Scale(size / 100);
            // Holds for 0, 180 and 360, so the back looks just like the face.
            if (turn % 180 == 0)
                DrawFlat(canvas, metal, mark);
            else
                DrawTurned(canvas, metal, mark, turn);
        });
    }

    static Look Rim(Ramp metal) => new(metal) { Metal = 1, Bevel = 5.5f, Slope = 0.34f, Shine = 0.8f, Blur = 3.5f };

    static Look Field(Ramp metal) => new(metal)
    {
        Metal = 0.8f, Edge = Edge.Hollow, Bevel = 5, Steep = -1, Slope = -0.22f, Tone = -0.04f, Bounce = 0,
        Outline = 0.8f, Line = metal[0.14f], Shadow = 0,
    };

    static Look Embossed(Ramp metal) => new(metal)
    {
        Metal = 0.75f, Edge = Edge.Slant, Bevel = 5, Steep = 0.8f, Tone = 0.06f,
        Outline = 0.8f, Line = metal[0.14f], Drop = 1.5f, Blur = 3, Shadow = 0.5f,
    };

    static void DrawFlat(SKCanvas canvas, Ramp metal, string mark)
    {
        canvas.Solid(Shapes.Circle(CentreX, CentreY, Radius), Rim(metal));
        canvas.Solid(Shapes.Circle(CentreX, CentreY, FieldRadius), Field(metal));
        if (mark is "" or "none")
            return;
        var (radius, bevel) = mark == "star" ? (25, 9) : (MarkRadius, 5);
        canvas.Solid(Emblems.Path(mark, CentreX, CentreY, radius), Embossed(metal) with { Bevel = bevel, Slope = 0.2f });
    }

    static void DrawTurned(SKCanvas canvas, Ramp metal, string mark, float turn)
    {
        const float narrowestFace = 3;
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        // At 60 degrees this is 44 * 0.5 = 22, and the thickness 11 * 0.87 = 9.5. The minimum
        // keeps the ovals from vanishing at 90.
        var halfWidth = Math.Max(Radius * Math.Abs(cos), 0.6f);
        var thickness = Thickness * Math.Abs(sin);
        var side = sin * cos > 0 ? 1 : -1;
        DrawMilledEdge(canvas, metal, halfWidth, thickness, side);
        // Within about 4 degrees of edge-on, only the edge is drawn.
        if (halfWidth < narrowestFace)
            return;
        // The steps act on the face in reverse: its centre goes to 0, it is squeezed there, then
        // moved to its side of the edge. At 60 degrees x = 50 lands on 54.8. Without the shift to
        // 0 the squeeze would displace the face too.
        using var placed = canvas.Placed(CentreX + side * thickness / 2, 0);
        canvas.Scale(halfWidth / Radius, 1);
        canvas.Translate(-CentreX, 0);
        var tone = side * 0.05f;
        canvas.Solid(Shapes.Circle(CentreX, CentreY, Radius), Rim(metal).Bare with { Tone = tone });
        canvas.Solid(Shapes.Circle(CentreX, CentreY, FieldRadius), Field(metal) with { Tone = tone });
        if (mark is not ("" or "none"))
            canvas.Solid(Emblems.Path(mark, CentreX, CentreY, MarkRadius), Embossed(metal));
    }

    static void DrawMilledEdge(SKCanvas canvas, Ramp metal, float halfWidth, float thickness, int side)
    {
        const float top = CentreY - Radius, bottom = CentreY + Radius, grooveStep = 4;
        // An oval for each side of the coin; with the box between them they are 53.5 wide at 60
        // degrees and 12.2 at 90.
        using var near = Shapes.Oval(CentreX + side * thickness / 2, CentreY, halfWidth, Radius);
        using var far = Shapes.Oval(CentreX - side * thickness / 2, CentreY, halfWidth, Radius);
        using var between = Shapes.Box(CentreX - thickness / 2, top, thickness, 2 * Radius, Math.Min(2, thickness / 2));
        using var edge = near.Op(far, SKPathOp.Union).Op(between, SKPathOp.Union);
        canvas.Solid(edge, new Look(metal) { Metal = 0.7f, Bevel = 3, Tone = -0.12f, Slope = 0.3f, Blur = 3.5f });
        using var clip = canvas.Clipped(edge);
        using var groove = Paints.Stroke(Skia.Color(metal[0.16f]).WithAlpha(130), width: 1.1f);
        // The grooves cross the whole silhouette, so the face has to be drawn after them.
        for (var y = top + grooveStep / 2; y < bottom; y += grooveStep)
            canvas.DrawLine(0, y, 100, y, groove);
    }
}
