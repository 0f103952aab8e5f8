using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// One line of a walk: a word, plain arguments, and options such as <c>within=5</c>. Quotes group words; # begins a comment.
/// </summary>
public sealed class WalkLine
{
    readonly List<string> plain = [];
    readonly Dictionary<string, string> options = [];

    public WalkLine(string line)
    {
        Source = line.Trim();
        foreach (var (word, isQuoted) in Words(line))
        {
            var equals = word.IndexOf('=');
            if (!isQuoted && equals > 0 && word.AsSpan(0, equals).IndexOfAnyExceptInRange('a', 'z') < 0)
                options[word[..equals]] = word[(equals + 1)..];
            else
                plain.Add(word);
        }
    }

    public string Source { get; }
    public bool IsEmpty => plain.Count == 0 && options.Count == 0;
    public string Verb => plain.Count > 0 ? plain[0] : "";
    public int Count => plain.Count - 1;

    /// <summary>The argument at that place, counted from 0.</summary>
    public string this[int at] => at < Count ? plain[at + 1] : throw new WalkException("something is missing");

    public IReadOnlyDictionary<string, string> Options => options;

    public float Number(int at) => ToNumber(this[at]);
    public float Number(string option, float missing) => options.TryGetValue(option, out var text) ? ToNumber(text) : missing;

    public int Whole(int at) =>
        int.TryParse(this[at], out var number) ? number : throw new WalkException($"'{this[at]}' is no whole number");

    /// <summary>An option such as <c>avoid=Exit,Shop</c>; empty when it is missing.</summary>
    public string[] List(string option) => options.GetValueOrDefault(option, "").Split(',', StringSplitOptions.RemoveEmptyEntries);

    public Vector2 Pair(int at) => this[at].Split(',') is [var x, var y]
        ? new Vector2(ToNumber(x), ToNumber(y))
        : throw new WalkException($"'{this[at]}' is no pair such as 10,-20");

    static float ToNumber(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new WalkException($"'{text}' is no number");

    /// <summary>Splits a line into words. One that begins with a quote is never an option.</summary>
    static IEnumerable<(string Word, bool IsQuoted)> Words(string line)
    {
        var word = new System.Text.StringBuilder();
        var quoted = false;
        var any = false;
        var beginsQuoted = false;
        foreach (var c in line)
        {
            if (c == '#' && !quoted && !any)
                break;
            if (!any)
                beginsQuoted = c == '"';
            if (c == '"')
            {
                quoted = !quoted;
                any = true;
            }
            else if (char.IsWhiteSpace(c) && !quoted)
            {
                if (any)
                    yield return (word.ToString(), beginsQuoted);
                word.Clear();
                any = false;
            }
            else
            {
                word.Append(c);
                any = true;
            }
        }
        if (any)
            yield return (word.ToString(), beginsQuoted);
    }
}

/// <summary>A line of a walk did not hold; the message says why.</summary>
public sealed class WalkException(string problem) : Exception(problem);
