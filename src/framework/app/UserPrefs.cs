using System.Globalization;
using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>The module's settings, in a file beside the host's. Read at first use; the whole file is written on request.</summary>
public static class UserPrefs
{
    const string FileName = "UserPrefs.xml", RootElement = "UserDefaultRoot";

    static OrderedDictionary<string, string> m_dicXML;

    static OrderedDictionary<string, string> Values
    {
        get
        {
            if (m_dicXML == null)
                LoadXml(Tools.GetSDResPath());
            return m_dicXML;
        }
    }

    public static int GetInt(string key, int defaultValue) =>
        Values.TryGetValue(key, out var text) ? int.Parse(text, CultureInfo.InvariantCulture) : defaultValue;
    public static float GetFloat(string key, float defaultValue) =>
        Values.TryGetValue(key, out var text) ? float.Parse(text, CultureInfo.InvariantCulture) : defaultValue;
    public static string GetString(string key, string defaultValue) => Values.TryGetValue(key, out var text) ? text : defaultValue;
    public static bool GetBool(string key, bool defaultValue) => Values.TryGetValue(key, out var text) ? bool.Parse(text) : defaultValue;

    public static void SetInt(string key, int value, bool save) => SetString(key, value.ToString(CultureInfo.InvariantCulture), save);
    public static void SetFloat(string key, float value, bool save) => SetString(key, value.ToString(CultureInfo.InvariantCulture), save);
    public static void SetBool(string key, bool value, bool save) => SetString(key, value.ToString(), save);

    public static void SetString(string key, string value, bool save)
    {
        Values[key] = value;
        if (save)
            Save();
    }

    public static void Save()
    {
        _ = Values; // Loads the file if nothing has yet.
        SaveXml(Tools.GetSDResPath());
    }

    public static void LoadXml(string folder)
    {
        CreateXml(folder);
        // An unreadable file is kept under another name, since the next save would overwrite it.
        if (!KeyedXml.TryRead(folder + FileName, RootElement, out m_dicXML))
            File.Move(folder + FileName, folder + FileName + ".broken", true);
    }

    public static void SaveXml(string folder) => Write(folder, m_dicXML);

    /// <summary>Makes an empty file where there is none.</summary>
    public static void CreateXml(string folder)
    {
        if (!File.Exists(folder + FileName))
            Write(folder, []);
    }

    /// <summary>If the file cannot be written, the settings still hold for this run.</summary>
    static void Write(string folder, OrderedDictionary<string, string> values)
    {
        try
        {
            KeyedXml.Write(folder + FileName, RootElement, values);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"UserPrefs not saved: {e.Message}");
        }
    }
}
