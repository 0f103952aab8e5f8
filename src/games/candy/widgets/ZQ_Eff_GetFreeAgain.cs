namespace Game_Logic.Zestorine.Scripts.Effect;

/// <summary>Announces more free games during a series.</summary>
public class ZQ_Eff_GetFreeAgain : Script
{
    public StateMachine m_aniGetFreeAgain;

    public void PlayAnimDisAppear() => m_aniGetFreeAgain.Play(nameof(ZQ_AnimState.zq_anim_getfreeagain_disapppear));
}
