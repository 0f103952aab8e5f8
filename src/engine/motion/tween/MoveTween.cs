using System.Numerics;

namespace Engine;

/// <summary>Interpolates one property of an object from its current value to a goal.</summary>
sealed class MoveTween(SceneObject owner, object target, Channel channel, Vector4 goal, float time) : Tween(owner, time)
{
    Vector4 from;

    private protected override float Distance => Vector4.Distance(channel.Read(target), goal);

    private protected override void Begin() => from = channel.Read(target);

    private protected override void Show(float part) => channel.Write(target, part == 1 ? goal : from + (goal - from) * part);
}
