/*
 * Plays against a candy server in memory through Guest and checks its answers against a ledger and
 * pay table kept here. A test builds a guest on the shared house, asks for boards or plays named
 * scripts, and reads the outcome from notices, the player's money or the kept game. The static
 * helpers work out from one board what the following board or a re-entry must show. Player and
 * house belong to the test instance, and xUnit creates a new instance for each test case, so no
 * case sees another's money or kept game.
 */
using Game_Logic.Zestorine.Msg;
using MobrixCommon.Util;
using ProjectBase.Common.Net.Msg;
using Servers;
using Servers.Candy;
using Servers.Slot;
using Slot_Base;

namespace Candy.Tests;

/// <summary>The candy server, and through it what all slot and cascade servers share.</summary>
public sealed class CandyServerTests
{
    /// <summary>
    /// The values sent as game type. The long run also relies on Free being 1, since it adds up the
    /// types to count its free boards.
    /// </summary>
    const int Main = 0, Free = 1;
    const long Start = 50_000_000;

    /// <summary>By symbol from 3 on, and by count from 1 on; in unit bets.</summary>
    static readonly int[][] pays =
        [.. Enumerable.Range(3, 9).Select(symbol => Written.InRow("candy/zq/zq_game_rule.txt", $"ITEM_PRIZES_{symbol}"))];

    readonly PlayerData player = new() { Money = Start };
    /// <summary>
    /// Outlives a Guest: a second Guest on this house must find the balance and the open game that
    /// the first one left.
    /// </summary>
    readonly MemoryHouse house;

    public CandyServerTests() => house = new MemoryHouse(player);

    /// <summary>
    /// Requests 8000 boards from fixed seeds and derives each expected type, round, win and balance
    /// from the notice before. About one request in 40 comes from a new guest on the same house,
    /// which must go on where the old one stopped.
    /// </summary>
    [Fact]
    public void BoardsFollowEachOtherAndTheLedgerFollowsTheBoardsThroughAnyReEntry()
    {
        var chance = new Random(7);
        var guest = new Guest(house);
        var last = new GameInfoNoticeDef();
        var (money, freeBoards) = (Start, 0);
        for (var request = 0; request < 8000; request++)
        {
            if (chance.Next(40) == 0)
                AssertEntry((guest = new Guest(house, request)).Entry, last);
            // A board that won leaves its spin open, so the next request repeats its type and must
            // bring the next round number. Only after a board without a win does an owed free game
            // decide the type.
            var isOpen = last.lRoundWin > 0;
            var type = isOpen ? last.iGameType : last.iFreeTimes > 0 ? Free : Main;
            var board = guest.Ask(type);

            Assert.Equal((type, isOpen ? last.iRoundNum + 1 : 0), (board.iGameType, board.iRoundNum));
            // Eight of symbol 3 read pays[0][7]; that prize times the unit bet of 100 is the
            // symbol's win, and the wins of all symbols add up to the round's.
            Assert.Equal(Guest.Unit * WinningSymbols(board).Sum(won => pays[won - 3][board.szResult.Count(id => id == won) - 1]), board.lRoundWin);
            Assert.Equal((isOpen ? last.lSpinWin : 0) + board.lRoundWin, board.lSpinWin);
            // The bet of 2000 leaves the ledger only with the first board of a paid spin; later
            // boards and free games cost nothing.
            if (isOpen)
                AssertSurvivorsSank(last, board);
            else if (type == Main)
                money -= Guest.Bet;

            // The money as the client counts it: without multiplier in a paid spin, and in free games by the growth of the series' total.
            var paid =
                board.lRoundWin > 0 ? 0 : board.lSpinWin * (type == Free ? Math.Max(1, board.szPosItems.Sum()) : 1) + board.lScatterWin;
            // A board that won books nothing yet; the spin's sum is paid with its last board. A
            // free spin that won 300 and ends with multipliers 2 and 5 pays 300 * 7 = 2100 plus
            // the scatter win. Without multipliers Math.Max keeps the factor at 1.
            Assert.Equal(type == Free ? last.lFreeTotalWin + paid : 0, board.lFreeTotalWin);
            money += paid;
            Assert.Equal(money, player.Money);
            // The player is held to this game exactly while a cascade is open or free games are
            // owed.
            Assert.Equal(board.lRoundWin > 0 || board.iFreeTimes > 0, player.HeldGames.ContainsKey(89));
            freeBoards += type;
            last = board;
        }
        // With too few free boards the free branches above would pass almost unchecked.
        Assert.True(freeBoards > 300, "The run must pass through free games");
    }

