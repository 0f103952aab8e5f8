/*
 * Moves an object ball by hand in three steps: OnBegin clears the controls away, OnDrag tries
 * places, and OnEnd settles the ball and resumes aiming. The steps share iTestMoveBallID, which
 * HandleHitServer sets back to 0 at a new turn. A placement made by the opponent arrives through
 * HandleMoveColorBallInfo instead.
 */
using System.Numerics;
using static Billiards.MessageChecks;

namespace Billiards;

/// <summary>The developer's tool that lets the shooter drag any ball.</summary>
public partial class SNK_LogicMediator
{
    /// <summary>The object ball that was picked; 0 for none.</summary>
    public static int iTestMoveBallID { get; set; }

    public void CallBack_MoveColorBall_OnBegin()
    {
        m_gameMainUI.ShowMainMenu(false);
        if (!Table.IsSelfNowShootPlayer())
            return;
        m_gameMainUI.ShowShootControll(false);
        Stick.Hide();
    }

    /// <returns>Whether the spot is free.</returns>
    public bool CallBack_MoveColorBall_OnDrag(Vector2 v2Delta)
    {
        // The delta is added to where the ball is now, not to where the drag began.
        var wanted = Physics.GetBallByID(iTestMoveBallID).Position + WayOnTable(v2Delta);
        return Table.IsSelfNowShootPlayer() && Physics.TryToDragColorBallTo(iTestMoveBallID, wanted, false);
    }

    /// <returns>Whether the ball stays at the new spot.</returns>
    public bool CallBack_MoveColorBall_OnEnd(Vector3 posNew, Vector3 posOld)
    {
        // The turn can pass during a drag; the touch layer then lets go of the ball and the new
        // place is refused.
        if (!Table.IsSelfNowShootPlayer())
        {
            m_ballMoveTouchLayer.SetTargetBall(null);
            return false;
        }
        var isKept = Physics.TryToPutColorBallTo(iTestMoveBallID, posNew, posOld);
        ResumeAiming();
        return isKept;
    }

    void HandleMoveColorBallInfo(SNK_MoveColorBallInfoDef move)
    {
        // Moves in any state but Placed are ignored, as are places that are not finite, balls that
        // are off the table and messages that do not come from the opponent's seat.
        var isValid = move.cMoveState == EB_MoveWhiteBallInfoDef.Placed && AreFinite(move.f2ColorBallPos);
        if (isValid && Table.IsBallOnTable(move.iBallID) && IsOpponents(move.cTableNumExtra))
            Physics.ForceMoveColorBall(move.iBallID, OnTable(move.f2ColorBallPos) with { Y = Physics.BallHeight }, true);
    }
}
