using System.Numerics;

namespace Billiards;

/// <summary>
/// The lines and circles on the cloth that show what the cue ball will meet.
/// A line runs from its origin along its own -z, and its z scale is its length.
/// </summary>
public class AimMarkers : Script
{
    /// <summary>
    /// The length in radii of the lines along which the balls leave: at a share of 0, and what a share of 1 adds.
    /// </summary>
    public float ShortestLine = 0.5f, LinePerShare = 1.5f;

    public SceneObject m_goLineToAimBall, m_goAimBallCircle, m_goAimBallCircleError;
    public SceneObject m_goWhiteBallReflectLine, m_goHitBallCircle, m_goHitBallDirLine;

    const float LongLine = 3;

    /// <summary>The developer panel's switch: departure lines across the whole table.</summary>
    public static bool LongAimLine { get; set; }

    static float Radius => PhysicsManager.Instance.BallRadius;

    public void Show(Vector3 cueBall, AimHitInfo aim)
    {
        switch (aim.iAimHitType)
        {
            case AimHitInfo.Ball:
                var ball = PhysicsManager.Instance.GetBallByID(aim.iBallID).Position;
                var isLegal = CueTableItem.Instance.IsNowPlayerCanFirstHitBall(aim.iBallID);
                SetAimToBall(cueBall, aim.ptAimHitCenter, aim.v3AimWhiteBallRefectDir, ball, aim.v3HitBallDir, isLegal);
                break;
            case AimHitInfo.Cushion:
                SetAimToBoard(cueBall, aim.ptAimHitCenter);
                break;
            default:
                SetAimToPocket(cueBall, aim.ptAimHitCenter);
                break;
        }
    }

    public void SetAimToBoard(Vector3 ptWhiteBall, Vector3 ptHitCenter) => ShowContact(ptWhiteBall, ptHitCenter, true);

    public void SetAimToPocket(Vector3 ptWhiteBall, Vector3 ptHitCenter) => ShowContact(ptWhiteBall, ptHitCenter, false);

    /// <summary>The fuller the hit, the longer the object ball's line and the shorter the cue ball's.</summary>
    public void SetAimToBall(
        Vector3 ptWhiteBall, Vector3 ptHitCenter, Vector3 v3ReflectDir, Vector3 ptHitBall, Vector3 v3HitBallDir, bool bIsLegalBall)
    {
        ShowContact(ptWhiteBall, ptHitCenter, bIsLegalBall);
        if (!bIsLegalBall)
            return;
        var fullness = MathF.Abs(Vector3.Dot(Directions.Unit(ptHitCenter - ptWhiteBall), v3HitBallDir));
        SetHitBall(ptHitBall, v3HitBallDir, fullness);
        SetWhiteBallReflect(ptHitCenter, v3ReflectDir, 1 - fullness);
    }

    void ShowContact(Vector3 cueBall, Vector3 contact, bool isLegal)
    {
        SetAimDirLine(cueBall, contact);
        SetAimBall(contact, isLegal);
        m_goWhiteBallReflectLine.Active = m_goHitBallCircle.Active = m_goHitBallDirLine.Active = false;
    }

    /// <summary>Draws the line from the cue ball's edge to that of the ghost ball; none while the two overlap.</summary>
    void SetAimDirLine(Vector3 cueBall, Vector3 contact) =>
        DrawLine(m_goLineToAimBall, cueBall, contact - cueBall, Math.Max(0, Vector3.Distance(cueBall, contact) - 2 * Radius));

    void SetAimBall(Vector3 contact, bool isLegal)
    {
        m_goAimBallCircle.Active = isLegal;
        m_goAimBallCircleError.Active = !isLegal;
        m_goAimBallCircle.Position = m_goAimBallCircleError.Position = OnCloth(contact);
    }

    void SetHitBall(Vector3 ball, Vector3 direction, float share)
    {
        m_goHitBallCircle.Active = true;
        m_goHitBallCircle.Position = OnCloth(ball);
        DrawLine(m_goHitBallDirLine, ball, direction, DepartureLength(share));
    }

    void SetWhiteBallReflect(Vector3 contact, Vector3 direction, float share) =>
        DrawLine(m_goWhiteBallReflectLine, contact, direction, DepartureLength(share));

    float DepartureLength(float share) => Radius * (ShortestLine + LinePerShare * Math.Clamp(share, 0, 1)) + (LongAimLine ? LongLine : 0);

    static void DrawLine(SceneObject line, Vector3 ball, Vector3 direction, float length)
    {
        var along = Directions.Unit(direction with { Y = 0 });
        line.Active = true;
        line.Position = OnCloth(ball + along * Radius);
        line.Rotation = Directions.Towards(-along);
        line.LocalScale = new(1, 1, length);
    }

    static Vector3 OnCloth(Vector3 point) => point with { Y = PhysicsManager.Instance.TableHorizontalPosY + BallView.Gap };
}
