using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Settings in which volume 0 stops the music and a higher volume starts it again.</summary>
public abstract class MusicSettingPanel : Slot_Base_SettingPanel
{
    protected abstract string MainMusic { get; }

    /// <summary>The position of the mark on the button of the chosen quality.</summary>
    protected abstract Vector3 TickPlace { get; }

    public override void ChangeBgmVolume(float fSliderValue)
    {
        var wasSilent = Sounds.GetBackGroundMusicVolume() <= 0;
        base.ChangeBgmVolume(fSliderValue);
        if (wasSilent && fSliderValue > 0)
            Sounds.PlayBackGroundMusic(MainMusic);
        else if (!wasSilent && fSliderValue == 0)
            Sounds.StopBackGroundMusic();
    }

    public override void SetTickPos(SceneObject tranPar)
    {
        base.SetTickPos(tranPar);
        m_imgSelect.Object.LocalPosition = TickPlace;
    }
}
