using System.Globalization;

namespace Packer.Sound;

/// <summary>Notes by name ("C4", "F#3", "Bb5") or in Hertz.</summary>
static class Pitch
{
    public static float Of(string text)
    {
        if (float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var hertz))
            return hertz;
        if (text.Length < 2 || !int.TryParse(text[^1..], out var octave))
            throw new FormatException($"'{text}' is no note");
        return Key(Step(text[..^1]) + 12 * (octave + 1));
    }

    /// <summary>The frequency of a key of the piano; 69 is 440 Hz.</summary>
    public static float Key(float key) => 440 * MathF.Pow(2, (key - 69) / 12);

    /// <summary>Half steps above C.</summary>
    public static int Step(string name)
    {
        var step = "C D EF G A B".IndexOf(name[0]);
        if (step < 0 || name[0] == ' ')
            throw new FormatException($"'{name}' is no note");
        foreach (var sign in name[1..])
            step += sign switch { '#' => 1, 'b' => -1, _ => throw new FormatException($"'{name}' is no note") };
        return step;
    }
}
