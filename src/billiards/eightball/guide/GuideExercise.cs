namespace Billiards;

/// <summary>A step in which the player works a control: a hand shows how until he takes over, and his mistakes are counted.</summary>
public abstract class GuideExercise : EB_Guide_SubStep
{
    /// <summary>The share of a wide screen's extra room by which a bubble moves outwards.</summary>
    protected const float BubbleEdgeShare = 0.16f;

    protected SceneObject m_goTipRoot, m_goHandRoot;
    protected int m_iMistakeCount;

    /// <summary>Darkens all but the control; null in a step without one.</summary>
    SceneObject m_goMaskRoot;
    Skeleton finger, ring;

    protected override string Details => $"{base.Details},{m_iMistakeCount}";

    protected override void OnCreate()
    {
        m_goMaskRoot = Object.Child("mask");
        m_goTipRoot = Object.Child("bg");
        m_textTip = Object.Child("bg/Text").Get<Text>();
        m_goHandRoot = Object.Child("finger");
        finger = Object.Child("finger/finger").Get<Skeleton>();
        ring = Object.Child("finger/ring_01").Get<Skeleton>();
    }

    /// <summary>The animation of the hand pressing the control. The movement follows it.</summary>
    protected Sequence Press() => new Sequence(Object).Pause(0.3f).Then(() => Play("dian", "dian_guang")).Pause(0.5f);

    /// <summary>Repeats the whole demonstration: the hand presses, moves, and is lifted.</summary>
    protected void Demonstrate(Tween move) => Press().Then(move).Then(() => Play("tai", "tai_guang")).Pause(0.8f).Repeat();

    /// <summary>What the cue points at now. The aim line follows it only at the end of the frame.</summary>
    protected static AimHitInfo ReadAim()
    {
        CueMediator.Current.m_3DScene.GetWhiteBall().RefreshAimLine();
        return PhysicsManager.Instance.m_aimHitInfo;
    }

    protected void HideHelp()
    {
        m_goTipRoot.Active = m_goHandRoot.Active = false;
        if (m_goMaskRoot != null)
            m_goMaskRoot.Active = false;
    }

    protected void Say(GuideText text)
    {
        SetTip(text);
        m_goTipRoot.Active = true;
    }

    protected void Correct(GuideText text)
    {
        m_iMistakeCount++;
        Say(text);
    }

    /// <summary>Answers the power bar. A shot above the least power completes the step; the next one comes when the balls rest.</summary>
    protected bool JudgeShot(string touch, float power, float leastPower)
    {
        switch (touch)
        {
            case GuideEvents.Down:
                HideHelp();
                return true;
            case GuideEvents.Up when power > leastPower:
                SendCommBehavior(GuideReport.Completed);
                return true;
            case GuideEvents.Up:
                Correct(GuideText.TooWeak);
                return false;
            default:
                return false;
        }
    }

    void Play([ContentName("animation")] string fingerAnimation, [ContentName("animation")] string ringAnimation)
    {
        finger.Set(fingerAnimation);
        ring.Set(ringAnimation);
    }
}
