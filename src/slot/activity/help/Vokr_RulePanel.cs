/*
 * Shows the rules by playing one animation state for each page. ShowUI plays the appearance first
 * and then the wanted page on a layer of its own, so that turning pages does not disturb the
 * appearance. The arrow buttons only change m_iPage and call ChangePage.
 */
using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;

namespace Slot_Base;

/// <summary>The hunt's rules on four pages. The last page is followed by the first.</summary>
public class Vokr_RulePanel : BasePanel, IVokrPagedView
{
    const int Pages = 4, PageLayer = 1;

    public StateMachine m_aniRulePanel;
    public Button m_btnClose, m_btnLeft, m_btnRight;
    public Skeleton m_spiBg;

    int m_iPage;

    public void InitPanel()
    {
        SetClickHandler(m_btnClose, ClickClose);
        SetClickHandler(m_btnLeft, ClickLeft);
        SetClickHandler(m_btnRight, ClickRight);
    }

    public void ShowUI(int iPage)
    {
        Object.Active = true;
        m_spiBg.RestartThenLoop("cx", "loop");
        m_aniRulePanel.Play(nameof(Vokr_AnimState.vokr_anim_rule_appear));
        m_iPage = iPage;
        ChangePage();
    }

    public void ClickLeft() => TurnPage(-1);

    public void ClickRight() => TurnPage(1);

    public void ClickClose()
    {
        PlaySound(Vokr_SoundClip.vq_btn_comm);
        Object.Active = false;
    }

    void TurnPage(int by)
    {
        PlaySound(Vokr_SoundClip.vq_btn_comm);
        // Adding Pages keeps the remainder from being negative: left from page 0 gives (0 - 1 + 4)
        // % 4 = 3, and right from page 3 gives 0.
        m_iPage = (m_iPage + by + Pages) % Pages;
        ChangePage();
    }

    void ChangePage()
    {
        // The page states must follow each other in Vokr_AnimState, because page 2 is found as
        // page_1 + 2. Another number plays nothing.
        if (m_iPage is >= 0 and < Pages)
            m_aniRulePanel.Play((Vokr_AnimState.vokr_anim_rule_page_1 + m_iPage).ToString(), PageLayer);
    }
}
