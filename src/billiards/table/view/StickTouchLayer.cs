namespace Billiards;

/// <summary>The panel behind all controls. During the own turn it hands its touches to the cue.</summary>
public class StickTouchLayer : Script
{
    CueStick m_3dStick;

    /// <param name="p3DStick">Null when the player may not aim.</param>
    public void Set3DStick(CueStick p3DStick) => m_3dStick = p3DStick;

    public void EventTrigger_OnPointerDown(UiEventData eventData)
    {
        if (m_3dStick != null)
            m_3dStick.EventTrigger_OnPointerDown(eventData);
    }

    public void EventTrigger_OnDrag(UiEventData eventData)
    {
        if (m_3dStick != null)
            m_3dStick.EventTrigger_OnDrag(eventData);
    }

    public void EventTrigger_OnPointerUp(UiEventData eventData)
    {
        if (m_3dStick != null)
            m_3dStick.EventTrigger_OnPointerUp(eventData);
    }

    public void EventTrigger_OnPointerClick(UiEventData eventData)
    {
        if (m_3dStick != null)
            m_3dStick.EventTrigger_OnPointerClick(eventData);
    }
}
