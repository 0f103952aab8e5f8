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
        var layers = of.Children.ConvertAll(layer => (Picture: Painters.Paint(layer), At: layer.Vector2("at", middle), Turn: layer.Float("turn"), Corner: layer.Float("corner")));
        return canvas =>
        {
            foreach (var (picture, at, turn, corner) in layers)
            {
                canvas.Save();
                canvas.Translate(at.X, at.Y);
                canvas.RotateDegrees(turn);
                canvas.Translate(-picture.Width / 2, -picture.Height / 2);
                canvas.ClipPath(Shapes.Box(0, 0, picture.Width, picture.Height, corner), SKClipOperation.Intersect, true);
                picture.Draw(canvas);
                canvas.Restore();
            }
        };
    }
}
