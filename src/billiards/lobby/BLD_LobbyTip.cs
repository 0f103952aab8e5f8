/*
 * Shows a text bubble and hides it again through a timer, whose callback is registered on
 * creation.
 */
using System.Numerics;

namespace Billiards;

/// <summary>A bubble as large as its text, for a while.</summary>
public class BLD_LobbyTip : Script
{
    const int HideTimer = 1;
    static readonly Vector2 smallest = new(245, 52), margin = new(50, 30);

    Image m_imgBG;
    Text m_textTip;

    protected override void OnCreate()
    {
        m_imgBG = Object.Child("bg").Get<Image>();
        m_textTip = Object.Child("bg/Text").Get<Text>();
        Object.InitTimer_CallBack((_, _) => Hide());
        Hide();
    }

    /// <param name="fShowTime">Seconds; 0 leaves it there.</param>
    public void ShowTip(string strText, float fShowTime)
    {
        Object.Active = true;
        // A timer left from an earlier call would hide the new text too soon, or hide one meant to
        // stay.
        Object.KillAllTimer();
        if (strText != m_textTip.Text)
        {
            m_textTip.Text = strText;
            // A text of 300 by 20 gives 350 by 52: the margin makes it 350 by 50, and the smallest
            // height then applies.
            m_imgBG.Object.Size = Vector2.Max(smallest, new Vector2(m_textTip.PreferredWidth, m_textTip.PreferredHeight) + margin);
        }
        if (fShowTime > 0)
            Object.SetTimer(HideTimer, fShowTime, 1);
    }

    public void Hide() => Object.Active = false;
}
