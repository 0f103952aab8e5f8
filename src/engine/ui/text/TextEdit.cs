using System.Text;

namespace Engine;

/// <summary>The editing model of an input field: text, caret and selection.</summary>
sealed class TextEdit
{
    public string Text { get; private set; } = "";

    public int Caret { get; private set; }

    /// <summary>The other end of the selection; at the caret when nothing is selected.</summary>
    public int Anchor { get; private set; }

    public int First => Math.Min(Caret, Anchor);
    public int Last => Math.Max(Caret, Anchor);
    public bool HasSelection => Caret != Anchor;
    public string Selected => Text[First..Last];

    public void Set(string text)
    {
        Text = text;
        Caret = Anchor = text.Length;
    }

    public void SelectAll()
    {
        Anchor = 0;
        Caret = Text.Length;
    }

    /// <summary>Puts the caret somewhere; with <paramref name="select"/> the anchor stays.</summary>
    public void MoveTo(int place, bool select)
    {
        Caret = Math.Clamp(place, 0, Text.Length);
        if (Caret > 0 && Caret < Text.Length && char.IsLowSurrogate(Text[Caret]))
            Caret--;
        if (!select)
            Anchor = Caret;
    }

    public void Step(int direction, bool word, bool select)
    {
        if (HasSelection && !select)
            MoveTo(direction < 0 ? First : Last, false);
        else
            MoveTo(Beside(direction, word), select);
    }

    /// <summary>Replaces the selection by as much of a text as is accepted and has room; a limit of 0 is none.</summary>
    public void Insert(string typed, int limit, Func<string, int, Rune, bool> accepts)
    {
        var kept = Text.Remove(First, Last - First);
        var at = First;
        var start = First;
        var length = Runes(kept);
        foreach (var rune in typed.EnumerateRunes())
        {
            if ((limit > 0 && length >= limit) || !accepts(kept, at, rune))
                continue;
            kept = kept.Insert(at, rune.ToString());
            at += rune.Utf16SequenceLength;
            length++;
        }
        if (at == start && typed.Length > 0)
            return;
        Text = kept;
        Caret = Anchor = at;
    }

    public void Erase(int direction, bool word)
    {
        if (!HasSelection)
            Anchor = Beside(direction, word);
        var first = First;
        Text = Text.Remove(first, Last - first);
        Caret = Anchor = first;
    }

    public static int Runes(string text)
    {
        var count = 0;
        foreach (var _ in text.EnumerateRunes())
            count++;
        return count;
    }

    int Beside(int direction, bool word)
    {
        var at = Caret;
        do
        {
            at = Math.Clamp(at + direction, 0, Text.Length);
            if (at > 0 && at < Text.Length && char.IsLowSurrogate(Text[at]))
                at += direction;
        }
        while (word && at > 0 && at < Text.Length && !(char.IsWhiteSpace(Text[at - 1]) && !char.IsWhiteSpace(Text[at])));
        return at;
    }
}
