using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Signs of honour and news.</summary>
static class Badges
{
    /// <summary>
    /// shape (round, burst, shield, flag, tag, plate), size, color, rim (a metal, or "none"), mark (an emblem or letters) and its ink.
    /// </summary>
    [Painter]
    public static Picture Badge(Node of)
    {
        var size = of.Vector2("size", new Vector2(72));
        var color = of.Ramp("color", "red");
        var rim = of.RampOrNone("rim", "gold");
        var mark = of.Mark("none");
        var outline = Outline(of);
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Scale(size.X / 72, size.Y / 72);
            var face = new Look(color) { Bevel = 8, Steep = 0.7f, Slope = 0.24f, Gloss = 0.16f, GlossInset = 2, Outline = 2, Bounce = 0.5f, Drop = 2.5f, Blur = 3.5f };
            if (rim != null)
            {
                canvas.Solid(outline, new Look(rim) { Metal = 1, Bevel = 3.4f, Slope = 0.3f, Outline = 2, Drop = 2.5f, Blur = 3.5f });
                face = face.Bare with { Grow = -4.5f, Outline = 1 };
            }
            // Within its points a burst is round: ribs there would cut through what stands on it.
            canvas.Solid(rim != null && of.Text("shape", "round") == "burst" ? Shapes.Circle(36, 34, 27) : outline, face);
            canvas.Emblem(mark, 36, of.Text("shape", "round") == "flag" ? 28 : 34, 15, of.Ramp("ink", "white"), Palette.IsMetal(of.Text("ink", "white")));
        });
    }

    static SKPath Outline(Node of) => of.Text("shape", "round") switch
    {
        "round" => Shapes.Circle(36, 34, 30),
        "burst" => Shapes.Star(36, 34, 30, 24, 14),
        "shield" => Shapes.Data("M36 3C44 8 54 9.5 64 9C66 34 56 56 36 67C16 56 6 34 8 9C18 9.5 28 8 36 3Z"),
        "flag" => Shapes.Data("M8 4H64V66L36 53L8 66Z"),
        "tag" => Shapes.Data("M4 14H52C56 14 58 15 60 18L69 34L60 50C58 53 56 54 52 54H4Z"),
        "plate" => Shapes.Data("M12 12H60C66 12 69 16 69 22V46C69 52 66 56 60 56H12C6 56 3 52 3 46V22C3 16 6 12 12 12Z"),
        var other => throw of.Error($"Badge: no shape is named '{other}'"),
    };

    /// <summary>A medal on its ribbon. size, metal, ribbon (a colour), mark.</summary>
    [Painter]
    public static Picture Medal(Node of)
    {
        var size = of.Float("size", 110);
        var metal = of.Ramp("metal", "gold");
        var ribbon = of.Ramp("ribbon", "red");
        var mark = of.Mark("1");
        return new Picture(size * 0.8f, size, canvas =>
        {
            canvas.Scale(size / 100);
            var cloth = new Look(ribbon) { Bevel = 3, Slope = 0.3f, Outline = 2, Shine = 0.15f };
            canvas.Solid(Shapes.Polygon(new(12, 4), new(30, 4), new(46, 46), new(28, 50)), cloth);
            canvas.Solid(Shapes.Polygon(new(68, 4), new(50, 4), new(34, 46), new(52, 50)), cloth with { Tone = 0.05f });
            canvas.Solid(Shapes.Star(40, 64, 32, 28.5f, 18), new Look(metal) { Metal = 1, Bevel = 4, Slope = 0.3f, Outline = 2.2f });
            canvas.Solid(Shapes.Circle(40, 64, 23), new Look(metal) { Metal = 0.85f, Edge = Edge.Hollow, Bevel = 4, Steep = -1, Slope = -0.2f, Outline = 0.8f, Line = metal[0.14f], Shadow = 0, Bounce = 0 });
            canvas.Solid(Emblems.Path(mark, 40, 64, 13), new Look(metal) { Metal = 0.8f, Bevel = 3.5f, Tone = 0.08f, Slope = 0.2f, Outline = 1, Line = metal[0.1f], Drop = 1.2f, Blur = 2 });
        });
    }

    /// <summary>A full star of rating or rank; on="false" is the empty place for it. size, metal.</summary>
    [Painter]
    public static Picture Star(Node of)
    {
        var size = of.Float("size", 80);
        var on = of.Bool("on", true);
        var metal = of.Ramp("metal", on ? "gold" : "#3C3A66");
        return new Picture(size, size, canvas =>
        {
            canvas.Scale(size / 100);
            var star = Shapes.Star(50, 52, 41, 21);
            canvas.Solid(star, on
                ? new Look(metal) { Metal = 0.55f, Grow = 4, Bevel = 17, Steep = 0.7f, Soft = 1.3f, Slope = 0.3f, Tone = 0.04f, Outline = 3, Drop = 3, Blur = 4, Shine = 0.8f, Bounce = 0.4f }
                : new Look(metal) { Grow = 4, Edge = Edge.Flat, Tone = -0.1f, Slope = -0.14f, Sunk = 12, Outline = 3, Shadow = 0.2f, Drop = 1 });
        });
    }

    /// <summary>A life or a like. size, color, on.</summary>
    [Painter]
    public static Picture Heart(Node of)
    {
        var size = of.Float("size", 64);
        var on = of.Bool("on", true);
        var color = of.Ramp("color", on ? "red" : "#3C3A66");
        return new Picture(size, size, canvas =>
        {
            canvas.Scale(size / 100);
            using var heart = Emblems.Path("heart", 50, 50, 39);
            canvas.Solid(heart, on
                ? new Look(color) { Bevel = 20, Soft = 1, Gloss = 0.2f, GlossInset = 6, Outline = 3.5f, Shine = 0.9f, Tight = 40, Bounce = 0.6f, Drop = 3 }
                : new Look(color) { Edge = Edge.Flat, Tone = -0.1f, Slope = -0.14f, Sunk = 12, Outline = 3.5f, Shadow = 0.2f, Drop = 1 });
        });
    }
}
