namespace Engine.Desktop;

/// <summary>One sound in the mix: resampled linearly to stereo, with a volume that glides so that nothing clicks.</summary>
sealed class Voice : ISoundVoice
{
    readonly Samples samples;
    readonly float[] buffer;
    int at, count;

    // The two sample frames that are interpolated, and the position between them.
    float left, right, nextLeft, nextRight;
    double fraction = 1;

    volatile float volume, pitch;
    volatile bool loops, stops;
    float currentVolume;

    public Voice(Samples samples, float from, bool loops, float volume, float pitch, int priority)
    {
        this.samples = samples;
        buffer = new float[1024 * samples.Channels];
        Priority = priority;
        Set(volume, pitch, loops);
        // A start in the middle of the sound fades in, or it would click.
        currentVolume = from > 0 ? 0 : volume;
        if (from > 0)
            samples.Seek((long)(from * samples.Rate));
        Step();
    }

    public int Priority { get; }
    public float Volume => volume;
    public bool Loops => loops;

    /// <summary>What was started, from where, at what pitch and in which frame.</summary>
    public (SoundClip Clip, float From, float Pitch, int Frame) Begun { get; init; }

    /// <summary>Whether the sound has ended.</summary>
    public bool IsOver { get; private set; }

    public void Set(float newVolume, float newPitch, bool newLoops)
    {
        volume = newVolume;
        pitch = newPitch;
        loops = newLoops;
    }

    public void Stop() => stops = true;

    /// <summary>Whether the sound was stopped and is fading out.</summary>
    public bool IsStopping => stops;

    /// <summary>Adds this sound to a stereo mix.</summary>
    public void Mix(Span<float> mix, int rate)
    {
        var step = pitch * samples.Rate / rate;
        var wanted = stops ? 0 : volume;
        var glide = Mixer.GlideRate / rate;
        for (var i = 0; i < mix.Length; i += 2)
        {
            while (fraction >= 1)
            {
                if (!Step())
                    return;
                fraction--;
            }
            currentVolume += Math.Clamp(wanted - currentVolume, -glide, glide);
            var part = (float)fraction;
            mix[i] += (left + (nextLeft - left) * part) * currentVolume;
            mix[i + 1] += (right + (nextRight - right) * part) * currentVolume;
            fraction += step;
        }
        if (stops && currentVolume <= 0)
            IsOver = true;
    }

    /// <summary>Advances one sample frame; a loop wraps around without a gap.</summary>
    bool Step()
    {
        left = nextLeft;
        right = nextRight;
        if (at == count && !Refill())
        {
            IsOver = true;
            return false;
        }
        nextLeft = buffer[at];
        nextRight = buffer[at + samples.Channels - 1];
        at += samples.Channels;
        return true;
    }

    bool Refill()
    {
        at = count = 0;
        try
        {
            count = samples.Read(buffer);
            if (count > 0 || !loops)
                return count > 0;
            samples.Seek(0);
            count = samples.Read(buffer);
        }
        catch (Exception e)
        {
            // An exception must not leave this method, because nothing on the device's thread would catch it.
            Log.Error($"A sound breaks off: {e.Message}");
        }
        return count > 0;
    }
}
