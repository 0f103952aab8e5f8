using static System.Buffers.Binary.BinaryPrimitives;

namespace Engine;

/// <summary>The header of a WAV file: its format, and where its samples lie.</summary>
public readonly record struct WaveHead(int Channels, int Rate, int Bits, int Start, int Size)
{
    public float Length => Size / (Rate * Channels * (Bits / 8f));

    /// <summary>Reads the header. False for a file of another kind or with an unsupported format.</summary>
    public static bool TryRead(ReadOnlySpan<byte> file, out WaveHead head)
    {
        head = default;
        if (!file.StartsWith("RIFF"u8))
            return false;
        const int riffHeader = 12, chunkHeader = 8, formatChunk = 24;
        int channels = 0, rate = 0, bits = 0;
        for (long at = riffHeader; at + chunkHeader <= file.Length;)
        {
            var chunk = file[(int)at..];
            var size = ReadUInt32LittleEndian(chunk[4..]);
            if (chunk.StartsWith("fmt "u8) && chunk.Length >= formatChunk)
            {
                channels = ReadUInt16LittleEndian(chunk[10..]);
                rate = ReadInt32LittleEndian(chunk[12..]);
                bits = ReadUInt16LittleEndian(chunk[22..]);
            }
            else if (chunk.StartsWith("data"u8))
            {
                // A truncated file plays as far as it goes.
                head = new WaveHead(channels, rate, bits, (int)at + chunkHeader, (int)Math.Min(size, chunk.Length - chunkHeader));
            }
            // Chunks are padded to an even size.
            at += chunkHeader + size + (size & 1);
        }
        return head.Channels is 1 or 2 && head.Rate > 0 && head.Bits is 8 or 16 or 32;
    }
}
