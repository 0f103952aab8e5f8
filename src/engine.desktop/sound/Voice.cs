namespace Engine.Desktop;

/// <summary>One sound in the mix: read at its own pace, both channels, with a volume that glides so that nothing clicks.</summary>
sealed class Voice : ISoundVoice
{
    readonly Samples samples;
    readonly float[] piece;
    int at, count;

    // The two moments between which it is, and how far.
    float left, right, nextLeft, nextRight;
    double between = 1;

    volatile float volume, pitch;
    volatile bool loops, stops;
    float heard;

    public Voice(Samples samples, float from, bool loops, float volume, float pitch, int priority)
    {
        this.samples = samples;
        piece = new float[1024 * samples.Channels];
        Priority = priority;
        Set(volume, pitch, loops);
        // In the middle of a wave a sound must rise first.
        heard = from > 0 ? 0 : volume;
        if (from > 0)
            samples.Seek((long)(from * samples.Rate));
        Step();
    }

    public int Priority { get; }

    /// <summary>Nothing more comes from it.</summary>
    public bool IsOver { get; private set; }

    public void Set(float newVolume, float newPitch, bool newLoops) => (volume, pitch, loops) = (newVolume, newPitch, newLoops);

    public void Stop() => stops = true;

    /// <summary>Was told to end, and fades away.</summary>
    public bool IsStopping => stops;

    /// <summary>Adds itself to a stereo mix.</summary>
    public void Mix(Span<float> mix, int rate)
    {
        var step = pitch * samples.Rate / rate;
        var wanted = stops ? 0 : volume;
        // About 5 ms to the new volume.
        var glide = 200f / rate;
        for (var i = 0; i < mix.Length; i += 2)
        {
            while (between >= 1)
            {
                if (!Step())
                    return;
                between--;
            }
            heard += Math.Clamp(wanted - heard, -glide, glide);
            var part = (float)between;
            mix[i] += (left + (nextLeft - left) * part) * heard;
            mix[i + 1] += (right + (nextRight - right) * part) * heard;
            between += step;
        }
        if (stops && heard <= 0)
            IsOver = true;
    }

    /// <summary>Takes the next moment; the start follows the end without a gap when it loops.</summary>
    bool Step()
    {
        (left, right) = (nextLeft, nextRight);
        if (at == count && !Refill())
        {
            IsOver = true;
            return false;
        }
        nextLeft = piece[at];
        nextRight = piece[at + samples.Channels - 1];
        at += samples.Channels;
        return true;
    }

    bool Refill()
    {
        at = count = 0;
        try
        {
            count = samples.Read(piece);
            if (count > 0 || !loops)
                return count > 0;
            samples.Seek(0);
            count = samples.Read(piece);
        }
        catch (Exception e)
        {
            // Broken in the middle. This is the device's thread, where nothing would catch it.
            Log.Error($"A sound breaks off: {e.Message}");
        }
        return count > 0;
    }
}
