using static System.Buffers.Binary.BinaryPrimitives;

namespace Engine;

/// <summary>
/// The header of a compressed sound: "OPUS", then channels, rate and the number of frames (samples of one channel) as 32-bit numbers.
/// Opus packets of a fixed size follow, so that seeking needs no index.
/// </summary>
public readonly record struct OpusHead(int Channels, int Rate, int Frames)
{
    public const int Size = 16;

    /// <summary>The codec treats the samples as 48 kHz, whatever their real rate; a packet is then 20 ms.</summary>
    public const int CodecRate = 48000, FramesPerPacket = 960;

    /// <summary>Pre-roll frames, which the decoder needs to settle at the start and after a seek.</summary>
    public const int LeadIn = 8 * FramesPerPacket;

    const int PacketBytesPerChannel = 180;

    public int PacketSize => PacketBytesPerChannel * Channels;

    public int Packets => (int)(((long)LeadIn + Frames + FramesPerPacket - 1) / FramesPerPacket);

    public float Length => Frames / (float)Rate;

    /// <summary>Reads the header. False for a file of another kind or a truncated one.</summary>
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
