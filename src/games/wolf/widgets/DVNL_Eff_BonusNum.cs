/*
 * Shows an amount in the font of its house level and plays its coming and going. The text is set
 * separately from the animation, so a caller sets font and amount as well as calling PlayAppear.
 */
using MobrixCommon.Util;

namespace Wolf;

/// <summary>The money that a house or a special cell pays.</summary>
public class DVNL_Eff_BonusNum : Script
{
    const int LongestAtFullSize = 5;

    public Text m_textBonusNum;

    /// <summary>For straw, wood and brick.</summary>
    public Font[] m_fontBonusNum = [];

    ClipPlayer m_aniBonusNum;

    protected override void OnCreate() => m_aniBonusNum = Object.Get<ClipPlayer>();

    public void SetTextFont(int iHouseLevel)
    {
        // Other levels keep the font that was set before.
        if (iHouseLevel is >= Straw and <= Brick)
            m_textBonusNum.Font = m_fontBonusNum[iHouseLevel - Straw];
    }

    public void SetText(long lBonusNum)
    {
        m_textBonusNum.Text = Tools.GetMonyString(lBonusNum, 0, false);
        // Five characters of SlotUi.Money keep full size; six shrink to 0.8.
        var scale = SlotUi.Money(lBonusNum).Length > LongestAtFullSize ? 0.8f : 1;
        Object.LocalScale = new Vector3(scale, scale, 1);
    }

    public void PlayAppear()
    {
        m_textBonusNum.Object.LocalPosition = new Vector3(0, -5, 0);
        m_aniBonusNum.Play(nameof(DVNL_AnimState.dvnl_anim_bonusnum_appear));
    }

    public void PlayDisappear() => m_aniBonusNum.Play(nameof(DVNL_AnimState.dvnl_anim_bonusnum_disappear));
}
