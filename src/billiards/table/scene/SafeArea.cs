using System.Numerics;

namespace Billiards;

/// <summary>
/// Gives its object the size of what the player sees of the canvas: no more than the screen, and no more than the black
/// mask leaves free. What is pinned to its edges stays in sight at every window shape.
/// </summary>
public sealed class SafeArea : Script
{
    static readonly Vector2 largest = new(1560, 720);

    protected override void OnFrameEnd()
    {
        if (Object.GetAbove<Canvas>() is var canvas && canvas != null)
            Object.Size = Vector2.Min(canvas.Object.Size, largest);
    }
}
