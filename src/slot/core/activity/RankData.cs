namespace Slot_Base;

/// <summary>A player's place in the ranking of a stage.</summary>
public class RankData
{
    public int m_iUserId, m_iShowId;
    public long m_lPoint;
    public int m_iRankNum;
    public long m_lReward;
    public string m_strName;
}
