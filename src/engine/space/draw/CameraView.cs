namespace Engine;

/// <summary>Shows what a camera sees in the object's rectangle, through a render target at the screen's resolution.</summary>
public sealed class CameraView : Component
{
    /// <summary>A rectangle that grows or shrinks gets a new target only at these steps, in pixels.</summary>
    const int SizeStep = 8;

    public Camera Camera { get; set; }

    protected override void OnShow() => OnFrameEnd();

    protected override void OnFrameEnd()
    {
        if (Camera == null || Object.GetAbove<Canvas>() is not { } canvas)
            return;
        var pixels = Object.Size * canvas.PixelScale;
        if (Camera.Target is not { } target || Math.Abs(target.Width - pixels.X) > SizeStep
            || Math.Abs(target.Height - pixels.Y) > SizeStep)
            Camera.Target = new RenderTarget((int)pixels.X, (int)pixels.Y);
        Object.GetOrAdd<RawImage>().Texture = Camera.Target;
    }
}
