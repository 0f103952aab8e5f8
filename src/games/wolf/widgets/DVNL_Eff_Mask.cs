namespace Wolf;

/// <summary>Darkens a cell without a house.</summary>
public class DVNL_Eff_Mask : Script
{
    const float Darkness = 0.9f, FadeSeconds = 1;

    public Image m_imaMask;

    /// <summary>Fades the mask in. It starts transparent, because a mask from the pool is still dark.</summary>
    public void DoMaskFade()
    {
        m_imaMask.Color = m_imaMask.Color with { A = 0 };
        Tween.Alpha(m_imaMask, Darkness, FadeSeconds);
    }
}
