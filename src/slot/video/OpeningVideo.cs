namespace Slot_Base;

/// <summary>The common part of games with an opening video: messages, preferences and reports.</summary>
public static class OpeningVideo
{
    /// <summary>
    /// Messages: the video is loaded and can start, either automatically on entering the game, or because the player has asked for
    /// it.
    /// </summary>
    public const string AutoPlayCG = "AutoPlayCG", ClickPlayCG = "ClickPlayCG";

    /// <summary>Message: the automatic video has started.</summary>
    public const string StartCG = "StartCG";

    /// <summary>
    /// Message: the video has ended. It contains two flags: whether the player had asked for the video, and whether he skipped it.
    /// </summary>
    public const string StopCG = "StopCG";

    const string AutoPlayKey = "AutoPlayCG", SeenKey = "SkipCG";
    const int Behaviour = 503, Stage = 2;

    enum Viewing { First = 1, Watched, Skipped, Again }

    /// <summary>Whether the video is shown each time the player enters the game. It must have been downloaded before.</summary>
    public static bool PlaysAtEntry
    {
        get => Prefs.GetInt(AutoPlayKey) == 1;
        set => Store(AutoPlayKey, value ? 1 : 0);
    }

    /// <summary>Whether the player can skip the video, because he has seen it before.</summary>
    public static bool GetIsSkipCG() => Prefs.Has(SeenKey);

    public static void NoteSeen() => Store(SeenKey, 1);

    public static void ReportStart() => Report(GetIsSkipCG() ? Viewing.Again : Viewing.First);
    public static void ReportEnd(bool skipped) => Report(skipped ? Viewing.Skipped : Viewing.Watched);

    /// <summary>Shows a message that the video could not be loaded.</summary>
    public static void ShowFailure() => CMsgBox.ShareMsgBox().Show(GlobeText.GetBaseText("videoFailed", ""), MsgBoxType.MESSAGE_WORNING);

    static void Report(Viewing viewing) => SlotReport.SendStage(Behaviour, Stage, (int)viewing);

    static void Store(string key, int value)
    {
        Prefs.SetInt(key, value);
        Prefs.Save();
    }
}
