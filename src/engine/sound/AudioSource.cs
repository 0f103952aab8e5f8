namespace Engine;

/// <summary>Plays one clip at a time; hiding or switching it off ends the sound.</summary>
public sealed class AudioSource : Component
{
    Playback playback;

    /// <summary>The clip that the next <see cref="Play"/> starts.</summary>
    public SoundClip Clip { get; set; }

    public bool Loops { get; set { field = value; ApplySettings(); } }
    public float Volume { get; set { field = value; ApplySettings(); } } = 1;

    /// <summary>The playback rate, which also changes the pitch.</summary>
    public float Pitch { get; set { field = value; ApplySettings(); } } = 1;

    /// <summary>Starts whenever it is shown or switched on.</summary>
    public bool PlaysOnShow { get; set; }

    /// <summary>When too much sounds at once, the highest numbers fall silent first.</summary>
    public int Priority { get; set; } = 128;

    public bool IsPlaying => playback is { IsPlaying: true };

    /// <summary>Seconds from the clip's start.</summary>
    public float Position => IsPlaying ? playback.Position : 0;

    /// <summary>Plays the clip from its start. Without a clip, or while the object is hidden, this only stops the sound.</summary>
    public void Play()
    {
        Stop();
        if (Clip != null && IsActive)
            playback = new Playback(Clip, Loops, Volume, Pitch, 0, Priority);
    }

    public void Stop()
    {
        playback?.Stop();
        playback = null;
    }

    protected override void OnShow()
    {
        if (PlaysOnShow)
            Play();
    }

    protected override void OnHide() => Stop();

    void ApplySettings() => playback?.Set(Volume, Pitch, Loops);
}
