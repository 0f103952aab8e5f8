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
        var trim = of.RampOrNone("trim", "gold");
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

    /// <summary>The name plate at the top of a panel, with a stone at each end; its middle stretches. size, color, frame, stone (a colour, or "none").</summary>
    [Painter]
    public static Picture Header(Node of)
    {
        var size = of.Vector2("size", new Vector2(360, 86));
        Ramp color = of.Ramp("color", "red"), frame = of.Ramp("frame", "gold");
        var stone = of.RampOrNone("stone", "cyan");
        return new Picture(size.X, size.Y, canvas =>
        {
            float w = size.X, h = size.Y - 8, k = h / 78;
            SKPath Plate(float inset) => Shapes.Build(b =>
            {
                float l = 6 + inset * 1.5f, r = w - l, t = 4 + inset, low = h - inset, notch = 26 * k, middle = (t + low) / 2;
                b.MoveTo(l + notch, t);
                b.LineTo(r - notch, t);
                b.QuadTo(r - notch * 0.7f, middle - 8 * k, r, middle);
                b.QuadTo(r - notch * 0.7f, middle + 8 * k, r - notch, low);
                b.LineTo(l + notch, low);
                b.QuadTo(l + notch * 0.7f, middle + 8 * k, l, middle);
                b.QuadTo(l + notch * 0.7f, middle - 8 * k, l + notch, t);
                b.Close();
            });
            canvas.Solid(Plate(0), new Look(frame) { Metal = 1, Bevel = 5 * k, Slope = 0.3f, Outline = 2.5f, Drop = 4, Blur = 5 });
            canvas.Solid(Plate(6.5f * k), new Look(color) { Bevel = 10 * k, Steep = 0.7f, Slope = 0.24f, Gloss = 0.14f, GlossInset = 3, Outline = 1.4f, Shadow = 0, Bounce = 0.5f });
            if (stone == null)
                return;
            foreach (var x in (float[])[24 * k, w - 24 * k])
            {
                canvas.Solid(Shapes.Circle(x, h / 2 + 2, 13 * k), new Look(frame) { Metal = 1, Bevel = 4 * k, Outline = 2, Drop = 2, Blur = 3 });
                canvas.Save();
                canvas.Translate(x - 10 * k, h / 2 + 2.4f - 10 * k);
                canvas.Scale(0.2f * k);
                Gems.Draw(canvas, Gems.Cut(new Node("Gem")), stone);
                canvas.Restore();
            }
        })
        { Border = new Vector4(size.Y * 0.62f, 0, size.Y * 0.62f, 0) };
    }
}
