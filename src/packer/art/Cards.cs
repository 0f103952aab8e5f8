using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Cards
{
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
            var sheet = new Look(Palette.Ramp("#FFFCF2")) { Bevel = 3, Steep = 0.6f, Slope = 0.12f, Outline = 1.6f, Drop = 3, Blur = 5, Shine = 0.2f, Tone = 0.06f };
            canvas.Solid(Shapes.Box(4, 3, 92, 131, 10), sheet);
            if (of.Bool("back"))
                Back(canvas, of.Ramp("color", "red"), of.Mark("crown"));
            else
                Front(canvas, of.Text("rank", "A"), of.Mark("spade", "suit"));
        });
    }

    static void Front(SKCanvas canvas, string rank, string suit)
    {
        var color = Palette.Ramp(suit is "heart" or "diamond" ? "#E0182E" : "#20243E");
        for (var turned = 0; turned < 2; turned++)
        {
            canvas.Save();
            canvas.RotateDegrees(turned * 180, 50, 68.5f);
            canvas.Solid(Emblems.Path(rank, 17, 20, 9), new Look(color) { Bevel = 2, Outline = 0, Shadow = 0 });
            canvas.Solid(Emblems.Path(suit, 17, 38, 6.5f), new Look(color) { Bevel = 2, Outline = 0, Shadow = 0 });
            canvas.Restore();
        }
        var big = new Look(color) { Bevel = 8, Steep = 0.8f, Slope = 0.3f, Gloss = 0.12f, Outline = 1.4f, Drop = 2, Blur = 4, Shine = 0.7f };
        if (rank is "J" or "Q" or "K")
        {
            canvas.Solid(Emblems.Path(rank == "J" ? "shield" : "crown", 50, 50, 19), new Look(Palette.Ramp("gold")) { Metal = 1, Bevel = 4, Outline = 1.6f });
            canvas.Solid(Emblems.Path(suit, 50, 90, 17), big);
            return;
        }
        canvas.Solid(Emblems.Path(suit, 50, 69, 25), big);
    }

    static void Back(SKCanvas canvas, Ramp color, string mark)
    {
        var field = Shapes.Box(10, 9, 80, 119, 6);
        canvas.Solid(field, new Look(color) { Edge = Edge.Flat, Core = 0.1f, Outline = 0, Shadow = 0, Shine = 0 });
        canvas.Save();
        canvas.ClipPath(field, SKClipOperation.Intersect, true);
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 2.2f, Color = Skia.Color(color[0.78f]).WithAlpha(120) };
        for (var i = -140; i < 240; i += 12)
        {
            canvas.DrawLine(i, 0, i + 140, 140, line);
            canvas.DrawLine(i + 140, 0, i, 140, line);
        }
        canvas.Restore();
        canvas.Solid(Shapes.Circle(50, 68.5f, 24), new Look(Palette.Ramp("gold")) { Metal = 1, Bevel = 3, Outline = 1.6f, Slope = 0.3f });
        canvas.Solid(Shapes.Circle(50, 68.5f, 20), new Look(color) { Bevel = 5, Outline = 1, Shadow = 0 });
        canvas.Emblem(mark, 50, 68, 12, Palette.Ramp("gold"), true);
    }
}
