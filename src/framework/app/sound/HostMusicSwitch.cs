using Slot_Base;

namespace ProjectBase.Common.Global;

/// <summary>The host's music switch, which the host and the games share.</summary>
public static class HostMusicSwitch
{
    const string Key = "slot_last_music_open";

    /// <summary>The value as the host wrote it; null when there is none.</summary>
    public static string Stored
    {
        get
        {
            var store = Slot_Base_ConfData.GetInstance();
            store.ReadUserDefault();
            return store.GetConfData(Slot_Base_ConfData.UserDefault, Key);
        }
    }

    /// <summary>Whether music is on. It is, unless the stored value is "false".</summary>
    public static bool Read() => !bool.TryParse(Stored, out var on) || on;

    /// <summary>Saves the switch; false when it already had this value.</summary>
    public static bool Save(bool on)
    {
        if (Read() == on)
            return false;
        Slot_Base_ConfData.GetInstance().SaveUserDefault(Key, on.ToString());
        return true;
    }
}
