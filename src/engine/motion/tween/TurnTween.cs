using System.Numerics;

namespace Engine;

/// <summary>Turns an object to a rotation by the shortest way, or on by given degrees, full turns included.</summary>
sealed class TurnTween(SceneObject o, Quaternion goal, Vector3 onBy, float time) : Tween(o, time)
{
    Quaternion from;

    private protected override float Way =>
        onBy != default ? onBy.Length() : 2 * MathF.Acos(Math.Min(1, MathF.Abs(Quaternion.Dot(Object.LocalRotation, goal)))) / Angles.Degree;

    private protected override void Begin() => from = Object.LocalRotation;

    private protected override void Show(float part) =>
        Object.LocalRotation = onBy != default ? Quaternion.Concatenate(Angles.ToRotation(onBy * part), from) : Between(part);

    Quaternion Between(float part)
    {
        if (part is >= 0 and <= 1)
            return Quaternion.Slerp(from, goal, part);
        // An ease that overshoots turns on beyond the goal.
        var way = Quaternion.Concatenate(Quaternion.Inverse(from), goal);
        if (way.W < 0)
            way = -way;
        var half = MathF.Acos(Math.Min(1, way.W));
        if (half < 0.0001f)
            return goal;
        var axis = Vector3.Normalize(new Vector3(way.X, way.Y, way.Z));
        return Quaternion.Concatenate(from, Quaternion.CreateFromAxisAngle(axis, 2 * half * part));
    }
}
