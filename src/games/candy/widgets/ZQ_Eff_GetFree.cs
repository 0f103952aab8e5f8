/*
 * Switches the card's state machine on and off; it must be on for the state started by
 * PlayAniDisappear to run.
 */
namespace Game_Logic.Zestorine.Scripts.Effect;

/// <summary>Announces the free games.</summary>
public class ZQ_Eff_GetFree : ConfirmCard
{
    public StateMachine m_aniGetFree;

    public void OpenGetFreeAnimator() => m_aniGetFree.Enabled = true;
    public void CloseGetFreeAnimator() => m_aniGetFree.Enabled = false;
    public void PlayAniDisappear() => m_aniGetFree.Play(nameof(ZQ_AnimState.zq_anim_getfree_disappear));
}
