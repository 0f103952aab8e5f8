using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace Packer;

/// <summary>What {name} means at a place: the attributes of a Use, the counters of a Repeat.</summary>
sealed partial class Placeholders(Placeholders outer = null)
{
    public static readonly Placeholders None = new();

    readonly Dictionary<string, string> values = [];

    /// <summary>The names that were used.</summary>
    public HashSet<string> Used { get; } = [];

    public string this[string name] { set => values[name] = value; }

    [GeneratedRegex(@"\{([A-Za-z]\w*)([+-]\d+)?(=[^}]*)?\}")]
    private static partial Regex Pattern();

    /// <summary>Fills in {name}, {name+5} and {name=when nothing is given}.</summary>
    public string Fill(string text, Node at) => !text.Contains('{') ? text : Pattern().Replace(text, match =>
    {
        var name = match.Groups[1].Value;
        var fallback = match.Groups[3].Success ? match.Groups[3].Value[1..] : null;
        var value = Find(name) ?? fallback ?? throw at.Error($"nothing says what {{{name}}} is");
        if (!match.Groups[2].Success)
            return value;
        return int.TryParse(value, CultureInfo.InvariantCulture, out var number)
            ? (number + int.Parse(match.Groups[2].ValueSpan, CultureInfo.InvariantCulture)).ToString(CultureInfo.InvariantCulture)
            : throw at.Error($"{match.Value}: '{value}' is no whole number");
    });

    string Find(string name)
    {
        if (!values.TryGetValue(name, out var value))
            return outer?.Find(name);
        Used.Add(name);
        return value;
    }
}
