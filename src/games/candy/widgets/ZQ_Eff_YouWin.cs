/*
 * Fills the summary card's texts and drives its state machine, which has to be enabled for the
 * disappear state to run.
 */
using System.Numerics;

namespace Game_Logic.Zestorine.Scripts.Effect;

/// <summary>Sums up a series of free games.</summary>
public class ZQ_Eff_YouWin : ConfirmCard
{
    const int LongestAtFullSize = 11;
    const float FullSize = 0.7f, SmallSize = 0.6f;

    public Text m_textFreeTimes, m_textYouWinNum;
    public StateMachine m_aniYouWin;

    public void SetFreeTimes(int count) => m_textFreeTimes.Text = $"{count}";

    public void SetYouWinNumTextScaleAndPos(long amount)
    {
        // The formatted text is measured, not the digits: 11 characters keep 0.7, 12 shrink to
        // 0.6.
        var size = SlotUi.Money(amount).Length > LongestAtFullSize ? SmallSize : FullSize;
        m_textYouWinNum.Object.LocalScale = new Vector3(size, size, 1);
    }

    public void OpenYouWinAnimator() => m_aniYouWin.Enabled = true;
    public void CloseYouWinAnimator() => m_aniYouWin.Enabled = false;
    public void PlayAniDisappear() => m_aniYouWin.Play(nameof(ZQ_AnimState.zq_anim_youwin_disapppear));
}