    /// <summary>
    /// Each row breaks one condition of a valid request. 1999 is one short of the bet 100 * 1 * 20.
    /// After the refusal the money must be the row's own and the experience still the initial 1.
    /// </summary>
    [Theory]
    [InlineData(Main, 101, 1, 20, Start)]       // no bet of the table
    [InlineData(Main, -100, 1, 20, Start)]
    [InlineData(Main, 100, 2, 20, Start)]
    [InlineData(Main, 100, 1, 1, Start)]
    [InlineData(Main, 5000, 1, 20, Start)]      // opens at level 2
    [InlineData(Main, 100, 1, 20, 1999)]
    [InlineData(Free, 100, 1, 20, Start)]       // no free game is owed
    public void ARequestOutOfOrderSendsThePlayerAwayAndBooksNothing(int type, int unit, int count, int lines, long money)
    {
        player.Money = money;
        var guest = new Guest(house);
        Assert.Null(guest.Ask(type, unit, count, lines));
        Assert.True(guest.WasKickedOut);
        Assert.Equal((money, 1f), (player.Money, player.Experience));
    }

    [Fact]
    public void FreeGamesArePlayedAtTheBetThatWonThem()
    {
        var guest = new Guest(house);
        // Spin plays down to the last board, so the free games are owed when Ask follows. That
        // request names a unit of 2000, yet four scatters must pay 60 * 100 = 6000, from the unit
        // that won the series.
        guest.Spin(Main, "free-games");
        guest.Server.Next("scatters-4");
        Assert.Equal(60 * Guest.Unit, guest.Ask(Free, unit: 2000).lScatterWin);
    }

    [Fact]
    public void ALevelOpensItsBet()
    {
        var guest = new Guest(house);
        guest.Server.Next("level-up");
        // The gain is added to the initial experience of 1 and cut to a whole number, so a gain
        // from 1 to just below 2 reads as level 2. The unit of 5000, refused at level 1 above,
        // must then be accepted.
        Assert.Equal(2, (int)(1 + guest.Spin(Main, "lose").fAddExp));
        Assert.NotNull(guest.Ask(Main, unit: 5000));
    }

    [Fact]
    public void TheSecondSocketHearsOnlyOfTheJackpotAndOfOthersWins()
    {
        var server = new Guest(house).Server;
        var listener = new Listener { IsSecond = true };
        server.Receive(listener, FactoryMessage.AUTHEN_REQ_MSG,
            XConvert.ToByte(new AuthenReqDef { iUserID = player.UserId, szUserToken = "" }));
        // Moving the server's own clock before the tick brings the news without real waiting.
        server.Clock.Advance(120);
        server.Tick();
        Assert.Equal([0xE002, 0xE002, 0xFF30], listener.Heard.Select(message => message.Type));
        var news = XConvert.ToObject<CommBullMsgDef>(listener.Heard[^1].Body);
        Assert.Equal(3, news.cOtherType);
        // Three fields parted by ^&*: one that has !@ after its first characters, an amount in
        // digits and commas, and a last one that is not empty.
        Assert.Matches(@"^[^@]+!@.+\^&\*[\d,]+\^&\*.+$", news.szBullContent);
    }

    [Fact]
    public void ScriptsBringWhatTheyName()
    {
        var guest = new Guest(house);
        // Rounds count from 0, so number 4 is the fifth board: four wins and the board that ends
        // the chain.
        Assert.Equal(4, guest.Spin(Main, "chain-4").iRoundNum);
        // The division drops the remainder, so a win of 24.9 bets counts as 24 and the three
        // ranges join without a gap.
        Assert.InRange(guest.Spin(Main, "big-win").lSpinWin / Guest.Bet, 10, 24);
        Assert.InRange(guest.Spin(Main, "mega-win").lSpinWin / Guest.Bet, 25, 49);
        Assert.InRange(guest.Spin(Main, "super-win").lSpinWin / Guest.Bet, 50, 1000);
        Assert.Equal(0, guest.Spin(Main, "scatters-3").iFreeTimes);
        Assert.Equal(10, guest.Spin(Main, "free-games").iFreeTimes);
        var board = guest.Spin(Free, "orb-100+orb-2+scatters-3");
        // The multipliers add up to 100 + 2. Of the ten games owed from the spin before, one is
        // played and five are added: 10 - 1 + 5 = 14 left, 15 in total.
        Assert.Equal((102, 14, 15), (board.iSpinMultiple, board.iFreeTimes, board.iFreeTotalRound));
        Assert.False(guest.Server.Machine.QueueScript("orb-100+jackpot"));
    }

