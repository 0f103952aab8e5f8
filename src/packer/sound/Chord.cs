namespace Packer.Sound;

/// <summary>A chord by its usual name: "C", "Am", "F#m7", "Gsus4", "Bbmaj7".</summary>
sealed class Chord
{
    /// <summary>The tones of each kind of chord, in semitones above the root.</summary>
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["9"] = [0, 4, 10, 14],
        ["m9"] = [0, 3, 10, 14],
        ["add9"] = [0, 4, 7, 14],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["5"] = [0, 7, 12],
        ["dim"] = [0, 3, 6],
        ["m7b5"] = [0, 3, 6, 10],
    };

    readonly int root;
    readonly int[] tones;

    public Chord(string name)
    {
        var letters = name.Length > 1 && (name[1] is '#' or 'b') ? 2 : 1;
        root = Pitch.Step(name[..letters]);
        tones = kinds.TryGetValue(name[letters..], out var found) ? found : throw new FormatException($"'{name}' is no chord");
    }

    /// <summary>
    /// The key of one of its tones, from <paramref name="from"/> upwards: r root, t third, f fifth, s seventh or else the octave;
    /// R, T, F an octave higher; l the fifth below the root; n the semitone below the next chord's root, as a leading tone.
    /// </summary>
    public float Key(char tone, float from, Chord next)
    {
        var low = Above(root, from);
        return tone switch
        {
            'r' => low,
            't' => low + tones[1],
            'f' => low + (tones.Length > 2 ? tones[2] is 10 ? 7 : tones[2] : 7),
            's' => low + (tones.Length > 3 ? tones[^1] : tones[^1] == 10 ? 10 : 12),
            'R' => low + 12,
            'T' => low + 12 + tones[1],
            'F' => low + 19,
            'l' => low - 5,
            'n' => Above(next.root, from) - 1,
            _ => throw new FormatException($"'{tone}' is no tone of a chord; there are r t f s R T F l n, and c for all"),
        };
    }

    /// <summary>The close voicing: all tones within the octave above a key.</summary>
    public IEnumerable<float> Close(float from) => tones.Select(t => Above((root + t) % 12, from)).Distinct();

    static float Above(int step, float from) => from + ((step - from) % 12 + 12) % 12;
}
