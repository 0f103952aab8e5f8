using System.Numerics;

namespace Engine;

/// <summary>
/// Sizes its object to the part of the canvas that is seen and within the design, so that what is anchored
/// to its edges is neither cut off by the screen nor hidden under the black bars beyond the design.
/// </summary>
public sealed class DesignArea : Component
{
    /// <summary>The largest design, lying; on an upright screen it is turned.</summary>
    public Vector2 Largest { get; set; } = new(1560, 720);

    Canvas canvas;

    protected override void OnShow()
    {
        canvas = Object.GetAbove<Canvas>();
        Fit();
    }

    protected override void OnFrameEnd() => Fit();

    void Fit()
    {
        if (canvas == null)
            return;
        var largest = Screen.IsPortrait ? new Vector2(Largest.Y, Largest.X) : Largest;
        var size = Vector2.Min(canvas.Object.Size, largest);
        if (size != Object.Size)
            Object.Size = size;
    }
}
