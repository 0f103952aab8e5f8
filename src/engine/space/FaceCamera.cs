namespace Engine;

/// <summary>A billboard: keeps a picture, text or skeleton in the world turned to the camera.</summary>
public sealed class FaceCamera : Component
{
    /// <summary>By default the first perspective camera that draws the object's layer.</summary>
    public Camera Camera { get; set; }

    protected override void OnFrameEnd()
    {
        var camera = Camera != null ? Camera : FindCamera();
        if (camera != null)
            Object.Rotation = camera.Object.Rotation;
    }

    Camera FindCamera()
    {
        foreach (var camera in Camera.All)
            if (!camera.Orthographic && camera.Draws(Object))
                return camera;
        return null;
    }
}
