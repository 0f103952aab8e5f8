using Slot_Base;

namespace ProjectBase.Common.Global;

/// <summary>The host's music switch, which the host and the games share. While it is off, every game starts silent.</summary>
public static class HostMusicSwitch
{
    const string Key = "slot_last_music_open";

    static bool wasSwitchedOnHere;

    /// <summary>Whether music is on. It is, unless the stored value is "false".</summary>
    public static bool Read()
    {
        var store = Slot_Base_ConfData.GetInstance();
        store.ReadUserDefault();
        var stored = store.GetConfData(Slot_Base_ConfData.UserDefault, Key);
        Log.Info($"TestSoundRead0:{stored}");
        var isStored = bool.TryParse(stored, out var storedOn);
        var on = !isStored || storedOn;
        Log.Info($"TestSoundRead{(isStored ? 1 : 2)}:{on}");
        return on;
    }

    public static void Save(bool on)
    {
        Log.Info($"TestSaveSound0{on}");
        if (Read() == on)
            return;
        Slot_Base_ConfData.GetInstance().SaveUserDefault(Key, on.ToString());
        Log.Info($"TestSaveSound1{on}");
    }

    /// <summary>
    /// For games with sound buttons of their own. A sound that is switched on there ends the host's silence; when all are off again, it
    /// is restored.
    /// </summary>
    public static void Follow(bool isGameHeard)
    {
        if (isGameHeard ? Read() : !wasSwitchedOnHere)
            return;
        Save(isGameHeard);
        wasSwitchedOnHere = isGameHeard;
    }
}
