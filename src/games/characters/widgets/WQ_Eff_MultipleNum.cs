namespace Characters;

/// <summary>An orb's multiplier, which jumps before its copy takes off.</summary>
public class WQ_Eff_MultipleNum : CascadeNumber
{
    public ClipPlayer m_anim;

    /// <summary>The tail of light behind a flying number.</summary>
    public SceneObject Comet;

    public void PlayMulAnim() => m_anim.Play(WQ_AnimState.qw_anim_multiplenum_appear);

    protected override void OnHide() => Comet.Active = false;
}
