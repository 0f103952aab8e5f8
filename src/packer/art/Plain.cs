using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer;

/// <summary>Single-coloured shapes, for what needs no art: shades, bars, masks.</summary>
static class Plain
{
    /// <summary>size, color, radius of the corners; stretches between them.</summary>
    [Painter]
    public static Picture Box(Node of)
    {
        var size = of.Vector2("size", new Vector2(16));
        var radius = of.Float("radius");
        var color = Skia.Color(of.Color("color", Color.White));
        return new Picture(size.X, size.Y, canvas =>
        {
            using var paint = new SKPaint { Color = color, IsAntialias = true };
            canvas.DrawRoundRect(0, 0, size.X, size.Y, radius, radius, paint);
        })
        { Border = new Vector4(radius) };
    }
}
