namespace Engine;

/// <summary>Keeps something flat in the world, a picture, text or skeleton, turned to the viewer.</summary>
public sealed class FaceCamera : Component
{
    /// <summary>By default the first perspective camera that draws the object's layer.</summary>
    public Camera Camera { get; set; }

    protected override void OnFrameEnd()
    {
        var camera = Camera != null ? Camera : FirstToSee();
        if (camera != null)
            Object.Rotation = camera.Object.Rotation;
    }

    Camera FirstToSee()
    {
        foreach (var camera in Camera.All)
            if (!camera.Orthographic && camera.Draws(Object))
                return camera;
        return null;
    }
}
