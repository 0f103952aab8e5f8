namespace Engine;

/// <summary>A clip that was started. How far it is follows from the clock, whether a device plays it or not.</summary>
sealed class Playback
{
    readonly SoundClip clip;
    readonly ISoundVoice voice;
    float volume, pitch;
    bool loops, stopped;

    // Where it was when the pitch last changed.
    double place, since;

    public Playback(SoundClip clip, bool loops, float volume, float pitch = 1, float from = 0, int priority = 128)
    {
        (this.clip, this.loops, this.volume, this.pitch) = (clip, loops, volume, pitch);
        (place, since) = (from, Time.AwakeExact);
        voice = Platform.Sound.Play(clip, from, loops, volume, pitch, priority);
    }

    public bool IsPlaying => !stopped && (loops || Run < clip.Length);

    /// <summary>Seconds from the clip's start.</summary>
    public float Position => (float)(loops && clip.Length > 0 ? Run % clip.Length : Math.Min(Run, clip.Length));

    double Run => place + (Time.AwakeExact - since) * pitch;

    public void Set(float newVolume, float newPitch, bool newLoops)
    {
        if (volume == newVolume && pitch == newPitch && loops == newLoops)
            return;
        (place, since) = (Position, Time.AwakeExact);
        (volume, pitch, loops) = (newVolume, newPitch, newLoops);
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
