using System.Numerics;

namespace Engine;

/// <summary>Shows what a camera sees in the object's rectangle, through a render target at the screen's resolution.</summary>
public sealed class CameraView : Component
{
    /// <summary>While the rectangle grows or shrinks, its render target is replaced only at steps of this many pixels.</summary>
    const int SizeStep = 8;

    public Camera Camera { get; set; }

    /// <summary>An object up to whose height something covers the view from below. The covered part is not drawn.</summary>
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
