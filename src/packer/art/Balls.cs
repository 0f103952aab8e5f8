using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Balls
{
    /// <summary>A billiard ball. size, color, mark (its number, or "none"), stripe (white with a band of its colour).</summary>
    [Painter]
    public static Picture Ball(Node of)
    {
        var size = of.Float("size", 72);
        var color = of.Ramp("color", "cream");
        var mark = of.Mark("none");
        var stripe = of.Bool("stripe");
        return new Picture(size, size, canvas =>
        {
            canvas.Scale(size / 100);
            using var round = Shapes.Circle(50, 48, 44);
            var look = new Look(stripe ? Palette.Ramp("#FFF6E0") : color)
            {
                Bevel = 44, Steep = 0.9f, Slope = 0.12f, Shine = 1, Tight = 70, Bounce = 0.5f, Outline = 2.5f, Drop = 3, Blur = 4,
            };
            canvas.Solid(round, look);
            if (stripe)
                canvas.Patch(round, Shapes.Parse("M0 26Q50 14 100 26V68Q50 84 0 68Z"), look with { Ramp = color });
            if (mark is "" or "none")
                return;
            using var disc = Shapes.Circle(48, 44, 19);
            canvas.Patch(round, disc, look with { Ramp = Palette.Ramp("#FFFAEC"), Tone = 0.06f });
            var print = new Look(Palette.Ramp("#1A1A26")) { Edge = Edge.Flat, Shine = 0 };
            canvas.Solid(Emblems.Path(mark, 48, 44, r: mark.Length > 1 ? 13 : 12), print.Bare);
        });
    }

    /// <summary>What is printed on a rolling ball: a number on its ivory disc or, without a mark, a dot in a color.</summary>
    [Painter]
    public static Picture BallMark(Node of) => new(24, 24, canvas =>
    {
        canvas.Scale(0.24f);
        var mark = of.Text("mark");
        using var paint = new SKPaint { IsAntialias = true, Color = Skia.Color(of.Color("color", new Color(0.98f, 0.96f, 0.9f))) };
        canvas.DrawCircle(50, 50, mark == "" ? 15 : 47, paint);
        if (mark == "")
            return;
        using var font = Typeface.Font(mark.Length > 1 ? 62 : 76);
        paint.Color = new SKColor(0x10, 0x10, 0x18);
        canvas.DrawText(mark, 50, 50 + font.Size * 0.37f, SKTextAlign.Center, font, paint);
    });
}
