namespace Packer.Sound;

/// <summary>Plays one note: frequency, seconds held, strength 0 to 1.</summary>
delegate float[] Instrument(float pitch, float length, float force);

/// <summary>The band. Every instrument is a few lines of physics or habit; all have about the same loudness.</summary>
static class Instruments
{
    static readonly Dictionary<string, Instrument> all = new()
    {
        ["marimba"] = (f, _, v) => Struck(f, 0.55f, v, (1, 1, 1), (3.93f, 0.30f, 0.25f), (9.6f, 0.10f, 0.08f)),
        ["kalimba"] = (f, _, v) => Struck(f, 0.9f, v, (1, 1, 1), (2.02f, 0.16f, 0.5f), (5.4f, 0.14f, 0.12f)),
        ["glock"] = (f, _, v) => Struck(f, 1.1f, v, (1, 1, 1), (2.76f, 0.38f, 0.5f), (5.40f, 0.20f, 0.25f), (8.93f, 0.06f, 0.1f)),
        ["musicbox"] = (f, _, v) => Struck(f, 1.0f, v, (1, 1, 1), (2.0f, 0.22f, 0.7f), (3.01f, 0.20f, 0.4f), (6.3f, 0.10f, 0.12f)),
        ["vibes"] = (f, l, v) => Shake(Struck(f, 1.6f + l * 0.5f, v, (1, 1, 1), (3.99f, 0.14f, 0.35f), (9.9f, 0.04f, 0.08f)), 5.2f, 0.32f),
        ["steeldrum"] = (f, _, v) => Struck(f, 0.75f, v, (1, 1, 1), (2.0f, 0.62f, 0.7f), (3.0f, 0.26f, 0.5f), (4.07f, 0.16f, 0.3f), (6.2f, 0.07f, 0.1f)),
        ["timpani"] = (f, _, v) => Struck(f, 1.2f, v * 1.3f, (1, 1, 1), (1.5f, 0.5f, 0.6f), (1.99f, 0.34f, 0.5f), (2.44f, 0.2f, 0.3f)),
        ["guitar"] = (f, l, v) => Plucked(f, l + 0.5f, v, 0.42f, 0.9965f),
        ["ukulele"] = (f, l, v) => Plucked(f, l + 0.25f, v, 0.5f, 0.992f),
        ["banjo"] = (f, l, v) => Plucked(f, l + 0.2f, v * 0.8f, 0.88f, 0.989f),
        ["harp"] = (f, l, v) => Plucked(f, l + 1.4f, v, 0.48f, 0.9985f),
        ["zither"] = (f, l, v) => Plucked(f, l + 1.2f, v * 0.85f, 0.8f, 0.9982f, 0.012f),
        ["pizzicato"] = (f, _, v) => Plucked(f, 0.32f, v * 1.2f, 0.3f, 0.978f),
        ["upright"] = (f, l, v) => Plucked(f, l + 0.12f, v * 1.7f, 0.20f, 0.996f),
        ["bass"] = (f, l, v) => Waves(f, l, v * 1.1f, new(0.006f, 0.5f, 0.45f, 0.06f), p => Saw(p) * 0.5f + MathF.Sin(p * MathF.Tau) * 0.8f, (900, 240)),
        ["epiano"] = (f, l, v) => Tines(f, l, v),
        ["strings"] = (f, l, v) => Choir(f, l, v * 0.5f, new(0.14f, 0.4f, 0.85f, 0.35f), 2300),
        ["ostinato"] = (f, l, v) => Choir(f, l * 0.7f, v * 0.8f, new(0.015f, 0.16f, 0.4f, 0.09f), 2600),
        ["pad"] = (f, l, v) => Choir(f, l, v * 0.42f, new(0.5f, 0.8f, 0.8f, 0.9f), 900),
        ["brass"] = (f, l, v) => Waves(f, l, v * 0.75f, new(0.05f, 0.35f, 0.72f, 0.12f), p => Saw(p) * 0.55f + Saw(p * 1.003f) * 0.45f, (700, 2800)),
        ["flute"] = (f, l, v) => Blown(f, l, v, 0.06f, 0.20f),
        ["bamboo"] = (f, l, v) => Blown(f, l, v, 0.16f, 0.34f),
        ["whistle"] = (f, l, v) => Blown(f, l, v * 0.8f, 0.02f, 0.05f),
        ["accordion"] = (f, l, v) => Waves(f, l, v * 0.5f, new(0.04f, 0.2f, 0.9f, 0.08f), p => Pulse(p, 0.3f) * 0.5f + Pulse(p * 1.006f, 0.24f) * 0.5f, (2600, 2600)),
        ["organ"] = (f, l, v) => Waves(f, l, v * 0.5f, new(0.01f, 0.1f, 0.95f, 0.06f), p => MathF.Sin(p * MathF.Tau) + 0.6f * MathF.Sin(p * 2 * MathF.Tau) + 0.35f * MathF.Sin(p * 3 * MathF.Tau) + 0.2f * MathF.Sin(p * 4 * MathF.Tau), (6000, 6000)),
        ["lead"] = (f, l, v) => Waves(f, l, v * 0.5f, new(0.008f, 0.25f, 0.5f, 0.08f), p => Pulse(p, 0.5f) * 0.6f + MathF.Sin(p * MathF.Tau) * 0.5f, (3800, 1600)),
    };

