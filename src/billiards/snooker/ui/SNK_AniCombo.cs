namespace Billiards;

/// <summary>Shows the running break after each pot, on the shooter's side. Its sound stops when it hides.</summary>
public class SNK_AniCombo : TimedOverlay
{
    const int SoundPriority = 120;

    /// <summary>The distance from the own player's side to the opponent's.</summary>
    const float WayToOtherSide = 572;

    Text m_txtComboNum;
    AudioSource m_soundAni;

    protected override void OnCreate()
    {
        m_txtComboNum = Object.Child("combo_num/combo_num_text").Get<Text>();
        m_soundAni = TableUi.AddSoundSource(Object);
        m_soundAni.Priority = SoundPriority;
        Hide();
    }

    public void ShowAniScore(int iScore)
    {
        Hide();
        if (iScore < 0)
            return;
        ShowFor(UsualSeconds);
        Object.LocalPosition = new(CueTableItem.Instance.IsSelfNowShootPlayer() ? 0 : WayToOtherSide, 0, 0);
        var band = BreakBand.Of(iScore);
        band.Paint(Object);
        GlowOf(band).Active = true;
        m_txtComboNum.Text = $"{iScore}";
        m_soundAni.Clip = TableUi.Sound(band.Sound);
        m_soundAni.Enabled = TableUi.IsSoundOn;
    }

    public override void Hide()
    {
        base.Hide();
        m_soundAni.Enabled = false;
        foreach (var band in BreakBand.All)
            GlowOf(band).Active = false;
    }

    SceneObject GlowOf(BreakBand band) => Object.Child($"eff_glow_01/eff_glow_{band.Colour}");
}
