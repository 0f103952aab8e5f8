using Engine;

namespace Packer.Sound;

/// <summary>
/// One player's notes in a row of equal steps: a name plays, "-" holds, "." rests, "|" is a bar line and ignored.
/// "C4+E4" are struck together, "!" after a note is loud, "?" soft.
/// With follow="…" the letters are tones of the chord that stands there; drums are letters too.
/// A short row begins again until the piece ends.
/// </summary>
sealed class Part(Node of, Piece piece)
{
    readonly float step = of.Float("step", 1), gain = of.Float("gain", 1), pan = of.Float("pan");
    readonly float swing = of.Float("swing", piece.Swing), force = of.Float("force", 0.75f);
    readonly float from = of["from"] == null ? 60 : 12 * MathF.Log2(Pitch.Of(of["from"]) / 440) + 69;
    readonly string play = of["play"] ?? throw of.Error("a part needs an instrument in play");

    public void Add(Mix mix)
    {
        var isDrums = play == "drums";
        var row = Piece.Split(of["follow"] ?? of["notes"] ?? throw of.Error("a part needs notes, or follow"));
        float start = of.Float("at"), end = Math.Min(piece.Beats, start + of.Float("beats", piece.Beats));
        var once = of.Bool("once");
        for (var i = 0; start + i * step < end - 0.001f && (!once || i < row.Length); i++)
        {
            var word = row[i % row.Length];
            if (word is "." or "-")
                continue;
            var held = 1;
            while (i + held < (once ? row.Length : int.MaxValue) && row[(i + held) % row.Length] == "-" && start + (i + held) * step < end)
                held++;
            var beat = start + i * step;
            // Force and timing vary a little, the same way in every run.
            var chance = new Random(i * 31 + of.Line);
            var loud = force * (word.EndsWith('!') ? 1.3f : word.EndsWith('?') ? 0.6f : 1) * (0.94f + 0.12f * chance.NextSingle());
            var at = Math.Max(0, piece.Seconds(Swung(beat)) + (isDrums ? 0.002f : 0.005f) * chance.NextSingle());
            var keys = word.TrimEnd('!', '?');
            if (isDrums)
            {
                foreach (var drum in keys)
                    mix.Add(Drums.Play(drum, loud), at, gain, pan);
                continue;
            }
            var instrument = Instruments.Get(play);
            var strum = 0f;
            foreach (var pitch in Pitches(keys, beat))
            {
                mix.Add(instrument(pitch, piece.Seconds(held * step) * of.Float("hold", 0.94f), loud), at + strum, gain, pan);
                strum += of.Float("strum");
            }
        }
    }

    IEnumerable<float> Pitches(string word, float beat)
    {
        if (of["follow"] == null)
            return word.Split('+').Select(Pitch.Of);
        var (chord, next) = piece.ChordAt(beat);
        var keys = word == "c" ? chord.Close(from).Order() : word.Select(tone => chord.Key(tone, from, next));
        return keys.Select(key => Pitch.Key(key + of.Float("up")));
    }

    /// <summary>The second half of each beat comes late.</summary>
    float Swung(float beat)
    {
        float whole = MathF.Floor(beat), part = beat - whole;
        return whole + (part < 0.5f ? part * 2 * swing : swing + (part - 0.5f) * 2 * (1 - swing));
    }
}
