using System.Globalization;
using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>The module's few settings that lie beside the host's files. Read at the first use; written as a whole, when asked.</summary>
public static class UserPrefs
{
    const string fileName = "UserPrefs.xml", root = "UserDefaultRoot";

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

    public static int GetInt(string key, int missing) => Values.TryGetValue(key, out var text) ? int.Parse(text, CultureInfo.InvariantCulture) : missing;
    public static float GetFloat(string key, float missing) => Values.TryGetValue(key, out var text) ? float.Parse(text, CultureInfo.InvariantCulture) : missing;
    public static string GetString(string key, string missing) => Values.TryGetValue(key, out var text) ? text : missing;
    public static bool GetBool(string key, bool missing) => Values.TryGetValue(key, out var text) ? bool.Parse(text) : missing;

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
        _ = Values;
        SaveXml(Tools.GetSDResPath());
    }

    public static void LoadXml(string folder)
    {
        CreateXml(folder);
        // What does not read is kept beside, since the next save writes only what was understood.
        if (!KeyedXml.TryRead(folder + fileName, root, out m_dicXML))
            File.Move(folder + fileName, folder + fileName + ".broken", true);
    }

    public static void SaveXml(string folder) => Write(folder, m_dicXML);

    /// <summary>Makes an empty file where there is none.</summary>
    public static void CreateXml(string folder)
    {
        if (!File.Exists(folder + fileName))
            Write(folder, []);
    }

    /// <summary>Without a disk to write on, the settings still hold for this run.</summary>
    static void Write(string folder, OrderedDictionary<string, string> values)
    {
        try
        {
            KeyedXml.Write(folder + fileName, root, values);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"UserPrefs not saved: {e.Message}");
        }
    }
}
