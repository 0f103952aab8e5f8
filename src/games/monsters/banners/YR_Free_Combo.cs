namespace PelmaRosk;

/// <summary>Praises the player with one of three words once the free games' multiplier reaches the treasure box's thresholds.</summary>
public class YR_Free_Combo : KxAnimator
{
    /// <summary>The usual thresholds.</summary>
    public enum LinkNumState { State0 = 3, State1 = 5, State2 = 8 }

    const string Cut = "YR_Eff_Free_Combo_cut", Disappear = "YR_Eff_Free_Combo_disappear";
    const int FirstWord = 3;
    const float StaySeconds = 1.5f, ClipEnd = 0;

    /// <summary>The word on show and the one that comes in, and the glow of each.</summary>
    public Image m_imgTitle, m_imgTitle1, m_imgTitleAdd, m_imgTitleAdd1;
    public StateMachine m_animCombo;
    public YR_EffectPanel m_effectPanel;

    /// <summary>The number of the word on show.</summary>
    int m_iLink = FirstWord;

    protected override void OnCreate()
    {
        RegisterAnimator();
        RegisterAnimationEvent(Disappear, nameof(AnimationEvent), ClipEnd, null);
        RegisterAnimationEvent(Cut, nameof(AnimationEvent), ClipEnd, null);
    }

    public void SetEffectPanel(YR_EffectPanel effectPanel) => m_effectPanel = effectPanel;

    public void Play(int iFreeMul)
    {
        Object.Active = true;
        SlotUi.Sounds.PlayEffectSound(iFreeMul < (int)LinkNumState.State1 ? "yr_free_combobet" : "yr_main_combo");
        var thresholds = YR_PlayerNode.Current.m_iFreeBoxState;
        if (iFreeMul < thresholds[0])
            return;
        if (iFreeMul == thresholds[0])
            m_iLink = FirstWord;
        else if (iFreeMul >= thresholds[1])
            m_iLink = FirstWord + (iFreeMul < thresholds[2] ? 1 : 2);
        ShowWord(m_imgTitle, m_imgTitle1, m_imgTitleAdd, m_imgTitleAdd1);
        m_animCombo.Play(Cut);
        if (!m_effectPanel.FindAction(AutoClose))
            m_effectPanel.SetNextAction(AutoClose, StaySeconds);
    }

    public void AutoClose() => m_animCombo.Play(Disappear);

    public override void AnimationEvent(string parameter)
    {
        if (parameter == Disappear)
            Object.Active = false;
        else
            ShowWord(m_imgTitle, m_imgTitleAdd);
    }

    void ShowWord(params ReadOnlySpan<Image> images)
    {
        foreach (var image in images)
        {
            image.Sprite = UISpriteAtlas.GetSprite($"yr_free_word{m_iLink}");
            image.SetNativeSize();
        }
    }
}
