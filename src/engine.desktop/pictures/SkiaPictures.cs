using System.Runtime.InteropServices;
using SkiaSharp;

namespace Engine.Desktop;

/// <summary>Reads PNG, JPEG, WebP and what else Skia knows; writes PNG.</summary>
public sealed class SkiaPictures : IPictures
{
    /// <summary>The limit of graphics cards; a damaged header may name any size.</summary>
    const int LargestSide = 16384;

    public Texture Read(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || Math.Max(codec.Info.Width, codec.Info.Height) > LargestSide)
            return null;
        var info = Layout(codec.Info.Width, codec.Info.Height);
        var pixels = new byte[info.BytesSize];
        // A truncated file would decode with a grey remainder, which is worse than no picture.
        return codec.GetPixels(info, pixels) == SKCodecResult.Success ? new Texture(info.Width, info.Height, pixels) : null;
    }

    public unsafe bool ReadInto(ReadOnlySpan<byte> file, int width, int height, Span<byte> pixels)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        var layout = Layout(width, height);
        if (codec == null || codec.Info.Size != layout.Size || pixels.Length < layout.BytesSize)
            return false;
        fixed (byte* start = pixels)
            return codec.GetPixels(layout, (nint)start) == SKCodecResult.Success;
    }

    public byte[] Write(Texture texture)
    {
        var held = GCHandle.Alloc(texture.Pixels, GCHandleType.Pinned);
        try
        {
            using var picture = new SKPixmap(Layout(texture.Width, texture.Height), held.AddrOfPinnedObject());
            using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
            return file.ToArray();
        }
        finally
        {
            held.Free();
        }
    }

    static SKImageInfo Layout(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
}
