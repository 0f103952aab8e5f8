using System.Buffers.Binary;
using System.IO.Compression;

public static partial class CommonMethod
{
    /// <summary>The size limit of a decompressed block. All blocks that players exchange are smaller.</summary>
    const int LargestBlock = 16 * 1024 * 1024;

    const int ExtraFlags = 8, OperatingSystem = 9;
    const byte Unix = 3;

    // GZipStream writes nothing at all for empty input.
    static readonly byte[] emptyBlock = [0x1F, 0x8B, 8, 0, 0, 0, 0, 0, 0, 3, 3, 0, 0, 0, 0, 0, 0, 0, 0, 0];

    /// <summary>One gzip member, with the same header on every operating system.</summary>
    public static byte[] CompressBytes(byte[] bytes)
    {
        if (bytes.Length == 0)
            return [.. emptyBlock];
        using var packed = new MemoryStream();
        using (var gzip = new GZipStream(packed, CompressionLevel.Optimal, true))
            gzip.Write(bytes);
        var block = packed.ToArray();
        block[ExtraFlags] = 0;
        block[OperatingSystem] = Unix;
        return block;
    }

    /// <summary>Decompresses a block; null, with an error in the log, when it is corrupt or declares more than the size limit.</summary>
    public static byte[] DecompressBytes(byte[] bytes)
    {
        try
        {
            var length = BinaryPrimitives.ReadUInt32LittleEndian(bytes.AsSpan()[^4..]);
            if (length > LargestBlock)
                throw new InvalidDataException($"a block of {length} bytes");
            using var gzip = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
            var data = new byte[length];
            gzip.ReadExactly(data);
            // Reading to the end of the stream also verifies the checksum.
            if (gzip.ReadByte() >= 0)
                throw new InvalidDataException("more bytes than the block says");
            return data;
        }
        catch (Exception e) when (e is InvalidDataException or EndOfStreamException or ArgumentOutOfRangeException)
        {
            Log.Error($"Packed block dropped: {e.Message}");
            return null;
        }
    }
}
