/*
 * Carries the balls on the cloth through a step by jumping from contact to contact.
 * MoveThroughContacts asks FindNextContact for the earliest touch in the time left, moves the
 * balls up to it, resolves that one contact and searches again, so each search sees the speeds
 * that the last contact left. Falling balls get the same slices of time through Fall. Step calls
 * SeparateOverlaps first, because a sweep finds only approaching balls and would leave resting
 * ones inside each other. Searches and separation share each body's Clearance, which lets them
 * pass over the colliders while these are out of reach.
 */
#nullable enable
using System.Numerics;

namespace Billiards.Solver;

/// <summary>Balls on the cloth: swept from one contact to the next.</summary>
public sealed partial class SphereWorld
{
    /// <summary>After so many contacts the rest of the step is skipped, so that jammed balls cannot loop for ever.</summary>
    const int MostContactsInAStep = 500;

    const int MaxSeparationPasses = 100;
    /// <summary>
    /// Both the overlap that is let pass and the extra space added to a move, so that rounding
    /// errors do not call for another pass.
    /// </summary>
    const double SeparationGap = 1e-6;

    readonly PackShock packShock = new();

    /// <summary>
    /// Without a Body there is no contact and Time is the end of the search; otherwise either Other
    /// or Fixed is set.
    /// </summary>
    record struct Contact(double Time, SphereBody? Body = null, SphereBody? Other = null, Collider? Fixed = null);

    void MoveThroughContacts(double seconds)
    {
        for (var count = 0; count < MostContactsInAStep; count++)
        {
            var next = FindNextContact(seconds);
            Move(next.Time);
            seconds -= next.Time;
            if (next.Body == null)
                return;
            if (next.Other != null)
                Collide(next.Body, next.Other);
            else
                Collide(next.Body, next.Fixed!);
        }
    }

    Contact FindNextContact(double within)
    {
        var next = new Contact(within);
        foreach (var body in bodies)
        {
            // A ball at rest needs no search of its own, since a moving ball finds it as the other
            // one.
            if (body.Speed.IsZero || !body.IsOnCloth)
                continue;
            FindBallContact(body, ref next);
            // Balls are searched first because an earlier contact shortens the way to check. At
            // speed 2 with 0.01 seconds left a ball goes 0.02, so a Clearance of 0.5 spares it the
            // colliders.
            if (body.Speed.Length * next.Time >= body.Clearance)
                FindFixedContact(body, ref next);
        }
        return next;
    }

    void FindBallContact(SphereBody body, ref Contact next)
    {
        foreach (var other in bodies)
        {
            var time = Shape.TimeToReach((body.Centre - other.Centre).Level, body.Speed - other.Speed, body.Radius + other.Radius);
            if (time < next.Time && Collides(body, other))
                next = new Contact(time, body, other);
        }
    }

    void FindFixedContact(SphereBody body, ref Contact next)
    {
        var travel = body.Speed.Length * next.Time;
        body.Clearance = Shape.Never;
        foreach (var collider in colliders)
        {
            if (!Collides(body.Layer, collider.Layer))
                continue;
            // Measured from the trigger sphere, so the gap holds for solid colliders too only
            // while TriggerRadius is not less than Radius.
            var gap = collider.Shape.Distance(body.Centre, out _) - body.TriggerRadius;
            body.Clearance = Math.Min(body.Clearance, gap);
            // A trigger that the ball is already in must not be reported again.
            if (gap > travel || body.Overlaps.Contains(collider))
                continue;
            var time = collider.Shape.Sweep(body.Centre, body.Speed, collider.IsTrigger ? body.TriggerRadius : body.Radius);
            if (time < next.Time)
                next = new Contact(time, body, Fixed: collider);
        }
    }

    void Move(double seconds)
    {
        if (seconds <= 0)
            return;
        foreach (var body in bodies)
        {
            if (body.IsFalling)
                Fall(body, seconds);
            else if (!body.Speed.IsZero && !body.IsKinematic)
                Shift(body, body.Speed * seconds);
        }
    }

    static void Shift(SphereBody body, Vector3D by)
    {
        // A move brings a surface nearer by at most its own length, so Clearance stays a lower
        // bound without a new search.
        body.Centre += by;
        body.Clearance -= by.Length;
    }

    void Collide(SphereBody body, SphereBody other)
    {
        var normal = NormalBetween(body, other);
        var velocity = (Vector3)(body.Speed - other.Speed);
        // The normal points from other to body, so an approach has a negative dot product and the
        // sign is turned. When the pack takes the hit, the pair must not rebound as well.
        if (!packShock.TryResolve(other, -normal.Dot(velocity), bodies))
            Forces.Rebound(body, other, normal, ballOnBall);
        body.Listener.OnContact(other, velocity, (Vector3)normal);
        other.Listener.OnContact(body, -velocity, (Vector3)(-normal));
    }

    static void Collide(SphereBody body, Collider collider)
    {
        if (collider.IsTrigger)
        {
            body.Overlaps.Add(collider);
            body.Listener.OnOverlap(collider);
            return;
        }
        collider.Shape.Distance(body.Centre, out var normal);
        // Push drops the upright part of a change of speed, so a tilted normal would lose some of
        // the rebound.
        Bounce(body, collider, normal.Level.Unit(normal));
    }

    static void Bounce(SphereBody body, Collider collider, Vector3D normal)
    {
        // Read before Rebound changes it, as listeners are promised the earlier velocity.
        var velocity = body.Velocity;
        Forces.Rebound(body, normal, collider.Surface);
        body.Listener.OnContact(collider, velocity, (Vector3)normal);
    }

    /// <summary>
    /// Balls with the same centre get the x axis, so they can still be parted.
    /// </summary>
    static Vector3D NormalBetween(SphereBody body, SphereBody other) => (body.Centre - other.Centre).Level.Unit(new Vector3D(1, 0, 0));

    /// <summary>Moves balls out of each other and out of the cushions, and changes no speed.</summary>
    void SeparateOverlaps()
    {
        for (var pass = 0; pass < MaxSeparationPasses && MayOverlap; pass++)
        {
            MayOverlap = false;
            // The single | runs both tests even when the first has moved the ball. If the passes
            // run out, MayOverlap stays true and the next step goes on.
            foreach (var body in bodies)
                if (body.IsOnCloth)
                    MayOverlap |= SeparateFromBalls(body) | SeparateFromColliders(body);
        }
    }

    bool SeparateFromBalls(SphereBody body)
    {
        var hasMoved = false;
        foreach (var other in bodies)
        {
            var depth = body.Radius + other.Radius - (body.Centre - other.Centre).Length;
            if (depth <= SeparationGap || !Collides(body, other))
                continue;
            // With radii of 0.03 and centres 0.05 apart, depth is 0.01 and each ball moves 0.005
            // plus the gap.
            var half = NormalBetween(body, other) * (depth / 2 + SeparationGap);
            Shift(body, half);
            Shift(other, -half);
            hasMoved = true;
        }
        return hasMoved;
    }

    bool SeparateFromColliders(SphereBody body)
    {
        if (body.Clearance > 0)
            return false;
        var hasMoved = false;
        foreach (var collider in colliders)
        {
            if (collider.IsTrigger || !Collides(body.Layer, collider.Layer))
                continue;
            var depth = body.Radius - collider.Shape.Distance(body.Centre, out var normal);
            if (depth <= SeparationGap)
                continue;
            Shift(body, normal.Level * (depth + SeparationGap));
            hasMoved = true;
        }
        return hasMoved;
    }
}
