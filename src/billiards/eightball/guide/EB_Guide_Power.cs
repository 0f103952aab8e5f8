/*
 * Teaches the first shot: a hand pulls 250 units down, again and again, until the player touches
 * the power bar, the one control that this step answers.
 */
using System.Numerics;
using static NodeScreenAdapter;

namespace Billiards;

/// <summary>Step 3: the first shot.</summary>
public class EB_Guide_Power : GuideExercise
{
    const float LeastPower = 0.2f, PullLength = 250, PullSeconds = 1.3f;

    protected override void OnCreate()
    {
        base.OnCreate();
        SetTip(GuideText.PullCue);
        SetAdapterInfo(Object.Child("mask/ImgMask"), DIR.LEFT, GameMainUI.EdgeShare);
        SetAdapterInfo(m_goTipRoot, DIR.LEFT, BubbleEdgeShare);
        AddOffset(m_goHandRoot, DIR.LEFT, GameMainUI.EdgeShare);
    }

    protected override void OnStart() =>
        Demonstrate(Tween.LocalPosition(m_goHandRoot, m_goHandRoot.LocalPosition - new Vector3(0, PullLength, 0), PullSeconds));

    /// <summary>
    /// A release at exactly 0.2 still counts as too weak, because JudgeShot asks for more than the
    /// least power.
    /// </summary>
    public override bool CallBack_Event(string strTarget, string strEvent, float fValue) =>
        strTarget == GuideEvents.Power && JudgeShot(strEvent, fValue, LeastPower);
}
