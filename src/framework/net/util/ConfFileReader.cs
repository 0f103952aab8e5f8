using System.Globalization;
using System.Text;

namespace MobrixCommon.Util;

/// <summary>
/// Reads settings files: key=value lines below [section] lines. A # in the first column starts a comment.
/// The first value of a key wins, also where a section's name comes up again.
/// </summary>
public sealed class ConfFileReader
{
    Dictionary<string, Dictionary<string, string>> m_mapLines;

    public void Load(byte[] data) => LoadStr(Encoding.UTF8.GetString(GetBytesWithoutUTF8Bom(data)));

    public void LoadStr(string text)
    {
        m_mapLines = [];
        var section = "";
        var lines = new StringReader(text);
        while (lines.ReadLine() is { } raw)
        {
            // Tested before trimming: an indented # belongs to a key.
            if (raw.Length == 0 || raw[0] == '#')
                continue;
            var line = raw.AsSpan().Trim();
            if (line.Length > 2 && line[0] == '[' && line[^1] == ']')
                section = line[1..^1].Trim().ToString();
            else
                AddLine(section, line);
        }
    }

    void AddLine(string section, ReadOnlySpan<char> line)
    {
        var equals = line.IndexOf('=');
        if (equals < 0)
        {
            Log.Warning($"conf in bad format: {line}");
            return;
        }
        if (!m_mapLines.TryGetValue(section, out var values))
            m_mapLines[section] = values = [];
        values.TryAdd(line[..equals].Trim().ToString(), line[(equals + 1)..].Trim().ToString());
    }

    public string GetString(string section, string key, string defaultValue) =>
        m_mapLines != null && m_mapLines.TryGetValue(section, out var values) && values.TryGetValue(key, out var value)
            ? value
            : defaultValue;

    public int GetInt(string section, string key, int defaultValue) =>
        int.TryParse(GetString(section, key, null), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var value)
            ? value
            : defaultValue;

    public float GetFloat(string section, string key, float defaultValue)
    {
        const NumberStyles style = NumberStyles.AllowLeadingSign | NumberStyles.AllowTrailingSign
            | NumberStyles.AllowDecimalPoint | NumberStyles.AllowExponent;
        // "NaN", "Infinity" and values too large for a float give the default.
        var isNumber = float.TryParse(GetString(section, key, null), style, CultureInfo.InvariantCulture, out var value);
        return isNumber && float.IsFinite(value) ? value : defaultValue;
    }

    public static byte[] GetBytesWithoutUTF8Bom(byte[] data) =>
        data.Length > 3 && data.AsSpan().StartsWith(Encoding.UTF8.Preamble) ? data[3..] : data;
}
