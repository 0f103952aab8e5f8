using Slot_Base;

namespace ProjectBase.Common.Global;

/// <summary>The host's music switch. Sound that is off there starts off here, and the other way round.</summary>
static class HostMusicSwitch
{
    const string key = "slot_last_music_open";

    /// <summary>On, unless the host says clearly that it is off.</summary>
    public static bool Read()
    {
        var store = Slot_Base_ConfData.GetInstance();
        store.ReadUserDefault();
        return !bool.TryParse(store.GetConfData(Slot_Base_ConfData.UserDefault, key), out var on) || on;
    }

    /// <summary>Tells the host when it thinks otherwise.</summary>
    public static bool Save(bool on)
    {
        if (Read() == on)
            return false;
        var store = Slot_Base_ConfData.GetInstance();
        store.SetXmlData(Slot_Base_ConfData.UserDefault, key, on.ToString());
        store.WriteXml(Slot_Base_ConfData.UserDefault);
        return true;
    }
}
