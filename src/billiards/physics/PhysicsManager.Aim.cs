#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>Between shots: the prediction of the next one, and getting the table ready for it.</summary>
public sealed partial class PhysicsManager
{
    /// <summary>
    /// Casts start this far behind the cue ball. They ignore overlaps at their start, and the cue ball may touch another ball.
    /// </summary>
    const float CastRunUp = 0.001f;

    const float PoolAimReach = 3, SnookerAimReach = 6, FullHit = 0.0001f;

    /// <summary>The steps of the search for a free place: along a column, and the gap between columns.</summary>
    const float SearchStep = 0.002f, ColumnGap = 0.001f;

    public AimHitInfo m_aimHitInfo = new();

    public void SetAimHitInfo(AimHitInfo info) => m_aimHitInfo = info;

    public AimHitInfo GetAimHitInfo() => m_aimHitInfo;

    /// <summary>Finds what the cue ball meets in that direction, which must be horizontal and of length 1. Stores nothing.</summary>
    public AimHitInfo PredictAim(Vector3 direction)
    {
        var info = new AimHitInfo();
        var reach = Kind == TableKind.Snooker ? SnookerAimReach : PoolAimReach;
        if (World.Cast(CueBall.Position - direction * CastRunUp, BallRadius, direction, reach, EB_LayerManage.AimMask) is not { } hit)
            return info;
        info.ptAimHitCenter = hit.Centre;
        var normal = Directions.Unit(hit.Normal with { Y = 0 });
        var ball = hit.Ball;
        if (ball != null)
        {
            var isFull = Vector3.Distance(-normal, direction) < FullHit;
            var onwards = isFull ? new Vector3(normal.Z, 0, -normal.X) : direction - Geometry.Project(direction, normal);
            info.iAimHitType = AimHitInfo.Ball;
            info.iBallID = ball.ID;
            info.v3HitBallDir = -normal;
            info.v3AimWhiteBallRefectDir = Directions.Unit(onwards);
            info.strHitObjName = ball.Object.Parent.Name + ball.Object.Name;
        }
        else if (hit.Collider is { Layer: EB_LayerManage.LI_TABLE_BOARD } cushion)
        {
            info.iAimHitType = AimHitInfo.Cushion;
            info.v3AimWhiteBallRefectDir = Vector3.Reflect(direction, normal);
            info.strHitObjName = cushion.OwnerName + cushion.Name;
        }
        return info;
    }

    /// <summary>The place at which the cue points when a turn begins; zero when that ball is not on the table.</summary>
    public Vector3 GetOneAimBall()
    {
        var id = Game?.GetNowPlayerFirstAimBall() ?? 0;
        var point = id > 0 && GetBallByID(id) is { IsOnTable: true } ball ? ball.Position : Vector3.Zero;
        Log.Info($"ir = GetOneAimBall [{id}], ({point.X:F7}, {point.Y:F7}, {point.Z:F7})");
        return point;
    }

    /// <summary>
    /// Prepares the table for a shot: puts a missing cue ball back, and makes the pockets solid, so that the aim line ends there.
    /// </summary>
    public void ShowWaitPlayerShoot(bool bFirstShoot, bool bIsAfterAgainLogin)
    {
        m_aimHitInfo.iAimHitType = AimHitInfo.Nothing;
        // After a fouled break a ball may lie on the home point, so the place is searched in either case.
        if (!CueBall.IsOnTable || (bFirstShoot && !bIsAfterAgainLogin))
            CueBall.ResetWhiteBall(FreeCueBallPlace(), true);
        SetPocketsOpen(false);
        Settle();
    }

    /// <summary>Finds the nearest object ball within two radii of a tap.</summary>
    public bool IsClickSameballIn2DView(Vector3 pos, out Vector3 posBall)
    {
        var nearest = m_allBallsListener.Where(ball => ball.ID > 0 && ball.IsOnTable).MinBy(ball => ball.DistanceTo(pos));
        var isNear = nearest != null && nearest.DistanceTo(pos) <= 2 * BallRadius;
        posBall = isNear ? nearest!.Position : Vector3.Zero;
        return isNear;
    }

    /// <summary>
    /// Finds a free place for the cue ball: column by column, alternately on both sides of the centre line, in the legal area.
    /// </summary>
    Vector3 FreeCueBallPlace()
    {
        var home = Table.CueBallHome;
        var columnStep = (2 * BallRadius + ColumnGap) * (Kind == TableKind.Snooker ? 1 : -1);
        for (var x = home.X; IsLegal(home with { X = x }); x += columnStep)
        {
            for (var count = 1; ; count++)
            {
                var place = new Vector2(x, home.Y + count / 2 * SearchStep * (count % 2 == 0 ? 1 : -1));
                if (!IsLegal(place))
                    break;
                if (IsPosNotOverlapWithBall(place.AtHeight(BallHeight)))
                    return place.AtHeight(BallHeight);
            }
        }
        return home.AtHeight(BallHeight);

        bool IsLegal(Vector2 place) => Table.Clamp(place, isRestricted: true) == place && Table.IsClearOfCorners(place);
    }
}
