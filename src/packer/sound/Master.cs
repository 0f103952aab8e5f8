namespace Packer.Sound;

/// <summary>The last step: silence off, all sounds equally loud, no peak above the top, no click at the ends.</summary>
static class Master
{
    /// <summary>Music lies under everything else.</summary>
    const float EffectLoudness = -17, MusicLoudness = -22;

    /// <summary>One decibel below full scale, because playing at another rate can lift a peak.</summary>
    const float Top = 0.89f;

    public static Wave Finish(Mix mix, bool stereo, bool isMusic, float level)
    {
        var channels = stereo ? new[] { mix.Left, mix.Right } : [Middle(mix)];
        if (!mix.Loops)
            channels = Trim(channels);
        var loudness = Loudness.Of(channels, isMusic);
        if (float.IsInfinity(loudness))
            throw new FormatException("the score is silent");
        var gain = Synth.Level((isMusic ? MusicLoudness : EffectLoudness) + level - loudness);
        foreach (var channel in channels)
            for (var i = 0; i < channel.Length; i++)
                channel[i] = Limit(channel[i] * gain);
        var samples = new float[channels.Length * channels[0].Length];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = channels[i % channels.Length][i / channels.Length];
        return new Wave(Synth.Rate, channels.Length, samples);
    }

    static float[] Middle(Mix mix)
    {
        var one = new float[mix.Left.Length];
        for (var i = 0; i < one.Length; i++)
            one[i] = (mix.Left[i] + mix.Right[i]) / 2;
        return one;
    }

    /// <summary>Bends what comes near the top instead of cutting it.</summary>
    static float Limit(float x)
    {
        const float knee = 0.6f;
        var size = Math.Abs(x);
        return size <= knee ? x : MathF.Sign(x) * (knee + (Top - knee) * MathF.Tanh((size - knee) / (Top - knee)));
    }

    /// <summary>A sound starts when it is called, and ends when nobody hears it any more.</summary>
    static float[][] Trim(float[][] channels)
    {
        var peak = channels.Max(c => c.Length == 0 ? 0 : c.Max(Math.Abs));
        int from = int.MaxValue, to = 0;
        foreach (var channel in channels)
        {
            from = Math.Min(from, Math.Max(0, Array.FindIndex(channel, x => Math.Abs(x) > peak * 0.003f) - 16));
            to = Math.Max(to, Array.FindLastIndex(channel, x => Math.Abs(x) > peak * 0.0025f) + 1);
        }
        if (to <= from)
            return channels;
        return Array.ConvertAll(channels, channel => Synth.Soften(channel[from..to], 0.0005f, 0.012f));
    }
}
