namespace PelmaRosk;

/// <summary>What stands behind the board: the battle in the main game, a painting in free games.</summary>
public class YR_BGPanel : BasePanel
{
    public Image m_imaBg;
    public RawImage m_imgCamCloth;

    /// <summary>The camera's target follows the image's shape, so that no window stretches the monsters.</summary>
    public void InitPanel(Camera camera)
    {
        m_imgCamCloth.Object.GetOrAdd<CameraView>().Camera = camera;
        m_imgCamCloth.Object.Replay();
    }

    public void SetMainOrFree(bool bFree)
    {
        m_imaBg.Object.Active = bFree;
        m_imgCamCloth.Object.Active = !bFree;
    }
}
