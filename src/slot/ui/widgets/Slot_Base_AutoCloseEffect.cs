namespace Slot_Base;

/// <summary>Hides an effect some time after it was shown.</summary>
public class Slot_Base_AutoCloseEffect : Script
{
    /// <summary>The time in seconds; 0 for never.</summary>
    public float m_fCloseByTime;
    public float m_fAfterTimeClose;

    /// <summary>Sets the time. It applies from the next time the effect is shown.</summary>
    public void SetTimer(float fTimer) => m_fCloseByTime = fTimer;

    /// <summary>Sets the time, also for an effect that is being shown.</summary>
    public void SetTimer2(float fTimer) => m_fCloseByTime = m_fAfterTimeClose = fTimer;

    protected override void OnShow()
    {
        if (m_fCloseByTime != 0)
            m_fAfterTimeClose = m_fCloseByTime;
    }

    protected override void OnFrame()
    {
        if (m_fAfterTimeClose <= 0)
            return;
        m_fAfterTimeClose -= Time.Delta;
        if (m_fAfterTimeClose <= 0)
            Object.Active = false;
    }
}
