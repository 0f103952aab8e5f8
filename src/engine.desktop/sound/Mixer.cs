namespace Engine.Desktop;

/// <summary>Adds up all voices, in stereo.</summary>
sealed class Mixer(int rate) : ISoundDevice
{
    const int MostVoices = 32;

    /// <summary>Volume changes glide at this rate per second (5 ms for the whole range), so that they don't click.</summary>
    public const float GlideRate = 200;

    /// <summary>Up to here the mix is left as it is. What is louder comes ever closer to 1 and never reaches it.</summary>
    const float SoftFrom = 0.8f;

    readonly List<Voice> voices = [];
    readonly Silence silence = new();
    float loudness = 1;

    public ISoundVoice Play(SoundClip clip, float from, bool loops, float volume, float pitch, int priority)
    {
        if (clip.File.Length == 0 || Samples.Open(clip) is not { } samples)
            return silence;
        var voice = new Voice(samples, from, loops, volume, pitch, priority) { Begun = (clip, from, pitch, Time.Frame) };
        lock (voices)
        {
            // In step, two of one sound would only be twice as loud: the louder one is heard.
            if (!loops && voices.Find(other => !other.Loops && !other.IsStopping && other.Begun == voice.Begun) is { } twin)
            {
                if (twin.Volume >= volume)
                    return silence;
                twin.Stop();
            }
            if (voices.Count(other => !other.IsStopping) >= MostVoices)
            {
                var least = voices.Where(other => !other.IsStopping).Append(voice).MaxBy(other => other.Priority);
                if (least == voice)
                    return silence;
                least.Stop();
            }
            // On a stalled device, stopped voices never fade out and would pile up.
            if (voices.Count >= 2 * MostVoices)
                voices.RemoveAt(0);
            voices.Add(voice);
        }
        return voice;
    }

    public int Count => voices.Count;
    public bool IsMuted { get; set; }

    /// <summary>Fills the buffer with interleaved stereo samples. Runs on the device's thread.</summary>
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
        var glide = GlideRate / rate;
        for (var i = 0; i < mix.Length; i += 2)
        {
            loudness = Math.Clamp(loudness + (IsMuted ? -glide : glide), 0, 1);
            mix[i] = Limited(mix[i] * loudness);
            mix[i + 1] = Limited(mix[i + 1] * loudness);
        }
    }

    static float Limited(float sample)
    {
        const float room = 1 - SoftFrom;
        var over = Math.Abs(sample) - SoftFrom;
        return over <= 0 ? sample : MathF.CopySign(SoftFrom + room * over / (room + over), sample);
    }
}
