using MobrixCommon.Util;
using ProjectBase.Common.Global;

namespace Billiards;

/// <summary>The settings of lobby and tables: three switches and the aiming sensitivity.</summary>
public class BLD_SetLayer : BLD_Popup
{
    public const string SAVE_KEY_SENSITIVITAS = "bld_set_sensitivitas";

    const int SaveTimer = 1;
    const float SaveSeconds = 0.5f;

    Toggle m_togMusic, m_togSound, m_togShake;
    Slider m_SensitivitasSlider;
    bool m_bSensitivitasDirty;

    /// <summary>True while code sets the controls, because that raises their change events too.</summary>
    bool m_bIgnoreValueChange;

    protected override void OnCreate()
    {
        Object.Child("content_node/btn_close").Get<Button>().Click.Add(OnClick_Close);
        m_togMusic = Object.Child("content_node/ToggleMusic").Get<Toggle>();
        m_togSound = Object.Child("content_node/ToggleSound").Get<Toggle>();
        m_togShake = Object.Child("content_node/ToggleShake").Get<Toggle>();
        m_SensitivitasSlider = Object.Child("content_node/Sensitivity/Slider").Get<Slider>();
        m_togMusic.Changed.Add(UnlessSetByCode<bool>(OnValueChange_ToggleMusic));
        m_togSound.Changed.Add(UnlessSetByCode<bool>(OnValueChange_ToggleSound));
        m_togShake.Changed.Add(UnlessSetByCode<bool>(OnValueChange_ToggleShake));
        m_SensitivitasSlider.Changed.Add(UnlessSetByCode<float>(OnValueChange_Sensitivitas_ScrollBar));
        Object.InitTimer_CallBack((_, _) => SaveSensitivitas());
        Hide();
    }

    protected override void OnHide() => SaveSensitivitas();

    public void Show()
    {
        BLD_SoundManage.PlayEffectSound("sound_8ball_settings");
        Object.Active = true;
        m_bIgnoreValueChange = true;
        m_togMusic.IsOn = SoundFactory.GetInstance().GetBackGroundMusicOff();
        m_togSound.IsOn = SoundFactory.GetInstance().GetEffectSoundOff();
        m_togShake.IsOn = BLD_SoundManage.GetShakeOn();
        m_SensitivitasSlider.Value = Prefs.GetFloat(SAVE_KEY_SENSITIVITAS, 1);
        m_bIgnoreValueChange = false;
        Object.SetTimer(SaveTimer, SaveSeconds, 0);
    }

    /// <summary>Applies the sensitivity at once. During a drag it is saved at most twice a second.</summary>
    public void SetSensitivitas(float fValue)
    {
        m_bSensitivitasDirty = true;
        Prefs.SetFloat(SAVE_KEY_SENSITIVITAS, fValue);
    }

    public void SaveSensitivitas()
    {
        if (!m_bSensitivitasDirty)
            return;
        m_bSensitivitasDirty = false;
        Prefs.Save();
    }

    Action<T> UnlessSetByCode<T>(Action<T> handler) => value =>
    {
        if (!m_bIgnoreValueChange)
            handler(value);
    };

    void OnValueChange_Sensitivitas_ScrollBar(float fValue) => SetSensitivitas(fValue);

    static void OnValueChange_ToggleMusic(bool bIsOn)
    {
        BLD_SoundManage.PlayBtnSound();
        BLD_SoundManage.SetMusicOn(bIsOn, true);
        InsideMsgUtil.SendInsideMsg(BLD_Define.MUSIC_SWITCH_ON_OFF, bIsOn);
    }

    /// <summary>
    /// Switches the sound. The click is heard only when it is switched on: it starts muted, and the next line unmutes it.
    /// </summary>
    static void OnValueChange_ToggleSound(bool bIsOn)
    {
        if (bIsOn)
            BLD_SoundManage.PlayBtnSound();
        BLD_SoundManage.SetSoundOn(bIsOn, true);
    }

    static void OnValueChange_ToggleShake(bool bIsOn)
    {
        BLD_SoundManage.PlayBtnSound();
        BLD_SoundManage.SetShakeOn(bIsOn, true);
    }
}
