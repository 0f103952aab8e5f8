namespace Slot_Base;

/// <summary>The treasure hunt's settings and prizes, as the server has sent them.</summary>
public class VokrTableData
{
    const int Gears = 10;

    /// <summary>The limit for complete words in one round; a larger number is an error of the server.</summary>
    const int MostWords = 10_000;

    public int m_iTypeId, m_iId;

    /// <summary>The number of this hunt. A hunt has three stages.</summary>
    public int m_iStageId;

    /// <summary>1 while the hunt is running.</summary>
    public int m_iState;

    /// <summary>The number of keys for one opening at each bet level.</summary>
    public int[] m_szBetGear = new int[Gears];
    public int[] m_szJpId = new int[VokrSymbols.Letters];
    public int[] m_szJpRewardNum = new int[VokrSymbols.Words];

    /// <summary>The prize type of each item, 1 for coins or the id of a prop, and the amount.</summary>
    public int[] m_szNormalIdRewardType = new int[VokrSymbols.Items];
    public long[] m_szNormalIdRewardNum = new long[VokrSymbols.Items];

    public List<VokrTableStageData> m_listTableStageData =
        [.. Enumerable.Range(0, VokrSymbols.Stages).Select(_ => new VokrTableStageData())];
    public List<VokrBullData> m_listBullData = [];

    /// <summary>Whether the list begins with news about the player that have just come.</summary>
    public bool HasOwnNews;
    public int m_iReqBullDataEd;

    VokrTableStageData First => m_listTableStageData[0];
    VokrTableStageData Last => m_listTableStageData[^1];

    public long GetSymbolPrizeWin(int iSymbolId) => iSymbolId switch
    {
        < 1 => 0,
        < VokrSymbols.FirstLetter => m_szNormalIdRewardNum[iSymbolId - 1],
        _ => m_szJpRewardNum[Math.Min((iSymbolId - VokrSymbols.FirstLetter) / VokrSymbols.WordLength, VokrSymbols.Words - 1)],
    };

    /// <summary>The present time in the unit of the stages: seconds since 1970 in UTC.</summary>
    public long GetTimeStamp() => (long)(Time.Date - DateTime.UnixEpoch).TotalSeconds;

    /// <summary>The state of the whole hunt: 0 not started, 1 running, 2 ended.</summary>
    public int GetState()
    {
        var now = GetTimeStamp();
        return now < First.m_iStartTime ? 0 : now < Last.m_iEndTime ? 1 : 2;
    }

    /// <summary>The current stage. A stage stays current until the next one begins.</summary>
    public int GetCurStage()
    {
        var now = GetTimeStamp();
        return now < m_listTableStageData[1].m_iStartTime ? 1 : now < Last.m_iStartTime ? 2 : 3;
    }

    /// <summary>The state of a stage: 0 not started, 1 running, 2 ended.</summary>
    public int GetStageState(int iStage)
    {
        var now = GetTimeStamp();
        var stage = m_listTableStageData[iStage - 1];
        return now < stage.m_iStartTime ? 0 : now > stage.m_iEndTime ? 2 : 1;
    }

    public int GetCurStageState() => GetStageState(GetCurStage());

    public DateTime GetStageLocalDt(int iStage, bool bStartTime)
    {
        var stage = m_listTableStageData[iStage - 1];
        return DateTime.UnixEpoch.AddSeconds(bStartTime ? stage.m_iStartTime : stage.m_iEndTime).ToLocalTime();
    }

    /// <summary>Adds the rewards for chests that were opened one by one, each as a record of its own, with the jackpots first.</summary>
    public Dictionary<int, int> CalSingleRoundReward(Dictionary<int, int> dicIdNum, List<VokrRewardData> listIdReward)
    {
        var words = CalJpIdReward(dicIdNum, listIdReward);
        foreach (var (item, times) in Paying(dicIdNum))
        {
            var kind = m_szNormalIdRewardType[item - 1];
            var amount = m_szNormalIdRewardNum[item - 1];
            for (var i = 0; i < times; i++)
            {
                var reward = SingleReward(Enumerable.Repeat(item, VokrSymbols.Kind), amount);
                if (kind != VokrSymbols.Coins)
                {
                    reward.m_bSkin = true;
                    reward.m_iPropId = kind;
                    reward.m_iPropNum = (int)amount;
                }
                listIdReward.Add(reward);
            }
        }
        return words;
    }

    /// <summary>Adds the rewards for chests that were opened at once: one record for each jackpot and one for all other prizes.</summary>
    public Dictionary<int, int> CalMergeRoundReward(Dictionary<int, int> dicIdNum, List<VokrRewardData> listIdReward)
    {
        var words = CalJpIdReward(dicIdNum, listIdReward);
        var all = new VokrRewardData();
        foreach (var (item, times) in Paying(dicIdNum))
        {
            var kind = m_szNormalIdRewardType[item - 1];
            var amount = m_szNormalIdRewardNum[item - 1];
            all.m_listlId.Add(item);
            all.m_listRewardWin.Add(amount * times);
            all.m_listSkin.Add(kind != VokrSymbols.Coins);
            if (kind == VokrSymbols.Coins)
                continue;
            // The record has room for one kind of prop, so another kind starts a new count.
            all.m_iPropNum = (all.m_iPropId == kind ? all.m_iPropNum : 0) + (int)amount * times;
            all.m_iPropId = kind;
        }
        listIdReward.Add(all);
        return words;
    }

    /// <summary>The number of times that each word is complete, by its index. Adds the jackpots as rewards, the highest first.</summary>
    public Dictionary<int, int> CalJpIdReward(Dictionary<int, int> dicIdNum, List<VokrRewardData> listIdReward)
    {
        var words = new Dictionary<int, int>();
        for (var word = VokrSymbols.Words - 1; word >= 0; word--)
        {
            var letters = VokrSymbols.Word(word).ToList();
            words[word] = Math.Clamp(letters.Min(letter => dicIdNum.GetValueOrDefault(letter)), 0, MostWords);
            for (var i = 0; i < words[word]; i++)
                listIdReward.Add(SingleReward(letters, m_szJpRewardNum[word]));
        }
        return words;
    }

    static VokrRewardData SingleReward(IEnumerable<int> symbols, long amount) =>
        new() { m_bIsSingleRound = true, m_listlId = [.. symbols], m_lRewardWin = amount };

    static IEnumerable<(int Item, int Times)> Paying(Dictionary<int, int> counts) =>
        from item in Enumerable.Range(1, VokrSymbols.Items)
        let times = counts.GetValueOrDefault(item) / VokrSymbols.Kind
        where times > 0
        select (item, times);
}