    public static IEnumerable<string> Names => all.Keys;

    public static Instrument Get(string name) => all.TryGetValue(name, out var found) ? found : throw new FormatException($"no instrument is named '{name}'; there are {string.Join(", ", all.Keys)}");

    /// <summary>A bar or bell rings in tones of its own: how high, how strong, how long each.</summary>
    static float[] Struck(float f, float length, float force, params (float Ratio, float Gain, float Length)[] parts)
    {
        // Low bars ring longer than high ones.
        length *= MathF.Pow(440 / f, 0.3f);
        var sound = new float[Synth.Samples(length * 1.5)];
        foreach (var (ratio, gain, part) in parts)
        {
            if (f * ratio > Synth.Rate * 0.45f)
                continue;
            // A soft stroke wakes fewer of the high tones.
            var strength = gain * MathF.Pow(force, ratio > 1 ? 1.6f : 1) * 0.5f;
            float step = MathF.Tau * f * ratio / Synth.Rate, fall = MathF.Exp(-4.6f / (length * part * Synth.Rate));
            for (var i = 0; i < sound.Length; i++, strength *= fall)
                sound[i] += MathF.Sin(i * step) * strength;
        }
        return Synth.Soften(sound, 0.0015f);
    }

    /// <summary>A string: a burst of noise that runs round and round and loses its edge each time.</summary>
    static float[] Plucked(float f, float length, float force, float bright, float keep, float bend = 0)
    {
        var sound = new float[Synth.Samples(length)];
        // The softening below holds every wave back by part of a sample.
        var period = Synth.Rate / f - (0.5f - bright * 0.35f);
        var line = new float[(int)period + 3];
        var state = 2463534242u + (uint)(f * 16);
        float smooth = 0;
        for (var i = 0; i < line.Length; i++)
            line[i] = smooth += (Synth.Noise(ref state) - smooth) * (0.15f + bright * 0.8f * MathF.Sqrt(force));
        var mean = line.Average();
        for (var i = 0; i < line.Length; i++)
            line[i] -= mean;
        var power = MathF.Sqrt(line.Sum(x => x * x) / line.Length) + 1e-6f;
        var gain = force * 0.30f / power;
        float last = 0, low = 0;
        for (int i = 0, write = 0; i < sound.Length; i++)
        {
            // A bent string starts a little too high.
            var back = period * (1 - bend * MathF.Exp(-i / (0.09f * Synth.Rate)));
            var at = write - back;
            if (at < 0)
                at += line.Length;
            int from = (int)at;
            float part = at - from, value = line[from % line.Length] * (1 - part) + line[(from + 1) % line.Length] * part;
            var mixed = (value * (0.5f + bright * 0.35f) + last * (0.5f - bright * 0.35f)) * keep;
            last = value;
            line[write] = mixed;
            write = (write + 1) % line.Length;
            low += (mixed - low) * 0.7f;
            sound[i] = low * gain;
        }
        return Synth.Soften(sound, 0.001f, 0.08f);
    }

