namespace Slot_Base;

/// <summary>A reward of a treasure hunt round: a single one, or the sum of all when the chests were opened at once.</summary>
public class VokrRewardData
{
    /// <summary>The symbols of the reward: three of a kind, the letters of a word, or one of each kind that has won.</summary>
    public List<int> m_listlId = [];
    public bool m_bIsSingleRound;

    // For a single reward: the coins, or the prop and its number.
    public long m_lRewardWin;
    public bool m_bSkin;

    // For all chests at once: the same values for each kind that has won.
    public List<long> m_listRewardWin = [];
    public List<bool> m_listSkin = [];

    public int m_iPropId, m_iPropNum;
}
