namespace Giant;

/// <summary>Shows the giant and his landscape behind the game.</summary>
public class KD_ModelPanel : Script
{
    public RawImage m_imgCamCloth;

    /// <summary>The camera's target follows the image's shape, so that no window stretches the giant.</summary>
    public void InitPanel(Camera camera)
    {
        m_imgCamCloth.Object.GetOrAdd<CameraView>().Camera = camera;
        m_imgCamCloth.Object.Replay();
    }
}
