using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

/// <summary>Pictures that darken or mask others.</summary>
static class Shades
{
    /// <summary>Dark towards the edges, to be stretched over a whole screen. size, color, strength.</summary>
    [Painter]
    public static Picture Vignette(Node of)
    {
        const float toCorner = 1.414f, clearUpTo = 0.42f, darkFrom = 1.02f;
        var size = of.Vector2("size", new Vector2(320, 180));
        var color = of.Color("color", new Color(0.03f, 0, 0.08f));
        var strength = of.Float("strength", 0.85f);
        return Pixels.Centred(size, at => color.WithOpacity(Pixels.SmoothStep(clearUpTo, darkFrom, at.Length() / toCorner) * strength));
    }

    /// <summary>A soft shadow to lie under things. size, color, strength; square="true" stretches between its soft edges.</summary>
    [Painter]
    public static Picture Shade(Node of)
    {
        var size = of.Vector2("size", new Vector2(128, 40));
        var color = of.Color("color", new Color(0.02f, 0, 0.06f));
        var strength = of.Float("strength", 0.55f);
        if (!of.Bool("square"))
            return Pixels.Centred(size, at => color.WithOpacity(Pixels.SmoothStep(1, 0.15f, at.Length()) * strength));
        var soft = of.Float("soft", 20);
        return Pixels.Computed(size, ColorAt) with { Border = new Vector4(soft + 1) };

        Color ColorAt(float x, float y)
        {
            var toEdge = Vector2.Min(new Vector2(x, y), size - new Vector2(x, y));
            var intoFade = Vector2.Max(Vector2.Zero, new Vector2(soft) - toEdge).Length();
            return color.WithOpacity(Pixels.SmoothStep(1, 0, intoFade / soft) * strength);
        }
    }

    /// <summary>White shapes for masks: kind (round, box, fade-x, fade-y); size, radius, soft (width of the fading edge).</summary>
    [Painter]
    public static Picture Mask(Node of)
    {
        var size = of.Vector2("size", new Vector2(128));
        var soft = of.Float("soft", 24);
        var radius = of.Float("radius", 24);
        return of.Text("kind", "round") switch
        {
            "round" => Filled(Shapes.Oval(size.X / 2, size.Y / 2, size.X / 2 - 0.5f, size.Y / 2 - 0.5f)),
            "box" => Filled(Shapes.Box(0.5f, 0.5f, size.X - 1, size.Y - 1, radius)) with { Border = new Vector4(radius + 1) },
            "fade-x" => Pixels.Computed(size, (x, _) => Fading(x, size.X)) with { Border = new Vector4(soft, 0, soft, 0) },
            "fade-y" => Pixels.Computed(size, (_, y) => Fading(y, size.Y)) with { Border = new Vector4(0, soft, 0, soft) },
            _ => throw of.Wrong("kind", "one of round, box, fade-x, fade-y"),
        };

        Picture Filled(SKPath path) => new(size.X, size.Y, canvas => canvas.Fill(path, SKColors.White));

        Color Fading(float at, float length) => Color.White.WithOpacity(Pixels.SmoothStep(0, soft, Math.Min(at, length - at)));
    }
}
