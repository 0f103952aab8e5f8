using ProjectBase.Common;

namespace Slot_Base;

/// <summary>Moves the reels sixty times a second and stops them one after the other.</summary>
public abstract class LineMainPanel : BasePanel
{
    /// <summary>
    /// Seconds from the result to the first reel's stop, from one stop to the next, and from one stop to the next in a near win.
    /// </summary>
    public const float FirstStop = 0.8f, NextStop = 0.3f, NearWinStop = 2;

    LineRoller[] m_szRoller;
    float m_fCheckStopCd;
    bool m_bCheckStop, m_bCheckRoll;

    public virtual void InitPanel()
    {
        m_szRoller = [.. Object.GetAllBelow<LineRoller>(true)];
        for (var column = 0; column < m_szRoller.Length; column++)
            m_szRoller[column].InitRoller(column);
        InitSelfFrame();
    }

    protected override void OnFrame()
    {
        CheckStop();
        CheckRoll();
    }

    public void StartRoll()
    {
        ResetSelfFrame();
        m_bCheckRoll = true;
        foreach (var reel in m_szRoller)
            reel.StartRoll();
    }

    /// <summary>Called when the result has arrived. The first reel stops after that many seconds.</summary>
    public void SetAutoStop(float fCd)
    {
        m_bCheckStop = true;
        m_fCheckStopCd = fCd;
    }

    /// <summary>Stops all reels at once. Without a result they continue to turn.</summary>
    public void SetHandStop()
    {
        if (!m_bCheckStop)
            return;
        m_bCheckStop = false;
        foreach (var reel in m_szRoller)
            reel.StopRoll();
    }

    public void SetCheckRollState(bool bRoll) => m_bCheckRoll = bRoll;

    void CheckStop()
    {
        if (!m_bCheckStop)
            return;
        if (m_fCheckStopCd > 0)
        {
            m_fCheckStopCd -= Time.Delta;
            return;
        }
        var column = Array.FindIndex(m_szRoller, reel => reel.GetStateIsRolling());
        if (column < 0)
            return;
        m_szRoller[column].StopRoll();
        m_bCheckStop = column < m_szRoller.Length - 1;
        var isNearWin = LinePlayerNode.Current.IsNearWinAfter(column) && column <= LineTableItem.Current.Reels.LastNearWinPause;
        m_fCheckStopCd = isNearWin ? NearWinStop : NextStop;
    }

    void CheckRoll()
    {
        if (!m_bCheckRoll)
            return;
        for (var steps = GetSelfFrameCount(); steps > 0; steps--)
            foreach (var reel in m_szRoller)
                reel.Roll();
    }
}
