/*
 * Leads through the guide with one index, m_iCurIndex, which names the step to show next. ShowUI
 * sets it and calls PlayGuide, which every tap calls again: it undoes the last step, shows the new
 * one, stores the progress and moves the index on. An index outside the list ends the guide, which
 * stores GuideDone and posts VokrPlayGuideEnd.
 */
using static Slot_Base.HuntUi;
using static Slot_Base.Slot_Active_GameDefine;
using static Slot_Base.SlotUi;

namespace Slot_Base;

/// <summary>
/// Explains the board to a new player in steps, one for each tap. The object that a step explains is drawn above the dark mask.
/// </summary>
public class Vokr_GuidePanel : Script, IVokrPagedView
{
    const int KeyStep = 1, PayTableStep = 3, UnmaskedStep = 4, RankStep = 5, SampleRankingStep = 6;

    public Button m_btnClick;
    public SceneObject m_rectTranKey, m_rectTranRank, m_rectTranPayTable, m_objMask;
    public List<SceneObject> m_szGuide = [], m_szBubble = [];
    public Vokr_RankItem m_rankItemPre;
    public Text m_textKeyNum;

    SceneObject m_objCurGuide, m_objCurBubble;
    int m_iCurIndex;

    public void InitPanel()
    {
        Show(false, m_rankItemPre);
        SetClickHandler(m_btnClick, PlayGuide);
        // All steps are hidden here because ResetState hides only the current one.
        m_szGuide.ForEach(step => step.Active = false);
        PinLeft(m_rectTranKey);
        PinLeft(m_rectTranRank);
        PinRight(m_rectTranPayTable);
    }

    public void ShowUI(int iIndex)
    {
        Object.Active = true;
        m_textKeyNum.Text = $"{HuntPlayer.m_lKeyNum}";
        m_iCurIndex = iIndex;
        PlayGuide();
    }

    public void PlayGuide()
    {
        if (m_iCurIndex < 0 || m_iCurIndex >= m_szGuide.Count)
        {
            PlayGuideEnd();
            return;
        }
        ResetState();
        m_objCurGuide = m_szGuide[m_iCurIndex];
        // The same index is used for both lists, so m_szBubble needs an entry for each entry of
        // m_szGuide.
        m_objCurBubble = m_szBubble[m_iCurIndex];
        m_objCurGuide.Active = true;
        // The last sibling is drawn on top, so MoveLast lifts an object above the mask. Steps 0
        // and 2 lift nothing, and step 4 removes the mask altogether.
        switch (m_iCurIndex)
        {
            case KeyStep: m_rectTranKey.MoveLast(); break;
            case PayTableStep: m_rectTranPayTable.MoveLast(); break;
            case UnmaskedStep: m_objMask.Active = false; break;
            case RankStep: m_rectTranRank.MoveLast(); break;
            case SampleRankingStep: RankPanelAppearAnim(); break;
        }
        // The step now on show is stored before the index grows: at step 2, 2 is written and the
        // next tap shows step 3.
        HuntPlayer.WriteVokrGuideState(Hunt.m_iId, m_iCurIndex++);
    }

    /// <summary>
    /// Fixed sample rows, exactly one batch, so this step needs no ranking from the server.
    /// </summary>
    static RankData[] GetGuideRankData() =>
    [
        new() { m_iUserId = 100001, m_iShowId = 1, m_lPoint = 2788, m_iRankNum = 1, m_lReward = 190_000_000, m_strName = "Ma****" },
        new() { m_iUserId = 100002, m_iShowId = 0, m_lPoint = 2526, m_iRankNum = 2, m_lReward = 9_500_000, m_strName = "Bi****" },
        new() { m_iUserId = 100003, m_iShowId = 1, m_lPoint = 2490, m_iRankNum = 3, m_lReward = 5_700_000, m_strName = "De****" },
        new() { m_iUserId = 100004, m_iShowId = 2, m_lPoint = 1917, m_iRankNum = 4, m_lReward = 2_850_000, m_strName = "Jo****" },
        new() { m_iUserId = 100005, m_iShowId = 1, m_lPoint = 1803, m_iRankNum = 5, m_lReward = 1_900_000, m_strName = "Li****" },
    ];

    void RankPanelAppearAnim()
    {
        RankRows.Clear(m_rankItemPre);
        foreach (var (index, data) in GetGuideRankData().Index())
            RankRows.Add(m_rankItemPre, index, data);
        RankRows.FadeIn(m_rankItemPre);
    }

    void ResetState()
    {
        // Before the first step there is nothing to hide or stop.
        if (m_objCurGuide != null)
        {
            Tween.Stop(m_objCurBubble);
            m_objCurGuide.Active = false;
        }
        // Each call puts its object below the others, so the order ends as key, pay table, rank,
        // mask. The mask must be moved first, or it would not cover all three.
        m_objMask.MoveFirst();
        m_rectTranRank.MoveFirst();
        m_rectTranPayTable.MoveFirst();
        m_rectTranKey.MoveFirst();
        m_objMask.Active = true;
    }

    void PlayGuideEnd()
    {
        ResetState();
        HuntPlayer.WriteVokrGuideState(Hunt.m_iId, GuideDone);
        Post(VokrPlayGuideEnd);
        Object.Active = false;
    }
}
