using ProjectBase.Common.Global;
using Slot_Base;

namespace Hall;

/// <summary>The settings: sound for the hall and its games, and a button that resets the account.</summary>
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
        var bank = HallScreen.Desk.Bank;
        var before = bank.Read(a => a.UserId);
        bank.StartOver();
        Slot_Base_SpeedUp.CopyLevel(before, bank.Read(a => a.UserId));
        Close();
    });
}
