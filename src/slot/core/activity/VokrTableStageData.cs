namespace Slot_Base;

/// <summary>
/// A stage of the treasure hunt: its time, its ranking and the prizes. The ranks are divided into groups with the same prize.
/// </summary>
public class VokrTableStageData
{
    /// <summary>Seconds since 1970 in UTC.</summary>
    public int m_iStartTime, m_iEndTime;

    /// <summary>The jackpot, and the amount from which the first rank gets an extra prize.</summary>
    public long lJPScore, lExtraWin;
    public List<RankData> listRanking = [];
    public List<long> listRewardGear = [], listRewardJpGear = [];

    /// <summary>The last rank of each prize group.</summary>
    public List<int> listRankingGear = [];

    /// <summary>The prize group of a rank; -1 when the rank gets nothing.</summary>
    public int GetRewardGear(int iRankNum) => listRankingGear.FindIndex(last => last >= iRankNum);

    /// <summary>The prize of a rank: its share of the jackpot, rounded down to thousands; 0 for no prize.</summary>
    public long GetReward(int iRankNum)
    {
        var reward = iRankNum == 0 ? 0 : Of(listRewardJpGear, iRankNum);
        return reward - reward % 1000;
    }

    public long GetExtraReward(int iRankNum) => Of(listRewardGear, iRankNum);

    public bool GetExtraWin(int iRankNum) => iRankNum == 1 && lJPScore >= lExtraWin;

    long Of(List<long> rewards, int place) => GetRewardGear(place) is >= 0 and var gear && gear < rewards.Count ? rewards[gear] : 0;
}
