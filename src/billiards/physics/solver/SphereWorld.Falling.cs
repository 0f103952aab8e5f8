#nullable enable
namespace Billiards.Solver;

/// <summary>A ball in a pocket: moved in short steps, and pushed out of the walls that it meets.</summary>
public sealed partial class SphereWorld
{
    /// <summary>The longest move between two tests, in radii.</summary>
    const double LongestFallStep = 0.125;

    /// <summary>The largest speed at which a ball leaves a wall of the pocket when it has entered the pocket inside that wall.</summary>
    const double PushOutSpeed = 0.5;

    /// <summary>
    /// The share of its speed and spin that a ball loses in a second along a pocket's padded wall.
    /// On a hard wall a fast ball would roll round and round for seconds, like a golf ball in its cup.
    /// </summary>
    const double PaddingDrag = 40;

    /// <summary>A surface is a wall, not a lip or lid, when its normal's height is at most this.</summary>
    const double SteepestWallNormal = 0.1;

    void Fall(SphereBody body, double seconds)
    {
        var steps = 1 + (int)(body.Speed.Length * seconds / (body.Radius * LongestFallStep));
        var step = seconds / steps;
        for (var i = 0; i < steps; i++)
        {
            body.Speed -= Vector3D.Up * (Forces.Gravity * step);
            body.Centre += body.Speed * step;
            foreach (var collider in colliders)
                if (Collides(body.Layer, collider.Layer))
                    ResolveContact(body, collider, step);
        }
    }

    static void ResolveContact(SphereBody body, Collider collider, double seconds)
    {
        var distance = collider.Shape.Distance(body.Centre, out var normal);
        if (distance > body.TriggerRadius)
        {
            body.Overlaps.Remove(collider);
            return;
        }
        if (!body.Overlaps.Contains(collider))
        {
            body.Overlaps.Add(collider);
            body.Listener.OnOverlap(collider);
        }
        if (collider.IsTrigger || distance >= body.Radius)
            return;
        var closing = Math.Max(0, -body.Speed.Dot(normal));
        body.Centre += normal * Math.Min(body.Radius - distance, (closing + PushOutSpeed) * seconds);
        if (closing == 0)
            return;
        Bounce(body, collider, normal);
        if (collider.Pocket != null && Math.Abs(normal.Y) < SteepestWallNormal)
            DampOnPadding(body, seconds);
    }

    static void DampOnPadding(SphereBody body, double seconds)
    {
        var loss = Math.Min(1, PaddingDrag * seconds);
        body.Speed -= body.Speed.Level * loss;
        body.Spin *= 1 - loss;
    }
}
