using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Settings that stop the music at volume 0, and start it again from there.</summary>
public abstract class MusicSettingPanel : Slot_Base_SettingPanel
{
    protected abstract string MainMusic { get; }

    /// <summary>Where the mark of the chosen quality stands on its button.</summary>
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
