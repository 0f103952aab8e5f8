using System.Globalization;
using System.Text;

namespace Engine;

/// <summary>
/// Small settings that outlive the run, in one text file: a line each with kind, key and value.
/// Changes reach the disk at the end of the frame.
/// </summary>
public static class Prefs
{
    /// <summary>The letters that mark a line as an int, a float or a text.</summary>
    const string Kinds = "ift";

    static readonly Dictionary<string, string> values = [];
    static string file;
    static bool changed;

    public static int GetInt(string key, int missing = 0) =>
        int.TryParse(Find('i', key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : missing;

    public static float GetFloat(string key, float missing = 0) =>
        float.TryParse(Find('f', key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : missing;

    public static string GetText(string key, string missing = "") => Find('t', key) ?? missing;

    public static void SetInt(string key, int value) => Set('i', key, value.ToString(CultureInfo.InvariantCulture));
    public static void SetFloat(string key, float value) => Set('f', key, value.ToString("R", CultureInfo.InvariantCulture));
    public static void SetText(string key, string value) => Set('t', key, value ?? "");

    public static bool Has(string key) => Kinds.Any(kind => Find(kind, key) != null);

    public static void Delete(string key)
    {
        foreach (var kind in Kinds)
            changed |= values.Remove(kind + key);
    }

    /// <summary>Reads the settings kept in that file and keeps them there from now on.</summary>
    public static void Open(string path)
    {
        values.Clear();
        changed = false;
        file = path;
        if (!File.Exists(path))
            return;
        string[] lines;
        try
        {
            lines = File.ReadAllLines(path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A file that could not be read must not be overwritten.
            file = null;
            Log.Error($"Settings not read, so this run keeps none: {e.Message}");
            return;
        }
        var isIntact = true;
        for (var i = 0; i < lines.Length; i++)
        {
            if (Read(lines[i]))
                continue;
            isIntact = false;
            Log.Error($"{path}({i + 1}): not a setting: '{lines[i]}'");
        }
        // Keep a backup, since the next save drops the lines that were not understood.
        if (!isIntact)
            File.Copy(path, path + ".broken", true);
    }

    /// <summary>Writes now what changed since the last time.</summary>
    public static void Save()
    {
        if (!changed || file == null)
            return;
        changed = false;
        var text = new StringBuilder();
        foreach (var (key, value) in values)
            text.Append(key[0]).Append(' ').Append(Escape(key[1..])).Append('=').Append(Escape(value)).Append('\n');
        try
        {
            SafeFile.Write(file, Encoding.UTF8.GetBytes(text.ToString()));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Settings not saved: {e.Message}");
        }
    }

    static string Find(char kind, string key) => values.GetValueOrDefault(kind + key);

    static void Set(char kind, string key, string value)
    {
        if (values.TryGetValue(kind + key, out var old) && old == value)
            return;
        values[kind + key] = value;
        changed = true;
    }

    static bool Read(string line)
    {
        if (line.Length == 0)
            return true;
        var end = line.IndexOf('=');
        if (end < 2 || line[1] != ' ' || !Kinds.Contains(line[0]))
            return false;
        values[line[0] + Unescape(line[2..end])] = Unescape(line[(end + 1)..]);
        return true;
    }

    static string Escape(string text) => Uri.EscapeDataString(text).Replace("%20", " ");
    static string Unescape(string text) => Uri.UnescapeDataString(text);
}
