namespace Engine.Desktop;

/// <summary>A sound as it is read from its start to its end, any number of times.</summary>
abstract class Samples
{
    public int Rate { get; protected init; }
    public int Channels { get; protected init; }

    /// <summary>The channels of each moment side by side; 0 at the end.</summary>
    public abstract int Read(Span<float> into);

    /// <summary>Goes to a moment, counted from the start.</summary>
    public abstract void Seek(long moment);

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
