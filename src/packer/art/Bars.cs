/*
 * Paints the groove and the filling of bars and rings, which a caller can lay over each other. Bar
 * and Ring read their attributes first and return a picture that is drawn in a callback. Bar
 * leaves the drawing to DrawTrack or DrawFill, while Ring has one shape for both parts and changes
 * only its look.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Progress bars and rings, each in two pictures: part="track" is the groove, part="fill" what lies in it.</summary>
static class Bars
{
    /// <summary>part, size, color, frame (a metal), stripes.</summary>
    [Painter]
    public static Picture Bar(Node of)
    {
        var size = of.Vector2("size", new Vector2(300, 36));
        var isFill = of.Text("part", "track") == "fill";
        var color = of.Ramp("color", isFill ? "green" : "navy");
        var frame = of.Ramp("frame", "gold");
        var hasStripes = of.Bool("stripes");
        // The border is half the height at each end, 18 at the default size, just what the round
        // ends take up.
        return new Picture(size.X, size.Y, canvas =>
        {
            if (isFill)
                DrawFill(canvas, size, color, hasStripes);
            else
                DrawTrack(canvas, size, color, frame);
        })
        { Border = new Vector4(size.Y / 2, 0, size.Y / 2, 0) };
    }

    /// <summary>To be shown by a radial fill. part, size, thick, color.</summary>
    [Painter]
    public static Picture Ring(Node of)
    {
        const float margin = 3;
        float size = of.Float("size", 110), thick = of.Float("thick", 12);
        var isFill = of.Text("part", "track") == "fill";
        var color = of.Ramp("color", isFill ? "green" : "navy");
        var look = isFill
            ? new Look(color) { Bevel = thick * 0.45f, Slope = 0.14f, Gloss = 0.1f, Outline = 0.8f, Shadow = 0, Shine = 0.8f }
            : Frames.Recess(color) with { Sunk = thick * 0.8f, Outline = 1.6f, Drop = 1.5f, Blur = 2, Shadow = 0.4f };
        var box = SKRect.Create(size, size).Inset(margin);
        return new Picture(size, size, canvas => canvas.Solid(Shapes.Frame(box, box.Width / 2, thick), look));
    }

    static void DrawTrack(SKCanvas canvas, Vector2 size, Ramp color, Ramp frame)
    {
        var box = Frames.BoxOf(size);
        // The rim takes 14% of the height up to 4, which it reaches at about 28.6, so a thin bar
        // still keeps a groove.
        var rim = Math.Min(4, box.Height * 0.14f);
        canvas.Solid(Shapes.Box(box, box.Height / 2), Frames.Rim(frame, rim));
        var groove = box.Inset(rim);
        var look = Frames.Recess(color) with { Tone = -0.2f, Slope = -0.14f, Sunk = groove.Height * 0.55f, Outline = 1.2f };
        canvas.Solid(Shapes.Box(groove, groove.Height / 2), look);
    }

    static void DrawFill(SKCanvas canvas, Vector2 size, Ramp color, bool hasStripes)
    {
        const float outline = 0.8f;
        var height = size.Y;
        using var body = Shapes.Box(SKRect.Create(size.X, height).Inset(outline), height / 2);
        canvas.Solid(body, new Look(color)
        {
            Bevel = height * 0.36f, Steep = 0.8f, Slope = 0.16f, Gloss = 0.24f, GlossInset = height * 0.08f, Bounce = 0.7f,
            Outline = outline, Shadow = 0,
        });
        if (!hasStripes)
            return;
        using var clip = canvas.Clipped(body);
        var (width, slant) = (height * 0.5f, height * 0.6f);
        // At a height of 36 a stripe is 18 wide, leans 21.6 to the right on its way up, and the
        // next one follows after 39.6. The start at -36 puts the first one's top between -14.4 and
        // 3.6, so the left end is not left bare; the clip cuts what overruns the body.
        for (var x = -height; x < size.X; x += width + slant)
        {
            using var stripe = Shapes.Polygon(new(x, height), new(x + width, height), new(x + width + slant, 0), new(x + slant, 0));
            canvas.Fill(stripe, Skia.Color(color[0.85f]).WithAlpha(70));
        }
    }
}
