using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Numbers that a walk has read on the screen, so that it can compare what different places show.</summary>
sealed partial class WalkNumbers
{
    readonly Dictionary<string, long> kept = [];

    [GeneratedRegex(@"\{([^}]+)\}")]
    private static partial Regex Sums();

    [GeneratedRegex(@"([+-]?)(\w+)")]
    private static partial Regex Terms();

    [GeneratedRegex("[0-9][0-9.,]*[KMBT]?")]
    private static partial Regex Numbers();

    /// <summary>The text may have words around its one number.</summary>
    public void Keep(string name, string text) =>
        kept[name] = Read(Numbers().Matches(text) is [var number] ? number.Value.TrimEnd('.', ',') : text);

    /// <summary>Writes out sums such as <c>{gold+win-2000}</c>, with commas.</summary>
    public string Fill(string text) => Sums().Replace(text, sum =>
        Terms().Matches(sum.Groups[1].Value)
            .Sum(term => term.Groups[1].Value == "-" ? -ValueOf(term.Groups[2].Value) : ValueOf(term.Groups[2].Value))
            .ToString("N0", CultureInfo.InvariantCulture));

    /// <summary>The text has it somewhere, and its numbers are whole ones: 5/8 is not in 15/8, nor 500 in 1,500.</summary>
    public static bool Has(string text, string wanted)
    {
        var before = char.IsAsciiDigit(wanted.FirstOrDefault()) ? "(?<![0-9][.,]?)" : "";
        var after = char.IsAsciiDigit(wanted.LastOrDefault()) ? "(?![.,]?[0-9]|[KMBT])" : "";
        return Regex.IsMatch(text, before + Regex.Escape(wanted) + after);
    }

    long ValueOf(string term) => kept.TryGetValue(term, out var known) ? known : Read(term);

    static long Read(string text) =>
        long.TryParse(text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new WalkException($"'{text}' is no number");
}
