/*
 * Turns a picture file into a Picture that the packer can draw like a painted one. File chooses a
 * loader by the path's ending; each loader returns the natural size and an action that draws at
 * that size, and File scales the canvas around that action to reach the wanted size. Loading
 * happens at once, so broken files fail here, while drawing happens later.
 */
using System.Numerics;
using Engine;
using SkiaSharp;
using Svg.Skia;

namespace Packer;

/// <summary>Pictures that were drawn elsewhere: SVG, and PNG where nothing else will do.</summary>
static class PictureFiles
{
    /// <summary>src (given by the packer for files that lie in the atlas's folder), size, border and pivot.</summary>
    [Painter]
    public static Picture File(Node of)
    {
        var path = of["src"] ?? throw of.Error($"there is no picture file '{of["name"]}'");
        var (width, height, draw) = path.EndsWith(".svg", StringComparison.OrdinalIgnoreCase) ? Svg(path, of) : Png(path, of);
        var size = of.Vector2("size", new Vector2(width, height));
        return new Picture(size.X, size.Y, canvas =>
        {
            // Scaling must come before drawing: a file of 400 by 200 with size 100 by 50 is drawn
            // under a scale of 0.25. Unequal ratios stretch the picture.
            canvas.Scale(size.X / width, size.Y / height);
            draw(canvas);
        })
        {
            // No numbers mean no border, one number serves all four sides, and two or three are an
            // error.
            Border = of.Floats("border") switch
            {
                [] => default,
                [var all] => new Vector4(all),
                { Length: 4 } sides => new Vector4(sides),
                _ => throw of.Wrong("border", "1 or 4 numbers"),
            },
            Pivot = of.Vector2("pivot", new Vector2(0.5f)),
        };
    }

    static (float Width, float Height, Action<SKCanvas> Draw) Svg(string path, Node of)
    {
        var svg = new SKSvg();
        SKPicture picture;
        try { picture = svg.Load(path); }
        catch (System.Xml.XmlException e) { throw new ContentException(of.File, e.LineNumber, e.Message); }
        // The library returns a size of one pixel for files that have none.
        if (picture == null || picture.CullRect is { Width: <= 1, Height: <= 1 })
            throw of.Error("this SVG has no size");
        // The drawing may start away from the origin; an area that begins at (10, 20) is moved by
        // (-10, -20), so that its corner lands at zero.
        var area = picture.CullRect;
        return (area.Width, area.Height, canvas => canvas.DrawPicture(picture, -area.Left, -area.Top));
    }

    static (float Width, float Height, Action<SKCanvas> Draw) Png(string path, Node of)
    {
        using var codec = SKCodec.Create(path) ?? throw of.Error("this is no picture, or it breaks off");
        // The bitmap is not disposed here, because the returned action still draws from it after
        // this method has ended; the codec is finished once the pixels are read.
        var bitmap = Skia.Bitmap(codec.Info.Width, codec.Info.Height);
        if (codec.GetPixels(bitmap.Info, bitmap.GetPixels()) != SKCodecResult.Success)
            throw of.Error("this is no picture, or it breaks off");
        return (bitmap.Width, bitmap.Height, canvas => canvas.DrawBitmap(bitmap, 0, 0, new SKSamplingOptions(SKCubicResampler.Mitchell)));
    }
}
