namespace Slot_Base;

/// <summary>The numbers of the win line that the bottom bar shows; amounts are in coins.</summary>
public class PlayWinInfo
{
    /// <summary>The number of symbols and the number of ways.</summary>
    public int m_iLineType, m_iCount;
    public long m_iBasePrize, m_lPrize;

    /// <summary>The multiplier that the win already contains, and another one that the game adds.</summary>
    public int m_iMul, m_iExtraMul;
    public int m_iRuleId;
    public List<Sprite> m_listSprite = [];

    public void ResetData()
    {
        m_iLineType = m_iCount = m_iMul = m_iExtraMul = 0;
        m_iBasePrize = m_lPrize = 0;
        m_iRuleId = -1;
        m_listSprite.Clear();
    }
}
