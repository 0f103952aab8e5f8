/*
 * Plays one of three effects with its sound: for a short run, a long run or a cleared table. Play
 * shows the overlay for the usual time and switches one effect on, and Hide switches all three and
 * the sound off again.
 */
namespace Billiards;

/// <summary>The effect for a run of pots. Its sound stops when it hides.</summary>
public class EB_AniComboAndCleanTable : TimedOverlay
{
    const int SoundPriority = 120;

    SceneObject m_goAniCleanTable, m_goAniCombo2To4, m_goAniCombo5To7;
    AudioSource m_soundAni;

    protected override void OnCreate()
    {
        m_goAniCleanTable = Object.Child("CleanTable");
        m_goAniCombo2To4 = Object.Child("eff_combo_2_4");
        m_goAniCombo5To7 = Object.Child("eff_combo_5_7");
        m_soundAni = TableUi.AddSoundSource(Object);
        m_soundAni.Priority = SoundPriority;
        // Comes last, because Hide uses the effects and the sound source that are found above.
        Hide();
    }

    /// <param name="iComboNum">2 to 7; any other run shows nothing.</param>
    public void ShowAniCombo(int iComboNum)
    {
        // Runs before the range check, so a run of 1 or 8 also clears an effect that is still
        // showing.
        Hide();
        if (iComboNum is < PotRun.Shortest or >= PotRun.CleanTable)
            return;
        var isLong = iComboNum >= PotRun.Long;
        var effect = isLong ? m_goAniCombo5To7 : m_goAniCombo2To4;
        PotRun.ShowNumber(effect.Child("Num").Get<Image>(), iComboNum);
        PotRun.ShowNumber(effect.Child("Num/eff_num").Get<Image>(), iComboNum);
        Play(effect, isLong ? "sound_8ball_5combo" : "sound_8ball_2combo");
    }

    public void ShowAniCleanTable() => Play(m_goAniCleanTable, "sound_8ball_cleantable");

    public override void Hide()
    {
        base.Hide();
        m_goAniCleanTable.Active = m_goAniCombo2To4.Active = m_goAniCombo5To7.Active = false;
        m_soundAni.Enabled = false;
    }

    void Play(SceneObject effect, [ContentName("sound")] string sound)
    {
        ShowFor(UsualSeconds);
        effect.Active = true;
        m_soundAni.Clip = TableUi.Sound(sound);
        // With the sound switched off, the effect still shows, but silently.
        m_soundAni.Enabled = TableUi.IsSoundOn;
    }
}
