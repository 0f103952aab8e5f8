using ProjectBase.Common.Net;

namespace Billiards;

/// <summary>
/// The beginner's guide: six steps on the real table, before any connection is made.
/// The controls report their touches here, and the running step says which of them count.
/// </summary>
public class EB_GuideLayer : Script
{
    public const int GUIDE_MAX_STEP = 6;

    const string DoneKey = "guide_ok", StepKey = "guide_step";
    const int Unread = -1, Due = 0, Done = 1;

    /// <summary>The steps that lay out the balls; a guide that was left goes on from one of them.</summary>
    const int FirstLesson = 1, SecondLesson = 4;

    static int m_iNeedShowGuideType = Unread, m_iNowStep = FirstLesson;

    EB_Guide_SubStep[] m_guideStepLayer;

    public static EB_GuideLayer Instance { get; private set; }

    /// <summary>The guide counts as done once its last step was shown, even if its button was not pressed.</summary>
    public static bool IsNeedShowGuide()
    {
        if (m_iNeedShowGuideType == Unread)
        {
            m_iNeedShowGuideType = Prefs.GetInt(DoneKey) == Done ? Done : Due;
            m_iNowStep = StartOfLesson(Prefs.GetInt(StepKey, FirstLesson));
        }
        return m_iNeedShowGuideType == Due && m_iNowStep < GUIDE_MAX_STEP;
    }

    public static bool IsShowingGuide() => Instance != null;

    protected override void OnCreate()
    {
        Instance = this;
        var introduction = Object.Child("1_introduce");
        var ending = introduction.Copy(Object);
        ending.Name = "6_end";
        m_guideStepLayer =
        [
            introduction.Add<EB_Guide_Begin>(),
            Object.Child("2_touch_ball").Add<EB_Guide_ClickBallAim>(),
            Object.Child("3_power").Add<EB_Guide_Power>(),
            Object.Child("4_stick_move").Add<EB_Guide_StickMove>(),
            Object.Child("5_angle").Add<EB_Guide_Wheel>(),
            ending.Add<EB_Guide_Begin>(),
        ];
        foreach (var step in m_guideStepLayer)
        {
            step.m_guideLayer = this;
            step.Object.Active = false;
        }
        var skip = Object.Child("Button_skip");
        skip.Get<Button>().Click.Add(OnClick_Skip);
        skip.MoveLast();
        Hide(false);
    }

    protected override void OnDestroy() => m_iNeedShowGuideType = Unread;

    public void Show()
    {
        Object.Active = true;
        m_iNowStep = StartOfLesson(m_iNowStep);
        ShowStep(m_iNowStep);
    }

    public void Hide(bool bDestory)
    {
        Object.Active = false;
        if (!bDestory)
            return;
        m_iNeedShowGuideType = Unread;
        Object.Destroy();
        Instance = null;
    }

    public void ShowStep(int iStep)
    {
        EB_LogicMediator.GetInstance().ShowByGuideStep(iStep);
        var shown = m_guideStepLayer[iStep - 1];
        foreach (var step in m_guideStepLayer)
        {
            step.NowStepIndex = iStep;
            step.Object.Active = step == shown;
        }
        shown.TimeBeginShow = Time.Real;
        Report(iStep, GuideReport.Shown);
        if (iStep is SecondLesson or GUIDE_MAX_STEP)
            Store(Due, iStep);
    }

    public void ShowNextStep()
    {
        if (++m_iNowStep > GUIDE_MAX_STEP)
            SetGuideEnd();
        else
            ShowStep(m_iNowStep);
    }

    public void SetGuideEnd()
    {
        Store(Done, GUIDE_MAX_STEP + 1);
        EB_LogicMediator.GetInstance().ShowGuideEnd();
        EB_GameScene.Instance.CallBack_GuideEnd();
    }

    /// <summary>Tells the running step about a touch, and returns whether the control may act on it.</summary>
    public bool CallBack_Event(string strTarget, string strEvent, float fValue) =>
        m_iNowStep <= GUIDE_MAX_STEP && m_guideStepLayer[m_iNowStep - 1].CallBack_Event(strTarget, strEvent, fValue);

    internal static void Report(int step, GuideReport what, string details = "")
    {
        const int Guide = (int)EB_GameDefine.EB_BEHAVIOR_10.EB_BHV_GUIDE;
        BaseHttpSendMsg.SendRecordGameState(AppBehaviorDefine.T_COMMON, Guide, BLD_Define.EightBall, step, (int)what, details, App.Version);
    }

    void OnClick_Skip()
    {
        Report(m_iNowStep, GuideReport.Skipped);
        SetGuideEnd();
    }

    static int StartOfLesson(int step) => step >= GUIDE_MAX_STEP ? GUIDE_MAX_STEP : step >= SecondLesson ? SecondLesson : FirstLesson;

    static void Store(int state, int step)
    {
        Prefs.SetInt(DoneKey, state);
        Prefs.SetInt(StepKey, step);
        Prefs.Save();
    }
}
