/*
 * Builds one effect sound from a score node's attributes. Tone and Noise each fill a buffer with a
 * raw signal times its envelope, then hand it to Finish, which changes that buffer in place with
 * filters, tremble and drive. State such as phase and filter memory lives only within one call, so
 * the same node and transposition give the same samples.
 */
using Engine;

namespace Packer.Sound;

/// <summary>Single tones and noises for sound effects.</summary>
static class Tones
{
    /// <summary>
    /// wave (sine, triangle, square, saw), pitch ("C5", "800>200"), length, env (attack decay sustain release),
    /// vibrato (times a modulator, part of the pitch), fm (ratio, depth, seconds to fade), low/high/band (cut-off, may move) with q, drive.
    /// </summary>
    public static float[] Tone(Node of, float transposed)
    {
        var length = of.Float("length", 0.2f);
        var shape = Shape(of);
        var pitch = Glide.Of(of.Text("pitch", "A4"), Pitch.Of);
        float[] vibrato = of.Floats("vibrato"), fm = of.Floats("fm");
        var wave = of.Text("wave", "sine");
        // The release comes on top of the length: the defaults, 0.2 s and 0.06 s, make 8320
        // samples.
        var sound = new float[Synth.Samples(length + shape.Release)];
        float phase = 0, modulator = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var t = i / (float)Synth.Rate;
            var f = pitch.At(t / length) * transposed;
            if (vibrato.Length == 2)
                f *= 1 + vibrato[1] * MathF.Sin(MathF.Tau * vibrato[0] * t);
            // Summing the steps keeps the wave continuous while the pitch moves; multiplying f by
            // t would make the phase jump.
            phase += f / Synth.Rate;
            var p = phase;
            if (fm.Length >= 2)
            {
                modulator += f * fm[0] / Synth.Rate;
                var fade = fm.Length > 2 ? MathF.Exp(-t * Synth.ToOnePercent / fm[2]) : 1;
                // The depth is in radians but phases count in cycles, hence the division. With a
                // third value of 0.5 the depth is down to one percent after half a second.
                p += fm[1] / MathF.Tau * Synth.Sine(modulator) * fade;
            }
            sound[i] = Wave(wave, p, of) * shape.At(t, length);
        }
        return Finish(of, sound, length);
    }

    /// <summary>color (white, brown) and the same as for a tone, except what needs a pitch.</summary>
    public static float[] Noise(Node of, float transposed)
    {
        var length = of.Float("length", 0.2f);
        var shape = Shape(of);
        var sound = new float[Synth.Samples(length + shape.Release)];
        // Xorshift never leaves a state of 0, so the lowest bit is set; a seed of 0 thus works
        // too.
        var state = (uint)of.Int("seed", 1) * 2654435761u | 1;
        var brown = of.Text("color", "white") == "brown";
        float low = 0;
        for (var i = 0; i < sound.Length; i++)
        {
            var noise = Synth.Noise(ref state);
            // Each step moves 6 percent of the way to the new noise, which keeps mostly the bass.
            // That is much weaker, so brown is multiplied by 4.
            low += (noise - low) * 0.06f;
            sound[i] = (brown ? low * 4 : noise) * shape.At(i / (float)Synth.Rate, length);
        }
        // Noise has no pitch to transpose, so the filters' cut-offs move instead. A tone leaves
        // them where they are.
        return Finish(of, sound, length, transposed);
    }

    static Envelope Shape(Node of) => of["env"] == null ? new(0.004f, 0.2f, 0.4f, 0.06f) : Envelope.Of(of.Floats("env"));

    static float Wave(string name, float p, Node of) => name switch
    {
        "sine" => Synth.Sine(p),
        "triangle" => MathF.Abs((p - MathF.Floor(p)) * 4 - 2) - 1,
        "square" => Synth.Pulse(p, 0.5f) * 0.6f,
        "saw" => Synth.Saw(p) * 0.6f,
        _ => throw of.Wrong("wave", "one of sine, triangle, square, saw"),
    };

    static float[] Finish(Node of, float[] sound, float length, float transposed = 1)
    {
        // The filters run in this order, whatever the order in the node, and share one q. The
        // glide reaches 1 at the end of the length, and the release goes beyond it.
        foreach (var (name, kind) in new[] { ("low", Pass.Low), ("high", Pass.High), ("band", Pass.Band) })
        {
            if (of[name] == null)
                continue;
            var cut = Glide.Of(of[name]);
            var filter = new Filter(kind, of.Float("q", 0.8f));
            for (var i = 0; i < sound.Length; i++)
                sound[i] = filter.Next(sound[i], cut.At(i / (length * Synth.Rate)) * transposed);
        }
        // The volume swings between 0.2 and 1, rate times a second.
        if (of.Float("tremble") is > 0 and var rate)
            for (var i = 0; i < sound.Length; i++)
                sound[i] *= 0.6f + 0.4f * MathF.Sin(MathF.Tau * rate * i / Synth.Rate);
        // Drive acts after the envelope, so loud moments distort more than quiet ones, and after
        // the filters, so the overtones it adds are not filtered. A drive of 1 lifts quiet samples
        // about sevenfold, yet full scale ends near 1.005.
        if (of.Float("drive") is > 0 and var drive)
            for (var i = 0; i < sound.Length; i++)
                sound[i] = MathF.Tanh(sound[i] * (1 + drive * 6)) / MathF.Tanh(1 + drive * 2);
        return sound;
    }
}
