using System.Numerics;

namespace Billiards;

public class SNK_3D_WhiteBall : CueBallView
{
    const float SearchStep = 0.01f;

    static readonly Vector2[] m_vecWhiteBallPosition =
        [new(-1.29f, -0.25f), new(-1.15f, 0), new(-1.15f, -0.25f), new(-1.15f, -0.5f), new(-1.022f, -0.08f), new(-1.022f, -0.42f)];

    /// <summary>Puts the cue ball back into the D.</summary>
    public static void ResetWhiteBallPosition()
    {
        var physics = PhysicsManager.Instance;
        var places = m_vecWhiteBallPosition.Concat(PlacesBehindD(physics.Table)).Select(place => place.AtHeight(physics.BallHeight));
        physics.CueBall.ResetWhiteBall(places.First(physics.IsPosNotOverlapWithBall), true);
    }

    /// <summary>
    /// Places in rows from the back of the D to the cushion, beginning at the centre line. Sixteen balls can't cover them all.
    /// </summary>
    static IEnumerable<Vector2> PlacesBehindD(TableShape table)
    {
        for (var place = m_vecWhiteBallPosition[0]; place.Y <= table.MostPlace.Y; place.Y += PhysicsManager.Clearance)
            for (place.X = TableShape.BackOfD; place.X >= table.LeastPlace.X; place.X -= SearchStep)
                yield return place;
    }
}
