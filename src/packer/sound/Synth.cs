namespace Packer.Sound;

/// <summary>What all parts of the synthesiser share.</summary>
static class Synth
{
    /// <summary>High enough for bells and cymbals, and a third less data than 48 kHz.</summary>
    public const int Rate = 32000;

    /// <summary>A decay counts as over at one percent, which is exp(-4.6).</summary>
    public const float ToOnePercent = 4.6f;

    public static int Samples(double seconds) => (int)(seconds * Rate + 0.5);

    /// <summary>White noise by xorshift, the same in every run.</summary>
    public static float Noise(ref uint state)
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / (float)uint.MaxValue * 2 - 1;
    }

    public static float Level(float decibels) => MathF.Pow(10, decibels / 20);

    /// <summary>Phases count in cycles.</summary>
    public static float Sine(float phase) => MathF.Sin(phase * MathF.Tau);

    public static float Saw(float phase) => (phase - MathF.Floor(phase)) * 2 - 1;

    public static float Pulse(float phase, float width) => phase - MathF.Floor(phase) < width ? 1 : -1;

    /// <summary>Fades both ends over so many seconds, against clicks.</summary>
    public static float[] Fade(float[] sound, float fadeIn, float fadeOut = 0.03f)
    {
        int rising = Samples(fadeIn), falling = Math.Min(Samples(fadeOut), sound.Length);
        for (var i = 0; i < rising && i < sound.Length; i++)
            sound[i] *= i / (float)rising;
        for (var i = 0; i < falling; i++)
            sound[^(i + 1)] *= i / (float)falling;
        return sound;
    }
}
