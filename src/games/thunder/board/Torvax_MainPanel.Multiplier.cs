namespace Thunder;

/// <summary>The badge on which a series' multipliers gather. The storm grows darker with it.</summary>
public partial class Torvax_MainPanel
{
    const int SecondTier = 10, ThirdTier = 100;
    const float DarkenSeconds = 1.2f;

    public StateMachine m_aniFreeTotalMultiple;
    public Text m_textFreeGameMultiple;
    public SceneObject m_objTotalMultipleFlyEff;

    /// <summary>The dark clouds of the free games. They are fully visible from the third tier of the multiplier on.</summary>
    public CanvasGroup m_cgGloom;

    int m_iFreeTotalMultiple;

    /// <summary>From 0 to 2.</summary>
    int Tier => m_iFreeTotalMultiple switch { < SecondTier => 0, < ThirdTier => 1, _ => 2 };

    public void ResetFreeTotalMultiple()
    {
        m_iFreeTotalMultiple = 0;
        ShowFreeTotalMultiple();
        PlayAnimTotalMultiple(Torvax_AnimState.torvax_anim_totalrate_none);
        Tween.Stop(m_cgGloom.Object);
        m_cgGloom.Alpha = 0;
    }

    /// <summary>Adds to the badge.</summary>
    public void SetFreeTotalMultiple(int iMultiple)
    {
        if (iMultiple < 1)
            return;
        m_iFreeTotalMultiple += iMultiple;
        ShowFreeTotalMultiple();
        Tween.Stop(m_cgGloom.Object);
        Tween.Alpha(m_cgGloom, Math.Min(1, MathF.Log(m_iFreeTotalMultiple, ThirdTier)), DarkenSeconds);
    }

    public void PlayAnimTotalMultipleBurst()
    {
        // When a burst was interrupted by another one, its trigger is still set.
        foreach (var trigger in Enum.GetNames<Torvax_AnimParam>())
            m_aniFreeTotalMultiple.ResetTrigger(trigger);
        PlayAnimTotalMultiple(Torvax_AnimState.torvax_anim_totalrate_change);
        if (m_iFreeTotalMultiple >= 1)
            m_aniFreeTotalMultiple.SetTrigger((Torvax_AnimParam.Tri_To001 + Tier).ToString());
    }

    /// <summary>The badge's tier without a burst, for a series that is resumed.</summary>
    public void CheckPlayAnimFreeTotalMultiple()
    {
        if (m_iFreeTotalMultiple >= 1)
            PlayAnimTotalMultiple(Torvax_AnimState.torvax_anim_totalrate_001 + Tier);
    }

    public void PlayAnimTotalMultiple(Torvax_AnimState state) => m_aniFreeTotalMultiple.Play(state);

    public void PlayEffTotalMultipleFly() => m_objTotalMultipleFlyEff.Active = true;
    public void CloseEffTotalMultipleFly() => m_objTotalMultipleFlyEff.Active = false;

    void ShowFreeTotalMultiple() => m_textFreeGameMultiple.Text = m_iFreeTotalMultiple >= 1 ? $"{m_iFreeTotalMultiple}x" : "";
}
