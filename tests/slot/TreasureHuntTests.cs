/*
 * Checks the rules of the treasure hunt: what opened chests pay, what places in the ranking earn,
 * which stage is running and what is remembered on the host. A round is first counted by
 * VokrPlayerData, which adds the letters kept from earlier rounds, and then priced by
 * VokrTableData, which appends records to a list. The player must settle after that, so that used
 * letters are dropped. Symbols 1 to 5 pay in threes, and symbols 6 to 20 are the letters of three
 * words of five.
 */
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using Slot_Base;

namespace Slot.Tests;

/// <summary>The rules of the treasure hunt inside the slot games.</summary>
public sealed class TreasureHuntTests : IDisposable
{
    const int Gem = 2, Shell = 4, Crown = 5;

    /// <summary>
    /// Symbol n is priced by entry n - 1. Where the type is 1 the number is money, so three Gems
    /// pay 20; otherwise the type is the id of a prop, so three Shells give 4 of prop 700.
    /// </summary>
    readonly VokrTableData table = new()
    {
        m_szJpRewardNum = [1_000, 2_000, 3_000],
        m_szNormalIdRewardType = [1, 1, 1, 700, 800],
        m_szNormalIdRewardNum = [10, 20, 30, 4, 5],
    };
    readonly VokrPlayerData player = new();
    readonly List<VokrRewardData> rewards = [];

    /// <summary>
    /// The clock is static and the stage test replaces it, so the real one is put back after each
    /// test.
    /// </summary>
    public void Dispose() => Time.MachineClock = () => DateTime.UtcNow;

    [Fact]
    public void ChestsOpenedOneByOnePayEachRewardByItself()
    {
        // Flag i stands for letter i + 6, so this is an 11 kept from an earlier round. With the 11
        // drawn below there are two.
        player.m_szOpendJpWord[5] = 1;
        // The last five symbols don't belong to chests.
        var counts = player.CalSingleRoundIdNum([Gem, Gem, Gem, Shell, Shell, Shell, Gem, 11, 12, 13, 14, 15, 1, 1, 1, Gem, Gem]);
        var words = table.CalSingleRoundReward(counts, rewards);
        // The word 11 to 15 is the second one and pays 2,000. Four Gems make one set of three, and
        // the fourth pays nothing.
        Assert.Equal([("11,12,13,14,15", 2_000, 0, 0), ("2,2,2", 20, 0, 0), ("4,4,4", 4, 700, 4)],
            rewards.Select(r => (string.Join(',', r.m_listlId), r.m_lRewardWin, r.m_iPropId, r.m_iPropNum)));
        Assert.Equal([false, false, true], rewards.Select(r => r.m_bSkin));

        // The word uses one of each letter. The second 11 is kept for the next round.
        player.CalJpIdNum(counts, words);
        // Settlement takes out only the letters that were used, so flag 5 survives for the spare
        // 11. ResetRoundData then clears that too.
        player.ResetDataAfterSettlement();
        Assert.Equal([5], player.m_szOpendJpWord.Select((flag, letter) => flag == 1 ? letter : -1).Where(letter => letter >= 0));
        player.ResetRoundData();
        Assert.DoesNotContain(1, player.m_szOpendJpWord);
    }

    [Fact]
    public void AllChestsAtOncePayTogether()
    {
        // Counts are indexed by symbol - 1: 7 Gems, 3 Shells, 6 Crowns and the letters 16 to 20.
        // The last letter occurs once, and the kept flag 14 supplies its second, which makes two
        // whole words of 3,000.
        int[] counts = [2, 7, 0, 3, 6, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 2, 2, 2, 2, 1];
        player.m_szOpendJpWord[14] = 1;
        table.CalMergeRoundReward(player.CalMergeRoundIdNum(counts), rewards);
        // Each finished word has its own record; the last record holds the symbols together.
        Assert.Equal([3_000, 3_000], rewards.SkipLast(1).Select(r => r.m_lRewardWin));
        var all = rewards[^1];
        Assert.Equal([Gem, Shell, Crown], all.m_listlId);
        // 7 Gems are two sets, 2 × 20 = 40; 3 Shells are one set of 4; 6 Crowns are two sets, 2 ×
        // 5 = 10. The two symbols 1 make no set and are missing.
        Assert.Equal([40, 4, 10], all.m_listRewardWin);
        Assert.Equal([false, true, true], all.m_listSkin);
        // With two props, the record contains only the last one and its count.
        Assert.Equal((false, 800, 10), (all.m_bIsSingleRound, all.m_iPropId, all.m_iPropNum));
    }

    /// <summary>
    /// Letters are worth the jackpot of their whole word: 6 to 10 the first, 11 to 15 the second,
    /// 16 to 20 the third. Symbol 0 is worth nothing.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 10)]
    [InlineData(5, 5)]
    [InlineData(6, 1_000)]
    [InlineData(15, 2_000)]
    [InlineData(16, 3_000)]
    public void WhatASymbolIsWorth(int symbol, long expected) => Assert.Equal(expected, table.GetSymbolPrizeWin(symbol));

