using Concentus;
using Concentus.Enums;

namespace Engine.Desktop;

/// <summary>Writes the compressed sounds that <see cref="OpusSamples"/> reads.</summary>
public static class OpusWriter
{
    // The same bytes on every machine, whatever libraries it has.
    static OpusWriter() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    /// <param name="samples">From -1 to 1, the channels of each frame side by side.</param>
    public static byte[] Write(int rate, int channels, float[] samples)
    {
        var head = new OpusHead(channels, rate, samples.Length / channels);
        var file = new byte[OpusHead.Size + head.Packets * head.PacketSize];
        head.Write(file);
        using var encoder = OpusCodecFactory.CreateEncoder(
            OpusHead.CodecRate, channels, OpusApplication.OPUS_APPLICATION_RESTRICTED_LOWDELAY);
        encoder.UseVBR = false;
        encoder.Complexity = 5;
        encoder.Bitrate = head.PacketSize * 8 * OpusHead.CodecRate / OpusHead.FramesPerPacket;

        // The sound is fed in as a ring, its end before its start, so that a loop has no seam.
        var next = (encoder.Lookahead - OpusHead.LeadIn) * channels % samples.Length + samples.Length;
        var packet = new float[OpusHead.FramesPerPacket * channels];
        for (var at = OpusHead.Size; at < file.Length; at += head.PacketSize)
        {
            for (var i = 0; i < packet.Length; i++)
                packet[i] = samples[next++ % samples.Length];
            if (encoder.Encode(packet, OpusHead.FramesPerPacket, file.AsSpan(at, head.PacketSize), head.PacketSize) != head.PacketSize)
                throw new InvalidDataException("the encoder wrote a packet of another size");
        }
        return file;
    }
}
