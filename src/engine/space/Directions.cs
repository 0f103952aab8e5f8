using System.Numerics;

namespace Engine;

/// <summary>Directions in space, and the turns between them.</summary>
public static class Directions
{
    const float Shortest = 0.00001f;

    /// <summary>The same direction with length 1; zero for a vector too short to have one.</summary>
    public static Vector3 Unit(Vector3 vector) => vector.Length() is var length and >= Shortest ? vector / length : Vector3.Zero;

    /// <summary>The rotation that points z along a direction and keeps x level.</summary>
    public static Quaternion Towards(Vector3 direction)
    {
        var level = new Vector2(direction.X, direction.Z).Length();
        return Quaternion.CreateFromYawPitchRoll(MathF.Atan2(direction.X, direction.Z), MathF.Atan2(-direction.Y, level), 0);
    }

    /// <summary>Degrees from one direction to another, -180 to 180; positive when a positive turn about the axis leads there.</summary>
    public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis)
    {
        var across = Vector3.Cross(from, to);
        var degrees = MathF.Atan2(across.Length(), Vector3.Dot(from, to)) / Angles.Degree;
        return Vector3.Dot(across, axis) < 0 ? -degrees : degrees;
    }

    /// <summary>The length of the longest of a matrix's three axes.</summary>
    internal static float LargestScale(in Matrix4x4 m) =>
        MathF.Sqrt(Math.Max(m.X.LengthSquared(), Math.Max(m.Y.LengthSquared(), m.Z.LengthSquared())));
}
