namespace Hall;

/// <summary>The languages, each written in itself.</summary>
public sealed class LanguageSwitch : Script
{
    /// <summary>By number: Chinese, English, Indonesian.</summary>
    public List<Toggle> Tongues = [];

    protected override void OnCreate() => Tongues[HallScreen.Desk.Bank.Read(a => a.Language)].IsOn = true;

    void Choose(bool on)
    {
        var language = Tongues.FindIndex(tongue => tongue.IsOn);
        if (!on || language < 0 || language == HallScreen.Desk.Bank.Read(a => a.Language))
            return;
        HallScreen.Desk.Bank.Update(a => a.Language = language);
        HallTexts.Speak(language);
    }
}
