namespace Engine.Desktop;

/// <summary>A seekable reader of a sound's samples.</summary>
abstract class Samples
{
    public int Rate { get; protected init; }
    public int Channels { get; protected init; }

    /// <summary>Reads interleaved samples and returns their number; 0 at the end.</summary>
    public abstract int Read(Span<float> into);

    /// <summary>Seeks to a sample frame, counted from the start.</summary>
    public abstract void Seek(long sampleFrame);

    /// <summary>A fresh reader, or null for a file that is neither WAV nor Opus.</summary>
    public static Samples Open(SoundClip clip)
    {
        if (WaveHead.TryRead(clip.File, out var head))
            return new WaveSamples(clip.File, head);
        if (OpusHead.TryRead(clip.File, out var opus))
            return new OpusSamples(clip.File, opus);
        Log.Error($"The sound '{clip.Name}' cannot be read: it is neither WAV nor Opus");
        return null;
    }
}
