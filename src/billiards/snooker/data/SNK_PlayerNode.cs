namespace Billiards;

public class SNK_PlayerNode : CuePlayerNode
{
    public int m_iGameScore;

    /// <summary>His best break of this frame, and of all that he has played.</summary>
    public int m_iHighestComboScore, m_iHighestComboRecord;
}

public class SNK_GlobalParams : AG_GlobalParams;
