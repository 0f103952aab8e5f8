using System.Numerics;

namespace Engine;

/// <summary>Scales its object uniformly so that it covers the parent, whatever the parent's aspect ratio.</summary>
public sealed class Cover : Component
{
    /// <summary>The smallest scale. With 1, an object that covers the parent anyway keeps its size.</summary>
    public float Smallest { get; set; }

    protected override void OnShow() => Fit();
    protected override void OnFrameEnd() => Fit();

    void Fit()
    {
        if (Object.Parent is not { } parent || Object.Size is not { X: > 0, Y: > 0 } size)
            return;
        var needed = parent.Size / size;
        Object.LocalScale = new Vector3(Math.Max(Smallest, Math.Max(needed.X, needed.Y)));
    }
}
