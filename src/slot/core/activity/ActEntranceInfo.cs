namespace Slot_Base;

/// <summary>An activity of which the game shows only a button, whose graphics are downloaded.</summary>
public class ActEntranceInfo
{
    public long m_lCoinNum;
    public int m_iActivityId, m_iActivityState;
}
