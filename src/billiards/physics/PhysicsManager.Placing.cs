#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>Balls in hand, and snooker's colours going back to their spots. Distances are taken in the table's plane.</summary>
public sealed partial class PhysicsManager
{
    /// <summary>The least distance between the centre of a ball that is put down and that of any other ball.</summary>
    public const float Clearance = 2 * TableShape.BallRadius + 0.003f;

    /// <summary>The step of a colour's search for a place when all its spots are taken.</summary>
    public const float RespotStep = 0.01f;

    const float Lift = 2 * TableShape.BallRadius;

    /// <summary>A place beside the table for a colour whose spot is being tested.</summary>
    static readonly Vector2 parking = new(-2, 0);

    /// <summary>Moves the point into the legal area; false when it then lies at a corner pocket.</summary>
    /// <param name="isRestricted">Only behind the baulk line, or in the D.</param>
    public bool IsPosLegalOnBoard(ref Vector3 pos, bool isRestricted)
    {
        pos = Table.Clamp(pos.OnTable(), isRestricted).AtHeight(pos.Y);
        return Table.IsClearOfCorners(pos.OnTable());
    }

    public bool IsPosLegalOnBoard_ColorBall(ref Vector3 pos, bool flag) => IsPosLegalOnBoard(ref pos, false);

    /// <summary>Whether a ball at that point touches no object ball.</summary>
    public bool IsPosNotOverlapWithBall(Vector3 pos) => IsPosNotOverlapWithBall_Color(0, pos);

    public bool IsPosNotOverlapWithAllBall(Vector3 pos) => !IsInTheWay(CueBall, pos) && IsPosNotOverlapWithBall(pos);

    /// <summary>Whether that ball, at that point, touches no other object ball.</summary>
    public bool IsPosNotOverlapWithBall_Color(int iBallID, Vector3 pos)
    {
        foreach (var ball in m_allBallsListener)
            if (ball.ID != 0 && ball.ID != iBallID && IsInTheWay(ball, pos))
                return false;
        return true;
    }

    /// <summary>Holds the ball above the nearest legal point, and tells whether it could be put down there.</summary>
    public bool TryToDragWhiteBallTo(Vector3 posNew, bool isRestricted) => Drag(0, posNew, isRestricted);

    public bool TryToDragColorBallTo(int iBallID, Vector3 posNew, bool flag) => Drag(iBallID, posNew, false);

    /// <summary>Puts the cue ball down. If a ball is in the way, it goes back to the old point, and the result is false.</summary>
    public bool TryToPutWhiteBallTo(Vector3 posNew, Vector3 posOld) => TryToPutColorBallTo(0, posNew, posOld);

    public bool TryToPutColorBallTo(int iBallID, Vector3 posNew, Vector3 posOld)
    {
        var isFree = IsPosNotOverlapWithBall_Color(iBallID, posNew);
        ForceMoveColorBall(iBallID, (isFree ? posNew : posOld) with { Y = BallHeight }, true);
        return isFree;
    }

    public void ForceMoveWhiteBall(Vector3 ptNew, bool bSimulate) => ForceMoveColorBall(0, ptNew, bSimulate);

    public void ForceMoveColorBall(int iBallID, Vector3 ptNew, bool bSimulate)
    {
        var ball = GetBallByID(iBallID);
        if (ball == null)
            return;
        ball.Position = ptNew;
        ball.SyncToTargetImmediately();
        if (bSimulate)
            Settle();
    }

    /// <summary>Puts a ball on that colour's spot. False when it is taken: the ball is then parked beside the table.</summary>
    public bool ResetColorBall(int iBallId, int iAimBallId)
    {
        m_allBallsListener[iBallId].Position = parking.AtHeight(BallHeight);
        if (!IsColour(iAimBallId) || !IsPosNotOverlapWithAllBall(SpotOf(iAimBallId)))
            return false;
        Respot(iBallId, SpotOf(iAimBallId));
        Settle();
        return true;
    }

    /// <summary>Puts a colour on the first clear point from its own spot towards the baulk end.</summary>
    public void SetBallPosition_OnMidLine(int iBallID)
    {
        if (IsColour(iBallID))
            Respot(iBallID, ClearPointBehind(SpotOf(iBallID)));
    }

    /// <summary>Puts a colour on the first free point of the long centre line.</summary>
    public void ResetColorBall_MidLine(int iBallID)
    {
        if (!IsColour(iBallID))
            return;
        Respot(iBallID, ClearPointBehind(SpotOf(iBallID) with { Z = Table.CentreLine }));
        Settle();
    }

    static bool IsInTheWay(BallListener ball, Vector3 pos) => ball.IsOnTable && ball.DistanceTo(pos) < Clearance;

    bool Drag(int id, Vector3 to, bool isRestricted)
    {
        if (IsPosLegalOnBoard(ref to, isRestricted))
            ForceMoveColorBall(id, to with { Y = BallHeight + Lift }, false);
        return IsPosNotOverlapWithBall_Color(id, to);
    }

    bool IsColour(int id) => Kind == TableKind.Snooker && id is >= TableShape.Yellow and <= TableShape.Black;

    Vector3 SpotOf(int colour) => Table.Spots[colour - TableShape.Yellow].AtHeight(BallHeight);

    Vector3 ClearPointBehind(Vector3 point)
    {
        while (!IsPosNotOverlapWithAllBall(point))
            point.X -= RespotStep;
        return point;
    }

    void Respot(int id, Vector3 point)
    {
        m_allBallsListener[id].ResetColorBall(point, false);
        ForceMoveColorBall(id, point, false);
    }
}
