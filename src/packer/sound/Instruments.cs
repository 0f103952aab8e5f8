/*
 * Maps the instrument names of a score to functions that render one note as samples. Get finds the
 * function, and the caller then runs it with pitch, length and force. Most entries come from the
 * makers in Voices, which take the settings and return an Instrument; the Filtered ones also take
 * one of the wave functions below. Vibraphone is written out here, since its voice depends on the
 * length of the note.
 */
using static Packer.Sound.Voices;

namespace Packer.Sound;

/// <summary>Plays one note: its frequency, the seconds it is held, and its force from 0 to 1.</summary>
delegate float[] Instrument(float pitch, float length, float force);

/// <summary>The instruments that a score may name. All are about equally loud.</summary>
static class Instruments
{
    /// <summary>
    /// The makers run once, when the table is built, and all notes of an instrument share the
    /// resulting delegate. Held wraps such a delegate: with 0.7 a note of 1 s is played as 0.7 s,
    /// and with 0 the voice gets no held time at all, whatever the score says.
    /// </summary>
    static readonly Dictionary<string, Instrument> all = new()
    {
        ["marimba"] = Struck(seconds: 0.55f, gain: 1, [new(3.93f, 0.30f, 0.25f), new(9.6f, 0.10f, 0.08f)]),
        ["kalimba"] = Struck(seconds: 0.9f, gain: 1, [new(2.02f, 0.16f, 0.5f), new(5.4f, 0.14f, 0.12f)]),
        ["glock"] = Struck(seconds: 1.1f, gain: 1, [new(2.76f, 0.38f, 0.5f), new(5.40f, 0.20f, 0.25f), new(8.93f, 0.06f, 0.1f)]),
        ["musicbox"] = Struck(seconds: 1, gain: 1, [new(2, 0.22f, 0.7f), new(3.01f, 0.20f, 0.4f), new(6.3f, 0.10f, 0.12f)]),
        ["vibes"] = Vibraphone,
        ["steeldrum"] = Struck(seconds: 0.75f, gain: 1,
            [new(2, 0.62f, 0.7f), new(3, 0.26f, 0.5f), new(4.07f, 0.16f, 0.3f), new(6.2f, 0.07f, 0.1f)]),
        ["timpani"] = Struck(seconds: 1.2f, gain: 1.3f, [new(1.5f, 0.5f, 0.6f), new(1.99f, 0.34f, 0.5f), new(2.44f, 0.2f, 0.3f)]),

        ["guitar"] = Plucked(tail: 0.5f, gain: 1, brightness: 0.42f, feedback: 0.9965f),
        ["ukulele"] = Plucked(tail: 0.25f, gain: 1, brightness: 0.5f, feedback: 0.992f),
        ["banjo"] = Plucked(tail: 0.2f, gain: 0.8f, brightness: 0.88f, feedback: 0.989f),
        ["harp"] = Plucked(tail: 1.4f, gain: 1, brightness: 0.48f, feedback: 0.9985f),
        ["zither"] = Plucked(tail: 1.2f, gain: 0.85f, brightness: 0.8f, feedback: 0.9982f, bend: 0.012f),
        ["pizzicato"] = Plucked(tail: 0.32f, gain: 1.2f, brightness: 0.3f, feedback: 0.978f).Held(0),
        ["upright"] = Plucked(tail: 0.12f, gain: 1.7f, brightness: 0.20f, feedback: 0.996f),

        ["bass"] = Filtered(BassWave, gain: 1.1f, new Envelope(0.006f, 0.5f, 0.45f, 0.06f), cutoff: (900, 240)),
        ["brass"] = Filtered(BrassWave, gain: 0.75f, new Envelope(0.05f, 0.35f, 0.72f, 0.12f), cutoff: (700, 2800)),
        ["accordion"] = Filtered(ReedWave, gain: 0.5f, new Envelope(0.04f, 0.2f, 0.9f, 0.08f), cutoff: (2600, 2600)),
        ["organ"] = Filtered(OrganWave, gain: 0.5f, new Envelope(0.01f, 0.1f, 0.95f, 0.06f), cutoff: (6000, 6000)),
        ["lead"] = Filtered(LeadWave, gain: 0.5f, new Envelope(0.008f, 0.25f, 0.5f, 0.08f), cutoff: (3800, 1600)),
        ["epiano"] = ElectricPiano,

        ["strings"] = Ensemble(gain: 0.5f, new Envelope(0.14f, 0.4f, 0.85f, 0.35f), cutoff: 2300),
        ["ostinato"] = Ensemble(gain: 0.8f, new Envelope(0.015f, 0.16f, 0.4f, 0.09f), cutoff: 2600).Held(0.7f),
        ["pad"] = Ensemble(gain: 0.42f, new Envelope(0.5f, 0.8f, 0.8f, 0.9f), cutoff: 900),

        ["flute"] = Blown(gain: 1, breath: 0.06f, overtones: 0.20f),
        ["bamboo"] = Blown(gain: 1, breath: 0.16f, overtones: 0.34f),
        ["whistle"] = Blown(gain: 0.8f, breath: 0.02f, overtones: 0.05f),
    };

