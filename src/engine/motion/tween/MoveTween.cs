using System.Numerics;

namespace Engine;

/// <summary>Brings one thing of an object from what it is to a goal.</summary>
sealed class MoveTween(SceneObject owner, object target, Channel channel, Vector4 goal, float time) : Tween(owner, time)
{
    Vector4 from;

    private protected override float Way => Vector4.Distance(channel.Read(target), goal);

    private protected override void Begin() => from = channel.Read(target);

    private protected override void Show(float part) => channel.Write(target, part == 1 ? goal : from + (goal - from) * part);
}
