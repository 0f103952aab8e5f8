/*
 * Lets NVorbis decode an Ogg file held in memory, taking rate and channels from its header.
 */
using NVorbis;

namespace Engine.Desktop;

/// <summary>Decodes Ogg Vorbis piece by piece while it plays.</summary>
sealed class VorbisSamples : Samples
{
    readonly VorbisReader reader;

    public VorbisSamples(byte[] file)
    {
        reader = new VorbisReader(new MemoryStream(file));
        (Rate, Channels) = (reader.SampleRate, reader.Channels);
    }

    public override int Read(Span<float> into) => reader.ReadSamples(into);

    /// <summary>
    /// A moment past the end is clamped to the total length.
    /// </summary>
    public override void Seek(long moment) => reader.SamplePosition = Math.Min(moment, reader.TotalSamples);
}
