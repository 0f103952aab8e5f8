namespace Slot_Base;

/// <summary>A stage of the treasure hunt: its time, its ranking and what the places are worth. Places are paid in gears.</summary>
public class VokrTableStageData
{
    /// <summary>Seconds since 1970 in UTC.</summary>
    public int m_iStartTime, m_iEndTime;

    /// <summary>The jackpot, and from which amount on the first place gets more.</summary>
    public long lJPScore, lExtraWin;
    public List<RankData> listRanking = [];
    public List<long> listRewardGear = [], listRewardJpGear = [];

    /// <summary>The last place of each gear.</summary>
    public List<int> listRankingGear = [];

    /// <summary>-1 when the place gets nothing.</summary>
    public int GetRewardGear(int iRankNum) => listRankingGear.FindIndex(last => last >= iRankNum);

    /// <summary>The share of the jackpot in whole thousands; 0 for no place.</summary>
    public long GetReward(int iRankNum)
    {
        var reward = iRankNum == 0 ? 0 : Of(listRewardJpGear, iRankNum);
        return reward - reward % 1000;
    }

    public long GetExtraReward(int iRankNum) => Of(listRewardGear, iRankNum);

    public bool GetExtraWin(int iRankNum) => iRankNum == 1 && lJPScore >= lExtraWin;

    long Of(List<long> rewards, int place) => GetRewardGear(place) is >= 0 and var gear && gear < rewards.Count ? rewards[gear] : 0;
}
