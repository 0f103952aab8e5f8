/*
 * Shows one of four badges, then drives the text bubble with two timers. SetLossType starts the
 * opening timer; its end or a tap leads to OnClick_Tip, which opens the bubble and starts the
 * closing timer. Untouched, the bubble opens after 5 seconds and closes at 8.
 */
using System.Numerics;

namespace Billiards;

/// <summary>The badge for the way a player lost. Its bubble explains it when tapped, and once by itself.</summary>
public class EB_GameResult_PlayerLossTip : Script
{
    const int LossTypes = 4;
    const int OpenTimer = 1, CloseTimer = 2;
    const float OpenAfter = 5, CloseAfter = 3;

    static readonly Vector2 margins = new(50, 40);

    SceneObject[] m_goLossTypes;
    SceneObject m_imgTextBg;
    Text m_textTip;
    bool m_bHaveFullTip;

    protected override void OnCreate()
    {
        m_goLossTypes = [.. Enumerable.Range(1, LossTypes).Select(type => Object.Child($"tips_btn_{type:D2}"))];
        m_imgTextBg = Object.Child("tips");
        m_textTip = Object.Child("tips/Text").Get<Text>();
        Object.InitTimer_CallBack(CallBack_OnTimer);
    }

    public void SetLossType(bool bShow, int iType, string strTip)
    {
        // Clears the last badge and its timers first, so every early return below leaves a defined
        // state.
        Hide();
        if (!bShow || iType is < 1 or > LossTypes)
            return;
        Object.Active = true;
        for (var type = 1; type <= LossTypes; type++)
            m_goLossTypes[type - 1].Active = type == iType;
        m_imgTextBg.Active = false;
        m_bHaveFullTip = !string.IsNullOrEmpty(strTip);
        // Without a text the badge still shows, but it neither opens by itself nor answers taps.
        if (!m_bHaveFullTip)
            return;
        m_textTip.Text = TableUi.WithLineBreaks(strTip);
        // Measured after the text is set, since the bubble follows its size: a text of 200 by 60
        // gives 250 by 100.
        m_imgTextBg.Size = new Vector2(m_textTip.PreferredWidth, m_textTip.PreferredHeight) + margins;
        Object.SetTimer(OpenTimer, OpenAfter, 1);
    }

    public void OnClick_Tip()
    {
        if (!m_bHaveFullTip)
            return;
        m_imgTextBg.Active = true;
        // Drops the pending opening, so a tap after 2 seconds isn't followed by a second bubble at
        // 5. A repeated tap restarts the 3 seconds.
        Object.KillAllTimer();
        Object.SetTimer(CloseTimer, CloseAfter, 1);
        TableUi.Pop(m_imgTextBg);
    }

    public void Hide()
    {
        Object.KillAllTimer();
        Object.Active = m_bHaveFullTip = false;
    }

    void CallBack_OnTimer(int iTimerID, int iLeftLoopCount)
    {
        if (iTimerID == OpenTimer)
            OnClick_Tip();
        else
            m_imgTextBg.Active = false;
    }
}
