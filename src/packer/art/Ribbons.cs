using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Ribbons
{
    /// <summary>A title ribbon with folded tails; its middle stretches. size, color, trim (a metal, or "none").</summary>
    [Painter]
    public static Picture Ribbon(Node of)
    {
        var size = of.Vector2("size", new Vector2(420, 90));
        var color = of.Ramp("color", "red");
        var trim = of.Text("trim", "gold") == "none" ? null : of.Ramp("trim", "gold");
        return new Picture(size.X, size.Y, canvas => Draw(canvas, size, color, trim)) { Border = new Vector4(size.Y * 0.95f, 0, size.Y * 0.95f, 0) };
    }

    static void Draw(SKCanvas canvas, Vector2 size, Ramp color, Ramp trim)
    {
        float h = size.Y - 8, band = h * 0.76f, fall = h - band, tail = h * 0.62f, fold = h * 0.26f, w = size.X;
        var cloth = new Look(color) { Bevel = 3, Slope = 0.2f, Outline = 2.2f, Drop = 3, Blur = 4, Shine = 0.2f, Bounce = 0.2f };
        foreach (var left in (bool[])[true, false])
        {
            float X(float x) => left ? x : w - x;
            canvas.Solid(Shapes.Polygon(new(X(3), fall + 2), new(X(tail + fold), fall + 2), new(X(tail + fold), h), new(X(3), h), new(X(tail * 0.42f), fall + band / 2 + 2)),
                cloth with { Tone = -0.1f });
            canvas.Solid(Shapes.Polygon(new(X(tail), band), new(X(tail + fold), band), new(X(tail + fold), h)), cloth with { Tone = -0.32f, Shadow = 0 });
        }
        var front = Shapes.Box(tail, 3, w - 2 * tail, band, 3);
        canvas.Solid(front, cloth with { Bevel = band * 0.3f, Steep = 0.45f, Gloss = 0.1f, GlossInset = band * 0.12f });
        if (trim == null)
            return;
        foreach (var y in (float[])[3 + band * 0.1f, 3 + band * 0.9f - 3.5f])
            canvas.Solid(Shapes.Box(tail + 1, y, w - 2 * tail - 2, 3.5f), new Look(trim) { Metal = 1, Bevel = 1.7f, Outline = 0.8f, Shadow = 0.3f, Drop = 1, Blur = 1.5f });
    }
}
