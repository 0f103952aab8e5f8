namespace Billiards;

/// <summary>Shows something for a time and then hides itself. A new request takes the place of the running one.</summary>
public abstract class TimedOverlay : Script
{
    protected const float UsualSeconds = 1.5f;

    /// <summary>Seconds left; 0 while hidden.</summary>
    float m_fAniTime;

    protected override void OnFrame()
    {
        if (m_fAniTime <= 0)
            return;
        m_fAniTime -= Time.Delta;
        if (m_fAniTime <= 0)
            Hide();
    }

    public void Show() => Object.Active = true;

    public virtual void Hide()
    {
        m_fAniTime = 0;
        Object.Active = false;
    }

    /// <summary>Shows the overlay for some seconds. It first hides everything that <see cref="Hide"/> hides.</summary>
    protected void ShowFor(float seconds)
    {
        Hide();
        Show();
        m_fAniTime = seconds;
    }
}
