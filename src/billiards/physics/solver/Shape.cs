#nullable enable
namespace Billiards.Solver;

/// <summary>The form of a fixed collider.</summary>
abstract class Shape
{
    public const double Never = double.PositiveInfinity;

    /// <summary>The distance from a point to the surface, and the normal there. Infinite behind a one-sided surface.</summary>
    public abstract double Distance(Vector3D point, out Vector3D normal);

    /// <summary>Time until a moving sphere touches it; 0 if it does and closes in. Pocket walls are never swept.</summary>
    public virtual double Sweep(Vector3D centre, Vector3D velocity, double radius) => Never;

    /// <summary>The time until a moving point, which starts at that offset from the origin, is within reach of the origin.</summary>
    public static double TimeToReach(Vector3D offset, Vector3D velocity, double reach)
    {
        // Slower approaches are rounding errors. Balls that lie together would repeat such contacts for ever.
        const double SlowestApproach = 1e-7;

        var closing = -offset.Dot(velocity);
        if (closing <= SlowestApproach * reach)
            return Never;
        var gap = offset.LengthSquared - reach * reach;
        if (gap <= 0)
            return 0;
        var discriminant = closing * closing - velocity.LengthSquared * gap;
        return discriminant < 0 ? Never : gap / (closing + Math.Sqrt(discriminant));
    }

    protected static double DistanceTo(Vector3D nearest, Vector3D point, out Vector3D normal)
    {
        normal = (point - nearest).Unit(Vector3D.Up);
        return (point - nearest).Length;
    }
}

sealed class SphereShape(Vector3D middle, double size) : Shape
{
    public override double Distance(Vector3D point, out Vector3D normal) => DistanceTo(middle, point, out normal) - size;

    public override double Sweep(Vector3D centre, Vector3D velocity, double radius) =>
        TimeToReach(centre - middle, velocity, radius + size);
}

/// <summary>A straight line with round ends: a cushion's nose, or a pocket's axis.</summary>
sealed class EdgeShape(Vector3D from, Vector3D to, double thickness = 0) : Shape
{
    readonly Vector3D along = (to - from).Unit(Vector3D.Up);
    readonly double length = (to - from).Length;

    public override double Distance(Vector3D point, out Vector3D normal) =>
        DistanceTo(from + along * Math.Clamp((point - from).Dot(along), 0, length), point, out normal) - thickness;

    public override double Sweep(Vector3D centre, Vector3D velocity, double radius)
    {
        var reach = radius + thickness;
        var offset = centre - from;
        var side = TimeToReach(Across(offset), Across(velocity), reach);
        if (side < Never && (offset + velocity * side).Dot(along) is var place && place >= 0 && place <= length)
            return side;
        return Math.Min(TimeToEnd(offset, velocity, reach, -along), TimeToEnd(centre - to, velocity, reach, along));
    }

    /// <summary>
    /// An end is met only from beyond it. A ball that rolls along the line closes in on its end too, but the line's normal
    /// would not turn it away, and the contact would repeat for ever.
    /// </summary>
    static double TimeToEnd(Vector3D offset, Vector3D velocity, double reach, Vector3D outwards)
    {
        var time = TimeToReach(offset, velocity, reach);
        return time < Never && (offset + velocity * time).Dot(outwards) >= 0 ? time : Never;
    }

    Vector3D Across(Vector3D vector) => vector - along * vector.Dot(along);
}
