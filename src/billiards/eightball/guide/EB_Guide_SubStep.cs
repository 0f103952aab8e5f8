namespace Billiards;

/// <summary>The event codes of the guide's usage reports.</summary>
public enum GuideReport { Shown = 1, AngleRight = 2, Completed = 10, Skipped = 99 }

/// <summary>The guide's lines in the game's text file.</summary>
public enum GuideText
{
    Welcome = 14, TapBall, PullCue, UseWheel, Farewell, TooWeak, TurnCue, MissesBall, RollUp, AngleRight, RollDown = 31,
}

/// <summary>One step of the guide. Unless it says otherwise, every control is locked.</summary>
public abstract class EB_Guide_SubStep : Script
{
    public EB_GuideLayer m_guideLayer;

    protected Text m_textTip;

    /// <summary>The number of the step that the guide is showing, which need not be this one.</summary>
    public int NowStepIndex { get; set; }

    /// <summary>The time at which the step was shown, in real seconds.</summary>
    public float TimeBeginShow { get; set; }

    /// <summary>What the usage report says about this step.</summary>
    protected virtual string Details => $"{Time.Real - TimeBeginShow:0.0}";

    public virtual bool CallBack_Event(string strTarget, string strEvent, float fValue) => false;

    public void SendCommBehavior(GuideReport iTempB) => EB_GuideLayer.Report(NowStepIndex, iTempB, Details);

    protected void SetTip(GuideText text) => m_textTip.Text = TableUi.WithLineBreaks(AG_GameText.GetText((int)text));

    protected void OnClick_Next()
    {
        SendCommBehavior(GuideReport.Completed);
        m_guideLayer.ShowNextStep();
        BLD_SoundManage.PlayBtnSound();
    }
}

/// <summary>The first step and the last: a few words, and a tap to go on.</summary>
public class EB_Guide_Begin : EB_Guide_SubStep
{
    protected override void OnCreate()
    {
        m_textTip = Object.Child("BG/Text").Get<Text>();
        Object.Child("Btn_ClickNext").Get<Button>().Click.Add(OnClick_Next);
    }

    protected override void OnShow() => SetTip(NowStepIndex == EB_GuideLayer.GUIDE_MAX_STEP ? GuideText.Farewell : GuideText.Welcome);
}

/// <summary>Step 2: a tap on a ball aims at it.</summary>
public class EB_Guide_ClickBallAim : EB_Guide_SubStep
{
    protected override void OnCreate()
    {
        m_textTip = Object.Child("bg/Text").Get<Text>();
        SetTip(GuideText.TapBall);
        Object.Child("Btn_ClickBall").Get<Button>().Click.Add(OnClick_Next);
    }
}
