/*
 * Paints a heap of coins that grows with its grade, from back to front: a glow with a bag or
 * chest, then the stacks, then sparkles. CoinPile checks the grade, scales the canvas to the
 * layout box and walks that grade's row of stacks. DrawLyingCoin builds each coin from its side,
 * the grooves and last the face.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class CoinPiles
{
    /// <summary>The box in which a pile is laid out.</summary>
    const float Width = 184, Height = 152, CentreX = 90;

    /// <summary>A lying coin, seen a little from above.</summary>
    const float Radius = 25, Thickness = 8, Foreshortening = 0.42f, StackStep = 8.6f;

    /// <summary>The lowest grades that have a bag, a chest, and sparkles.</summary>
    const int WithBag = 4, WithChest = 5, Highest = 6;

    /// <summary>The stacks of coins in each grade, from back to front.</summary>
    static readonly (float X, float Y, int Coins)[][] stacks =
    [
        [(70, 124, 2), (112, 128, 1)],
        [(60, 120, 4), (104, 116, 6), (86, 134, 2)],
        [(54, 116, 6), (94, 110, 9), (132, 118, 5), (76, 134, 3), (116, 136, 2)],
        [(34, 130, 4), (150, 128, 5), (58, 136, 2), (126, 136, 2)],
        [(32, 122, 7), (149, 120, 8), (48, 134, 4), (134, 134, 4), (92, 136, 1)],
        [(32, 116, 8), (149, 114, 9), (44, 132, 5), (137, 132, 5), (68, 136, 2), (114, 136, 2)],
    ];

    static readonly (float X, float Y, float Radius)[] sparkles = [(36, 24, 15), (150, 21, 18), (92, 13, 11)];

    /// <summary>Wares of a shop in six grades, from a few coins to a treasure. grade, size, metal, mark.</summary>
    [Painter]
    public static Picture CoinPile(Node of)
    {
        var size = of.Vector2("size", new Vector2(180, 150));
        var metal = of.Ramp("metal", "gold");
        var mark = of.Mark("crown");
        var grade = of.Int("grade", 1);
        // Checked before the picture is made, because grade - 1 picks the row in stacks: a further
        // grade needs a row there and a higher Highest.
        if (grade is < 1 or > Highest)
            throw of.Wrong("grade", $"a number from 1 to {Highest}");
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Scale(size.X / Width, size.Y / Height);
            if (grade >= WithBag)
                DrawContainer(canvas, grade);
            // Coins go from the bottom up, as each covers most of the face below it; so only the
            // top one gets the mark. Two coins at y = 124 lie at 124 and 115.4.
            foreach (var (x, y, coins) in stacks[grade - 1])
                for (var i = 0; i < coins; i++)
                    DrawLyingCoin(canvas, metal, x + Jitter(i), y - i * StackStep, i == coins - 1 ? mark : "none");
            if (grade == Highest)
                foreach (var (x, y, radius) in sparkles)
                    canvas.Sparkle(x, y, radius, SKColors.White);
        });
    }

    /// <summary>
    /// Makes stacks uneven but the same each time: coins are shifted by -1.6, 0, 1.6, -0.8 and 0.8,
    /// and then from the start again.
    /// </summary>
    static float Jitter(int coin) => (coin * 37 % 5 - 2) * 0.8f;

    static void DrawContainer(SKCanvas canvas, int grade)
    {
        canvas.Glow(CentreX, y: 78, r: 88, Palette.Ramp("yellow"), core: 0.1f, fall: 1.8f, strength: 0.8f);
        var (kind, width, bottom) = grade < WithChest ? ("money-bag", 96, 132) : ("chest-open", 118, 138);
        var thing = Things.Draw(kind, width);
        using var placed = canvas.Placed(CentreX - thing.Width / 2, bottom - thing.Height);
        thing.Draw(canvas);
    }

    static void DrawLyingCoin(SKCanvas canvas, Ramp metal, float x, float y, string mark)
    {
        var top = y - Thickness;
        // Two ovals and the box between them become one path, so that outline and bevel run round
        // the whole coin and not along the seams. y is the middle of its underside.
        using var edge = Shapes.Oval(x, y, Radius, Radius * Foreshortening)
            .Op(Shapes.Box(x - Radius, top, 2 * Radius, Thickness), SKPathOp.Union)
            .Op(Shapes.Oval(x, top, Radius, Radius * Foreshortening), SKPathOp.Union);
        canvas.Solid(edge, new Look(metal) { Metal = 0.6f, Bevel = 3, Tone = -0.10f, Slope = 0.1f, Outline = 1.6f, Drop = 1.5f, Blur = 3 });
        DrawGrooves(canvas, edge, metal, x, y);

        var flat = new Look(metal) { Line = metal[0.2f], Shadow = 0 };
        using var face = Shapes.Oval(x, top, Radius - 0.6f, Radius * Foreshortening - 0.4f);
        canvas.Solid(face, flat with { Metal = 1, Bevel = 2.4f, Tone = 0.05f, Slope = -0.2f, Outline = 0.5f });
        if (mark == "none")
            return;
        using var placed = canvas.Placed(x, top);
        // Squashes the mark like the face it lies on: its radius of 13 becomes about 5.5 in
        // height.
        canvas.Scale(1, Foreshortening);
        canvas.Solid(Emblems.Path(mark, 0, 0, r: 13), flat with { Metal = 0.7f, Bevel = 3, Tone = 0.1f, Outline = 0.9f });
    }

    static void DrawGrooves(SKCanvas canvas, SKPath edge, Ramp metal, float x, float y)
    {
        const int eachSide = 7;
        const float radiansApart = 0.2f, halfLength = 14;
        using var clip = canvas.Clipped(edge);
        using var groove = Paints.Stroke(Skia.Color(metal[0.16f]).WithAlpha(120), width: 1);
        // Equal angles put the lines about 5 apart in the middle and 1.3 at the sides, as on a
        // round edge. Where they cross the top, the face drawn later covers them.
        for (var i = -eachSide; i <= eachSide; i++)
        {
            var at = x + Radius * MathF.Sin(i * radiansApart);
            canvas.DrawLine(at, y - halfLength, at, y + halfLength, groove);
        }
    }
}
