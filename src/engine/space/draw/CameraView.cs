using System.Numerics;

namespace Engine;

/// <summary>Shows what a camera sees in the object's rectangle, through a render target at the screen's resolution.</summary>
public sealed class CameraView : Component
{
    /// <summary>A rectangle that grows or shrinks gets a new target only at these steps, in pixels.</summary>
    const int SizeStep = 8;

    public Camera Camera { get; set; }

    /// <summary>Something in front hides the view from its lower edge up to this object. What nobody sees is not drawn.</summary>
    public SceneObject HiddenUpTo { get; set; }

    protected override void OnShow() => OnFrameEnd();

    protected override void OnFrameEnd()
    {
        if (Camera == null || Object.GetAbove<Canvas>() is not { } canvas)
            return;
        var pixels = Object.Size * canvas.PixelScale;
        if (Camera.Target is not { } target || Math.Abs(target.Width - pixels.X) > SizeStep
            || Math.Abs(target.Height - pixels.Y) > SizeStep)
            Camera.Target = new RenderTarget((int)pixels.X, (int)pixels.Y);
        Camera.SeenRows = SeenRows(canvas.Top.Object);
        Object.GetOrAdd<RawImage>().Texture = Camera.Target;
    }

    (float From, float To) SeenRows(SceneObject screen)
    {
        var (bottom, top) = Heights(Object);
        var (from, to) = Heights(screen);
        if (HiddenUpTo != null)
            from = Math.Max(from, HiddenUpTo.Position.Y);
        return (Row(from), Row(to));

        float Row(float height) => Math.Clamp((height - bottom) / (top - bottom), 0, 1);
    }

    static (float Bottom, float Top) Heights(SceneObject rectangle) =>
        (rectangle.ToWorld(new Vector3(rectangle.RectMin, 0)).Y, rectangle.ToWorld(new Vector3(rectangle.RectMax, 0)).Y);
}
