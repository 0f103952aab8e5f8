namespace Engine;

/// <summary>The audio output. The engine keeps playback times itself, so that a missing device changes nothing in a game.</summary>
public interface ISoundDevice
{
    /// <summary>
    /// Starts a clip at so many seconds from its start. Of too many voices the one with the highest priority number falls
    /// silent.
    /// </summary>
    ISoundVoice Play(SoundClip clip, float from, bool loops, float volume, float pitch, int priority);
}

/// <summary>One playing sound. It ends by itself with its clip.</summary>
public interface ISoundVoice
{
    void Set(float volume, float pitch, bool loops);
    void Stop();
}

/// <summary>Stands in where no device is.</summary>
public sealed class Silence : ISoundDevice, ISoundVoice
{
    public ISoundVoice Play(SoundClip clip, float from, bool loops, float volume, float pitch, int priority) => this;
    public void Set(float volume, float pitch, bool loops) { }
    public void Stop() { }
}
