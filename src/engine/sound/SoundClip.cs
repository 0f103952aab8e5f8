using static System.Buffers.Binary.BinaryPrimitives;

namespace Engine;

/// <summary>A sound file, WAV or Ogg Vorbis, and how long it lasts.</summary>
public sealed class SoundClip : Asset
{
    public SoundClip(byte[] file)
    {
        File = file;
        Length = WaveHead.TryRead(file, out var wave) ? wave.Length : OfVorbis(file);
    }

    /// <summary>A clip without sound.</summary>
    public SoundClip(float length)
    {
        File = [];
        Length = length;
    }

    public byte[] File { get; }

    /// <summary>In seconds; 0 for a file that is neither kind.</summary>
    public float Length { get; }

    /// <summary>The last page tells the number of samples, the first packet how many make a second.</summary>
    static float OfVorbis(ReadOnlySpan<byte> file)
    {
        var head = file.IndexOf("\u0001vorbis"u8);
        var last = file.LastIndexOf("OggS"u8);
        if (head < 0 || head + 16 > file.Length || last < 0 || last + 14 > file.Length)
            return 0;
        var rate = ReadUInt32LittleEndian(file[(head + 12)..]);
        return rate == 0 ? 0 : Math.Max(0, ReadInt64LittleEndian(file[(last + 6)..])) / (float)rate;
    }
}
