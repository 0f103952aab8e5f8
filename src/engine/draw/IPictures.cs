using System.Buffers.Binary;

namespace Engine;

/// <summary>Reads picture files.</summary>
public interface IPictures
{
    /// <summary>The picture, or null when the bytes are not a picture or are truncated.</summary>
    Texture Read(ReadOnlySpan<byte> file);

    /// <summary>Decodes a picture of that size into an existing buffer; false when the bytes are no such picture.</summary>
    bool ReadInto(ReadOnlySpan<byte> file, int width, int height, Span<byte> pixels);

    /// <summary>The picture as a PNG file.</summary>
    byte[] Write(Texture texture);
}

/// <summary>The stand-in without a window: reads the size from the header of a PNG, WebP or JPEG, and no pixels.</summary>
public sealed class PictureHeads : IPictures
{
    public Texture Read(ReadOnlySpan<byte> file)
    {
        if (file.Length >= 24 && file[0] == 0x89 && file[1..4].SequenceEqual("PNG"u8))
            return Sized(BinaryPrimitives.ReadInt32BigEndian(file[16..]), BinaryPrimitives.ReadInt32BigEndian(file[20..]));
        if (file.Length >= 30 && file[8..12].SequenceEqual("WEBP"u8))
            return OfWebP(file[12..]);
        return file is [0xFF, 0xD8, ..] ? OfJpeg(file) : null;
    }

    public bool ReadInto(ReadOnlySpan<byte> file, int width, int height, Span<byte> pixels) => false;

    public byte[] Write(Texture texture) => throw new NotSupportedException("Pictures are written only where a window can be");

    /// <summary>The size stands in the first start-of-frame segment. Each segment begins with 0xFF, its marker and its length.</summary>
    static Texture OfJpeg(ReadOnlySpan<byte> file)
    {
        for (var at = 2; at + 9 < file.Length && file[at] == 0xFF; at += 2 + Read16(file[(at + 2)..]))
            if (IsStartOfFrame(file[at + 1]))
                return Sized(Read16(file[(at + 7)..]), Read16(file[(at + 5)..]));
        return null;

        static bool IsStartOfFrame(byte marker) => marker is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC);
        static int Read16(ReadOnlySpan<byte> at) => BinaryPrimitives.ReadUInt16BigEndian(at);
    }

    /// <summary>An opaque picture begins with its frame ("VP8 "), one with transparency with an extended header ("VP8X").</summary>
    static Texture OfWebP(ReadOnlySpan<byte> chunk)
    {
        if (chunk.StartsWith("VP8X"u8))
            return Sized(1 + Read24(chunk[12..]), 1 + Read24(chunk[15..]));
        if (chunk.StartsWith("VP8 "u8))
            return Sized(Read14(chunk[14..]), Read14(chunk[16..]));
        return null;

        static int Read24(ReadOnlySpan<byte> at) => at[0] | at[1] << 8 | at[2] << 16;
        static int Read14(ReadOnlySpan<byte> at) => BinaryPrimitives.ReadUInt16LittleEndian(at) & 0x3FFF;
    }

    static Texture Sized(int width, int height) => width > 0 && height > 0 ? new Texture(width, height) : null;
}

/// <summary>The services that need native libraries. Without a window they are stand-ins.</summary>
public static class Platform
{
    public static IGlyphs Glyphs { get; set; } = new PlainGlyphs();
    public static IPictures Pictures { get; set; } = new PictureHeads();
    public static ISoundDevice Sound { get; set; } = new Silence();
}
