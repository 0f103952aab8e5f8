using System.Numerics;

namespace Billiards;

/// <summary>The power bar of both games: pull the cue down, let go to shoot.</summary>
public class EB_PowerController : Script
{
    /// <summary>Heights of the moving part, in the units of its strongly scaled parent.</summary>
    const float m_fMaxPowerPosY = 0, m_fMinPowerPosY = 6;

    /// <summary>How far the moving part's origin lies above the pointer.</summary>
    const float GripOffset = (m_fMinPowerPosY - m_fMaxPowerPosY) / 2 + 0.77f;

    /// <summary>A release at this power or less takes no shot.</summary>
    const double LeastPower = 0.03;

    SceneObject m_goPowerMoveNode;
    bool m_bPointerDown;

    /// <summary>0 to 1; above 0 only while the bar is held.</summary>
    public float PowerPercent { get; private set; }

    protected override void OnCreate()
    {
        m_goPowerMoveNode = Object.Child("club/eff_jindu_mask/jindu_position");
        TableUi.Listen(Object, EventTrigger_OnPointerDown, EventTrigger_OnDrag, EventTrigger_OnPointerUp).DragAtOnce();
    }

    protected override void OnShow() => ResetPowerPos();

    public void ResetPowerPos()
    {
        PowerPercent = 0;
        m_bPointerDown = false;
        m_goPowerMoveNode.LocalPosition = new Vector3(0, m_fMinPowerPosY, 0);
    }

    public void EventTrigger_OnPointerDown(UiEventData eventData)
    {
        if (!CueMediator.Current.TellGuide(GuideEvents.Power, GuideEvents.Down, 0))
            return;
        m_bPointerDown = true;
        Follow(eventData.Position);
    }

    public void EventTrigger_OnDrag(UiEventData eventData)
    {
        if (m_bPointerDown)
            Follow(eventData.Position);
    }

    public void EventTrigger_OnPointerUp(UiEventData eventData)
    {
        if (m_bPointerDown)
            Shoot(PowerPercent);
        ResetPowerPos();
    }

    /// <summary>Reports a shot. During the guide inside messages are not delivered, so the mediator is called directly.</summary>
    static void Shoot(float power)
    {
        var mediator = CueMediator.Current;
        if (mediator.IsShowingGuide)
        {
            if (mediator.TellGuide(GuideEvents.Power, GuideEvents.Up, power))
                mediator.HandleInsideMsg(EB_GameDefine.DRAG_TO_SHOOT, power);
        }
        else if (power > LeastPower)
        {
            TableUi.Post(EB_GameDefine.DRAG_TO_SHOOT, power);
        }
    }

    void Follow(Vector2 pointer)
    {
        if (!m_goPowerMoveNode.Parent.ToLocal(pointer, out var local))
            return;
        var y = Math.Clamp(local.Y + GripOffset, m_fMaxPowerPosY, m_fMinPowerPosY);
        m_goPowerMoveNode.LocalPosition = new Vector3(0, y, 0);
        PowerPercent = (m_fMinPowerPosY - y) / (m_fMinPowerPosY - m_fMaxPowerPosY);
    }
}
