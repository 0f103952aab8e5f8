namespace Packer.Sound;

/// <summary>The volume of a note over time. Sustain is a level, the others are seconds.</summary>
readonly record struct Envelope(float Attack, float Decay, float Sustain, float Release)
{
    const float Shortest = 1e-4f;

    public static Envelope Of(float[] numbers) => numbers is [var attack, var decay, var sustain, var release]
        ? new(attack, decay, sustain, release)
        : throw new FormatException("an envelope has four numbers: attack decay sustain release");

    public float At(float t, float length)
    {
        var held = t < Attack ? t / Attack : Sustain + (1 - Sustain) * Decayed(t - Attack, Decay);
        if (t < length)
            return held;
        // The last fifth of the release goes down to zero, so that no note ends in a click.
        var fadeOut = Math.Clamp((length + Release - t) / (Release * 0.2f + Shortest), 0, 1);
        return held * Decayed(t - length, Release) * fadeOut;
    }

    static float Decayed(float t, float seconds) => MathF.Exp(-t * Synth.ToOnePercent / Math.Max(seconds, Shortest));
}
