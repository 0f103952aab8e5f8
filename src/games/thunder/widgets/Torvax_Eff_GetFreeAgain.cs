namespace Thunder;

/// <summary>Announces more free games during a series.</summary>
public class Torvax_Eff_GetFreeAgain : Script
{
    public StateMachine m_aniGetFreeAgain;

    public void PlayAnimDisAppear() => m_aniGetFreeAgain.Play(Torvax_AnimState.torvax_anim_getfreeagain_disappear);
}
