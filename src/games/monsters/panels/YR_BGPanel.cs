namespace PelmaRosk;

/// <summary>What stands behind the board: the battle in the main game, a painting in free games.</summary>
public class YR_BGPanel : BasePanel
{
    public Image m_imaBg;
    public RawImage m_imgCamCloth;

    /// <summary>The camera's target follows the image's shape, so that no window stretches the monsters.</summary>
    /// <param name="ledge">The board's upper edge.</param>
    public void InitPanel(Camera camera, SceneObject ledge)
    {
        var view = m_imgCamCloth.Object.GetOrAdd<CameraView>();
        view.Camera = camera;
        view.HiddenUpTo = ledge;
        m_imgCamCloth.Object.Replay();
    }

    public void SetMainOrFree(bool bFree)
    {
        m_imaBg.Object.Active = bFree;
        m_imgCamCloth.Object.Active = !bFree;
    }
}
