namespace Slot_Base;

/// <summary>For cascade games whose orbs multiply in the main game too, and add up over a free series.</summary>
public class OrbPlayerNode : CascadePlayerNode
{
    /// <summary>The sum of all orbs that have paid in this series.</summary>
    public int m_iFreeGameMultiple;

    /// <summary>The wins of the spin that was open at entry.</summary>
    public List<PrizeNote> m_listPrizeNote = [];

    /// <summary>What the cascade pays in all. A free game gets the series' multiplier only when it has an orb of its own.</summary>
    public long TotalSpinWin => IsFreeGame && m_iSpinMultiple >= 1 ? m_lSpinWin * Math.Max(1, m_iFreeGameMultiple) : MultipliedSpinWin;
}
