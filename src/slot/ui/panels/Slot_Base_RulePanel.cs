/*
 * Shows one page object at a time and steps through them with the left and right buttons, which
 * InitPanel connects.
 */
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>The rule pages. The last page is followed by the first.</summary>
public class Slot_Base_RulePanel : BasePanel
{
    public Button m_btnClose, m_btnLeft, m_btnRight;
    public SceneObject[] m_objRules = [];
    /// <summary>An optional text with the page's number.</summary>
    public Text m_textPage;
    public int iCurShowIndex;

    public virtual void InitPanel()
    {
        m_btnClose.Click.Add(ClickClose);
        m_btnLeft.Click.Add(ClickLeft);
        m_btnRight.Click.Add(ClickRight);
    }

    public void ShowUI(bool bActive)
    {
        Object.Active = bActive;
        // Runs on closing too, so the panel goes back to the first page either way.
        ShowPage(0);
    }

    public virtual void ClickClose()
    {
        PlayClick();
        ShowUI(false);
    }

    public virtual void ClickLeft() => Turn(-1);

    public virtual void ClickRight() => Turn(1);

    void Turn(int by)
    {
        PlayClick();
        // Adding the length keeps the dividend from going negative: with 4 pages, left from 0
        // gives (0 - 1 + 4) % 4 = 3, and right from 3 gives 8 % 4 = 0. There must be at least one
        // page.
        ShowPage((iCurShowIndex + by + m_objRules.Length) % m_objRules.Length);
    }

    void ShowPage(int page)
    {
        iCurShowIndex = page;
        for (var i = 0; i < m_objRules.Length; i++)
            m_objRules[i].Active = i == page;
        if (m_textPage != null)
            m_textPage.Text = $"{page + 1} / {m_objRules.Length}";
    }
}
