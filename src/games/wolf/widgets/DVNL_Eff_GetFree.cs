/*
 * Plays the card's farewell and switches its state machine on and off, leaving the rest to the
 * shared confirm card.
 */
namespace Wolf;

/// <summary>The card that awards free spins.</summary>
public class DVNL_Eff_GetFree : ConfirmCard
{
    public StateMachine m_aniGetFree;

    public void PlayAnimDisappear() => m_aniGetFree.Play(nameof(DVNL_AnimState.dvnl_anim_getfree_disappear));
    public void OpenGetFreeAnimator() => m_aniGetFree.Enabled = true;
    public void CloseGetFreeAnimator() => m_aniGetFree.Enabled = false;
}
