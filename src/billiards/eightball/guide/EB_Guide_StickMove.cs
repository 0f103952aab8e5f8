/*
 * Answers touches of the cue alone. A press hides the help, and a release has the aim judged: a
 * ball in the line ends the step, anything else counts as a mistake and brings the bubble back.
 */
using static NodeScreenAdapter;

namespace Billiards;

/// <summary>Step 4: turning the cue until it points at the ball.</summary>
public class EB_Guide_StickMove : GuideExercise
{
    const float FromDegrees = 15, ToDegrees = -10, TurnSeconds = 1.3f;

    protected override void OnCreate()
    {
        base.OnCreate();
        SetTip(GuideText.TurnCue);
        SetAdapterInfo(m_goTipRoot, DIR.LEFT, BubbleEdgeShare);
        SetAdapterInfo(m_goHandRoot, DIR.LEFT, GameMainUI.EdgeShare);
    }

    protected override void OnStart()
    {
        m_goHandRoot.Turn = FromDegrees;
        Demonstrate(Tween.Turn(m_goHandRoot, ToDegrees, TurnSeconds));
    }

    public override bool CallBack_Event(string strTarget, string strEvent, float fValue)
    {
        // Only the press and the release are answered with true; any other event of the cue is
        // refused.
        if (strTarget != GuideEvents.Stick || strEvent is not (GuideEvents.Down or GuideEvents.Up))
            return false;
        if (strEvent == GuideEvents.Down)
        {
            HideHelp();
            return true;
        }
        // A tap on a ball turns the cue only after the release.
        Cancel(JudgeAim);
        // With the cancel before it, two quick releases leave one judgement waiting, so the guide
        // cannot go on twice.
        Later(0, JudgeAim);
        return true;
    }

    void JudgeAim()
    {
        if (ReadAim().iAimHitType != AimHitInfo.Ball)
        {
            Correct(GuideText.MissesBall);
            return;
        }
        SendCommBehavior(GuideReport.Completed);
        m_guideLayer.ShowNextStep();
    }
}
