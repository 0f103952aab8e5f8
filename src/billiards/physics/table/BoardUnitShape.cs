#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>One cushion as four points (x, z) of its nose: a straight part, and at each end the jaw of a pocket.</summary>
public sealed record BoardUnitShape(string Name, Vector2 LeftJawEnd, Vector2 Left, Vector2 Right, Vector2 RightJawEnd)
{
    /// <summary>Creates a cushion. With a turn of 0 it lies along x and faces +z. Angles are in degrees.</summary>
    public static BoardUnitShape CreateBoard(
        string name, float fMainLen, float fLeftAngle, float fLeftLen, float fRightAngel, float fRightLen, float turn, Vector2 at)
    {
        var right = new Vector2(fMainLen / 2, 0);
        var leftJaw = Jaw(fLeftAngle, fLeftLen) * new Vector2(-1, 1);
        return new(name, Place(leftJaw - right), Place(-right), Place(right), Place(right + Jaw(fRightAngel, fRightLen)));

        static Vector2 Jaw(float angle, float length) =>
            new Vector2(MathF.Cos(angle * Angles.Degree), -MathF.Sin(angle * Angles.Degree)) * length;

        // A rotation about y turns z towards x, so its sense in the (x, z) plane is the opposite of the usual one.
        Vector2 Place(Vector2 point) => at + Vector2.Transform(point, Matrix3x2.CreateRotation(-turn * Angles.Degree));
    }
}
