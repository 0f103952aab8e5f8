namespace Billiards;

/// <summary>The bubble that explains a best-break badge.</summary>
public class SNK_MainUI_RecordTip : TimedOverlay
{
    const int RecordText = 25;
    const float ShowSeconds = 3, fDeltaLength = 20;

    Text m_txtTips;

    protected override void OnCreate()
    {
        m_txtTips = Object.Child("ImgTip/Text").Get<Text>();
        Hide();
    }

    public void ShowRecordTip(int iRecordNum)
    {
        if (Object.Active)
            return;
        ShowFor(ShowSeconds);
        m_txtTips.Text = string.Format(AG_GameText.GetText(RecordText), iRecordNum);
        EB_ChatQuickWord.FitBubble(m_txtTips, fDeltaLength);
    }
}
