namespace Slot_Base;

/// <summary>What a round of the treasure hunt brought: a single reward, or all of an opening of all chests at once.</summary>
public class VokrRewardData
{
    /// <summary>The symbols that make it: three of a kind, a word's letters, or one of each kind that paid.</summary>
    public List<int> m_listlId = [];
    public bool m_bIsSingleRound;

    // A single reward: coins, or a prop.
    public long m_lRewardWin;
    public bool m_bSkin;

    // All at once: the same for each kind that paid.
    public List<long> m_listRewardWin = [];
    public List<bool> m_listSkin = [];

    public int m_iPropId, m_iPropNum;
}
