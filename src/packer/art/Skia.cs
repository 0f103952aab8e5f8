using Engine;
using SkiaSharp;

namespace Packer;

/// <summary>Between our kinds and Skia's.</summary>
static class Skia
{
    public static SKColor Color(Color c) => new((byte)(c.R * 255 + 0.5f), (byte)(c.G * 255 + 0.5f), (byte)(c.B * 255 + 0.5f), (byte)(c.A * 255 + 0.5f));

    /// <summary>The picture as premultiplied pixels.</summary>
    public static SKBitmap Raster(Picture picture, float scale)
    {
        var bitmap = new SKBitmap(new SKImageInfo(
            Math.Max(1, (int)MathF.Ceiling(picture.Width * scale)), Math.Max(1, (int)MathF.Ceiling(picture.Height * scale)), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(scale);
        canvas.ClipRect(new SKRect(0, 0, picture.Width, picture.Height));
        picture.Draw(canvas);
        return bitmap;
    }

    /// <summary>Laid on its right side.</summary>
    public static SKBitmap Turn(SKBitmap upright)
    {
        var lying = new SKBitmap(upright.Info.WithSize(upright.Height, upright.Width));
        using var canvas = new SKCanvas(lying);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(upright.Height, 0);
        canvas.RotateDegrees(90);
        canvas.DrawBitmap(upright, 0, 0, SKSamplingOptions.Default);
        return lying;
    }

    /// <summary>A picture file as premultiplied pixels.</summary>
    public static SKBitmap Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        var bitmap = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        codec.GetPixels(bitmap.Info, bitmap.GetPixels());
        return bitmap;
    }

    public static byte[] WebP(SKBitmap bitmap, int quality)
    {
        using var pixels = bitmap.PeekPixels();
        using var file = pixels.Encode(new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossy, quality));
        return file.ToArray();
    }

    public static byte[] Jpeg(SKBitmap bitmap)
    {
        using var file = bitmap.Encode(SKEncodedImageFormat.Jpeg, 92);
        return file.ToArray();
    }

    public static byte[] Png(SKBitmap bitmap)
    {
        using var pixels = bitmap.PeekPixels();
        using var file = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 5));
        return file.ToArray();
    }
}
