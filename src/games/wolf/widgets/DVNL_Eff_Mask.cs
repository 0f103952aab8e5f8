namespace Wolf;

/// <summary>Darkens a cell without a house.</summary>
public class DVNL_Eff_Mask : Script
{
    const float Darkness = 0.9f, FadeSeconds = 1;

    public Image m_imaMask;

    /// <summary>Always from nothing, since a pooled mask was dark before.</summary>
    public void DoMaskFade()
    {
        m_imaMask.Color = m_imaMask.Color with { A = 0 };
        Tween.Alpha(m_imaMask, Darkness, FadeSeconds);
    }
}
