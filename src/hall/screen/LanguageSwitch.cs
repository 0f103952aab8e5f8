namespace Hall;

/// <summary>
/// The language buttons, and the hall's name in that language. They follow the account, also when something else changes its language.
/// </summary>
public sealed class LanguageSwitch : Script
{
    /// <summary>By number: Chinese, English, Indonesian.</summary>
    public List<Toggle> Toggles = [];
    public List<Image> Logos = [];

    static Bank Bank => HallScreen.Desk.Bank;

    int shownLanguage = -1;

    protected override void OnCreate()
    {
        Bank.Changed += OnBankChanged;
        Refresh();
    }

    protected override void OnDestroy() => Bank.Changed -= OnBankChanged;

    void Choose(bool on)
    {
        var language = Toggles.FindIndex(toggle => toggle.IsOn);
        // A change that came from the account is already saved.
        if (on && language != shownLanguage)
            Bank.Update(a => a.Language = language);
    }

    void OnBankChanged() => MainThread.Post(Refresh);

    void Refresh()
    {
        var language = Bank.Read(a => a.Language);
        if (language == shownLanguage)
            return;
        shownLanguage = language;
        HallTexts.UseLanguage(language);
        Toggles[language].IsOn = true;
        for (var i = 0; i < Logos.Count; i++)
            Logos[i].Object.Active = i == language;
    }
}
