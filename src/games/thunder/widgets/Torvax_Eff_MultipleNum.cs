namespace Thunder;

/// <summary>An orb's multiplier, which is stamped onto it and later tears itself away.</summary>
public class Torvax_Eff_MultipleNum : CascadeNumber
{
    public StateMachine m_aniMultipleNum;

    public void PlayMultipleNumAppear() => m_aniMultipleNum.Play(Torvax_AnimState.torvax_anim_multiplenum_smart);
    public void PlayMultipleNumBeforeFly() => m_aniMultipleNum.Play(Torvax_AnimState.torvax_anim_multiplenum_work);
}
