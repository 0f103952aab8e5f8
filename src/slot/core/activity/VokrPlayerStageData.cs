namespace Slot_Base;

/// <summary>The player in one stage's ranking.</summary>
public class VokrPlayerStageData
{
    /// <summary>1: the ranking has come since it was last asked for.</summary>
    public int m_iRankNoticeEd;

    /// <summary>Real time of the last request; 0 for never.</summary>
    public float m_fReqRankTime;
    public int m_iMyNo;
    public long m_lMyPoint;
    public int m_iMyRankNum;
    public RankData m_myRankData = new();
}
