using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Badges, medals, rating stars and hearts.</summary>
static class Badges
{
    /// <summary>
    /// shape (round, burst, shield, flag, tag, plate), size, color, rim (a metal, or "none"), mark (an emblem or letters) and its ink.
    /// </summary>
    [Painter]
    public static Picture Badge(Node of)
    {
        const float box = 72, x = box / 2, y = 34, rimWidth = 4.5f, markRadius = 15;
        var size = of.Vector2("size", new Vector2(box));
        var color = of.Ramp("color", "red");
        var rim = of.RampOrNone("rim", "gold");
        var mark = of.Mark("none");
        var outline = Outline(of);
        var shape = of.Text("shape", "round");
        var ink = of.Ramp("ink", "white");
        var face = new Look(color)
        {
            Bevel = 8, Steep = 0.7f, Slope = 0.24f, Gloss = 0.16f, GlossInset = 2, Bounce = 0.5f, Outline = 2, Drop = 2.5f, Blur = 3.5f,
        };
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Scale(size.X / box, size.Y / box);
            if (rim == null)
                canvas.Solid(outline, face);
            else
            {
                canvas.Solid(outline, Frames.Rim(rim, bevel: 3.4f) with { Drop = face.Drop, Blur = face.Blur });
                // Within its rim a burst is round: the bevels of its points would cut through the mark.
                var inside = shape == "burst" ? Shapes.Circle(x, y, r: 27) : outline;
                canvas.Solid(inside, face.Bare with { Grow = -rimWidth, Outline = 1 });
            }
            canvas.Emblem(mark, x, shape == "flag" ? y - 6 : y, markRadius, ink, Palette.IsMetal(of.Text("ink", "white")));
        });
    }

    static SKPath Outline(Node of) => of.Text("shape", "round") switch
    {
        "round" => Shapes.Circle(36, 34, 30),
        "burst" => Shapes.Star(36, 34, 30, 24, 14),
        "shield" => Shapes.Parse("M36 3C44 8 54 9.5 64 9C66 34 56 56 36 67C16 56 6 34 8 9C18 9.5 28 8 36 3Z"),
        "flag" => Shapes.Parse("M8 4H64V66L36 53L8 66Z"),
        "tag" => Shapes.Parse("M4 14H52C56 14 58 15 60 18L69 34L60 50C58 53 56 54 52 54H4Z"),
        "plate" => Shapes.Parse("M12 12H60C66 12 69 16 69 22V46C69 52 66 56 60 56H12C6 56 3 52 3 46V22C3 16 6 12 12 12Z"),
        var other => throw of.Error($"Badge: no shape is named '{other}'"),
    };

    /// <summary>A medal on its ribbon. size, metal, ribbon (a colour), mark.</summary>
    [Painter]
    public static Picture Medal(Node of)
    {
        const float x = 40, y = 64;
        var size = of.Float("size", 110);
        var metal = of.Ramp("metal", "gold");
        var ribbon = of.Ramp("ribbon", "red");
        var mark = of.Mark("1");
        return new Picture(size * 0.8f, size, canvas =>
        {
            canvas.Scale(size / 100);
            var cloth = new Look(ribbon) { Bevel = 3, Slope = 0.3f, Outline = 2, Shine = 0.15f };
            canvas.Solid(Shapes.Parse("M12 4H30L46 46L28 50Z"), cloth);
            canvas.Solid(Shapes.Parse("M68 4H50L34 46L52 50Z"), cloth with { Tone = 0.05f });
            var rim = new Look(metal) { Metal = 1, Bevel = 4, Slope = 0.3f, Outline = 2.2f };
            canvas.Solid(Shapes.Star(x, y, r: 32, inner: 28.5f, points: 18), rim);
            canvas.Solid(Shapes.Circle(x, y, r: 23), new Look(metal)
            {
                Metal = 0.85f, Edge = Edge.Hollow, Bevel = 4, Steep = -1, Slope = -0.2f, Bounce = 0,
                Outline = 0.8f, Line = metal[0.14f], Shadow = 0,
            });
            canvas.Solid(Emblems.Path(mark, x, y, r: 13), new Look(metal)
            {
                Metal = 0.8f, Bevel = 3.5f, Tone = 0.08f, Slope = 0.2f, Outline = 1, Line = metal[0.1f], Drop = 1.2f, Blur = 2,
            });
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
            var full = new Look(metal)
            {
                Metal = 0.55f, Bevel = 17, Steep = 0.7f, Soft = 1.3f, Slope = 0.3f, Tone = 0.04f, Shine = 0.8f, Bounce = 0.4f, Blur = 4,
            };
            canvas.Solid(Shapes.Star(50, 52, r: 41, inner: 21), (on ? full : Empty(metal)) with { Grow = 4, Outline = 3 });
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
            var full = new Look(color) { Bevel = 20, Soft = 1, Gloss = 0.2f, GlossInset = 6, Shine = 0.9f, Tight = 40, Bounce = 0.6f };
            canvas.Solid(heart, (on ? full : Empty(color)) with { Outline = 3.5f });
        });
    }

    static Look Empty(Ramp color) => new(color) { Edge = Edge.Flat, Tone = -0.1f, Slope = -0.14f, Sunk = 12, Shadow = 0.2f, Drop = 1 };
}
