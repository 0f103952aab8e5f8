using Engine;

namespace Packer.Sound;

/// <summary>Tempo, length and chords that the parts of a piece share. Without a tempo one beat is one second.</summary>
sealed class Piece
{
    readonly float tempo;
    readonly List<(float From, Chord Chord)> chords = [];

    public float Beats { get; }
    public float Swing { get; }

    /// <summary>
    /// tempo; chords="F Dm:2 C7:2", four beats each unless told; beats, when there are no chords; swing, 0.5 even to 0.67 triplets.
    /// </summary>
    public Piece(Node sound)
    {
        tempo = sound.Float("tempo", 60);
        Swing = sound.Float("swing", 0.5f);
        float at = 0, each = sound.Float("bar", 4);
        foreach (var word in Split(sound.Text("chords")))
        {
            var colon = word.IndexOf(':');
            chords.Add((at, new Chord(colon < 0 ? word : word[..colon])));
            at += colon < 0 ? each : float.Parse(word[(colon + 1)..], System.Globalization.CultureInfo.InvariantCulture);
        }
        Beats = sound.Float("beats", chords.Count > 0 ? at : 600);
    }

    public static string[] Split(string row) => row.Split([' ', '|', '\n', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries);

    public float Seconds(float beats) => beats * 60 / tempo;

    public (Chord Now, Chord Next) ChordAt(float beat)
    {
        if (chords.Count == 0)
            throw new FormatException("to follow chords a piece needs some");
        var i = chords.FindLastIndex(c => c.From <= beat + 0.001f);
        return (chords[i].Chord, chords[(i + 1) % chords.Count].Chord);
    }
}
