/*
 * Sends each step of a drag to the base class for ball 0 and to the mediator for another ball. The
 * id is read afresh at each step, so it must not change during a drag.
 */
using System.Numerics;

namespace Billiards;

/// <summary>Moves the cue ball in hand, or else the ball that a developer has picked.</summary>
public class SNK_BallMoveTouchLayer : BallMoveTouchLayer
{
    static SNK_LogicMediator Mediator => SNK_LogicMediator.GetInstance();
    static bool IsCueBall => SNK_LogicMediator.iTestMoveBallID == 0;

    protected override void PickUp()
    {
        if (IsCueBall)
            base.PickUp();
        else
            Mediator.CallBack_MoveColorBall_OnBegin();
    }

    protected override bool Move(Vector2 pixels) => IsCueBall ? base.Move(pixels) : Mediator.CallBack_MoveColorBall_OnDrag(pixels);

    protected override void Drop(Vector3 pickedUpAt)
    {
        // The message takes its position from the physics, so it goes out only after the mediator
        // has accepted the place.
        if (IsCueBall)
            base.Drop(pickedUpAt);
        else if (Mediator.CallBack_MoveColorBall_OnEnd(m_goTarget.Position, pickedUpAt))
            SNK_SendMsg.GetInstance().SendMoveColorBallInfo(SNK_LogicMediator.iTestMoveBallID, 0, EB_MoveWhiteBallInfoDef.Placed);
    }

    protected override void PutBack(Vector3 pickedUpAt)
    {
        // The old place serves as both target and origin, and no message follows.
        if (IsCueBall)
            base.PutBack(pickedUpAt);
        else
            Mediator.CallBack_MoveColorBall_OnEnd(pickedUpAt, pickedUpAt);
    }
}
