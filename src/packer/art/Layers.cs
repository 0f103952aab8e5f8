using System.Numerics;
using Engine;
using SkiaSharp;

namespace Packer.Art;

static class Layers
{
    /// <summary>
    /// Pictures upon each other: each element inside is a painter's, with its middle at="x,y" (that of the whole unless told),
    /// turn="degrees", clockwise, and corner="radius" to round it off.
    /// size, border, and lying="true" to turn the whole by a quarter to the right.
    /// </summary>
    [Painter]
    public static Picture Pile(Node of)
    {
        var size = of.Vector2("size", new Vector2(100));
        var draw = Inside(of, size / 2);
        var lying = of.Bool("lying");
        return new Picture(lying ? size.Y : size.X, lying ? size.X : size.Y, canvas =>
        {
            if (lying)
                canvas.Concat(SKMatrix.CreateRotationDegrees(90).PostConcat(SKMatrix.CreateTranslation(size.Y, 0)));
            draw(canvas);
        })
        { Border = of.Floats("border") is { Length: 4 } border ? new Vector4(border) : default };
    }

    /// <summary>Draws all that stands inside an element.</summary>
    public static Action<SKCanvas> Inside(Node of, Vector2 middle)
    {
        var pictures = of.Children.ConvertAll(Painters.Paint);
        return canvas =>
        {
            foreach (var (layer, picture) in of.Children.Zip(pictures))
            {
                var at = layer.Vector2("at", middle);
                using var placed = canvas.Placed(at.X, at.Y, turn: layer.Float("turn"));
                canvas.Translate(-picture.Width / 2, -picture.Height / 2);
                using var clip = canvas.Clipped(Shapes.Box(0, 0, picture.Width, picture.Height, layer.Float("corner")));
                picture.Draw(canvas);
            }
        };
    }
}
