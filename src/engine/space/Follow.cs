using System.Numerics;

namespace Engine;

/// <summary>Keeps its object, a camera as a rule, near one object and turned towards another. Either may be left out.</summary>
public sealed class Follow : Component
{
    Vector3 velocity;

    public SceneObject Target { get; set; }

    /// <summary>From the target to the place that this object moves to, in world space.</summary>
    public Vector3 Offset { get; set; }

    /// <summary>By about how many seconds the object lags behind.</summary>
    public float SmoothTime { get; set; } = 0.3f;

    public SceneObject LooksAt { get; set; }

    /// <summary>
    /// One step of a critically damped spring: it arrives softly, whatever the frame time. Keep the velocity between calls.
    /// </summary>
    public static Vector3 Smoothly(Vector3 from, Vector3 to, ref Vector3 velocity, float smoothTime, float seconds)
    {
        var stiffness = 2 / Math.Max(smoothTime, 0.0001f);
        var decay = MathF.Exp(-stiffness * seconds);
        var gap = from - to;
        var drift = (velocity + stiffness * gap) * seconds;
        velocity = (velocity - stiffness * drift) * decay;
        return to + (gap + drift) * decay;
    }

    protected override void OnShow() => velocity = default;

    protected override void OnFrameEnd()
    {
        if (Target != null)
            Object.Position = Smoothly(Object.Position, Target.Position + Offset, ref velocity, SmoothTime, Time.Delta);
        if (LooksAt != null)
            Object.LookAt(LooksAt.Position);
    }
}
