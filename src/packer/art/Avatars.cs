using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Avatars
{
    /// <summary>
    /// A player's face, filled to the edges so that any mask fits: a drawing in a box of 100, usually copy="face-1" to "face-28".
    /// size, back (the colour of the sunburst behind it, or "none"), round (cut to a disc).
    /// </summary>
    [Painter]
    public static Picture Avatar(Node of)
    {
        var size = of.Float("size", 128);
        var back = of.RampOrNone("back", "none");
        return new Picture(size, size, canvas =>
        {
            canvas.Scale(size / 100);
            using var clip = of.Bool("round") ? canvas.Clipped(Shapes.Circle(50, 50, 49.5f)) : null;
            if (back != null)
                canvas.FillPixels(SKRect.Create(100, 100), (x, y) => back[Sunburst(x - 50, y - 44)]);
            new DrawingBrush(canvas, of).DrawChildren(of);
        });
    }

    /// <summary>The brightness of the sunburst, at an offset from its centre.</summary>
    static float Sunburst(float dx, float dy)
    {
        const int rays = 8;
        const float falloff = 17000;
        var isOnRay = MathF.Cos(MathF.Atan2(dy, dx) * rays) > 0;
        return 0.58f + (isOnRay ? 0.035f : -0.02f) - (dx * dx + dy * dy) / falloff;
    }
}
