namespace Packer.Sound;

/// <summary>What all parts of the synthesiser share.</summary>
static class Synth
{
    /// <summary>Highest tones lie at half of this; enough for bells and cymbals, a third less to load than studio rate.</summary>
    public const int Rate = 32000;

    public static int Samples(double seconds) => (int)(seconds * Rate + 0.5);

    /// <summary>The same noise in every run.</summary>
    public static float Noise(ref uint state)
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return state / (float)uint.MaxValue * 2 - 1;
    }

    public static float Level(float decibels) => MathF.Pow(10, decibels / 20);

    /// <summary>Takes the click out of the first and last moments.</summary>
    public static float[] Soften(float[] sound, float attack, float end = 0.03f)
    {
        int a = Samples(attack), e = Math.Min(Synth.Samples(end), sound.Length);
        for (var i = 0; i < a && i < sound.Length; i++)
            sound[i] *= i / (float)a;
        for (var i = 0; i < e; i++)
            sound[^(i + 1)] *= i / (float)e;
        return sound;
    }
}
