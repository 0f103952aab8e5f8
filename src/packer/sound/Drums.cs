namespace Packer.Sound;

/// <summary>Percussion by single letters, as they stand in a rhythm.</summary>
static class Drums
{
    static readonly Dictionary<char, Func<float, float[]>> all = new()
    {
        ['k'] = v => Skin(v, 150, 48, 0.26f, 0.02f, 3000, 0.9f),
        ['s'] = v => Skin(v, 240, 180, 0.18f, 0.5f, 5200, 0.55f),
        ['h'] = v => Metal(v, 0.05f, 8600),
        ['o'] = v => Metal(v, 0.26f, 8000),
        ['y'] = v => Metal(v * 0.9f, 0.9f, 5600),
        ['x'] = v => Hiss(v, 0.07f, 6400, 0.02f),
        ['b'] = v => Skin(v, 430, 370, 0.12f, 0.05f, 3600, 0.6f),
        ['B'] = v => Skin(v, 300, 245, 0.17f, 0.05f, 2600, 0.7f),
        ['t'] = v => Skin(v, 170, 110, 0.32f, 0.04f, 1800, 0.8f),
        ['T'] = v => Skin(v, 120, 70, 0.45f, 0.04f, 1200, 0.95f),
        ['w'] = v => Skin(v, 1150, 1120, 0.06f, 0.02f, 5000, 0.5f),
        ['W'] = v => Skin(v, 820, 800, 0.08f, 0.02f, 4000, 0.5f),
        ['c'] = Clap,
        ['r'] = v => Skin(v, 520, 500, 0.05f, 0.3f, 3800, 0.5f),
        ['f'] = v => Hiss(v * 0.7f, 0.2f, 3600, 0.05f),
        ['g'] = v => Metal(v * 1.3f, 2.4f, 900),
    };

    public static float[] Play(char drum, float force) => all.TryGetValue(drum, out var play) ? play(force) : throw new FormatException($"no drum is '{drum}'; there are {string.Join(' ', all.Keys)}");

    /// <summary>A skin that drops in pitch while it dies, with some rattle.</summary>
    static float[] Skin(float force, float from, float to, float length, float rattle, float cut, float gain)
    {
        var sound = new float[Synth.Samples(length * 1.6)];
        var filter = new Filter('b', 0.7f);
        var state = 521288629u + (uint)from;
        float phase = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = i / (float)Synth.Rate;
            phase += (to + (from - to) * MathF.Exp(-t * 34)) / Synth.Rate;
            var tone = MathF.Sin(phase * MathF.Tau) * MathF.Exp(-t * 4.6f / length);
            var click = filter.Next(Synth.Noise(ref state), cut) * (rattle * MathF.Exp(-t * 6 / length) + 0.4f * MathF.Exp(-t * 420));
            sound[i] = (tone + click) * force * gain * Math.Min(1, i / 24f) * Math.Min(1, (sound.Length - i) / 200f);
        }
        return sound;
    }

    static float[] Metal(float force, float length, float cut)
    {
        float[] tones = [1, 1.342f, 1.2312f, 1.6532f, 1.9523f, 2.1523f];
        var sound = new float[Synth.Samples(length * 1.4)];
        var filter = new Filter('h', 0.8f);
        var state = 362436069u;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = i / (float)Synth.Rate;
            float sum = Synth.Noise(ref state) * 0.9f;
            foreach (var tone in tones)
                sum += Instruments.Pulse(t * 410 * tone, 0.5f) * 0.2f;
            sound[i] = filter.Next(sum, cut) * MathF.Exp(-t * 4.6f / length) * force * 0.22f * Math.Min(1, (sound.Length - i) / 200f);
        }
        return sound;
    }

    static float[] Hiss(float force, float length, float cut, float attack)
    {
        var sound = new float[Synth.Samples(length * 1.5)];
        var filter = new Filter('b', 1.2f);
        var state = 123456789u;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = i / (float)Synth.Rate;
            sound[i] = filter.Next(Synth.Noise(ref state), cut) * Math.Min(1, t / attack) * MathF.Exp(-t * 4.6f / length) * force * 0.55f * Math.Min(1, (sound.Length - i) / 200f);
        }
        return sound;
    }

    static float[] Clap(float force)
    {
        var sound = new float[Synth.Samples(0.25)];
        var filter = new Filter('b', 1.4f);
        var state = 77777u;
        for (var i = 0; i < sound.Length; i++)
        {
            float t = i / (float)Synth.Rate, hands = 0;
            // Many hands never meet at once.
            foreach (var late in (float[])[0, 0.011f, 0.023f])
                hands += t >= late ? MathF.Exp(-(t - late) * (late > 0.02f ? 26 : 260)) : 0;
            sound[i] = filter.Next(Synth.Noise(ref state), 1500) * hands * force * 0.8f * Math.Min(1, (sound.Length - i) / 200f);
        }
        return sound;
    }
}
