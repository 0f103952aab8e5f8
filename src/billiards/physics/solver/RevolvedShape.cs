#nullable enable
using System.Numerics;

namespace Billiards.Solver;

/// <summary>
/// A straight profile revolved through an arc about an upright axis: a wall, a sloping lip or a lid.
/// Profile points are (radius, height); only the side to the left of the way from the first to the second is solid.
/// </summary>
sealed class RevolvedShape(Vector3D axis, Vector2 first, Vector2 second, double beginDegrees, double endDegrees) : Shape
{
    readonly double middleAngle = double.DegreesToRadians(beginDegrees + endDegrees) / 2;
    readonly double halfArc = double.DegreesToRadians(endDegrees - beginDegrees) / 2;

    /// <summary>Faces its axis.</summary>
    public static RevolvedShape Wall(Vector3D axis, float radius, float top, float bottom, double begin = 0, double end = 360) =>
        new(axis, new Vector2(radius, bottom), new Vector2(radius, top), begin, end);

    /// <summary>Faces down.</summary>
    public static RevolvedShape Lid(Vector3D axis, float radius, float height) =>
        new(axis, new Vector2(radius, height), new Vector2(0, height), 0, 360);

    public override double Distance(Vector3D point, out Vector3D normal)
    {
        var offset = point - axis;
        var fromMiddle = Math.IEEERemainder(Math.Atan2(offset.Z, offset.X) - middleAngle, Math.Tau);
        var (sin, cos) = Math.SinCos(middleAngle + Math.Clamp(fromMiddle, -halfArc, halfArc));
        var outwards = new Vector3D(cos, 0, sin);

        var profile = second - first;
        var inProfile = new Vector2((float)offset.Dot(outwards), (float)offset.Y) - first;
        var nearest = first + profile * Math.Clamp(Vector2.Dot(inProfile, profile) / profile.LengthSquared(), 0, 1);
        var distance = DistanceTo(axis + outwards * nearest.X + Vector3D.Up * nearest.Y, point, out normal);
        var isInFront = profile.X * inProfile.Y - profile.Y * inProfile.X >= 0;
        return isInFront ? distance : Never;
    }
}
