using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Coins
{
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
            if (turn % 180 == 0)
                Face(canvas, metal, mark);
            else
                Turned(canvas, metal, mark, turn);
        });
    }

    static void Face(SKCanvas canvas, Ramp metal, string mark)
    {
        canvas.Solid(Shapes.Circle(50, 48, 44), new Look(metal) { Metal = 1, Bevel = 5.5f, Slope = 0.34f, Outline = 2.5f, Drop = 3, Blur = 3.5f, Shine = 0.8f });
        canvas.Solid(Shapes.Circle(50, 48, 35.5f), new Look(metal) { Metal = 0.8f, Edge = Edge.Hollow, Bevel = 5, Steep = -1, Slope = -0.22f, Tone = -0.04f, Outline = 0.8f, Line = metal[0.14f], Shadow = 0, Bounce = 0 });
        if (mark is "" or "none")
            return;
        canvas.Solid(Emblems.Path(mark, 50, 48, mark == "star" ? 25 : 21), new Look(metal)
        {
            Metal = 0.75f, Edge = Edge.Slant, Bevel = mark == "star" ? 9 : 5, Steep = 0.8f, Slope = 0.2f, Tone = 0.06f, Outline = 0.8f, Line = metal[0.14f], Drop = 1.5f, Blur = 3, Shadow = 0.5f,
        });
    }

    /// <summary>Seen from the side the edge shows, with its fine teeth.</summary>
    static void Turned(SKCanvas canvas, Ramp metal, string mark, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.PI / 180);
        float wide = Math.Max(44 * Math.Abs(cos), 0.6f), thick = 11 * Math.Abs(sin), side = sin * cos > 0 ? 1 : -1;
        using var near = Shapes.Oval(50 + side * thick / 2, 48, wide, 44);
        using var far = Shapes.Oval(50 - side * thick / 2, 48, wide, 44);
        using var between = Shapes.Box(50 - thick / 2, 4, thick, 88, Math.Min(2, thick / 2));
        using var edge = near.Op(far, SKPathOp.Union).Op(between, SKPathOp.Union);
        canvas.Solid(edge, new Look(metal) { Metal = 0.7f, Bevel = 3, Tone = -0.12f, Slope = 0.3f, Outline = 2.5f, Drop = 3, Blur = 3.5f });
        canvas.Save();
        canvas.ClipPath(edge, SKClipOperation.Intersect, true);
        using var teeth = new SKPaint { IsAntialias = true, Color = Skia.Color(metal[0.16f]).WithAlpha(130), StrokeWidth = 1.1f };
        for (float y = 6; y < 92; y += 4)
            canvas.DrawLine(0, y, 100, y, teeth);
        canvas.Restore();
        if (wide < 3)
            return;
        canvas.Save();
        canvas.Translate(50 + side * thick / 2, 0);
        canvas.Scale(wide / 44, 1);
        canvas.Translate(-50, 0);
        canvas.Solid(Shapes.Circle(50, 48, 44), new Look(metal) { Metal = 1, Bevel = 5.5f, Slope = 0.34f, Outline = 0, Shadow = 0, Shine = 0.8f, Tone = side * 0.05f });
        canvas.Solid(Shapes.Circle(50, 48, 35.5f), new Look(metal) { Metal = 0.8f, Edge = Edge.Hollow, Bevel = 5, Steep = -1, Slope = -0.22f, Tone = side * 0.05f, Outline = 0.8f, Line = metal[0.14f], Shadow = 0, Bounce = 0 });
        if (mark is not ("" or "none"))
            canvas.Solid(Emblems.Path(mark, 50, 48, 21), new Look(metal) { Metal = 0.75f, Edge = Edge.Slant, Bevel = 5, Steep = 0.8f, Tone = 0.06f, Outline = 0.8f, Line = metal[0.14f], Drop = 1.5f, Blur = 3, Shadow = 0.5f });
        canvas.Restore();
    }

    /// <summary>Wares of a shop in six grades, from a few coins to a treasure. grade, size, metal, mark.</summary>
    [Painter]
    public static Picture CoinPile(Node of)
    {
        var size = of.Vector2("size", new Vector2(180, 150));
        var metal = of.Ramp("metal", "gold");
        var mark = of.Mark("crown");
        var grade = of.Int("grade", 1);
        if (grade is < 1 or > 6)
            throw of.Wrong("grade", "a number from 1 to 6");
        return new Picture(size.X, size.Y, canvas =>
        {
            // Stacks on both sides of a chest take more room than two coins.
            canvas.Scale(size.X / 184, size.Y / 152);
            if (grade >= 4)
                canvas.Glow(90, 78, 88, Palette.Ramp("yellow"), 0.1f, 1.8f, 0.8f);
            Pile(canvas, metal, mark, grade);
        });
    }

    /// <summary>Stacks by place, height and size, from back to front.</summary>
    static readonly (float X, float Y, int High)[][] stacks =
    [
        [(70, 124, 2), (112, 128, 1)],
        [(60, 120, 4), (104, 116, 6), (86, 134, 2)],
        [(54, 116, 6), (94, 110, 9), (132, 118, 5), (76, 134, 3), (116, 136, 2)],
        [(34, 130, 4), (150, 128, 5), (58, 136, 2), (126, 136, 2)],
        [(32, 122, 7), (149, 120, 8), (48, 134, 4), (134, 134, 4), (92, 136, 1)],
        [(32, 116, 8), (149, 114, 9), (44, 132, 5), (137, 132, 5), (68, 136, 2), (114, 136, 2)],
    ];

    static void Pile(SKCanvas canvas, Ramp metal, string mark, int grade)
    {
        if (grade >= 4)
        {
            var thing = Things.Draw(grade == 4 ? "money-bag" : "chest-open", grade == 4 ? 96 : 118);
            canvas.Save();
            canvas.Translate(90 - thing.Width / 2, (grade == 4 ? 132 : 138) - thing.Height);
            thing.Draw(canvas);
            canvas.Restore();
        }
        foreach (var (x, y, high) in stacks[grade - 1])
            for (var i = 0; i < high; i++)
                Lying(canvas, metal, x + (i * 37 % 5 - 2) * 0.8f, y - i * 8.6f, i == high - 1 ? mark : "none");
        if (grade == 6)
            foreach (var (x, y, r) in new[] { (36f, 24f, 15f), (150f, 21f, 18f), (92f, 13f, 11f) })
                canvas.Sparkle(x, y, r, SKColors.White);
    }

    /// <summary>A coin on its back, seen from the front and a little from above.</summary>
    static void Lying(SKCanvas canvas, Ramp metal, float x, float y, string mark)
    {
        const float r = 25;
        using var edge = Shapes.Oval(x, y, r, r * 0.42f).Op(Shapes.Box(x - r, y - 8, 2 * r, 8), SKPathOp.Union).Op(Shapes.Oval(x, y - 8, r, r * 0.42f), SKPathOp.Union);
        canvas.Solid(edge, new Look(metal) { Metal = 0.6f, Bevel = 3, Tone = -0.10f, Slope = 0.1f, Outline = 1.6f, Drop = 1.5f, Blur = 3 });
        canvas.Save();
        canvas.ClipPath(edge, SKClipOperation.Intersect, true);
        using var teeth = new SKPaint { IsAntialias = true, Color = Skia.Color(metal[0.16f]).WithAlpha(120), StrokeWidth = 1 };
        for (var i = -7; i <= 7; i++)
            canvas.DrawLine(x + r * MathF.Sin(i * 0.2f), y - 14, x + r * MathF.Sin(i * 0.2f), y + 14, teeth);
        canvas.Restore();
        canvas.Solid(Shapes.Oval(x, y - 8, r - 0.6f, r * 0.42f - 0.4f), new Look(metal) { Metal = 1, Bevel = 2.4f, Tone = 0.05f, Slope = -0.2f, Outline = 0.5f, Line = metal[0.2f], Shadow = 0 });
        if (mark == "none")
            return;
        canvas.Save();
        canvas.Translate(x, y - 8);
        canvas.Scale(1, 0.42f);
        canvas.Solid(Emblems.Path(mark, 0, 0, 13), new Look(metal) { Metal = 0.7f, Bevel = 3, Tone = 0.1f, Outline = 0.9f, Line = metal[0.2f], Shadow = 0 });
        canvas.Restore();
    }
}
