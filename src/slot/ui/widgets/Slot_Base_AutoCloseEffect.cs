namespace Slot_Base;

/// <summary>Hides a short-lived effect some time after each showing.</summary>
public class Slot_Base_AutoCloseEffect : Script
{
    /// <summary>Seconds; 0 is never.</summary>
    public float m_fCloseByTime;
    public float m_fAfterTimeClose;

    /// <summary>Counts from the next showing on.</summary>
    public void SetTimer(float fTimer) => m_fCloseByTime = fTimer;

    /// <summary>Counts for the present showing too.</summary>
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
