using System.Numerics;

namespace Billiards;

/// <summary>The fine-aim wheel: a drag along it turns the cue by very little.</summary>
public class EB_StickSmallController : Script
{
    /// <summary>The length after which the wheel's picture repeats.</summary>
    const float MAX_POS_Y = 332;

    /// <summary>The cue's turn for a drag over the table's whole height on the screen, at the normal sensitivity.</summary>
    const float DegreesPerScreen = 2;

    /// <summary>The distance between two click sounds, as a part of the table's height on the screen.</summary>
    const float ClickStep = 0.03f;

    /// <summary>A distance so large that the first movement of a press always clicks.</summary>
    const float FarAway = 1000;

    SceneObject m_tsScale0, m_tsScale1;
    CueStick m_3dStick;
    bool m_bPointerDown;
    float m_fSensitivityFactor = 1;
    float m_fNowBasePosY, m_fLastPosY, m_fLastPlaySoundPosY, m_fLastMoveDirY;

    protected virtual float Sensitivity => CueStick.Sensitivity;

    protected override void OnCreate()
    {
        m_tsScale0 = Object.Child("WheelMask/scale_0");
        m_tsScale1 = Object.Child("WheelMask/scale_1");
        TableUi.Listen(Object, EventTrigger_OnPointerDown, EventTrigger_OnDrag, EventTrigger_OnPointerUp).DragAtOnce();
        Refresh();
    }

    /// <summary>Ends a press, because a hidden wheel gets no release. Otherwise it would turn the cue in the next turn.</summary>
    protected override void OnHide() => m_bPointerDown = false;

    public void Set3DStick(CueStick stick) => m_3dStick = stick;

    /// <summary>Two copies of the scale follow each other, so that it seems endless.</summary>
    public void Refresh()
    {
        if (m_fNowBasePosY is < 0 or > MAX_POS_Y)
            m_fNowBasePosY = (m_fNowBasePosY % MAX_POS_Y + MAX_POS_Y) % MAX_POS_Y;
        m_tsScale0.LocalPosition = new Vector3(0, m_fNowBasePosY, 0);
        m_tsScale1.LocalPosition = new Vector3(0, m_fNowBasePosY - MAX_POS_Y, 0);
    }

    public void EventTrigger_OnPointerDown(UiEventData eventData)
    {
        if (!CueMediator.Current.TellGuide(GuideEvents.Wheel, GuideEvents.Down, 0))
            return;
        m_fSensitivityFactor = Sensitivity;
        m_bPointerDown = true;
        m_fLastMoveDirY = 0;
        m_fLastPosY = m_fNowBasePosY;
        m_fLastPlaySoundPosY = m_fNowBasePosY - FarAway;
    }

    public void EventTrigger_OnDrag(UiEventData eventData)
    {
        if (!m_bPointerDown)
            return;
        CueMediator.Current.TellGuide(GuideEvents.Wheel, GuideEvents.Drag, 0);
        var step = eventData.MovementIn(Object).Y;
        Click(step);
        if (m_3dStick != null)
            m_3dStick.MoveByAngle(-eventData.Delta.Y * DegreesPerScreen * m_fSensitivityFactor / CueScene.TableHeight, 0);
        m_fNowBasePosY += step;
        Refresh();
    }

    public void EventTrigger_OnPointerUp(UiEventData eventData)
    {
        CueMediator.Current.TellGuide(GuideEvents.Wheel, GuideEvents.Up, 0);
        m_bPointerDown = false;
    }

    /// <summary>The wheel clicks at even steps, and whenever the drag turns round.</summary>
    void Click(float step)
    {
        m_fLastPosY += step;
        if (Math.Abs(m_fLastPosY - m_fLastPlaySoundPosY) / CueScene.TableHeight >= ClickStep || step * m_fLastMoveDirY < 0)
        {
            BLD_SoundManage.PlayEffectSound("sound_8ball_adjust");
            m_fLastPlaySoundPosY = m_fLastPosY;
        }
        m_fLastMoveDirY = step;
    }
}
