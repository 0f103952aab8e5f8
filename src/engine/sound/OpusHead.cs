using static System.Buffers.Binary.BinaryPrimitives;

namespace Engine;

/// <summary>
/// The head of a compressed sound: "OPUS", then channels, rate and the number of frames (samples of one channel) as 32-bit numbers.
/// Opus packets of one size follow, so that every place in the sound is found by multiplying.
/// </summary>
public readonly record struct OpusHead(int Channels, int Rate, int Frames)
{
    public const int Size = 16;

    /// <summary>The codec takes the samples for 48 kHz, whatever their rate is: a packet is what it counts as 20 ms.</summary>
    public const int CodecRate = 48000, FramesPerPacket = 960;

    /// <summary>Frames before the sound's first. The decoder needs them to settle, at the start as after a seek.</summary>
    public const int LeadIn = 8 * FramesPerPacket;

    public int PacketSize => 180 * Channels;

    public int Packets => (int)(((long)LeadIn + Frames + FramesPerPacket - 1) / FramesPerPacket);

    public float Length => Frames / (float)Rate;

    /// <summary>False for a file of another kind, or one that breaks off.</summary>
    public static bool TryRead(ReadOnlySpan<byte> file, out OpusHead head)
    {
        head = default;
        if (file.Length < Size || !file.StartsWith("OPUS"u8))
            return false;
        head = new OpusHead(ReadInt32LittleEndian(file[4..]), ReadInt32LittleEndian(file[8..]), ReadInt32LittleEndian(file[12..]));
        return head is { Channels: 1 or 2, Rate: > 0, Frames: >= 0 } && file.Length == Size + (long)head.Packets * head.PacketSize;
    }

    public void Write(Span<byte> file)
    {
        "OPUS"u8.CopyTo(file);
        WriteInt32LittleEndian(file[4..], Channels);
        WriteInt32LittleEndian(file[8..], Rate);
        WriteInt32LittleEndian(file[12..], Frames);
    }
}
