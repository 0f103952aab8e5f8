namespace Wolf;

/// <summary>The light over the reel that still spins in a near win. It brings out the wolf beside the reels.</summary>
public class DVNL_Eff_NearWin : Script
{
    const float ReelDistance = 177, Height = -35;
    const int MiddleColumn = Columns / 2;

    /// <summary>Reels lit in this spin.</summary>
    int m_iPlayTimes;

    static DVNL_PlayerNode Player => DVNL_PlayerNode.Current;

    /// <summary>Called when that reel has stopped. Shows the light over the next one if a near win is possible.</summary>
    public void CheckPlayDelayLight(int iColOrder)
    {
        if (!Player.IsNearWinAfter(iColOrder))
            return;
        if (iColOrder >= DVNL_TableItem.ms_iMaxColOrder)
            CheckPlayDelayLightEnd();
        else if (!Player.m_bHandStop)
            Light(iColOrder + 1);
    }

    void Light(int column)
    {
        PlaySound(DVNL_SoundClip.dvnl_nearwin);
        Object.LocalPosition = new Vector3(ReelDistance * (column - MiddleColumn), Height, 0);
        if (m_iPlayTimes++ == 0)
            SlotUi.Post(PLAYWOLFAPPEAR);
        Object.Active = true;
    }

    public void CheckPlayDelayLightEnd()
    {
        StopSound(DVNL_SoundClip.dvnl_nearwin);
        if (!Player.m_bHandStop || m_iPlayTimes > 0)
            SlotUi.Post(PLAYWOLFDISAPPEAR, AfterNearWin);
        m_iPlayTimes = 0;
        Object.Active = false;
    }
}
