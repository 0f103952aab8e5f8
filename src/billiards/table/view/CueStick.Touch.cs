using System.Numerics;

namespace Billiards;

/// <summary>A drag on the table turns the cue; a tap on a ball aims at its centre.</summary>
public partial class CueStick
{
    /// <summary>The cue turns by this part of the angle that the pointer sweeps about the cue ball.</summary>
    const float m_fStickSensitivty = 0.5f;

    float m_fSensitivityFactor = 1;
    bool m_bPointerDown, m_bPointerDownDrag;

    /// <summary>The player's setting, from half to double.</summary>
    public static float Sensitivity => Math.Clamp(Prefs.GetFloat(BLD_SetLayer.SAVE_KEY_SENSITIVITAS, 1), 0.5f, 2);

    public void EventTrigger_OnPointerDown(UiEventData eventData)
    {
        m_bPointerDownDrag = false;
        m_bPointerDown = CueMediator.Current.TellGuide(GuideEvents.Stick, GuideEvents.Down, 0) && MayTurn;
        m_fSensitivityFactor = Sensitivity;
    }

    public void EventTrigger_OnDrag(UiEventData eventData)
    {
        if (!m_bPointerDown)
            return;
        m_bPointerDownDrag = true;
        if (!MayTurn)
            return;
        var gain = m_fStickSensitivty * m_fSensitivityFactor;
        var turn = m_cameraController.IsUse3DCamera() ? eventData.Delta.X : ClockwiseSweep(eventData);
        MoveByAngle(gain * turn, gain * eventData.Delta.Y);
    }

    public void EventTrigger_OnPointerUp(UiEventData eventData) => CueMediator.Current.TellGuide(GuideEvents.Stick, GuideEvents.Up, 0);

    public void EventTrigger_OnPointerClick(UiEventData eventData)
    {
        if (!m_bPointerDown || m_bPointerDownDrag)
            return;
        m_bPointerDown = false;
        if (MayTurn && FindTappedBall(eventData.Position, out var ball))
        {
            SetAimPos(ball);
            MoveCamera(0);
        }
        CueMediator.Current.TellGuide(GuideEvents.Stick, GuideEvents.Click, 0);
    }

    float ClockwiseSweep(UiEventData pointer)
    {
        var cueBall = m_cameraController.GetCurrentCamera().ToScreen(m_ptWhiteBallPos).AsVector2();
        var now = new Vector3(pointer.Position - cueBall, 0);
        return Directions.SignedAngle(now, now - new Vector3(pointer.Delta, 0), Vector3.UnitZ);
    }

    /// <summary>With either camera, the tap counts where its line of sight crosses the height of the balls' centres.</summary>
    bool FindTappedBall(Vector2 pointer, out Vector3 ball)
    {
        var (from, along) = m_cameraController.GetCurrentCamera().Ray(pointer);
        var tap = from + along * ((m_ptWhiteBallPos.Y - from.Y) / along.Y);
        return PhysicsManager.Instance.IsClickSameballIn2DView(tap, out ball);
    }
}
