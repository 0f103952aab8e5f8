#nullable enable
using System.Numerics;

namespace Billiards.Solver;

/// <summary>What a cast met: a ball or a fixed collider.</summary>
/// <param name="Centre">Of the cast sphere as it touches.</param>
public readonly record struct CastHit(float Distance, Vector3 Centre, Vector3 Normal, BallListener? Ball, Collider? Collider);

public sealed partial class SphereWorld
{
    /// <summary>The first solid thing in a sphere's way; a ray has radius 0. Overlaps at the start are ignored.</summary>
    /// <param name="direction">Of length 1.</param>
    /// <param name="layerMask">One bit for each layer.</param>
    public CastHit? Cast(Vector3 from, float radius, Vector3 direction, float reach, int layerMask)
    {
        double nearest = reach;
        CastHit? hit = null;
        foreach (var body in bodies)
        {
            if (!body.IsOnCloth || (layerMask >> body.Layer & 1) == 0)
                continue;
            var distance = Shape.TimeToReach(from - body.Centre, direction, radius + body.Radius);
            if (distance <= 0 || distance >= nearest)
                continue;
            nearest = distance;
            var normal = (CentreAt(distance) - body.Centre).Unit(Vector3D.Up);
            hit = new CastHit((float)distance, (Vector3)CentreAt(distance), (Vector3)normal, body.Listener as BallListener, null);
        }
        foreach (var collider in colliders)
        {
            if (collider.IsTrigger || (layerMask >> collider.Layer & 1) == 0)
                continue;
            var distance = collider.Shape.Sweep(from, direction, radius);
            if (distance <= 0 || distance >= nearest)
                continue;
            nearest = distance;
            collider.Shape.Distance(CentreAt(distance), out var normal);
            hit = new CastHit((float)distance, (Vector3)CentreAt(distance), (Vector3)normal, null, collider);
        }
        return hit;

        Vector3D CentreAt(double distance) => from + (Vector3D)direction * distance;
    }
}
