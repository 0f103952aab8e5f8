namespace Slot_Base;

/// <summary>For cascade games in which orbs also multiply wins in the main game. In free games their numbers are added up.</summary>
public class OrbPlayerNode : CascadePlayerNode
{
    /// <summary>The sum of the orbs that have multiplied a win in these free games.</summary>
    public int m_iFreeGameMultiple;

    /// <summary>The wins that an unfinished spin had made before the player entered.</summary>
    public List<PrizeNote> m_listPrizeNote = [];

    /// <summary>The total win of the cascade. In free games, the common multiplier only applies when this spin has an orb.</summary>
    public long TotalSpinWin => IsFreeGame && m_iSpinMultiple >= 1 ? m_lSpinWin * Math.Max(1, m_iFreeGameMultiple) : MultipliedSpinWin;
}
