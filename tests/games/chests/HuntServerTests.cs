using MobrixCommon.Util;
using Servers;
using Servers.Slot;
using Slot_Base;
using static Slot_Base.Slot_Active_GameDefine;

namespace Chests.Tests;

public sealed class HuntServerTests
{
    const int All = Slot_Active_GameSendMsg.OpenAll;

    static readonly HuntStage stage = new(21_000);

    readonly PlayerData player = new() { Money = 0, ActivityKeys = 100_000 };
    readonly Random random = new(3);
    long now = stage.Start;
    TreasureHunt hunt;

    sealed class DeafClient : Client
    {
        public override void Send(int type, byte[] message) { }
        public override void Close() { }
    }

    public HuntServerTests() => Visit();

    [Fact]
    public void TheClientsOwnCountComesToWhatTheServerPaysThroughAnyReEntry()
    {
        var (keys, money) = (player.ActivityKeys, 0L);
        var (table, client) = (new VokrTableData(), new VokrPlayerData());
        for (var opening = 0; opening < 1500; opening++)
        {
            var gear = random.Next(HuntOdds.Gears.Length);
            var first = gear == 0 ? Open(random.Next(VokrSymbols.Chests), gear) : null;
            var board = Visit();
            Assert.Equal(string.Concat(client.m_szOpendJpWord), board.szZiMuGetPos);
            Assert.Equal(first == null ? NoRound : OpeningOneByOne, board.iUserState);
            (table.m_szJpRewardNum, table.m_szNormalIdRewardType) = (board.iJPPrizes, board.iItemPrizesType);
            table.m_szNormalIdRewardNum = board.iItemPrizesValue;

            var paid = Open(All, gear);
            Assert.Equal(first?.iResult ?? paid.iResult, paid.iResult);
            List<VokrRewardData> rewards = [];
            var counts = gear == 0 ? client.CalSingleRoundIdNum(paid.iResult) : client.CalMergeRoundIdNum(paid.iResult);
            client.CalJpIdNum(counts, gear == 0 ? table.CalSingleRoundReward(counts, rewards) : table.CalMergeRoundReward(counts, rewards));
            Assert.Equal(rewards.Sum(reward => reward.m_lRewardWin + reward.m_listRewardWin.Sum()), paid.lMoneyWin);
            (keys, money) = (keys - HuntOdds.Gears[gear], money + paid.lMoneyWin);
            Assert.Equal((keys, money), (player.ActivityKeys, player.Money));
        }
        Assert.InRange((double)money / (100_000 - keys) / HuntOdds.StakePerKey, 0.027, 0.033);
    }

    [Fact]
    public void ARoundIsWorthItsKey()
    {
        const long LowestBet = 2_000;
        var run = new HuntLongRun(300_000);
        Assert.InRange(run.Share, 0.028, 0.032);
        Assert.InRange(run.MedianWin, 2 * LowestBet, 3 * LowestBet);
        Assert.InRange(run.RoundsPerWord, 9, 11);
        Assert.True(HuntOdds.Jackpots.Min() >= 20 * LowestBet);
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(9, All, 1)]
    [InlineData(99, 3, 1)]
    [InlineData(99, 12, 0)]
    [InlineData(99, -2, 0)]
    [InlineData(99, All, 3)]
    [InlineData(99, All, -1)]
    public void ARequestThatCannotBeMetBooksNothing(int keys, int chest, int gear)
    {
        player.ActivityKeys = keys;
        Assert.Null(Open(chest, gear));
        Assert.Equal((keys, 0, 0), (player.ActivityKeys, player.Money, player.Games.Count));
    }

    [Theory]
    [InlineData(2_000, 20, 1)]
    [InlineData(2_000, 219, 1)]
    [InlineData(2_000, 220, 2)]
    [InlineData(1_000_000, 4, 10)]
    public void KeysFollowTheStakeAcrossVisits(long bet, int spins, long keys)
    {
        (player.Money, player.ActivityKeys) = (bet * spins, 0);
        for (var spin = 0; spin < spins; spin++)
        {
            Visit();
            Assert.True(player.TryApply(hunt.WithKeys(new Booking("spin") { Stake = bet })));
        }
        Assert.Equal(keys, player.ActivityKeys);
    }

    [Fact]
    public void ARankIsPaidOnceAfterItsStageHoweverLateThePlayerComesBack()
    {
        Open(All, 2);
        var money = player.Money;
        now = stage.End;
        Visit();
        Assert.Equal(money, player.Money);

        now += 10 * HuntStage.Seconds;
        Visit();
        Visit();
        // Rank 35 gets 0.4 % of a pool of 2,884,400, in whole thousands.
        Assert.Equal(money + 11_000, player.Money);
    }

    /// <summary>The day after the last stage of an issue begins the next issue.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void AClockThatGoesBackOverMidnightBringsNoSecondPrize(int number)
    {
        now = stage.Start + (number - 1) * HuntStage.Seconds;
        Open(All, 2);
        now += HuntStage.Seconds;
        Visit();
        Open(All, 2);
        now -= HuntStage.Seconds;
        Open(All, 2);
        var money = player.Money;
        now += HuntStage.Seconds;
        Visit();
        Assert.Equal(money, player.Money);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheRulePagesNameTheServersNumbers(int language)
    {
        var texts = File.ReadAllText(Path.Combine(Sources.Root, $"content/chests/vokr/texts/vokr_text_{language}.txt"));
        long[] numbers = [HuntOdds.StakePerKey, HuntRanking.PoolPerKey, HuntRanking.PoolLimit, HuntRanking.ExtraPrize, HuntOdds.Gears[^1]];
        Assert.All(numbers, number => Assert.Matches($@"(?<![\d,]){Tools.GetMonyString(number, 1, false)}(?!,?\d)", texts));

        var page = File.ReadAllText(Path.Combine(Sources.Root, "content/chests/vokr/help/Vokr_RulePanel.xml"));
        Assert.Contains(string.Join(',', HuntRanking.Prizes.Select(prize => FormattableString.Invariant($"{prize.Share / 100.0}%"))), page);
    }

    /// <summary>A new server that knows only what the house has kept.</summary>
    WaBaoActGameEnterNoticeDef Visit()
    {
        hunt = new TreasureHunt(new MemoryHouse(player), () => now);
        hunt.OnEnter(new DeafClient(), player);
        return (WaBaoActGameEnterNoticeDef)hunt.EnterBoard()[0];
    }

    WaBaoActGameStartNoticeDef Open(int chest, int gear) =>
        hunt.Open(XConvert.ToByte(new WaBaoActGameStartReqDef { iPos = chest, iBetIndex = gear }), random);
}
