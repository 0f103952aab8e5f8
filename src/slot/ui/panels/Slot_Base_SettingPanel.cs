/*
 * Connects the sliders to the sound system and the three quality buttons to a level stored for
 * each game. InitPanel loads the stored values into the controls and then attaches the handlers. A
 * quality click goes through ClickQuality, which applies, saves and plays the sound, while loading
 * uses SetQuality alone. The level itself is passed on as a CHANGEQUALITY message.
 */
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>Volumes and graphics quality. Changes apply and are saved at once, a volume when its slider is let go.</summary>
public class Slot_Base_SettingPanel : Script
{
    protected const int Low = 0, Middle = 1, High = 2;
    const int NotStored = -1;

    public Slider m_sliVolumeBgm, m_sliVolumeEff;
    public Button m_btnLow, m_btnMiddle, m_btnHigh, m_btnClose;
    public Image m_imgSelect;
    protected string m_strQualityKey;
    protected int m_iQualityLevel;

    /// <summary>The quality level before the player has chosen one.</summary>
    protected virtual int FirstQuality => Middle;

    /// <summary>
    /// InitSound comes before Register, so that giving the sliders their first values does not call
    /// the volume handlers. InitQuality sets the key that SaveQualityLevel needs, so it must run
    /// before a button can be clicked.
    /// </summary>
    public virtual void InitPanel()
    {
        SetBaseQuaAttr();
        InitSound();
        InitQuality();
        Register();
    }

    public virtual void InitSound()
    {
        m_sliVolumeEff.Value = Sounds.GetEffectSoundVolume();
        m_sliVolumeBgm.Value = Sounds.GetBackGroundMusicVolume();
    }

    public virtual void InitQuality()
    {
        m_strQualityKey = $"Quality_{GameId}";
        var stored = Prefs.GetInt(m_strQualityKey, NotStored);
        // A default level is applied and posted but not stored, so a different FirstQuality still
        // reaches players who have not clicked a quality button.
        SetQuality(stored == NotStored ? FirstQuality : stored);
    }

    public virtual void Register()
    {
        m_btnClose.Click.Add(ClickClose);
        m_btnLow.Click.Add(ClickLowQuality);
        m_btnHigh.Click.Add(ClickHighQuality);
        m_btnMiddle.Click.Add(ClickMiddleQuality);
        m_sliVolumeBgm.Changed.Add(ChangeBgmVolume);
        m_sliVolumeEff.Changed.Add(ChangeEffVolume);
        // Dragging changes the volume through Changed; the save waits for the release. The
        // assignment replaces an earlier onPointerUp handler on the same slider.
        foreach (var slider in new[] { m_sliVolumeBgm, m_sliVolumeEff })
            UIEventTriggerListener.Get(slider.Object).onPointerUp = (_, _) => Sounds.SaveVolume();
    }

    public virtual void ShowUI() => Object.Active = true;

    public virtual void ClickClose()
    {
        Object.Active = false;
        PlayClick();
    }

    public virtual void ClickHighQuality() => ClickQuality(High);

    public virtual void ClickMiddleQuality() => ClickQuality(Middle);

    public virtual void ClickLowQuality() => ClickQuality(Low);

    public virtual void SaveQualityLevel()
    {
        Prefs.SetInt(m_strQualityKey, m_iQualityLevel);
        Prefs.Save();
    }

    public virtual void ChangeBgmVolume(float fSliderValue) => Sounds.SetBackGroundMusicVolume(fSliderValue);

    public virtual void ChangeEffVolume(float fSliderValue) => Sounds.SetEffectSoundVolume(fSliderValue);

    /// <summary>
    /// These values are the same for every quality level and are set once per InitPanel call.
    /// </summary>
    public virtual void SetBaseQuaAttr()
    {
        QualityFactory.SetPixelLightCount(0);
        QualityFactory.SetAntiAliasing(0);
        QualityFactory.SetSoftParticles(false);
        QualityFactory.SetRealtimeReflectionProbes(false);
        QualityFactory.SetBillboardsFaceCameraPosition(false);
        QualityFactory.SetResolutionScalingFixedDPIFactor(1);
        QualityFactory.SetStreamingMipmapsActive(true);
        QualityFactory.SetShadowQuality(0);
        QualityFactory.SetSkinWeights(1);
    }

    public virtual void SetTickPos(SceneObject tranPar)
    {
        m_imgSelect.Object.SetParent(tranPar, false);
        m_imgSelect.Object.LocalPosition = new Vector3(5, 0, 0);
    }

    void ClickQuality(int level)
    {
        // Must precede the save, which writes m_iQualityLevel.
        SetQuality(level);
        SaveQualityLevel();
        PlayClick();
    }

    void SetQuality(int level)
    {
        m_iQualityLevel = level;
        // A stored level outside 0 to 2 has no button: the tick stays where it is, but the level
        // is still kept and posted.
        var button = level switch { Low => m_btnLow, Middle => m_btnMiddle, High => m_btnHigh, _ => null };
        if (button != null)
            SetTickPos(button.Object);
        Post(S_GameDefine.CHANGEQUALITY, level);
    }
}
