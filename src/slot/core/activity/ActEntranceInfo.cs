namespace Slot_Base;

/// <summary>An activity whose entrance is a download.</summary>
public class ActEntranceInfo
{
    public long m_lCoinNum;
    public int m_iActivityId, m_iActivityState;
}
