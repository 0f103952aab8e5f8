/*
 * Plays the chest game's server against one player record and a clock that the tests move, and
 * checks payouts, keys, rank prizes and the numbers in the rule texts. Visit builds a new
 * TreasureHunt on the same player, enters it and takes its board and news, so whatever carries
 * over must come from the player's kept data. Open sends a request to the server of the latest
 * visit and hands back its notice, or null when the request is refused.
 */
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
    VokrBullDataNotice[] news;

    sealed class KeyBar : Client
    {
        /// <summary>
        /// Stays at -1 until a coin notice arrives, so a missing notice cannot pass for an empty
        /// bar.
        /// </summary>
        public float Fill = -1;

        public override void Send(int type, byte[] message)
        {
            if (type == Slot_Active_GameMsg.SLOT_ACT_GAME_COIN_NOTICE)
                Fill = XConvert.ToObject<SlotActGameCoinNoticeDef>(message).fDropProgress;
        }

        public override void Close() { }
    }

    public HuntServerTests() => Visit();

    /// <summary>
    /// Only gear 0 starts with a single chest. The visit after it must report a round in progress,
    /// and opening the rest must repeat the result of the first chest. The client object lives
    /// through all openings, so its m_szOpendJpWord must keep up with what each new server reports.
    /// </summary>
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
            // The reward call is an argument, so it runs and fills the rewards before CalJpIdNum
            // starts.
            client.CalJpIdNum(counts, gear == 0 ? table.CalSingleRoundReward(counts, rewards) : table.CalMergeRoundReward(counts, rewards));
            Assert.Equal(rewards.Sum(reward => reward.m_lRewardWin + reward.m_listRewardWin.Sum()), paid.lMoneyWin);
            (keys, money) = (keys - HuntOdds.Gears[gear], money + paid.lMoneyWin);
            // The gear's keys are taken once, although two requests make up a round at gear 0.
            Assert.Equal((keys, money), (player.ActivityKeys, player.Money));
        }
        // 100,000 less the keys left is the number spent. Times StakePerKey, that is the stake
        // behind them, of which about 3 % must come back.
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

    /// <summary>
    /// Refused are a player without keys, nine keys at gear 1, a single chest at a gear other than
    /// 0, the chests 12 and -2, and the gears 3 and -1. Games must stay empty too, so a refusal
    /// leaves no round behind.
    /// </summary>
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

    /// <summary>
    /// HeadStart counts as stake already made, so 40,000 is enough for the first key. The second is
    /// still missing at 438,000 and comes with 440,000.
    /// </summary>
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
            // A new server for each spin shows that the progress towards the next key is kept with
            // the player.
            Visit();
            var paid = hunt.WithKeys(new Booking("spin") { Stake = bet });
            Assert.True(player.TryApply(paid));
            var bar = new KeyBar();
            hunt.SendKeys(bar, paid);
            var staked = HuntOdds.HeadStart + bet * (spin + 1);
            // The bar shows what is left over after whole keys, as a fraction of one key, so it
            // falls back when a key is earned.
            Assert.Equal((float)(staked % HuntOdds.StakePerKey) / HuntOdds.StakePerKey, bar.Fill);
        }
        Assert.Equal(keys, player.ActivityKeys);
    }

    [Fact]
    public void ARankIsPaidOnceAfterItsStageHoweverLateThePlayerComesBack()
    {
        Open(All, 2);
        var money = player.Money;
        // At the very end of the stage the prize is not paid yet.
        now = stage.End;
        Visit();
        Assert.Equal(money, player.Money);

        now += 10 * HuntStage.Seconds;
        Visit();
        // The visit before this one pays, and this one must find the prize already booked.
        Visit();
        // Rank 35 gets 0.4 % of a pool of 2,884,400, in whole thousands.
        Assert.Equal(money + 11_000, player.Money);
    }

    /// <summary>
    /// The day after the last stage of an issue begins the next issue. A state from before <see cref="HuntState.Paid"/> has none.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(3, false)]
    [InlineData(1, true)]
    public void AfterAClockThatWentBackOverMidnightOnlyTheRestOfAPrizeIsPaid(int number, bool isOldState)
    {
        now = stage.Start + (number - 1) * HuntStage.Seconds;
        var today = HuntStage.At(now);
        Open(All, 2);
        Assert.Equal(HuntRanking.FinalPrize(today, 50), PaidTomorrow());
        if (isOldState)
            player.Games["hunt"] = player.Games["hunt"].Replace("\"Paid\":{},", "");
        Assert.Equal(0, PaidTomorrow());
        Open(All, 0);
        Assert.Equal(0, PaidTomorrow());
        for (var opening = 0; opening < 10; opening++)
            Open(All, 2);
        // Gear 2 costs 50 keys and gear 0 one, so the day comes to 50 + 1 + 10 * 50 = 551 keys.
        // Only the difference to the prize for the first 50 is still due.
        Assert.Equal(HuntRanking.FinalPrize(today, 551) - HuntRanking.FinalPrize(today, 50), PaidTomorrow());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheRulePagesNameTheServersNumbers(int language)
    {
        var texts = File.ReadAllText(Path.Combine(Sources.Root, $"content/chests/vokr/texts/vokr_text_{language}.txt"));
        long[] numbers = [HuntOdds.StakePerKey, HuntRanking.PoolPerKey, HuntRanking.PoolLimit, HuntRanking.ExtraPrize, HuntOdds.Gears[^1]];
        // The pattern refuses a number that is part of a longer one: 2,000 is not found in 12,000
        // or in 2,000,000.
        Assert.All(numbers, number => Assert.Matches($@"(?<![\d,]){Tools.GetMonyString(number, 1, false)}(?!,?\d)", texts));

        var page = File.ReadAllText(Path.Combine(Sources.Root, "content/chests/vokr/help/Vokr_RulePanel.xml"));
        // Share is in hundredths of a percent, so 40 is written as 0.4%. The shares must stand in
        // the page in the table's order.
        Assert.Contains(string.Join(',', HuntRanking.Prizes.Select(prize => FormattableString.Invariant($"{prize.Share / 100.0}%"))), page);
    }

    /// <summary>What the next day's visit pays, as its news tell. Then the clock goes back again.</summary>
    long PaidTomorrow()
    {
        var money = player.Money;
        now += HuntStage.Seconds;
        Visit();
        var paid = player.Money - money;
        // A payment must come with exactly one notice of the same amount, and without a payment
        // there must be none.
        Assert.Equal(paid > 0 ? [paid] : [], news.Where(item => item.iType > 0).Select(item => item.lWinMoney));
        now -= HuntStage.Seconds;
        Visit();
        return paid;
    }

    /// <summary>A new server that knows only what the house has kept.</summary>
    WaBaoActGameEnterNoticeDef Visit()
    {
        hunt = new TreasureHunt(new MemoryHouse(player), () => now);
        hunt.OnEnter(new KeyBar(), player);
        var board = hunt.EnterBoard();
        news = [.. board.OfType<VokrBullDataNotice>()];
        return (WaBaoActGameEnterNoticeDef)board[0];
    }

    WaBaoActGameStartNoticeDef Open(int chest, int gear) =>
        hunt.Open(XConvert.ToByte(new WaBaoActGameStartReqDef { iPos = chest, iBetIndex = gear }), random);
}
