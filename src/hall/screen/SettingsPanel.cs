using ProjectBase.Common.Global;

namespace Hall;

/// <summary>Sound for the hall and its games together, and a fresh start.</summary>
public sealed class SettingsPanel : Panel
{
    public Toggle Music;
    public Question Question;

    protected override void OnShow() => Music.IsOn = HostMusicSwitch.Read();

    void SetMusic(bool on)
    {
        HostMusicSwitch.Save(on);
        SoundItems.Current.GlobalVolume = on ? 1 : 0;
    }

    void AskToStartOver() => Question.Ask(HallTexts.Get("startOverQuestion", HallTexts.Money(Account.FreshMoney)), () =>
    {
        HallScreen.Desk.Bank.StartOver();
        Close();
    });
}
