using static S_GameDefine;

namespace Slot_Base;

/// <summary>A line of text that shows tips. Its owner sets the text object and calls <see cref="CheckTipsLoop"/> each frame.</summary>
public class Slot_Base_PromptLoop(int iPromptType, float fStayTime)
{
    const float StaySeconds = 4;

    public Text m_textTips;
    public int m_iTipsCurId;
    public float m_fTipsStayTime = fStayTime;
    public int m_iPromptType = iPromptType;

    S_GameText Tip => (S_GameText)m_iTipsCurId;

    /// <summary>
    /// Shows a tip. Type 0: two tips on how to play, in turn. 1: a good wish at the start of a spin. 2: a text after a spin without a
    /// win. Any other type repeats the last one.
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

    /// <summary>After some seconds, shows the next tip on how to play. Good wishes are not replaced.</summary>
    public void CheckTipsLoop()
    {
        if (!m_textTips.Object.Active || Tip is < S_GameText.Line6 or > S_GameText.Line8)
            return;
        m_fTipsStayTime += Time.Delta;
        if (m_fTipsStayTime >= StaySeconds)
            ShowTips(0);
    }
}
