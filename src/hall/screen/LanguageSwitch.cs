namespace Hall;

/// <summary>The languages, each written in itself. What the account says counts, whoever changed it.</summary>
public sealed class LanguageSwitch : Script
{
    /// <summary>By number: Chinese, English, Indonesian.</summary>
    public List<Toggle> Tongues = [];

    static Bank Bank => HallScreen.Desk.Bank;

    int spoken = -1;

    protected override void OnCreate()
    {
        Bank.Changed += Note;
        Follow();
    }

    protected override void OnDestroy() => Bank.Changed -= Note;

    void Choose(bool on)
    {
        var language = Tongues.FindIndex(tongue => tongue.IsOn);
        // What came from the account needs no saving.
        if (on && language != spoken)
            Bank.Update(a => a.Language = language);
    }

    void Note() => MainThread.Post(Follow);

    void Follow()
    {
        var language = Bank.Read(a => a.Language);
        if (language == spoken)
            return;
        spoken = language;
        HallTexts.Speak(language);
        Tongues[language].IsOn = true;
    }
}
