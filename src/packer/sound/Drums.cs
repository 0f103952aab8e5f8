/*
 * Synthesizes single drum strokes as arrays of samples. Play looks up a letter in the table, whose
 * entries call one of four generators with fixed settings: Membrane for pitched skins and wood,
 * Metal for ringing ones, Hiss for noise, and Clap. Every generator shapes its signal with a
 * decay, scales it by force and ends with FadeOut. Filter and noise state are local to a stroke,
 * so strokes do not influence each other.
 */
namespace Packer.Sound;

/// <summary>Percussion by single letters, as they stand in a rhythm.</summary>
static class Drums
{
    const float FadeOutSamples = 200;

    /// <summary>
    /// Letters are case-sensitive, and b, t and w have a lower-pitched partner in upper case. A new
    /// entry is at once playable and listed in Play's error message.
    /// </summary>
    static readonly Dictionary<char, Func<float, float[]>> all = new()
    {
        ['k'] = force => Membrane(force, pitch: (150, 48), length: 0.26f, rattle: 0.02f, cutoff: 3000, gain: 0.9f), // kick
        ['s'] = force => Membrane(force, pitch: (240, 180), length: 0.18f, rattle: 0.5f, cutoff: 5200, gain: 0.55f), // snare
        ['h'] = force => Metal(force, length: 0.05f, cutoff: 8600), // closed hi-hat
        ['o'] = force => Metal(force, length: 0.26f, cutoff: 8000), // open hi-hat
        ['y'] = force => Metal(force * 0.9f, length: 0.9f, cutoff: 5600), // cymbal
        ['x'] = force => Hiss(force, length: 0.07f, cutoff: 6400, attack: 0.02f), // shaker
        ['b'] = force => Membrane(force, pitch: (430, 370), length: 0.12f, rattle: 0.05f, cutoff: 3600, gain: 0.6f), // high bongo
        ['B'] = force => Membrane(force, pitch: (300, 245), length: 0.17f, rattle: 0.05f, cutoff: 2600, gain: 0.7f), // low bongo
        ['t'] = force => Membrane(force, pitch: (170, 110), length: 0.32f, rattle: 0.04f, cutoff: 1800, gain: 0.8f), // high tom
        ['T'] = force => Membrane(force, pitch: (120, 70), length: 0.45f, rattle: 0.04f, cutoff: 1200, gain: 0.95f), // low tom
        ['w'] = force => Membrane(force, pitch: (1150, 1120), length: 0.06f, rattle: 0.02f, cutoff: 5000, gain: 0.5f), // high wood block
        ['W'] = force => Membrane(force, pitch: (820, 800), length: 0.08f, rattle: 0.02f, cutoff: 4000, gain: 0.5f), // low wood block
        ['c'] = Clap,
        ['r'] = force => Membrane(force, pitch: (520, 500), length: 0.05f, rattle: 0.3f, cutoff: 3800, gain: 0.5f), // rim shot
        ['f'] = force => Hiss(force * 0.7f, length: 0.2f, cutoff: 3600, attack: 0.05f), // brush
        ['g'] = force => Metal(force * 1.3f, length: 2.4f, cutoff: 900), // gong
    };

    public static float[] Play(char drum, float force) => all.TryGetValue(drum, out var play)
        ? play(force)
        : throw new FormatException($"no drum is '{drum}'; there are {string.Join(' ', all.Keys)}");

