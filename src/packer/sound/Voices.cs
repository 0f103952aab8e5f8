namespace Packer.Sound;

/// <summary>The methods of synthesis that <see cref="Instruments"/> are made with.</summary>
static class Voices
{
    /// <summary>An overtone's frequency, strength and length, relative to those of the fundamental.</summary>
    public readonly record struct Overtone(float Ratio, float Gain, float Length);

    /// <summary>A bar or bell, as a sum of decaying sines. It rings for about so many seconds, however long the note is.</summary>
    public static Instrument Struck(float seconds, float gain, Overtone[] overtones) => (pitch, _, force) =>
    {
        // Low bars ring longer than high ones.
        var length = seconds * MathF.Pow(440 / pitch, 0.3f);
        var sound = new float[Synth.Samples(length * 1.5)];
        foreach (var partial in overtones.Prepend(new(1, 1, 1)))
        {
            if (pitch * partial.Ratio > Synth.Rate * 0.45f)
                continue;
            // A soft stroke has weaker overtones.
            var strength = partial.Gain * MathF.Pow(force * gain, partial.Ratio > 1 ? 1.6f : 1) * 0.5f;
            var step = MathF.Tau * pitch * partial.Ratio / Synth.Rate;
            var decay = MathF.Exp(-Synth.ToOnePercent / (length * partial.Length * Synth.Rate));
            for (var i = 0; i < sound.Length; i++, strength *= decay)
                sound[i] += MathF.Sin(i * step) * strength;
        }
        return Synth.Fade(sound, fadeIn: 0.0015f);
    };

    /// <summary>A string after Karplus and Strong: a burst of noise circles in a delay line through a low-pass filter.</summary>
    /// <param name="tail">Seconds that it rings after the note's end.</param>
    /// <param name="bend">The fraction by which the pitch is too high when the note starts.</param>
    public static Instrument Plucked(float tail, float gain, float brightness, float feedback, float bend = 0) => (pitch, length, force) =>
    {
        const float bendSeconds = 0.09f;
        force *= gain;
        var sound = new float[Synth.Samples(length + tail)];
        var (ofThis, ofPrevious) = (0.5f + brightness * 0.35f, 0.5f - brightness * 0.35f);
        // The filter itself delays by a fraction of a sample.
        var period = Synth.Rate / pitch - ofPrevious;
        var line = NoiseBurst((int)period + 3, seed: 2463534242u + (uint)(pitch * 16), 0.15f + brightness * 0.8f * MathF.Sqrt(force));
        var volume = force * 0.30f / (MathF.Sqrt(line.Sum(x => x * x) / line.Length) + 1e-6f);
        float previous = 0, smoothed = 0;
        for (int i = 0, write = 0; i < sound.Length; i++)
        {
            var read = write - (bend == 0 ? period : period * (1 - bend * MathF.Exp(-i / (bendSeconds * Synth.Rate))));
            if (read < 0)
                read += line.Length;
            var (index, fraction) = ((int)read, read - (int)read);
            var value = line[index % line.Length] * (1 - fraction) + line[(index + 1) % line.Length] * fraction;
            line[write] = (value * ofThis + previous * ofPrevious) * feedback;
            previous = value;
            smoothed += (line[write] - smoothed) * 0.7f;
            sound[i] = smoothed * volume;
            write = (write + 1) % line.Length;
        }
        return Synth.Fade(sound, fadeIn: 0.001f, fadeOut: 0.08f);
    };

    /// <summary>An oscillator behind a low-pass filter whose cutoff moves.</summary>
    public static Instrument Filtered(Func<float, float> wave, float gain, Envelope envelope, (float From, float To) cutoff) =>
        (pitch, length, force) =>
        {
            force *= gain;
            var sound = new float[Synth.Samples(length + envelope.Release)];
            var filter = new Filter(Pass.Low, q: 0.8f);
            float phase = 0;
            for (var i = 0; i < sound.Length; i++)
            {
                var t = i / (float)Synth.Rate;
                var open = cutoff.To + (cutoff.From - cutoff.To) * MathF.Exp(-t * 9);
                sound[i] = filter.Next(wave(phase), open * (0.5f + 0.5f * force) + pitch) * envelope.At(t, length) * force * 0.5f;
                phase += pitch / Synth.Rate;
            }
            return sound;
        };

