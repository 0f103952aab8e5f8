namespace Slot_Base;

/// <summary>What the games with an opening video share: its messages, its two preferences and its reports.</summary>
public static class OpeningVideo
{
    /// <summary>The video is in memory: for the showing at entry, and (with true) for one that the player has asked for.</summary>
    public const string AutoPlayCG = "AutoPlayCG", ClickPlayCG = "ClickPlayCG";

    /// <summary>The showing at entry has begun.</summary>
    public const string StartCG = "StartCG";

    /// <summary>With two flags: the player asked for the video, and he skipped it.</summary>
    public const string StopCG = "StopCG";

    const string AutoPlayKey = "AutoPlayCG", SeenKey = "SkipCG";
    const int Behaviour = 503, Stage = 2;

    enum Viewing { First = 1, Watched, Skipped, Again }

    /// <summary>The video is shown at every entry, once it is on the device.</summary>
    public static bool PlaysAtEntry
    {
        get => Prefs.GetInt(AutoPlayKey) == 1;
        set => Store(AutoPlayKey, value ? 1 : 0);
    }

    /// <summary>The video was seen before, and so may be skipped.</summary>
    public static bool GetIsSkipCG() => Prefs.Has(SeenKey);

    public static void NoteSeen() => Store(SeenKey, 1);

    public static void ReportStart() => Report(GetIsSkipCG() ? Viewing.Again : Viewing.First);
    public static void ReportEnd(bool skipped) => Report(skipped ? Viewing.Skipped : Viewing.Watched);

    /// <summary>Tells the player that the video could not be had.</summary>
    public static void ShowFailure() => CMsgBox.ShareMsgBox().Show(GlobeText.GetBaseText("videoFailed", ""), MsgBoxType.MESSAGE_WORNING);

    static void Report(Viewing viewing) => SlotReport.SendStage(Behaviour, Stage, (int)viewing);

    static void Store(string key, int value)
    {
        Prefs.SetInt(key, value);
        Prefs.Save();
    }
}
