/*
 * Rolls a counter from one number to the next. Play puts the new number into the incoming texts,
 * and SetText copies it to the standing ones once the roll is over. Play(false) or AutoClose
 * starts the exit clip, whose end event empties the texts.
 */
namespace PelmaRosk;

/// <summary>Counts the clusters of a spin from the second one on. It multiplies nothing, so the number has no "x".</summary>
public class YR_Combo : KxAnimator
{
    const string Disappear = "YR_Eff_Combo_disappear";
    const int FirstShown = 2, FirstWithSound = 6;
    const float RollOverSeconds = 0.4f, ClipEnd = 0;

    /// <summary>The number on show and the one that rolls in, and the glow of each.</summary>
    public Text m_textTitle, m_textTitle1, m_textTitleAdd, m_textTitleAdd1;
    public StateMachine m_animCombo;
    public YR_EffectPanel m_effectPanel;

    int m_iLink;
    bool m_bIsClose;

    protected override void OnCreate()
    {
        RegisterAnimator();
        RegisterAnimationEvent(Disappear, nameof(AnimationEvent), ClipEnd, null);
    }

    public void SetEffectPanel(YR_EffectPanel effectPanel) => m_effectPanel = effectPanel;

    public void Play(bool bShow, int iLink)
    {
        if (!bShow)
        {
            if (Object.Active)
                AutoClose();
            return;
        }
        m_bIsClose = false;
        m_iLink = iLink;
        Object.Active = true;
        if (iLink == FirstShown)
        {
            // The first number has none to replace, so it goes straight into the standing texts.
            SetText();
            m_animCombo.Play("YR_Eff_Combo_appear");
            return;
        }
        // Links 3 to 5 roll in without a sound.
        if (iLink >= FirstWithSound)
            PlaySound(YR_SoundClip.yr_main_combo);
        m_textTitle1.Text = m_textTitleAdd1.Text = $"{iLink}";
        // SetText reads m_iLink when it runs, not the value from this call.
        Later(RollOverSeconds, SetText);
        m_animCombo.Play("YR_Eff_Combo_cut");
    }

    public void AutoClose()
    {
        // The object stays active after the exit clip, so without this flag a second Play(false)
        // would start the clip again.
        if (m_bIsClose)
            return;
        m_bIsClose = true;
        m_animCombo.Play(Disappear);
    }

    public void SetText() => m_textTitle.Text = m_textTitleAdd.Text = $"{m_iLink}";

    public override void AnimationEvent(string parameter)
    {
        m_textTitle.Text = m_textTitle1.Text = m_textTitleAdd.Text = m_textTitleAdd1.Text = "";
        m_iLink = 1;
    }
}
