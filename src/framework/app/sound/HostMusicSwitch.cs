using Slot_Base;

namespace ProjectBase.Common.Global;

/// <summary>The host's music switch. Sound that is off there starts off here, and the other way round.</summary>
public static class HostMusicSwitch
{
    const string key = "slot_last_music_open";

    /// <summary>What the host wrote; null when nothing.</summary>
    public static string Stored
    {
        get
        {
            var store = Slot_Base_ConfData.GetInstance();
            store.ReadUserDefault();
            return store.GetConfData(Slot_Base_ConfData.UserDefault, key);
        }
    }

    /// <summary>On, unless the host says clearly that it is off.</summary>
    public static bool Read() => !bool.TryParse(Stored, out var on) || on;

    /// <summary>Tells the host when it thinks otherwise.</summary>
    public static bool Save(bool on)
    {
        if (Read() == on)
            return false;
        Slot_Base_ConfData.GetInstance().SaveUserDefault(key, on.ToString());
        return true;
    }
}
