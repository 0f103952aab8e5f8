namespace Engine;

/// <summary>A clip that was started. How far it is follows from the clock, whether a device plays it or not.</summary>
sealed class Playback
{
    readonly SoundClip clip;
    readonly ISoundVoice voice;
    float volume, pitch;
    bool loops, stopped;

    // The position at the last change of pitch, and the clock's time then.
    double startPosition, startedAt;

    public Playback(SoundClip clip, bool loops, float volume, float pitch = 1, float from = 0, int priority = 128)
    {
        this.clip = clip;
        this.loops = loops;
        this.volume = volume;
        this.pitch = pitch;
        startPosition = from;
        startedAt = Time.AwakeExact;
        voice = Platform.Sound.Play(clip, from, loops, volume, pitch, priority);
    }

    public bool IsPlaying => !stopped && (loops || Elapsed < clip.Length);

    /// <summary>Seconds from the clip's start.</summary>
    public float Position => (float)(loops && clip.Length > 0 ? Elapsed % clip.Length : Math.Min(Elapsed, clip.Length));

    double Elapsed => startPosition + (Time.AwakeExact - startedAt) * pitch;

    public void Set(float newVolume, float newPitch, bool newLoops)
    {
        if (volume == newVolume && pitch == newPitch && loops == newLoops)
            return;
        startPosition = Position;
        startedAt = Time.AwakeExact;
        volume = newVolume;
        pitch = newPitch;
        loops = newLoops;
        voice.Set(volume, pitch, loops);
    }

    public void Stop()
    {
        if (stopped)
            return;
        stopped = true;
        voice.Stop();
    }
}