    /// <summary>A sine that drops in pitch as it decays, with a click and a rattle of noise.</summary>
    static float[] Membrane(float force, (float From, float To) pitch, float length, float rattle, float cutoff, float gain)
    {
        // The buffer outlasts length because the exponential decay never reaches zero; the extra
        // 60 % lets the tone sink further before FadeOut cuts in.
        var sound = new float[Synth.Samples(length * 1.6)];
        var filter = new Filter(Pass.Band, q: 0.7f);
        // The starting pitch varies the seed, so drums with different pitches get different noise:
        // 150 gives 521288779.
        var state = 521288629u + (uint)pitch.From;
        float phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = i / (float)Synth.Rate;
            // Phase is summed step by step because the frequency changes; multiplying the current
            // frequency by t would bend the pitch wrongly. The kick starts at 150 Hz and is near
            // 67 Hz after 0.05 s, as 48 + 102 · e^-1.7.
            phase += (pitch.To + (pitch.From - pitch.To) * MathF.Exp(-t * 34)) / Synth.Rate;
            var tone = MathF.Sin(phase * MathF.Tau) * MathF.Exp(-t * Synth.ToOnePercent / length);
            // Two noises share one filter: the rattle fades in proportion to length, while the
            // click is down to 1.5 % of its start after 10 ms, whatever the length.
            var click = filter.Next(Synth.Noise(ref state), cutoff) * (rattle * MathF.Exp(-t * 6 / length) + 0.4f * MathF.Exp(-t * 420));
            // The first 24 samples rise from zero, which softens the jump at the start.
            sound[i] = (tone + click) * force * gain * Math.Min(1, i / 24f) * FadeOut(sound, i);
        }
        return sound;
    }

    static float[] Metal(float force, float length, float cutoff)
    {
        // These are multiples of 410 Hz, so 1.342 sounds at about 550 Hz. Apart from the first
        // none is whole, which keeps the sum from sounding like one clear note.
        float[] tones = [1, 1.342f, 1.2312f, 1.6532f, 1.9523f, 2.1523f];
        var sound = new float[Synth.Samples(length * 1.4)];
        var filter = new Filter(Pass.High, q: 0.8f);
        var state = 362436069u;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = i / (float)Synth.Rate;
            float sum = Synth.Noise(ref state) * 0.9f;
            foreach (var tone in tones)
                sum += Synth.Pulse(t * 410 * tone, 0.5f) * 0.2f;
            sound[i] = filter.Next(sum, cutoff) * MathF.Exp(-t * Synth.ToOnePercent / length) * force * 0.22f * FadeOut(sound, i);
        }
        return sound;
    }

    /// <summary>
    /// The attack is in seconds and must be above zero, as the first sample would otherwise be 0 /
    /// 0. With 0.02 the noise reaches half its rise after 10 ms.
    /// </summary>
    static float[] Hiss(float force, float length, float cutoff, float attack)
    {
        var sound = new float[Synth.Samples(length * 1.5)];
        var filter = new Filter(Pass.Band, q: 1.2f);
        var state = 123456789u;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = i / (float)Synth.Rate;
            var noise = filter.Next(Synth.Noise(ref state), cutoff);
            sound[i] = noise * Math.Min(1, t / attack) * MathF.Exp(-t * Synth.ToOnePercent / length) * force * 0.55f * FadeOut(sound, i);
        }
        return sound;
    }

    static float[] Clap(float force)
    {
        var sound = new float[Synth.Samples(0.25)];
        var filter = new Filter(Pass.Band, q: 1.4f);
        var state = 77777u;
        for (var i = 0; i < sound.Length; i++)
        {
            // At a rate of 260 a burst falls to about 6 % in the 11 ms before the next, so the
            // claps stay distinct; at 26 the last one takes 27 ms to halve.
            float t = i / (float)Synth.Rate, hands = 0;
            // Three bursts in quick succession; the last one rings out.
            foreach (var late in (float[])[0, 0.011f, 0.023f])
                hands += t >= late ? MathF.Exp(-(t - late) * (late > 0.02f ? 26 : 260)) : 0;
            sound[i] = filter.Next(Synth.Noise(ref state), 1500) * hands * force * 0.8f * FadeOut(sound, i);
        }
        return sound;
    }

    /// <summary>
    /// Stays at 1 until 200 samples remain, then falls in a line: 0.5 with 100 left and 0.005 at
    /// the last sample.
    /// </summary>
    static float FadeOut(float[] sound, int at) => Math.Min(1, (sound.Length - at) / FadeOutSamples);
}