    static float[] Waves(float f, float length, float force, Envelope shape, Func<float, float> wave, (float From, float To) cut)
    {
        var sound = new float[Synth.Samples(length + shape.Release)];
        var filter = new Filter('l', 0.8f);
        float phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = i / (float)Synth.Rate;
            var open = cut.To + (cut.From - cut.To) * MathF.Exp(-t * 9);
            sound[i] = filter.Next(wave(phase), open * (0.5f + 0.5f * force) + f) * shape.At(t, length) * force * 0.5f;
            phase += f / Synth.Rate;
        }
        return sound;
    }

    /// <summary>Several players who never quite agree.</summary>
    static float[] Choir(float f, float length, float force, Envelope shape, float cut)
    {
        float[] apart = [0.9955f, 1.0023f, 0.9991f, 1.0048f], phase = [0, 0.3f, 0.6f, 0.85f];
        var sound = new float[Synth.Samples(length + shape.Release)];
        var filter = new Filter('l', 0.7f);
        for (var i = 0; i < sound.Length; i++)
        {
            float t = i / (float)Synth.Rate, sum = 0;
            var sway = 1 + 0.0025f * MathF.Sin(t * 31) * Math.Min(1, t * 2);
            for (var k = 0; k < phase.Length; k++)
            {
                sum += Saw(phase[k]);
                phase[k] += f * apart[k] * sway / Synth.Rate;
            }
            sound[i] = filter.Next(sum * 0.4f, cut + f) * shape.At(t, length) * force;
        }
        return sound;
    }

    static float[] Tines(float f, float length, float force)
    {
        var shape = new Envelope(0.002f, 2.2f, 0, 0.22f);
        var sound = new float[Synth.Samples(length + shape.Release)];
        for (var i = 0; i < sound.Length; i++)
        {
            float t = i / (float)Synth.Rate, p = MathF.Tau * f * t;
            var body = MathF.Sin(p + (0.5f + 1.1f * force) * MathF.Exp(-t * 3.2f) * MathF.Sin(p));
            var tine = MathF.Sin(p * 2 + 0.5f * MathF.Sin(p * 7)) * MathF.Exp(-t * 13) * 0.22f * force;
            sound[i] = (body + tine) * shape.At(t, length) * force * 0.42f;
        }
        return sound;
    }

    static float[] Blown(float f, float length, float force, float breath, float second)
    {
        var shape = new Envelope(0.05f, 0.2f, 0.85f, 0.1f);
        var sound = new float[Synth.Samples(length + shape.Release)];
        var air = new Filter('b', 3);
        var state = 88675123u;
        float phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = i / (float)Synth.Rate;
            // The vibrato comes late, as a player's does; the first moment is a little flat.
            var sway = 1 + 0.006f * MathF.Sin(t * 33) * Math.Clamp((t - 0.18f) * 4, 0, 1) - 0.012f * MathF.Exp(-t * 40);
            phase += f * sway / Synth.Rate;
            var p = phase * MathF.Tau;
            var tone = MathF.Sin(p) + second * MathF.Sin(2 * p) + second * 0.4f * MathF.Sin(3 * p);
            var wind = air.Next(Synth.Noise(ref state), f * 2) * breath * (1 + 3 * MathF.Exp(-t * 22));
            sound[i] = (tone * 0.42f + wind) * shape.At(t, length) * force;
        }
        return sound;
    }

    static float[] Shake(float[] sound, float rate, float depth)
    {
        for (var i = 0; i < sound.Length; i++)
            sound[i] *= 1 - depth * (0.5f + 0.5f * MathF.Sin(MathF.Tau * rate * i / Synth.Rate));
        return sound;
    }

    public static float Saw(float phase) => (phase - MathF.Floor(phase)) * 2 - 1;

    public static float Pulse(float phase, float wide) => phase - MathF.Floor(phase) < wide ? 1 : -1;
}
