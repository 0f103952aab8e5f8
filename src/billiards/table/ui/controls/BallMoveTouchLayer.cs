using System.Numerics;

namespace Billiards;

/// <summary>
/// The hand over a cue ball in hand. It only reads the finger: the mediator moves the ball and says whether a spot is free.
/// Its parent is the marker that follows the ball on the screen.
/// </summary>
public class BallMoveTouchLayer : Script
{
    protected SceneObject m_goTarget;

    SceneObject m_rcTsRootNode, m_goIconPosIllegal;
    bool m_bPointerDown;
    Vector3 m_posPointerDown;

    static CueMediator Mediator => CueMediator.Current;

    bool CanDrag => m_goTarget != null && !Mediator.m_cameraController.IsUse3DCamera() && Mediator.m_cameraController.IsCanStickMove();

    protected override void OnCreate()
    {
        m_rcTsRootNode = Object.Parent;
        m_goIconPosIllegal = Object.Child("ImgPosIllegal");
        TableUi.Listen(Object, EventTrigger_OnPointerDown, EventTrigger_OnDrag, EventTrigger_OnPointerUp).DragAtOnce();
        SetTargetBall(null);
    }

    /// <summary>Updates the marker's place in every frame, since the window may change its size while the ball is in hand.</summary>
    protected override void OnFrameEnd() => PlaceMarker();

    /// <param name="goTarget">The view of the ball in hand, or null.</param>
    public void SetTargetBall(SceneObject goTarget)
    {
        m_goTarget = goTarget;
        m_rcTsRootNode.Active = goTarget != null;
        m_bPointerDown = false;
        RefreshPos();
    }

    public void RefreshPos()
    {
        PlaceMarker();
        m_goIconPosIllegal.Active = false;
    }

    /// <summary>Ends a running drag: the ball goes back to where it was picked up, and nothing is sent.</summary>
    public void CheckPosWhenTimeOut()
    {
        if (!m_bPointerDown)
            return;
        PutBack(m_posPointerDown);
        RefreshPos();
        m_bPointerDown = false;
    }

    public void EventTrigger_OnPointerDown(UiEventData eventData)
    {
        if (!CanDrag)
            return;
        m_bPointerDown = true;
        m_posPointerDown = m_goTarget.Position;
        PickUp();
    }

    public void EventTrigger_OnDrag(UiEventData eventData)
    {
        if (!m_bPointerDown || !CanDrag)
            return;
        var isFree = Move(eventData.Delta);
        RefreshPos();
        m_goIconPosIllegal.Active = !isFree;
    }

    public void EventTrigger_OnPointerUp(UiEventData eventData)
    {
        if (m_bPointerDown && m_goTarget != null)
        {
            Drop(m_posPointerDown);
            RefreshPos();
        }
        m_bPointerDown = false;
    }

    protected virtual void PickUp() => Mediator.CallBack_MoveWhiteBall_OnBegin();

    /// <summary>Moves the ball, and returns whether it may lie there.</summary>
    protected virtual bool Move(Vector2 pixels) => Mediator.CallBack_MoveWhiteBall_OnDrag(pixels);

    /// <summary>Puts the ball down. The opponent is only told if it stays there.</summary>
    protected virtual void Drop(Vector3 pickedUpAt)
    {
        if (Mediator.CallBack_MoveWhiteBall_OnEnd(m_goTarget.Position, pickedUpAt))
            CueSendMsg.GetInstance().SendMoveWhiteBallInfo(m_goTarget.Position, 0, EB_MoveWhiteBallInfoDef.Placed);
    }

    protected virtual void PutBack(Vector3 pickedUpAt) => Mediator.CallBack_MoveWhiteBall_OnEnd(pickedUpAt, pickedUpAt);

    void PlaceMarker()
    {
        if (m_goTarget == null)
            return;
        var seen = Mediator.m_cameraController.GetCurrentCamera().ToScreen(m_goTarget.Position);
        if (m_rcTsRootNode.Parent.ToLocal(new Vector2(seen.X, seen.Y), out var local))
            m_rcTsRootNode.LocalPosition = new Vector3(local, 0);
    }
}
