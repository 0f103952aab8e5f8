#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>Points on a table, and boxes given by an object's place, rotation and scale.</summary>
public static class Geometry
{
    /// <summary>The point's place on the table: its x and z.</summary>
    public static Vector2 OnTable(this Vector3 point) => new(point.X, point.Z);

    public static Vector3 AtHeight(this Vector2 place, float height) => new(place.X, height, place.Y);

    /// <summary>The direction turned from x towards z.</summary>
    public static Vector2 Turned(this Vector2 direction, float radians) => Vector2.Transform(direction, Matrix3x2.CreateRotation(radians));

    public static Vector3 Project(Vector3 vector, Vector3 unit) => unit * Vector3.Dot(vector, unit);

    /// <summary>Whether the whole sphere lies in the box.</summary>
    public static bool SphereInCube(Vector3 position, float radius, SceneObject box) =>
        Vector3.LessThanOrEqualAll(Vector3.Abs(GetLocalPosition(position, box)) + new Vector3(radius), box.WorldScale / 2);

    /// <summary>The point relative to the box, along the box's axes, in world units.</summary>
    public static Vector3 GetLocalPosition(Vector3 point, SceneObject box) =>
        Vector3.Transform(point - box.Position, Quaternion.Conjugate(box.Rotation));

    public static Vector3 GetWordPosition(Vector3 local, SceneObject box) => box.Position + Vector3.Transform(local, box.Rotation);
}
