namespace Characters;

/// <summary>An orb's multiplier, which jumps before its copy takes off.</summary>
public class WQ_Eff_MultipleNum : CascadeNumber
{
    public ClipPlayer m_anim;

    /// <summary>Shown behind a copy that flies.</summary>
    public SceneObject Comet;

    public void PlayMulAnim() => m_anim.Play(WQ_AnimState.qw_anim_multiplenum_appear);

    protected override void OnHide() => Comet.Active = false;
}
