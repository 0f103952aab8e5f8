using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Frames, fields and other things that hold a text or a picture.</summary>
static class Frames
{
    /// <summary>Margins of a small framed thing, for its outline and, below it, for its shadow.</summary>
    const float Margin = 3, MarginBelow = 5;

    public static SKRect BoxOf(Vector2 size) => new(Margin, Margin, size.X - Margin, size.Y - MarginBelow);

    public static SKRect Inset(this SKRect box, float by) => SKRect.Inflate(box, -by, -by);

    /// <summary>The metal rim of bars, switches and fields.</summary>
    public static Look Rim(Ramp metal, float bevel) =>
        new(metal) { Metal = 1, Bevel = bevel, Slope = 0.3f, Outline = 2, Drop = 2, Blur = 3 };

    /// <summary>What lies sunk within such a rim.</summary>
    public static Look Recess(Ramp color) => new(color) { Edge = Edge.Flat, Tone = -0.18f, Slope = -0.1f, Outline = 1, Shadow = 0 };

    /// <summary>An empty frame to lie over a picture; stretches. size, metal, radius (round when left out), thick.</summary>
    [Painter]
    public static Picture Frame(Node of)
    {
        var size = of.Vector2("size", new Vector2(140));
        var metal = of.Ramp("metal", "gold");
        var box = new SKRect(4, 4, size.X - 4, size.Y - MarginBelow);
        var radius = of.Float("radius", Math.Min(size.X, size.Y) / 2 - box.Left);
        var thick = of.Float("thick", 9);
        var rim = Rim(metal, thick / 2) with { Drop = 2.5f, Blur = 4, Shadow = 0.45f };
        var groove = new Look(metal) { Metal = 1, Edge = Edge.Slant, Bevel = thick * 0.14f, Steep = -1 }.Bare;
        var (toGroove, grooveWidth) = (thick * 0.36f, thick * 0.28f);
        return new Picture(size.X, size.Y, canvas =>
        {
            canvas.Solid(Shapes.Frame(box, radius, thick), rim);
            canvas.Solid(Shapes.Frame(box.Inset(toGroove), radius - toGroove, grooveWidth), groove);
        })
        { Border = Picture.BorderWithin(size, new Vector4(radius + 6) with { Y = radius + 7 }) };
    }

    /// <summary>The drum of a slot machine, curving away above and below. size, color, rim (a metal for its edges, or "none").</summary>
    [Painter]
    public static Picture Reel(Node of)
    {
        const float rimWidth = 5;
        var size = of.Vector2("size", new Vector2(150, 450));
        var color = of.Ramp("color", "#FFF2DC");
        var rim = of.RampOrNone("rim", "gold");
        return Pixels.Computed(size, ColorAt) with { Border = new Vector4(14, 0, 14, 0) };

        Color ColorAt(float x, float y)
        {
            var down = y / size.Y * 2 - 1;
            var toSide = Math.Min(x, size.X - x);
            if (rim != null && toSide < rimWidth)
                return rim[0.5f + 0.42f * MathF.Sin(toSide * 1.25f) * (x < size.X / 2 ? 1 : -1) - 0.35f * down * down];
            var curvature = 0.34f * MathF.Pow(down, 4) + 0.10f * Math.Max(0, down);
            var shadowOfRim = 0.16f * MathF.Exp(1 - toSide / rimWidth);
            return color[0.53f - curvature - shadowOfRim];
        }
    }

    /// <summary>A sunk field for text and numbers. size, color, radius, frame (a metal, or "none").</summary>
    [Painter]
    public static Picture Field(Node of)
    {
        var size = of.Vector2("size", new Vector2(260, 56));
        var radius = Math.Min(of.Float("radius", 16), size.Y / 2 - Margin);
        var color = of.Ramp("color", "navy");
        var frame = of.RampOrNone("frame", "none");
        var rim = frame == null ? 0 : 3.5f;
        var box = BoxOf(size);
        return new Picture(size.X, size.Y, canvas =>
        {
            if (frame != null)
                canvas.Solid(Shapes.Box(box, radius), Rim(frame, bevel: 3.2f));
            canvas.Solid(Shapes.Box(box.Inset(rim), radius - rim), Recess(color) with { Sunk = 10, Outline = 1.2f, Line = color[0.06f] });
            using var highlight = Paints.Stroke(Skia.Color(color[0.85f]).WithAlpha(60), width: 1);
            var y = box.Bottom + 0.8f;
            canvas.DrawLine(box.Left + radius, y, box.Right - radius, y, highlight);
        })
        { Border = new Vector4(radius + Margin + 1) };
    }

    /// <summary>A speech bubble or tip. size, color, radius, tail (up, down, left, right, none), at (place of the tail, 0 to 1).</summary>
    [Painter]
    public static Picture Bubble(Node of)
    {
        const float roomForTail = 16, margin = 4, marginBelow = 8;
        var size = of.Vector2("size", new Vector2(240, 90));
        var radius = of.Float("radius", 18);
        var tail = of.Text("tail", "down");
        var box = new SKRect(Room("left", margin), Room("up", margin), size.X - Room("right", margin), size.Y - Room("down", marginBelow));
        var shape = Shapes.Box(box, radius).Op(TailOf(box, radius, tail, of.Float("at", 0.5f)), SKPathOp.Union);
        var look = new Look(of.Ramp("color", "cream"))
        {
            Bevel = 5, Steep = 0.5f, Slope = 0.12f, Shine = 0.2f, Tone = 0.02f, Bounce = 0, Outline = 2, Drop = 2.5f, Blur = 4,
        };
        var border = new Vector4(radius + 6) with { Y = radius + 8 };
        return new Picture(size.X, size.Y, canvas => canvas.Solid(shape, look)) { Border = border };

        float Room(string side, float usual) => tail == side ? roomForTail : usual;
    }

    static SKPath TailOf(SKRect box, float radius, string side, float at)
    {
        const float length = 12, overlap = 3, lean = 2, halfWidth = 13, halfHeight = 12;
        var x = float.Lerp(box.Left + radius + 14, box.Right - radius - 14, at);
        var y = float.Lerp(box.Top + radius + 8, box.Bottom - radius - 8, at);
        return side switch
        {
            "down" => Vertical(box.Bottom - overlap, box.Bottom + length),
            "up" => Vertical(box.Top + overlap, box.Top - length),
            "left" => Horizontal(box.Left + overlap, box.Left - length),
            "right" => Horizontal(box.Right - overlap, box.Right + length),
            _ => new SKPath(),
        };

        SKPath Vertical(float root, float tip) =>
            Shapes.Polygon(new(x - halfWidth, root), new(x + halfWidth, root), new(x + lean, tip));

        SKPath Horizontal(float root, float tip) =>
            Shapes.Polygon(new(root, y - halfHeight), new(root, y + halfHeight), new(tip, y + lean));
    }
}
