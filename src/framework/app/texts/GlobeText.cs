using MobrixBase.AssetLoad;
using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>
/// The player-facing texts: a shared base table and the running game's table. A table is loaded only once,
/// so the language cannot change within a run. Files have one key=text per line, untrimmed, with \n for a line break.
/// </summary>
public static class GlobeText
{
    const int BuiltIn = -1, TextAssets = 2;

    static Dictionary<string, string> g_dicBaseText = [];
    static Dictionary<string, string> g_dicGameText = [];
    static List<string> g_lisForbiddenText = [];

    // Type -1 reads a text built into the module; any other type reads an asset that a scene loaded.

    public static void ReadBaseText(string szFileName, int iType)
    {
        if (g_dicBaseText.Count == 0)
            g_dicBaseText = ReadDicText(szFileName, iType) ?? g_dicBaseText;
    }

    public static void ReadGameText(string szFileName, int iType)
    {
        if (g_dicGameText.Count == 0)
            g_dicGameText = ReadDicText(szFileName, iType) ?? g_dicGameText;
    }

    /// <summary>Adds texts to the base table. Keys that it already has keep their text.</summary>
    public static void ReadBaseGameText(string szFileName, int iType)
    {
        foreach (var (key, text) in ReadDicText(szFileName, iType) ?? [])
            g_dicBaseText.TryAdd(key, text);
    }

    public static void ReadForbiddenText(string szFileName, int iType)
    {
        if (g_lisForbiddenText.Count == 0)
            g_lisForbiddenText = ReadListText(szFileName, iType) ?? g_lisForbiddenText;
    }

    /// <summary>The base text for a key; without one the default, and without a default the key itself.</summary>
    public static string GetBaseText([ContentName("text")] string szKey, string szDefault) => Find(g_dicBaseText, szKey, szDefault);
    public static string GetBaseGameText([ContentName("text")] string szKey, string szDefault) => Find(g_dicBaseText, szKey, szDefault);

    /// <summary>The game's own text. Base texts do not stand in for it.</summary>
    public static string GetGameText([ContentName("text")] string szKey, string szDefault) => Find(g_dicGameText, szKey, szDefault);

    static string Find(Dictionary<string, string> texts, string key, string defaultText)
    {
        if (texts.TryGetValue(key, out var text))
            return text;
        if (!string.IsNullOrEmpty(defaultText))
            return defaultText;
        Log.Error($"There is no text '{key}'");
        return key;
    }

    public static void ResetText()
    {
        g_dicBaseText = [];
        g_dicGameText = [];
        g_lisForbiddenText = [];
    }

    /// <summary>Reads a table of texts by key; null when the file cannot be read.</summary>
    public static Dictionary<string, string> ReadDicText(string szFileName, int iType)
    {
        if (ReadLines(nameof(ReadDicText), szFileName, iType) is not { } lines)
            return null;
        var texts = new Dictionary<string, string>();
        foreach (var line in lines)
        {
            var equals = line.IndexOf('=');
            if (equals >= 0 && !texts.TryAdd(line[..equals], line[(equals + 1)..].Replace("\\n", "\n")))
                Log.Error($"GlobeText ReadText szFileName={szFileName} Key={line[..equals]} in g_dicGlobeText");
        }
        Log.Info($"GlobeText ReadText g_szKeyValueText.Count={texts.Count}");
        return texts;
    }

    /// <summary>
    /// Reads the lines of a file. Index 0 holds the file's name, so that each line's index is its number. Null when it cannot be
    /// read.
    /// </summary>
    public static List<string> ReadListText(string szFileName, int iType)
    {
        if (ReadLines(nameof(ReadListText), szFileName, iType) is not { } lines)
            return null;
        List<string> texts = [szFileName, .. lines];
        Log.Info($"GlobeText ReadListText lisText.Count={texts.Count}");
        return texts;
    }

    static string[] ReadLines(string reader, string fileName, int type)
    {
        var text = type == BuiltIn ? FileTools.GetBuiltIn(fileName) : AssetUtil.GetAsset(TextAssets, fileName) as TextAsset;
        if (text is { Text.Length: > 0 })
            return text.Text.Split('\n');
        var reason = text == null ? "textAsset == null" : "strAssetText == null || strAssetText.Length == 0";
        Log.Error($"GlobeText {reader} szFileName={fileName} {reason}");
        return null;
    }
}
