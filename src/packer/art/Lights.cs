/*
 * Turns picture elements into light that fades out to transparent. Glow and Lamps both draw
 * through the canvas extension Glow, which builds a radial gradient, while Halo computes each
 * pixel from its distance to a box. The painters read their attributes first, and the drawing
 * closures then work from those captured values.
 */
using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Soft glows, for additive blending.</summary>
static class Lights
{
    /// <summary>A round glow. size, color, core (part that is fully bright), fall (higher fades sooner).</summary>
    [Painter]
    public static Picture Glow(Node of)
    {
        var size = of.Vector2("size", new Vector2(128));
        var color = of.Ramp("color", "yellow");
        float core = of.Float("core", 0.05f), fall = of.Float("fall", 2.2f);
        return new Picture(size.X, size.Y, canvas =>
        {
            // A unit circle in scaled space becomes an ellipse that fills the picture when its
            // sides differ.
            canvas.Scale(size.X / 2, size.Y / 2);
            canvas.Glow(1, 1, 1, color, core, fall);
        });
    }

    /// <summary>Light around a box; stretches. size, color, radius, line (its bright core), soft (how far it reaches).</summary>
    [Painter]
    public static Picture Halo(Node of)
    {
        var size = of.Vector2("size", new Vector2(120));
        var color = of.Ramp("color", "yellow");
        float radius = of.Float("radius", 16), soft = of.Float("soft", 22), line = of.Float("line", 3);
        return Pixels.Computed(size, ColorAt) with { Border = new Vector4(soft + radius + 1) };

        Color ColorAt(float x, float y)
        {
            // The box is pulled in by soft on each side, so that the light has all but faded at
            // the picture's edge.
            var distance = Shapes.DistanceToRoundBox(new Vector2(x, y) - size / 2, size / 2 - new Vector2(soft), radius);
            var light = Math.Clamp(1 - (Math.Abs(distance) - line / 2) / soft, 0, 1);
            return color[0.5f + 0.5f * MathF.Pow(light, 6)].WithOpacity(MathF.Pow(light, 2.6f));
        }
    }

    /// <summary>Small lamps on a golden ring. size, radius, count, glow (the size of each), color.</summary>
    [Painter]
    public static Picture Lamps(Node of)
    {
        var size = of.Vector2("size", new Vector2(300));
        float radius = of.Float("radius", Math.Min(size.X, size.Y) * 0.4f), glow = of.Float("glow", 24);
        var count = of.Int("count", 24);
        var color = of.Ramp("color", "yellow");
        return new Picture(size.X, size.Y, canvas =>
        {
            using var ring = Paints.Stroke(Skia.Color(color[0.6f]).WithAlpha(150), width: glow * 0.16f);
            canvas.DrawCircle(size.X / 2, size.Y / 2, radius, ring);
            for (var i = 0; i < count; i++)
            {
                var at = Shapes.OnCircle(size.X / 2, size.Y / 2, radius, i * 360f / count);
                canvas.Glow(at.X, at.Y, glow / 2, color, 0.12f);
            }
        });
    }

    /// <summary>A radial gradient from white over the colour to transparent.</summary>
    public static void Glow(
        this SKCanvas canvas, float x, float y, float r, Ramp color, float core = 0.05f, float fall = 2.2f, float strength = 1)
    {
        // A gradient blends evenly between its stops, so the curved fall is sampled at 25 of them.
        const int steps = 24;
        var colors = new SKColor[steps + 1];
        var at = new float[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var t = at[i] = i / (float)steps;
            // Stays 1 up to core, which must be below 1 because of the division. Halfway out with
            // the defaults, left is 0.5 / 0.95 = 0.53 and alpha 0.53^2.2 = 0.24.
            var left = Math.Clamp((1 - t) / (1 - core), 0, 1);
            var alpha = MathF.Pow(left, fall) * strength;
            // The cast to byte does not clamp, so strength has to stay within 0 to 1.
            colors[i] = Skia.Color(color[0.5f + 0.5f * MathF.Pow(left, 3)]).WithAlpha((byte)(alpha * 255 + 0.5f));
        }
        using var paint = Paints.Radial(new(x, y), r, colors, at);
        canvas.DrawCircle(x, y, r, paint);
    }

    /// <summary>A glint with four rays.</summary>
    public static void Sparkle(this SKCanvas canvas, float x, float y, float r, SKColor color)
    {
        using var soft = Paints.Radial(new(x, y), r * 0.6f, Paints.Fading(color, 1, [170, 0]));
        canvas.DrawCircle(x, y, r * 0.6f, soft);
        using var path = Shapes.Build(b =>
        {
            // Each curve has the centre as its control point, which bends the sides inwards and
            // leaves four thin rays.
            b.MoveTo(x, y - r);
            b.QuadTo(x, y, x + r, y);
            b.QuadTo(x, y, x, y + r);
            b.QuadTo(x, y, x - r, y);
            b.QuadTo(x, y, x, y - r);
        });
        canvas.Fill(path, color);
    }
}
