namespace ProjectBase.Game.SCommon.Logic.VO;

/// <summary>A prop won in the game, for the host.</summary>
public class TransToCocosData
{
    public int m_iPropId, m_iPropNum;
}
