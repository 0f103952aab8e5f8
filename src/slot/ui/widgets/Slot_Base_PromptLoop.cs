using static S_GameDefine;

namespace Slot_Base;

/// <summary>A line of tips. Its owner gives it the text and calls <see cref="CheckTipsLoop"/> each frame.</summary>
public class Slot_Base_PromptLoop(int iPromptType, float fStayTime)
{
    const float StaySeconds = 4;

    public Text m_textTips;
    public int m_iTipsCurId;
    public float m_fTipsStayTime = fStayTime;
    public int m_iPromptType = iPromptType;

    S_GameText Tip => (S_GameText)m_iTipsCurId;

    /// <summary>
    /// 0: how to play, two tips in turn; 1: a good wish at a spin's start; 2: after a spin without a win; else the same again.
    /// </summary>
    public void ShowTips(int iType)
    {
        m_iTipsCurId = iType switch
        {
            0 => (int)(Tip == S_GameText.Line6 ? S_GameText.Line7 : S_GameText.Line6),
            1 => Chance.Int((int)S_GameText.Line9, (int)S_GameText.Line11 + 1),
            2 => (int)S_GameText.Line8,
            _ => m_iTipsCurId,
        };
        m_textTips.Object.Active = true;
        m_textTips.Text = SlotUi.BaseText(Tip);
        m_fTipsStayTime = 0;
    }

    /// <summary>Good wishes stay; the others give way to the next tip.</summary>
    public void CheckTipsLoop()
    {
        if (!m_textTips.Object.Active || Tip is < S_GameText.Line6 or > S_GameText.Line8)
            return;
        m_fTipsStayTime += Time.Delta;
        if (m_fTipsStayTime >= StaySeconds)
            ShowTips(0);
    }
}
