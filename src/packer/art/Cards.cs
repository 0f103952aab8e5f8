/*
 * Draws one side of a playing card in hundredths of its width, so the coordinates hold for any
 * size. Card lays down the sheet that both sides share, then calls Back or Front on the same
 * scaled canvas. Later shapes cover earlier ones, which is how the medallion in Back hides the
 * lattice behind it.
 */
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Cards
{
    /// <summary>In a box of 100 by 140.</summary>
    const float CentreX = 50, CentreY = 68.5f, Height = 140;

    /// <summary>
    /// A playing card. rank (A, 2 to 10, J, Q, K), suit (spade, heart, club, diamond), size (its width);
    /// back="true" shows the other side in <c>color</c>, with its own <c>mark</c>.
    /// </summary>
    [Painter]
    public static Picture Card(Node of)
    {
        var width = of.Float("size", 110);
        return new Picture(width, width * 1.4f, canvas =>
        {
            canvas.Scale(width / 100);
            var sheet = new Look(Palette.Ramp("#FFFCF2")) { Bevel = 3, Steep = 0.6f, Slope = 0.12f, Shine = 0.2f, Tone = 0.06f };
            canvas.Solid(Shapes.Box(4, 3, 92, 131, r: 10), sheet with { Outline = 1.6f });
            if (of.Bool("back"))
                Back(canvas, of.Ramp("color", "red"), of.Mark("crown"));
            else
                Front(canvas, of.Text("rank", "A"), of.Mark("spade", "suit"));
        });
    }

    static void Front(SKCanvas canvas, string rank, string suit)
    {
        var color = Palette.Ramp(suit is "heart" or "diamond" ? "#E0182E" : "#20243E");
        const float indexX = 17;
        var index = new Look(color) { Bevel = 2 }.Bare;
        // The second pass turns the canvas half round the sheet's centre, so the sign at (17, 20)
        // lands upside down at (83, 117). Each pass restores the canvas, or the turns would add
        // up.
        foreach (var turn in (float[])[0, 180])
        {
            using var saved = canvas.Saved();
            canvas.RotateDegrees(turn, CentreX, CentreY);
            canvas.Solid(Emblems.Path(rank, indexX, y: 20, r: 9), index);
            canvas.Solid(Emblems.Path(suit, indexX, y: 38, r: 6.5f), index);
        }
        var big = new Look(color)
        {
            Bevel = 8, Steep = 0.8f, Slope = 0.3f, Gloss = 0.12f, Outline = 1.4f, Drop = 2, Blur = 4, Shine = 0.7f,
        };
        // Q and K share the crown. A rank outside these three gets one large suit sign, whatever
        // its number.
        if (rank is "J" or "Q" or "K")
        {
            var gold = new Look(Palette.Ramp("gold")) { Metal = 1, Bevel = 4, Outline = 1.6f };
            canvas.Solid(Emblems.Path(rank == "J" ? "shield" : "crown", CentreX, y: 50, r: 19), gold);
            canvas.Solid(Emblems.Path(suit, CentreX, y: 90, r: 17), big);
            return;
        }
        canvas.Solid(Emblems.Path(suit, CentreX, y: 69, r: 25), big);
    }

    static void Back(SKCanvas canvas, Ramp color, string mark)
    {
        // Leaves 6 of the sheet visible on all four sides.
        var field = Shapes.Box(10, 9, 80, 119, 6);
        canvas.Solid(field, new Look(color) { Edge = Edge.Flat, Core = 0.1f, Outline = 0, Shadow = 0, Shine = 0 });
        DrawLattice(canvas, field, Skia.Color(color[0.78f]).WithAlpha(120));
        var gold = Palette.Ramp("gold");
        canvas.Solid(Shapes.Circle(CentreX, CentreY, r: 24), new Look(gold) { Metal = 1, Bevel = 3, Outline = 1.6f, Slope = 0.3f });
        canvas.Solid(Shapes.Circle(CentreX, CentreY, r: 20), new Look(color) { Bevel = 5, Outline = 1, Shadow = 0 });
        canvas.Emblem(mark, CentreX, y: 68, r: 12, gold, metal: true);
    }

    static void DrawLattice(SKCanvas canvas, SKPath field, SKColor color)
    {
        const float step = 12;
        using var clip = canvas.Clipped(field);
        using var line = Paints.Stroke(color, width: 2.2f);
        // A line moves 140 sideways over the height, so those that cross the lower left corner
        // have to start as far out as -140. The clip cuts off what lies outside the field.
        for (var x = -Height; x < 100 + Height; x += step)
        {
            canvas.DrawLine(x, 0, x + Height, Height, line);
            canvas.DrawLine(x + Height, 0, x, Height, line);
        }
    }
}
