namespace Engine.Desktop;

/// <summary>Adds up all voices, in stereo.</summary>
sealed class Mixer(int rate) : ISoundDevice
{
    const int MostVoices = 32;

    readonly List<Voice> voices = [];
    readonly Silence silence = new();

    public ISoundVoice Play(SoundClip clip, float from, bool loops, float volume, float pitch, int priority)
    {
        if (clip.File.Length == 0 || Samples.Open(clip) is not { } samples)
            return silence;
        var voice = new Voice(samples, from, loops, volume, pitch, priority);
        lock (voices)
        {
            if (voices.Count == MostVoices)
                voices.Remove(voices.MaxBy(other => other.Priority));
            voices.Add(voice);
        }
        return voice;
    }

    public int Count => voices.Count;
    public bool IsMuted { get; set; }

    /// <summary>The next piece of sound, left and right in turn. Runs on the device's thread.</summary>
    public void Mix(Span<float> mix)
    {
        mix.Clear();
        lock (voices)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                voices[i].Mix(mix, rate);
                if (voices[i].IsOver)
                    voices.RemoveAt(i);
            }
        }
        if (IsMuted)
            mix.Clear();
        foreach (ref var sample in mix)
            sample = Math.Clamp(sample, -1, 1);
    }
}
