namespace Billiards;

/// <summary>Shows how long the server takes to answer; a tap shows the figure.</summary>
public class EB_ManiUI_NetState : Script
{
    /// <summary>Milliseconds from which the link counts as slow, as bad, and as so bad that the figure shows by itself.</summary>
    const float Slow = 100, Bad = 300, VeryBad = 500;

    const int HideTimer = 1;
    const float TipSeconds = 3;

    static readonly Color red = new(1, 0, 0);

    Image m_imgNetIcon;
    SceneObject m_goNetTip;
    Text m_textTime;
    Color m_textColor;

    /// <summary>The icons' name, which 1 (good) to 3 (bad) completes.</summary>
    protected virtual string IconName => "8ball_game_icon_wifi";

    protected override void OnCreate()
    {
        m_imgNetIcon = Object.Child("ImgNet").Get<Image>();
        m_goNetTip = Object.Child("NetTip");
        m_textTime = Object.Child("NetTip/TextNetTime").Get<Text>();
        m_textColor = m_textTime.Color;
        Object.Get<Button>().Click.Add(() => ShowNetTip(!m_goNetTip.Active));
        Object.InitTimer_CallBack((_, _) => ShowNetTip(false));
    }

    protected override void OnShow() => ShowNetTip(false);

    public void SetNetDelayTime(float iMilliSecond)
    {
        Log.Info($"SetNetDelayTime {iMilliSecond}");
        var grade = iMilliSecond >= Bad ? 3 : iMilliSecond >= Slow ? 2 : 1;
        CommonMethod.ChangeSpriteFromAssets(m_imgNetIcon, IconName + grade, true);
        m_textTime.Text = $"{iMilliSecond} ms";
        m_textTime.Color = iMilliSecond >= Bad ? red : m_textColor;
        if (iMilliSecond >= VeryBad)
            ShowNetTip(true);
    }

    public void ShowNetTip(bool bShow)
    {
        m_goNetTip.Active = bShow;
        if (bShow)
            Object.SetTimer(HideTimer, TipSeconds, 1);
    }
}
