using Concentus;

namespace Engine.Desktop;

/// <summary>Decodes a compressed sound packet by packet while it plays.</summary>
sealed class OpusSamples : Samples
{
    readonly byte[] file;
    readonly OpusHead head;
    readonly IOpusDecoder decoder;
    readonly float[] decoded;

    /// <summary>The next frame to be read, counted from the sound's start, and the next packet to be decoded.</summary>
    int frame, nextPacket;

    static OpusSamples() => OpusCodecFactory.AttemptToUseNativeLibrary = false;

    public OpusSamples(byte[] file, OpusHead head)
    {
        this.file = file;
        this.head = head;
        Rate = head.Rate;
        Channels = head.Channels;
        decoder = OpusCodecFactory.CreateDecoder(OpusHead.CodecRate, Channels);
        decoded = new float[OpusHead.FramesPerPacket * Channels];
    }

    public override int Read(Span<float> into)
    {
        if (frame == head.Frames)
            return 0;
        var (packet, offset) = Math.DivRem(frame + OpusHead.LeadIn, OpusHead.FramesPerPacket);
        for (; nextPacket <= packet; nextPacket++)
            decoder.Decode(file.AsSpan(OpusHead.Size + nextPacket * head.PacketSize, head.PacketSize), decoded, OpusHead.FramesPerPacket);
        var frames = Math.Min(Math.Min(into.Length / Channels, OpusHead.FramesPerPacket - offset), head.Frames - frame);
        decoded.AsSpan(offset * Channels, frames * Channels).CopyTo(into);
        frame += frames;
        return frames * Channels;
    }

    public override void Seek(long sampleFrame)
    {
        frame = (int)Math.Clamp(sampleFrame, 0, head.Frames);
        // The stream begins with a lead-in, so this packet lies that far before the wanted frame, and the decoder can settle.
        nextPacket = frame / OpusHead.FramesPerPacket;
        decoder.ResetState();
    }
}
