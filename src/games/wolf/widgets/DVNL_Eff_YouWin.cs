/*
 * Fills in the number of free spins, fits the size of the total and plays the card's animations.
 * The total's text is not written here, only scaled.
 */
namespace Wolf;

/// <summary>The card that sums up a free game.</summary>
public class DVNL_Eff_YouWin : ConfirmCard
{
    const int LongestAtFullSize = 13;

    public StateMachine m_aniYouWin;
    public Text m_textFreeTimes, m_textYouWinNum;

    public void SetFreeTimes(int iFreeTimes) => m_textFreeTimes.Text = $"{iFreeTimes}";

    public void SetYouWinNumTextScaleAndPos(long lYouWinNum)
    {
        // Thirteen characters keep full size; fourteen or more shrink to 0.9, measured on the
        // amount as SlotUi.Money writes it.
        var scale = SlotUi.Money(lYouWinNum).Length > LongestAtFullSize ? 0.9f : 1;
        m_textYouWinNum.Object.LocalScale = new Vector3(scale, scale, 1);
    }

    public void PlayYouWinNumBurst() => m_aniYouWin.Play(nameof(DVNL_AnimState.dvnl_anim_youwin_numburst));
    public void PlayYouWinDisappear() => m_aniYouWin.Play(nameof(DVNL_AnimState.dvnl_anim_youwin_disappear));
    public void OpenYouWinAnimator() => m_aniYouWin.Enabled = true;
    public void CloseYouWinAnimator() => m_aniYouWin.Enabled = false;
}
