namespace Packer.Sound;

/// <summary>How a tone swells and dies: seconds up, seconds down to the level it holds, that level, seconds out after its end.</summary>
readonly record struct Envelope(float Attack, float Decay, float Sustain, float Release)
{
    public static Envelope Of(float[] v) => v.Length == 4 ? new(v[0], v[1], v[2], v[3]) : throw new FormatException("an envelope has four numbers: attack decay sustain release");

    public float At(float t, float length)
    {
        var held = t < Attack ? t / Attack : Sustain + (1 - Sustain) * MathF.Exp(-(t - Attack) * 4.6f / Math.Max(Decay, 1e-4f));
        // The last bit goes down to nothing, so that no tone ends in a click.
        return t < length ? held : held * MathF.Exp(-(t - length) * 4.6f / Math.Max(Release, 1e-4f)) * Math.Clamp((length + Release - t) / (Release * 0.2f + 1e-4f), 0, 1);
    }
}
