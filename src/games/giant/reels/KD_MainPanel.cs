namespace Giant;

/// <summary>The reels, and the disk behind them, which takes the colour of the sunset in free games.</summary>
public class KD_MainPanel : LineMainPanel
{
    static readonly Color sunset = new(253 / 255f, 208 / 255f, 134 / 255f);

    public Image m_imgDiskBg, m_imgDiskBg2;

    public void ChangeDiskBgColor(int iGameType) => m_imgDiskBg.Color = m_imgDiskBg2.Color = iGameType == MainGame ? Color.White : sunset;
}
