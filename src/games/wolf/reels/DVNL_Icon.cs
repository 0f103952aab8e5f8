/*
 * Lets a skeleton stand in for the icon and takes it away again. Adding one stores it and hides
 * the icon; clearing hides the skeleton, forgets it and shows the icon. The stored reference is
 * also the flag that an animation is on.
 */
namespace Wolf;

/// <summary>A symbol on a reel. While a landed scatter or wild is animated in its place, the icon itself is hidden.</summary>
public class DVNL_Icon : LineIcon
{
    Skeleton m_spiImgScatter, m_spiImgScatterFrame;

    public Skeleton MSpiImgWild { get; private set; }
    public bool MBImgScatter => m_spiImgScatter != null;
    public bool MBImgWild => MSpiImgWild != null;

    public void AddImgScatter(Skeleton spiImgScatter, Skeleton spiImgScatterFrame)
    {
        m_spiImgScatter = spiImgScatter;
        m_spiImgScatterFrame = spiImgScatterFrame;
        Object.Active = false;
    }

    public void AddImgWild(Skeleton spiImgWild)
    {
        MSpiImgWild = spiImgWild;
        Object.Active = false;
    }

    public void ClearImgScatter()
    {
        // Without this check, clearing a missing scatter would show an icon that is hidden for its
        // wild.
        if (!MBImgScatter)
            return;
        SlotUi.Show(false, m_spiImgScatter, m_spiImgScatterFrame);
        m_spiImgScatter = m_spiImgScatterFrame = null;
        Object.Active = true;
    }

    public void ClearImgWild()
    {
        if (!MBImgWild)
            return;
        MSpiImgWild.Object.Active = false;
        MSpiImgWild = null;
        Object.Active = true;
    }
}
