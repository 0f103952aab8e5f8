/*
 * Turns a material's name into a ramp of tones. Metals have hand-set tones, built when the class
 * initialises; a plain colour gets its ramp from one hex value on first request and is then kept.
 * The extension methods read the name from a node's attribute and turn a failed lookup into an
 * error that lists the known names.
 */
using System.Collections.Concurrent;
using Engine;

namespace Packer.Art;

/// <summary>Materials by name. A picture list may write a colour such as #18A82A wherever a name stands.</summary>
static class Palette
{
    static readonly Dictionary<string, string> colors = new()
    {
        ["red"] = "#EE2A20",
        ["orange"] = "#FF8A10",
        ["yellow"] = "#FFC814",
        ["lime"] = "#8FD61A",
        ["green"] = "#1EB53A",
        ["teal"] = "#0FB4A0",
        ["cyan"] = "#18B8F0",
        ["blue"] = "#1E78F2",
        ["indigo"] = "#4A3CE0",
        ["purple"] = "#A23AF0",
        ["pink"] = "#FF4C9E",
        ["brown"] = "#A8622A",
        ["white"] = "#E6EAF4",
        ["grey"] = "#8A90A2",
        ["black"] = "#3A3E50",
        ["navy"] = "#1C2A6E",
        ["wine"] = "#8C1230",
        ["cream"] = "#F6E2B4",
    };

    static readonly Dictionary<string, Ramp> metals = new()
    {
        ["gold"] = Of("#4A1600", "#A85200", "#EC9408", "#FFC61C", "#FFE868", "#FFFDF0"),
        ["silver"] = Of("#161C30", "#48547A", "#8894B4", "#BCC8DE", "#E4ECF8", "#FFFFFF"),
        ["bronze"] = Of("#2A0C06", "#7A3414", "#B86430", "#DE8E50", "#F8C48C", "#FFF4E4"),
        ["rose"] = Of("#3A0A18", "#9A3A48", "#D87A78", "#F4A898", "#FFD4C4", "#FFF8F4"),
        ["steel"] = Of("#0A1018", "#2C3A4C", "#566A80", "#8098AE", "#B4C8DA", "#F0FAFF"),
        ["jade"] = Of("#022018", "#046A4C", "#10A878", "#40D09C", "#98F0C8", "#F4FFF8"),
    };

    /// <summary>
    /// Keyed by the name as written, so "red" and "#EE2A20" get separate entries. Failed names are
    /// kept too, as null.
    /// </summary>
    static readonly ConcurrentDictionary<string, Ramp> made = new();

    public static bool IsMetal(string name) => metals.ContainsKey(name);

    /// <summary>
    /// Metals win over colours. A name in neither table is parsed as a colour itself, and null
    /// means that this failed too.
    /// </summary>
    public static Ramp Ramp(string name) =>
        metals.TryGetValue(name, out var metal) ? metal
        : made.GetOrAdd(name, n => Color.TryParse(colors.GetValueOrDefault(n, n), out var color) ? Art.Ramp.Of(color) : null);

    /// <summary>The material that an attribute names, or the given one.</summary>
    public static Ramp Ramp(this Node of, string attribute, string missing)
    {
        var name = of.Text(attribute, missing);
        if (Ramp(name) is { } ramp)
            return ramp;
        var known = string.Join(", ", colors.Keys.Concat(metals.Keys));
        throw of.Error($"{of.Name}: {attribute}=\"{name}\" is no colour; there are {known}, or #RRGGBB");
    }

    /// <summary>The same for a part that may be left out: null for "none".</summary>
    public static Ramp RampOrNone(this Node of, string attribute, string missing) =>
        of.Text(attribute, missing) == "none" ? null : of.Ramp(attribute, missing);

    public static Color Hex(string text) => Color.TryParse(text, out var color) ? color : throw new FormatException(text);

    static Ramp Of(params string[] tones)
    {
        // Must ascend, one place per tone, since Zip drops any surplus. A ramp's middle, 0.5,
        // falls between the third and fourth tones: (0.5 - 0.4) / 0.16 = 0.625 of the way.
        float[] at = [0, 0.2f, 0.4f, 0.56f, 0.76f, 1];
        return new([.. at.Zip(tones.Select(Hex))]);
    }
}
