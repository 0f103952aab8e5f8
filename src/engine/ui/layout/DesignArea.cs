using System.Numerics;

namespace Engine;

/// <summary>Keeps an object that fills its parent inside the area that a scene's black bars leave free.</summary>
public sealed class DesignArea : Component
{
    public static readonly Vector2 Everything = new(float.PositiveInfinity);

    /// <summary>The size of the area that the running scene's black bars leave free.</summary>
    public static Vector2 Uncovered { get; set; } = Everything;

    /// <summary>The largest length of the object's longer side.</summary>
    public float Longest { get; set; } = float.PositiveInfinity;

    protected override void OnShow() => Fit();

    protected override void OnFrameEnd() => Fit();

    void Fit()
    {
        if (Object.Parent == null)
            return;
        var size = Vector2.Min(Object.Parent.Size, Uncovered);
        size = size.X > size.Y ? size with { X = Math.Min(size.X, Longest) } : size with { Y = Math.Min(size.Y, Longest) };
        if (size != Object.Size)
            Object.Size = size;
    }
}