    /// <summary>Four slightly detuned saws with vibrato.</summary>
    public static Instrument Ensemble(float gain, Envelope envelope, float cutoff) => (pitch, length, force) =>
    {
        force *= gain;
        float[] detune = [0.9955f, 1.0023f, 0.9991f, 1.0048f], phases = [0, 0.3f, 0.6f, 0.85f];
        var sound = new float[Synth.Samples(length + envelope.Release)];
        var filter = new Filter(Pass.Low, q: 0.7f);
        for (var i = 0; i < sound.Length; i++)
        {
            float t = i / (float)Synth.Rate, sum = 0;
            var vibrato = 1 + 0.0025f * MathF.Sin(t * 31) * Math.Min(1, t * 2);
            for (var player = 0; player < phases.Length; player++)
            {
                sum += Synth.Saw(phases[player]);
                phases[player] += pitch * detune[player] * vibrato / Synth.Rate;
            }
            sound[i] = filter.Next(sum * 0.4f, cutoff + pitch) * envelope.At(t, length) * force;
        }
        return sound;
    };

    /// <summary>Frequency modulation: a warm body and a short bright tine.</summary>
    public static float[] ElectricPiano(float pitch, float length, float force)
    {
        var envelope = new Envelope(Attack: 0.002f, Decay: 2.2f, Sustain: 0, Release: 0.22f);
        var sound = new float[Synth.Samples(length + envelope.Release)];
        for (var i = 0; i < sound.Length; i++)
        {
            float t = i / (float)Synth.Rate, angle = MathF.Tau * pitch * t;
            var body = MathF.Sin(angle + (0.5f + 1.1f * force) * MathF.Exp(-t * 3.2f) * MathF.Sin(angle));
            var tine = MathF.Sin(angle * 2 + 0.5f * MathF.Sin(angle * 7)) * MathF.Exp(-t * 13) * 0.22f * force;
            sound[i] = (body + tine) * envelope.At(t, length) * force * 0.42f;
        }
        return sound;
    }

    public static Instrument Blown(float gain, float breath, float overtones) => (pitch, length, force) =>
    {
        force *= gain;
        var envelope = new Envelope(Attack: 0.05f, Decay: 0.2f, Sustain: 0.85f, Release: 0.1f);
        var sound = new float[Synth.Samples(length + envelope.Release)];
        var air = new Filter(Pass.Band, q: 3);
        var noise = 88675123u;
        float phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = i / (float)Synth.Rate;
            var lateVibrato = 0.006f * MathF.Sin(t * 33) * Math.Clamp((t - 0.18f) * 4, 0, 1);
            var flatStart = 0.012f * MathF.Exp(-t * 40);
            phase += pitch * (1 + lateVibrato - flatStart) / Synth.Rate;
            var angle = phase * MathF.Tau;
            var tone = MathF.Sin(angle) + overtones * MathF.Sin(2 * angle) + overtones * 0.4f * MathF.Sin(3 * angle);
            var wind = air.Next(Synth.Noise(ref noise), pitch * 2) * breath * (1 + 3 * MathF.Exp(-t * 22));
            sound[i] = (tone * 0.42f + wind) * envelope.At(t, length) * force;
        }
        return sound;
    };

    /// <summary>Low-passed noise with a mean of 0. A sharpness of 1 leaves it white.</summary>
    static float[] NoiseBurst(int samples, uint seed, float sharpness)
    {
        var burst = new float[samples];
        float smoothed = 0;
        for (var i = 0; i < samples; i++)
            burst[i] = smoothed += (Synth.Noise(ref seed) - smoothed) * sharpness;
        var mean = burst.Average();
        return Array.ConvertAll(burst, sample => sample - mean);
    }
}
