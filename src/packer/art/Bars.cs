using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Bars
{
    /// <summary>
    /// A progress bar's two halves: part="track" is the sunk groove in its frame, part="fill" the glowing bar that lies in it.
    /// size, color, frame (a metal), stripes.
    /// </summary>
    [Painter]
    public static Picture Bar(Node of)
    {
        var size = of.Vector2("size", new Vector2(300, 36));
        var fill = of.Text("part", "track") == "fill";
        var color = of.Ramp("color", fill ? "green" : "navy");
        var frame = of.Ramp("frame", "gold");
        var stripes = of.Bool("stripes");
        return new Picture(size.X, size.Y, canvas =>
        {
            if (fill)
                Fill(canvas, size, color, stripes);
            else
                Track(canvas, size, color, frame);
        })
        { Border = new Vector4(size.Y / 2, 0, size.Y / 2, 0) };
    }

    static void Track(SKCanvas canvas, Vector2 size, Ramp color, Ramp frame)
    {
        float x = 3, y = 3, w = size.X - 6, h = size.Y - 8, rim = Math.Min(4, h * 0.14f);
        canvas.Solid(Shapes.Box(x, y, w, h, h / 2), new Look(frame) { Metal = 1, Bevel = rim, Slope = 0.3f, Outline = 2, Drop = 2, Blur = 3 });
        (x, y, w, h) = (x + rim, y + rim, w - 2 * rim, h - 2 * rim);
        canvas.Solid(Shapes.Box(x, y, w, h, h / 2), new Look(color) { Edge = Edge.Flat, Tone = -0.2f, Slope = -0.14f, Sunk = h * 0.55f, Outline = 1.2f, Shadow = 0 });
    }

    static void Fill(SKCanvas canvas, Vector2 size, Ramp color, bool stripes)
    {
        var h = size.Y;
        var body = Shapes.Box(0.8f, 0.8f, size.X - 1.6f, h - 1.6f, h / 2);
        canvas.Solid(body, new Look(color) { Bevel = h * 0.36f, Steep = 0.8f, Slope = 0.16f, Gloss = 0.24f, GlossInset = h * 0.08f, Outline = 0.8f, Shadow = 0, Bounce = 0.7f });
        if (!stripes)
            return;
        canvas.Save();
        canvas.ClipPath(body, SKClipOperation.Intersect, true);
        using var paint = new SKPaint { IsAntialias = true, Color = Skia.Color(color[0.85f]).WithAlpha(70) };
        for (var x = -h; x < size.X; x += h * 1.1f)
            canvas.DrawPath(Shapes.Polygon(new(x, h), new(x + h * 0.5f, h), new(x + h * 1.1f, 0), new(x + h * 0.6f, 0)), paint);
        canvas.Restore();
    }
}
