using Engine;
using SkiaSharp;

namespace Packer;

/// <summary>Conversions to Skia's types, and picture files.</summary>
static class Skia
{
    const int JpegQuality = 92, PngCompression = 5, FastPngCompression = 1;

    public static SKColor Color(Color c) => new(ToByte(c.R), ToByte(c.G), ToByte(c.B), ToByte(c.A));

    /// <summary>A bitmap in premultiplied RGBA. Its pixels are not cleared.</summary>
    public static SKBitmap Bitmap(int width, int height) => new(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));

    /// <summary>Shares the bitmap's pixels, which cannot be changed afterwards. Skia would copy those of a mutable one.</summary>
    public static SKImage ImageOf(SKBitmap bitmap)
    {
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>The size in whole pixels: rounded up, and at least 1.</summary>
    public static (int Width, int Height) PixelsOf(float width, float height) =>
        (Math.Max(1, (int)MathF.Ceiling(width)), Math.Max(1, (int)MathF.Ceiling(height)));

    public static SKBitmap Raster(Picture picture, float scale)
    {
        var (width, height) = PixelsOf(picture.Width * scale, picture.Height * scale);
        var bitmap = Bitmap(width, height);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.Scale(scale);
        canvas.ClipRect(new SKRect(0, 0, picture.Width, picture.Height));
        picture.Draw(canvas);
        return bitmap;
    }

    /// <summary>Turns a picture clockwise by 90 degrees.</summary>
    public static SKBitmap Turn(SKBitmap upright)
    {
        var turned = new SKBitmap(upright.Info.WithSize(upright.Height, upright.Width));
        using var canvas = new SKCanvas(turned);
        canvas.Clear(SKColors.Transparent);
        canvas.Translate(upright.Height, 0);
        canvas.RotateDegrees(90);
        canvas.DrawBitmap(upright, 0, 0, SKSamplingOptions.Default);
        return turned;
    }

    public static SKBitmap Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        var bitmap = Bitmap(codec.Info.Width, codec.Info.Height);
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
        using var file = bitmap.Encode(SKEncodedImageFormat.Jpeg, JpegQuality);
        return file.ToArray();
    }

    /// <param name="fast">A somewhat larger file in less time, for those that mostly stay in the cache.</param>
    public static byte[] Png(SKBitmap bitmap, bool fast = false)
    {
        using var pixels = bitmap.PeekPixels();
        using var file = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, fast ? FastPngCompression : PngCompression));
        return file.ToArray();
    }

    static byte ToByte(float channel) => (byte)(channel * 255 + 0.5f);
}
