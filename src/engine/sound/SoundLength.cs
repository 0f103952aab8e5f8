using static System.Buffers.Binary.BinaryPrimitives;

namespace Engine;

/// <summary>Reads from the heads of a sound file how long it lasts.</summary>
static class SoundLength
{
    public static float Of(ReadOnlySpan<byte> file)
    {
        if (file.StartsWith("RIFF"u8))
            return OfWave(file);
        return file.StartsWith("OggS"u8) ? OfVorbis(file) : 0;
    }

    static float OfWave(ReadOnlySpan<byte> file)
    {
        var bytesPerSecond = 0u;
        for (var at = 12L; at + 8 <= file.Length;)
        {
            var chunk = file[(int)at..];
            var size = ReadUInt32LittleEndian(chunk[4..]);
            if (chunk.StartsWith("fmt "u8) && chunk.Length >= 20)
                bytesPerSecond = ReadUInt32LittleEndian(chunk[16..]);
            else if (chunk.StartsWith("data"u8))
                return bytesPerSecond == 0 ? 0 : Math.Min(size, chunk.Length - 8) / (float)bytesPerSecond;
            at += 8 + size + (size & 1);
        }
        return 0;
    }

    /// <summary>The last page tells the number of samples, the first packet how many make a second.</summary>
    static float OfVorbis(ReadOnlySpan<byte> file)
    {
        var head = file.IndexOf("\u0001vorbis"u8);
        var last = file.LastIndexOf("OggS"u8);
        if (head < 0 || head + 16 > file.Length || last + 14 > file.Length)
            return 0;
        var rate = ReadUInt32LittleEndian(file[(head + 12)..]);
        return rate == 0 ? 0 : Math.Max(0, ReadInt64LittleEndian(file[(last + 6)..])) / (float)rate;
    }
}
