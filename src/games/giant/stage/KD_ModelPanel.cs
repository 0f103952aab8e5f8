namespace Giant;

/// <summary>Shows the giant and his landscape behind the game.</summary>
public class KD_ModelPanel : Script
{
    public RawImage m_imgCamCloth;

    Camera camera;

    /// <summary>The height for which the camera's field of view is meant.</summary>
    float usualHeight;
    float usualFov;

    /// <summary>The camera's target follows the image's shape, so that no window stretches the giant.</summary>
    public void InitPanel(Camera camera)
    {
        this.camera = camera;
        usualHeight = m_imgCamCloth.Object.Size.Y;
        usualFov = camera.Fov;
        m_imgCamCloth.Object.GetOrAdd<CameraView>().Camera = camera;
        RaiseSky();
        m_imgCamCloth.Object.Replay();
    }

    protected override void OnFrameEnd() => RaiseSky();

    /// <summary>On a very tall screen the picture grows upwards, and only sky is added to it.</summary>
    void RaiseSky()
    {
        if (camera == null)
            return;
        var picture = m_imgCamCloth.Object;
        var height = Math.Max(usualHeight, Object.Size.Y - picture.AnchoredPosition.Y);
        if (height == picture.Size.Y)
            return;
        picture.SizeDelta = picture.SizeDelta with { Y = height };
        var growth = height / usualHeight;
        camera.Fov = 2 * MathF.Atan(growth * MathF.Tan(usualFov / 2 * Angles.Degree)) / Angles.Degree;
        camera.LensShift = new Vector2(0, (1 - 1 / growth) / 2);
    }
}