    /// <summary>
    /// A gear's number is the last place it covers, so place 10 is in the first gear and 11 in the
    /// second. The reward is cut to whole thousands: 5,999 gives 5,000 and 999 gives 0. Place 0
    /// gets no reward but the extra of the first gear, and places past the last gear get neither.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 100)]
    [InlineData(10, 5_000, 100)]
    [InlineData(11, 1_000, 50)]
    [InlineData(100, 0, 20)]
    [InlineData(101, 0, 0)]
    public void PlacesArePaidInGears(int place, long reward, long extra)
    {
        var stage = new VokrTableStageData
        {
            listRankingGear = [10, 50, 100],
            listRewardJpGear = [5_999, 1_000, 999],
            listRewardGear = [100, 50, 20],
        };
        Assert.Equal((reward, extra), (stage.GetReward(place), stage.GetExtraReward(place)));
    }

    /// <summary>
    /// Stages last from 100 to 200, 300 to 400 and 500 to 600 seconds from the start. The machine sleeps until then: only its own clock
    /// goes on.
    /// </summary>
    [Theory]
    [InlineData(99, 0, 1, 0)]
    [InlineData(100, 1, 1, 1)]
    [InlineData(200, 1, 1, 1)]
    [InlineData(201, 1, 1, 2)]
    [InlineData(300, 1, 2, 1)]
    [InlineData(499, 1, 2, 2)]
    [InlineData(599, 1, 3, 1)]
    [InlineData(600, 2, 3, 1)]
    [InlineData(601, 2, 3, 2)]
    public void StagesFollowTheClock(int second, int hunt, int stage, int stageState)
    {
        // Taken before the clock is replaced, so the stage times count from the real present.
        var start = (int)table.GetTimeStamp();
        for (var i = 0; i < 3; i++)
            (table.m_listTableStageData[i].m_iStartTime, table.m_listTableStageData[i].m_iEndTime) =
                (start + 100 + 200 * i, start + 200 + 200 * i);
        Time.MachineClock = () => DateTime.UtcNow.AddSeconds(second);
        // Between two stages the finished one stays current, with state 2, until the next begins:
        // at 201 it is still stage 1. An end second belongs to its stage, but the hunt as a whole
        // is already over at 600.
        Assert.Equal((hunt, stage, stageState), (table.GetState(), table.GetCurStage(), table.GetCurStageState()));
        // Stage 2 ends 400 seconds from the start, whatever the machine's clock has been moved to.
        // The tolerance covers the fraction of a second cut off when the start became an int.
        Assert.Equal(Time.Utc.ToLocalTime().AddSeconds(400), table.GetStageLocalDt(2, false), TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void ARankingIsAskedForEveryFiveMinutes()
    {
        Time.Skip(1);
        // Entry 2 belongs to stage 3, which therefore counts as just asked for and must wait.
        // After 301 seconds, more than the five minutes, it may be asked for again.
        player.m_listStageData[2].m_fReqRankTime = Time.Real;
        Assert.Equal([true, true, true, false, false], Enumerable.Range(0, 5).Select(player.NeedReqRank));
        Time.Skip(301);
        Assert.True(player.NeedReqRank(3));
    }

    [Fact]
    public void TheHostRemembersChestsAndGuide()
    {
        using var folder = new TempFolder();
        var before = Tools.GetCacheResPath();
        Tools.SetCacheResPath(folder.Path);
        Slot_Base_ConfData.GetInstance().Forget();
        GlobeData.GetInstance().GetMobrixUserLoginData().iUserID = 7;
        Assert.Equal((null, 0), (player.ReadVokrBkOpenState(10005), player.ReadVokrGuideState(10005)));
        player.WriteVokrBkOpenState(10005, [1, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0]);
        player.WriteVokrGuideState(10005, 3);
        // Drops the values held in memory, so the next read has to find them in the file.
        Slot_Base_ConfData.GetInstance().Forget();
        Assert.Equal(("1,0,1,0,0,0,0,0,0,0,0,0", 3), (player.ReadVokrBkOpenState(10005), player.ReadVokrGuideState(10005)));
        Assert.Contains("<slot_wokr_icon_user_7_activity_10005>", File.ReadAllText(folder.Path + "Slot_UserDefault.xml"));
        // A state set on the player goes before the stored one: the file still says 3, but -1 is
        // returned.
        player.m_iGuideState = -1;
        Assert.Equal(-1, player.ReadVokrGuideState(10005));
        GlobeData.GetInstance().GetMobrixUserLoginData().iUserID = 0;
        Tools.SetCacheResPath(before);
        Slot_Base_ConfData.GetInstance().Forget();
    }
}
