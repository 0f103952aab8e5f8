namespace Thunder;

/// <summary>Stops the music at volume 0, and starts it again from there.</summary>
public class Torvax_SettingPanel : Slot_Base_SettingPanel
{
    static readonly Vector3 tickPlace = new(9, 0, 0);

    public override void ChangeBgmVolume(float fSliderValue)
    {
        var wasSilent = SlotUi.Sounds.GetBackGroundMusicVolume() <= 0;
        base.ChangeBgmVolume(fSliderValue);
        if (wasSilent && fSliderValue > 0)
            StartMusic(Torvax_SoundClip.torvax_main_bgm);
        else if (!wasSilent && fSliderValue == 0)
            SlotUi.Sounds.StopBackGroundMusic();
    }

    public override void SetTickPos(SceneObject tranPar)
    {
        base.SetTickPos(tranPar);
        m_imgSelect.Object.LocalPosition = tickPlace;
    }
}
