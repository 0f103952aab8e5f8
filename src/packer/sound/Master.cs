/*
 * Turns a finished mix into the interleaved samples of a Wave. Finish picks one or two channels,
 * trims them unless the mix loops, measures their loudness, then applies gain and limiter sample
 * by sample. Limiting comes after measuring, so strong peaks can leave the result slightly quieter
 * than the target.
 */
namespace Packer.Sound;

/// <summary>Mastering: trims silence, normalises the loudness, limits the peaks and fades the ends.</summary>
static class Master
{
    /// <summary>In decibels. Music is quieter than effects.</summary>
    const float EffectLoudness = -17, MusicLoudness = -22;

    /// <summary>One decibel below full scale, because playing at another rate can lift a peak.</summary>
    const float Ceiling = 0.89f;

    public static Wave Finish(Mix mix, bool stereo, bool isMusic, float level)
    {
        var channels = stereo ? new[] { mix.Left, mix.Right } : [Mono(mix)];
        // A loop keeps its exact length, because its end runs on into its start.
        if (!mix.Loops)
            channels = Trim(channels);
        var loudness = Loudness.Of(channels, isMusic);
        // Zero power has a logarithm of minus infinity, which would make the gain infinite.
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

    static float[] Mono(Mix mix)
    {
        var one = new float[mix.Left.Length];
        for (var i = 0; i < one.Length; i++)
            one[i] = (mix.Left[i] + mix.Right[i]) / 2;
        return one;
    }

    /// <summary>A soft clipper.</summary>
    static float Limit(float x)
    {
        const float knee = 0.6f;
        var size = Math.Abs(x);
        // The curve leaves the knee with slope 1, so there is no corner, and nears Ceiling without
        // passing it: 1.0 becomes about 0.855.
        return size <= knee ? x : MathF.Sign(x) * (knee + (Ceiling - knee) * MathF.Tanh((size - knee) / (Ceiling - knee)));
    }

    /// <summary>Cuts off the silence at both ends.</summary>
    static float[][] Trim(float[][] channels)
    {
        var peak = channels.Max(c => c.Length == 0 ? 0 : c.Max(Math.Abs));
        int from = int.MaxValue, to = 0;
        foreach (var channel in channels)
        {
            // The channels share one cut and so stay aligned. The 16 samples kept in front last
            // 0.5 ms, just as long as the fade-in below.
            from = Math.Min(from, Math.Max(0, Array.FindIndex(channel, x => Math.Abs(x) > peak * 0.003f) - 16));
            to = Math.Max(to, Array.FindLastIndex(channel, x => Math.Abs(x) > peak * 0.0025f) + 1);
        }
        if (to <= from)
            return channels;
        return Array.ConvertAll(channels, channel => Synth.Fade(channel[from..to], 0.0005f, 0.012f));
    }
}
