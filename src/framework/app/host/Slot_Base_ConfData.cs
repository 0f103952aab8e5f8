using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Slot_Base;

/// <summary>
/// The host's settings files, shared with the host. A file that fails to parse is never written back,
/// because that would lose the host's other settings.
/// </summary>
public sealed class Slot_Base_ConfData
{
    public const string UserDefault = "Slot_UserDefault.xml";

    public const string Root = "userDefaultRoot";

    static readonly Slot_Base_ConfData m_confData = new();

    readonly Dictionary<string, OrderedDictionary<string, string>> m_dicConfData = [];

    /// <summary>The settings that were changed here and are not written yet.</summary>
    readonly HashSet<(string File, string Key)> changed = [];

    Slot_Base_ConfData() { }

    public static Slot_Base_ConfData GetInstance() => m_confData;

    /// <summary>Reads the host's preferences once a run. Creates an empty file if there is none.</summary>
    public void ReadUserDefault()
    {
        if (m_dicConfData.ContainsKey(UserDefault))
            return;
        var path = GetConfPath(UserDefault);
        Log.Info($"ReadSoundTestPath:{path}");
        KeyedXml.TryRead(path, Root, out var values);
        m_dicConfData[UserDefault] = values;
        if (File.Exists(path))
            return;
        try
        {
            KeyedXml.Write(path, Root, values);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Without the file, every setting has its default.
            Log.Error($"{path} cannot be made: {e.Message}");
        }
    }

    public string GetConfPath(string strFilePath) => Path.Combine(Tools.GetCacheResPath(), strFilePath);

    /// <summary>The current values of a loaded file.</summary>
    public IReadOnlyDictionary<string, string> GetConfValues(string strXmlName) => m_dicConfData[strXmlName];

    /// <summary>A value of a loaded file; null when the file is not loaded or has no such key.</summary>
    public string GetConfData(string strXmlName, string strKey) =>
        m_dicConfData.TryGetValue(strXmlName, out var values) && values.TryGetValue(strKey, out var value) ? value : null;

    public void SetXmlData(string strXmlName, string strKey, string strValue)
    {
        if (!m_dicConfData.TryGetValue(strXmlName, out var values))
            return;
        values[strKey] = strValue;
        changed.Add((strXmlName, strKey));
    }

    /// <summary>Writes the changed settings into the file. Its other keys are kept, since the host may have changed them.</summary>
    public void WriteXml(string strXmlName)
    {
        var path = GetConfPath(strXmlName);
        if (!KeyedXml.TryRead(path, Root, out var onDisk))
        {
            Log.Warning($"{path} cannot be parsed and is not overwritten");
            return;
        }
        var values = m_dicConfData[strXmlName];
        foreach (var (key, value) in onDisk)
            if (!changed.Contains((strXmlName, key)))
                values[key] = value;
        Log.Info($"SaveSoundTestPath:{path}");
        KeyedXml.Write(path, Root, values);
        changed.RemoveWhere(entry => entry.File == strXmlName);
    }

    /// <summary>Sets and saves one of the host's preferences. A write error is only logged; the value then holds for this run.</summary>
    public void SaveUserDefault(string strKey, string strValue)
    {
        ReadUserDefault();
        SetXmlData(UserDefault, strKey, strValue);
        try
        {
            WriteXml(UserDefault);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{strKey} is not saved: {e.Message}");
        }
    }

    /// <summary>Clears the cache, so that the host reads what a game has written in the meantime.</summary>
    public void Forget()
    {
        m_dicConfData.Clear();
        changed.Clear();
    }
}
