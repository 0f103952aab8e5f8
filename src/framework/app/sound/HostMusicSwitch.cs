using Slot_Base;

namespace ProjectBase.Common.Global;

/// <summary>The host's music switch, which the host and the games share.</summary>
public static class HostMusicSwitch
{
    const string Key = "slot_last_music_open";

    /// <summary>What the host wrote; null when nothing.</summary>
    public static string Stored
    {
        get
        {
            var store = Slot_Base_ConfData.GetInstance();
            store.ReadUserDefault();
            return store.GetConfData(Slot_Base_ConfData.UserDefault, Key);
        }
    }

    /// <summary>On, unless the stored value parses as false.</summary>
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