    public static IEnumerable<string> Names => all.Keys;

    /// <summary>
    /// An unknown name gives null, which becomes an error that lists the valid names.
    /// </summary>
    public static Instrument Get(string name) => all.GetValueOrDefault(name)
        ?? throw new FormatException($"no instrument is named '{name}'; there are {string.Join(", ", all.Keys)}");

    /// <summary>The same instrument with each note held for only a fraction of its length.</summary>
    static Instrument Held(this Instrument instrument, float fraction) =>
        (pitch, length, force) => instrument(pitch, length * fraction, force);

    static float[] Vibraphone(float pitch, float length, float force)
    {
        const float tremoloRate = 5.2f, tremoloDepth = 0.32f;
        // The voice is made anew for each note because its seconds grow with the length: a note
        // held for 2 s gets 1.6 + 1 = 2.6.
        var bar = Struck(seconds: 1.6f + length * 0.5f, gain: 1, [new(3.99f, 0.14f, 0.35f), new(9.9f, 0.04f, 0.08f)]);
        var sound = bar(pitch, length, force);
        // The factor swings between 1 and 0.68, starting at 0.84, so the tremolo only ever lowers
        // the volume. One swing takes about 0.19 s.
        for (var i = 0; i < sound.Length; i++)
            sound[i] *= 1 - tremoloDepth * (0.5f + 0.5f * MathF.Sin(MathF.Tau * tremoloRate * i / Synth.Rate));
        return sound;
    }

    static float BassWave(float phase) => Synth.Saw(phase) * 0.5f + Synth.Sine(phase) * 0.8f;

    /// <summary>
    /// The second saw runs 0.3 % faster, so at 200 Hz the two drift apart and meet again 0.6 times
    /// a second. This needs a phase that keeps growing; one wrapped at each cycle would restart
    /// both together and lose the drift.
    /// </summary>
    static float BrassWave(float phase) => Synth.Saw(phase) * 0.55f + Synth.Saw(phase * 1.003f) * 0.45f;

    /// <summary>
    /// Works like the brass with 0.6 % between the reeds, which is 1.5 beats a second at 250 Hz;
    /// the unequal pulse widths also give each reed its own tone.
    /// </summary>
    static float ReedWave(float phase) => Synth.Pulse(phase, 0.3f) * 0.5f + Synth.Pulse(phase * 1.006f, 0.24f) * 0.5f;

    /// <summary>
    /// Adds the second to fourth harmonics at falling strength. The weights sum to 2.15, so the
    /// peak can exceed 1 before the gain in the table is applied.
    /// </summary>
    static float OrganWave(float phase) =>
        Synth.Sine(phase) + 0.6f * Synth.Sine(phase * 2) + 0.35f * Synth.Sine(phase * 3) + 0.2f * Synth.Sine(phase * 4);

    static float LeadWave(float phase) => Synth.Pulse(phase, 0.5f) * 0.6f + Synth.Sine(phase) * 0.5f;
}
