using System.Numerics;

namespace Engine;

/// <summary>Rotates an object to a goal by the shortest way, or by given degrees, full turns included.</summary>
sealed class TurnTween(SceneObject o, Quaternion goal, Vector3 byDegrees, float time) : Tween(o, time)
{
    Quaternion from;

    private protected override float Distance => byDegrees != default ? byDegrees.Length() : DegreesToGoal;

    float DegreesToGoal => 2 * MathF.Acos(Math.Min(1, MathF.Abs(Quaternion.Dot(Object.LocalRotation, goal)))) / Angles.Degree;

    private protected override void Begin() => from = Object.LocalRotation;

    private protected override void Show(float part) =>
        Object.LocalRotation = byDegrees != default ? Quaternion.Concatenate(Angles.ToRotation(byDegrees * part), from) : Between(part);

    Quaternion Between(float part)
    {
        if (part is >= 0 and <= 1)
            return Quaternion.Slerp(from, goal, part);
        // Slerp only interpolates up to the goal; an ease that overshoots needs the rotation to continue beyond it.
        var difference = Quaternion.Concatenate(Quaternion.Inverse(from), goal);
        if (difference.W < 0)
            difference = -difference;
        var half = MathF.Acos(Math.Min(1, difference.W));
        if (half < 0.0001f)
            return goal;
        var axis = Vector3.Normalize(new Vector3(difference.X, difference.Y, difference.Z));
        return Quaternion.Concatenate(from, Quaternion.CreateFromAxisAngle(axis, 2 * half * part));
    }
}
