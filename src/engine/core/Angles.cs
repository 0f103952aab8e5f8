using System.Numerics;

namespace Engine;

/// <summary>Euler angles in degrees, applied about z first, then x, then y.</summary>
public static class Angles
{
    /// <summary>One degree in radians.</summary>
    public const float Degree = MathF.PI / 180;

    /// <summary>The sine of the pitch beyond which yaw and roll cannot be told apart.</summary>
    const float GimbalLock = 0.99999f;

    public static Quaternion ToRotation(Vector3 degrees)
    {
        var turn = degrees * Degree;
        return Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z);
    }

    /// <summary>Each angle from 0 up to 360.</summary>
    public static Vector3 Of(Quaternion q)
    {
        var sin = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
        Vector3 turn;
        if (MathF.Abs(sin) > GimbalLock)
            turn = new Vector3(MathF.CopySign(MathF.PI / 2, sin), 2 * MathF.Atan2(q.Y, q.W), 0);
        else
            turn = new Vector3(
                MathF.Asin(sin),
                MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y)),
                MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z)));
        return new Vector3(ToPositiveDegrees(turn.X), ToPositiveDegrees(turn.Y), ToPositiveDegrees(turn.Z));
    }

    static float ToPositiveDegrees(float radians)
    {
        var degrees = radians / Degree;
        return degrees < -0.0001f ? degrees + 360 : MathF.Max(0, degrees);
    }
}