    [Theory]
    [InlineData("{ cut")]
    [InlineData("null")]
    [InlineData("""{"BetIndex":99,"FreeLeft":5,"FreeTotal":5}""")]
    [InlineData("""{"RoundWin":5,"SpinWin":5,"Board":{"Symbols":[3,3]}}""")]
    public void ADamagedKeptGameIsDropped(string kept)
    {
        // Must be in place before the guest is made, because its constructor already enters the
        // game. The rows are broken JSON, a JSON null, a bet index of 99 and a board of only two
        // cells.
        player.Games["89"] = kept;
        var guest = new Guest(house);
        Assert.Equal((0, 0L), (guest.Entry.baseInfo.iFreeTimes, guest.Entry.lSpinWin));
        Assert.Equal(0, guest.Ask(Main).iRoundNum);
    }

    [Fact]
    public void TheHuntsNextStagesBeginWhileTheMachineSleeps()
    {
        var guest = new Guest(house);
        var issue = Issue();
        Time.MachineClock = () => DateTime.UtcNow.AddDays(3);
        guest.Server.Tick();
        // The clock is static, so it goes back to the present before the assertion, which may
        // throw.
        Time.MachineClock = () => DateTime.UtcNow;
        Assert.Equal(issue + 1, Issue());

        int Issue() =>
            guest.Heard<SlotActBaseInfoNotice>(Slot_Active_GameMsg.SLOT_ACT_BASE_INFO_NOTICE).msgActHeadInfo.iActivityNumber;
    }

    [Fact]
    public void TheGameIsWorthPlaying()
    {
        var tally = LongRun.Play(() => new CandyServer(house).Machine, SlotReturn.Spins);
        SlotReturn.IsAsWritten(tally, "candy/zq/texts/zq_game_text", "return");
        Assert.InRange(tally.Hits.Of(tally.Spins), 0.25, 0.5);
        Assert.InRange(tally.Spins / tally.Features[SlotMachine.FreeGames], 80, 120);
        // The shares by source must add up to the whole return, so no win may be missing from them
        // or counted twice.
        Assert.Equal(tally.Return.Of(tally.Spins), tally.Shares.Values.Sum(share => share.Of(tally.Spins)), 1e-6);
    }

    sealed class Listener : Client
    {
        public readonly List<(int Type, byte[] Body)> Heard = [];

        public override void Send(int type, byte[] message) => Heard.Add((type, message));
        public override void Close() { }
    }

    /// <summary>
    /// A symbol wins by count alone, from 8 of the 30 cells on, wherever they lie; symbols 0 to 2
    /// are left out.
    /// </summary>
    static List<int> WinningSymbols(GameInfoNoticeDef board) =>
        [.. board.szResult.Where(symbol => symbol > 2).CountBy(symbol => symbol).Where(kind => kind.Value >= 8).Select(kind => kind.Key)];

    /// <summary>
    /// Chunks of five are columns, with the lowest cell last. If a column A B A C D loses A, then B
    /// C D must fill its last three cells in that order. Symbol and multiplier are compared as a
    /// pair, so an orb must keep its value while it sinks.
    /// </summary>
    static void AssertSurvivorsSank(GameInfoNoticeDef before, GameInfoNoticeDef after)
    {
        var gone = WinningSymbols(before);
        foreach (var (old, now) in before.szResult.Zip(before.szPosItems).Chunk(5).Zip(after.szResult.Zip(after.szPosItems).Chunk(5)))
        {
            var survivors = old.Where(cell => !gone.Contains(cell.First)).ToArray();
            Assert.Equal(survivors, now[^survivors.Length..]);
        }
    }

    static void AssertEntry(BaseInfoNoticeDef entry, GameInfoNoticeDef last)
    {
        var isOpen = last.lRoundWin > 0;
        // An open free spin is already taken off iFreeTimes but must be reported as still to play:
        // with the last one open, the notice says 0 and the entry 1. Once nothing is left, the
        // entry must show a plain main game with zero totals.
        var left = last.iFreeTimes + (isOpen && last.iGameType == Free ? 1 : 0);
        var series = left > 0 ? (Free, left, last.iFreeTotalRound, last.lFreeTotalWin) : (Main, 0, 0, 0);
        var info = entry.baseInfo;
        Assert.Equal(series, (info.iGameType, info.iFreeTimes, info.iFreeTotalRound, info.iFreeTotalWin));
        Assert.Equal(isOpen ? last.lSpinWin : 0, entry.lSpinWin);
        if (isOpen)
            Assert.Equal(last.szResult, entry.szResult);
    }
}
