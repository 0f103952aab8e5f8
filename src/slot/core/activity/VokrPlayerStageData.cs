namespace Slot_Base;

/// <summary>The player's rank and points in one stage.</summary>
public class VokrPlayerStageData
{
    /// <summary>1 when the ranking has arrived since the last request.</summary>
    public int m_iRankNoticeEd;

    /// <summary>The real time of the last request; 0 when there was none.</summary>
    public float m_fReqRankTime;

    /// <summary>The state of the stage at that request: only a ranking from after the stage's end is final.</summary>
    public int m_iReqRankState;
    public int m_iMyNo;
    public long m_lMyPoint;
    public int m_iMyRankNum;
    public RankData m_myRankData = new();
}
