using System.Buffers.Binary;

namespace Engine;

/// <summary>Reads picture files.</summary>
public interface IPictures
{
    /// <summary>The picture, or null when the bytes are none or break off.</summary>
    Texture Read(ReadOnlySpan<byte> file);

    /// <summary>Unpacks a picture of that size into pixels that are there; false when the bytes are no such picture.</summary>
    bool ReadInto(ReadOnlySpan<byte> file, int width, int height, byte[] pixels);

    /// <summary>The picture as a PNG file.</summary>
    byte[] Write(Texture texture);
}

/// <summary>Stands in where no window is: the size from the head of a PNG, WebP or JPEG, no pixels.</summary>
public sealed class PictureHeads : IPictures
{
    public Texture Read(ReadOnlySpan<byte> file)
    {
        if (file.Length >= 24 && file[0] == 0x89 && file[1..4].SequenceEqual("PNG"u8))
            return Sized(BinaryPrimitives.ReadInt32BigEndian(file[16..]), BinaryPrimitives.ReadInt32BigEndian(file[20..]));
        if (file.Length >= 30 && file[8..12].SequenceEqual("WEBP"u8))
            return OfWebP(file[12..]);
        if (file.Length < 4 || file[0] != 0xFF || file[1] != 0xD8)
            return null;
        for (var at = 2; at + 9 < file.Length && file[at] == 0xFF; at += 2 + BinaryPrimitives.ReadUInt16BigEndian(file[(at + 2)..]))
            if (file[at + 1] is >= 0xC0 and <= 0xCF and not 0xC4 and not 0xC8 and not 0xCC)
                return Sized(BinaryPrimitives.ReadUInt16BigEndian(file[(at + 7)..]), BinaryPrimitives.ReadUInt16BigEndian(file[(at + 5)..]));
        return null;
    }

    public bool ReadInto(ReadOnlySpan<byte> file, int width, int height, byte[] pixels) => false;

    public byte[] Write(Texture texture) => throw new NotSupportedException("Pictures are written only where a window can be");

    /// <summary>An opaque picture begins with its frame ("VP8 "), one with transparency with an extended head ("VP8X").</summary>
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

/// <summary>What a window brings and tests do without.</summary>
public static class Platform
{
    public static IGlyphs Glyphs { get; set; } = new PlainGlyphs();
    public static IPictures Pictures { get; set; } = new PictureHeads();
    public static ISoundDevice Sound { get; set; } = new Silence();
}
