/*
 * Plays the monster server through its messages and keeps its own books beside it. A Guest is one
 * visit, and guests share one PlayerData, so a new Guest on the same player is a re-entry that
 * must find the money and the open game again. The other tests script single boards, measure long
 * runs against the promised return, and compare the numbers in the rule texts with the odds.
 */
using Servers;
using Servers.Monsters;
using Servers.Slot;
using static PelmaRosk.YR_FactoryMessage;
using static PelmaRosk.YR_GameDefine;

namespace PelmaRosk.Tests;

public sealed class MonsterServerTests
{
    /// <summary>In percent, as the rule pages say it.</summary>
    const int PromisedReturn = 96;
    const int Unit = 200, Bet = Unit * MonsterOdds.UnitsPerBet;
    const long Start = 500_000_000;

    static readonly MonsterOdds odds = MonsterMachine.Odds;

    readonly PlayerData player = new() { Money = Start };

    sealed class Guest : ServerVisit<MonsterServer>
    {
        /// <summary>
        /// The entry notice is taken here, before a test can ask for a board.
        /// </summary>
        public Guest(PlayerData player, int seed) : base(new MonsterServer(new MemoryHouse(player)), player, seed) =>
            Entry = Heard<BaseInfoNoticeDef>(BASE_INFO_NOTICE_MSG);

        public BaseInfoNoticeDef Entry { get; }

        public GameInfoNoticeDef Board(int gameType)
        {
            var request = new GameStartReqDef { iGameType = gameType, iUnitBet = Unit, iBetNum = 1, iLineNum = MonsterOdds.UnitsPerBet };
            return Ask<GameInfoNoticeDef>(GAME_START_REQ_MSG, request, GAME_INFO_NOTICE_MSG);
        }
    }

    /// <summary>
    /// A cell leaves the board if it is flagged as part of a win or listed among the free fill
    /// items. The survivor check and GoesOn both rest on this.
    /// </summary>
    static bool Removes(GameInfoNoticeDef board, int cell) => board.iPosFlags[cell] == 1 || board.iFreeFillItems.Contains(cell);
    /// <summary>
    /// The next board refills this one if some cell was removed and no jackpot was paid. The
    /// pattern also fails on null, so the first step of a run counts as a new spin.
    /// </summary>
    static bool GoesOn(GameInfoNoticeDef board) =>
        board is { lJPValue: 0 } && Enumerable.Range(0, CellCount).Any(cell => Removes(board, cell));

    [Fact]
    public void BoardsFollowFromEachOtherAndTheLedgerAgreesThroughAnyReEntry()
    {
        var (chance, guest) = (new Random(3), new Guest(player, 1));
        var (money, jackpotBase, bosses) = (Start, 0L, 0);
        GameInfoNoticeDef last = null;
        // One step is one board. What is expected of it is worked out from the last board before
        // the request is sent, because the new board replaces it at the end of the step.
        for (var step = 0; step < 12_000; step++)
        {
            if (last != null && chance.Next(25) == 0)
            {
                // The step serves as seed, so a re-entry goes on with other random numbers but
                // repeats exactly from run to run.
                guest = new Guest(player, step);
                AssertEntry(guest.Entry, last, jackpotBase);
            }
            var (isOpen, isFree) = (GoesOn(last), last?.iFreeTimes > 0);
            var board = guest.Board(isFree ? SpinRequest.Free : SpinRequest.Paid);
            Assert.True(NoticeChecks.IsPlayable(board));
            Assert.Equal(isOpen ? Refill : NewSpin, board.iFill);
            if (isOpen)
                AssertSurvivorsSank(last, board);

            // The share of this board is added before the check, because the board that fells the
            // boss pays it out as well.
            jackpotBase += board.lBonusBaseValue;
            Assert.Equal(board.iMonsterHps[BossIndex] == 0 ? jackpotBase * board.lBonusMul : 0, board.lJPValue);
            if (board.lJPValue > 0)
            {
                // The counter is raised first: after the first boss the notice already names group
                // 1, and the index returns to 0 after the last group.
                Assert.Equal(++bosses % GroupCount, board.iMonstersIndex);
                jackpotBase = 0;
            }
            // Only a new paid spin costs the bet. Refills and free games cost nothing.
            money += board.lTotalWin + board.lJPValue - (isOpen || isFree ? 0 : Bet);
            Assert.Equal(money, player.Money);
            last = board;
        }
        // Without enough fallen bosses, the jackpot and group checks above would hardly have been
        // used.
        Assert.True(bosses > 40);
    }

    /// <summary>The clusters of these boards, by the prizes in the rule text; in twentieths of the total bet.</summary>
    [Theory]
    [InlineData("win", 5)]
    [InlineData("colours", 5 + 4 + 2 + 2 + 2)]
    [InlineData("bombs", 20 + 2)]
    [InlineData("hero-3", 5 + 5 + 12 + 5)]
    [InlineData("hero-7", 2 + 2 + 4 + 2)]
    [InlineData("super-win", 400 + 300 + 400)]
    public void ClustersPayWhatTheRuleTextSays(string script, int prize)
    {
        var guest = new Guest(player, 1);
        // Next puts a named board in line for the coming request, so the win is known beforehand.
        guest.Server.Next(script);
        Assert.Equal(prize * Bet / 20, guest.Board(SpinRequest.Paid).lTotalWin);
    }

    /// <summary>Nine clusters of four clear the board, and the next one has four blue ones.</summary>
    [Fact]
    public void AFreeGamesSecondBoardPaysDouble()
    {
        var guest = new Guest(player, 1);
        guest.Server.Next("win+scatters");
        guest.Server.Next("cascade");
        // The paid series is played until it grants free games, which leaves the cascade board for
        // the first free request.
        while (guest.Board(SpinRequest.Paid).iFreeTimes == 0) { }
        var wins = ((int[])[1, 2]).Select(_ => guest.Board(SpinRequest.Free).lTotalWin);
        // The nine clusters pay 20 + 16 + 2 = 38 twentieths of the bet. The single cluster of the
        // second board is worth 2 and is paid twice.
        Assert.Equal([(4 * 5 + 4 * 4 + 2) * Bet / 20, 2 * 2 * Bet / 20], wins);
    }

    static void AssertEntry(BaseInfoNoticeDef entry, GameInfoNoticeDef last, long jackpotBase)
    {
        Assert.True(NoticeChecks.IsPlayable(entry));
        Assert.Equal((last.iFreeTimes, last.iMonstersIndex), (entry.baseInfoBase.iFreeTimes, entry.iMonstersIndex));
        Assert.Equal(jackpotBase, entry.lBonusBaseValue);
        // The board that fells the boss still shows it with no hit points, while a player who
        // enters afterwards meets monsters at full strength.
        Assert.Equal(last.lJPValue > 0 ? odds.MonsterHps : last.iMonsterHps, entry.iMonsterHps);
        // A board is shown again only while its cascade is open. Otherwise the player enters to
        // empty cells.
        Assert.Equal(GoesOn(last) ? last.iResults : Enumerable.Repeat(EmptyCell, CellCount), entry.iResults);
    }

    /// <summary>The client keeps the icons that were not removed, and only fills the top of each column from the notice.</summary>
    static void AssertSurvivorsSank(GameInfoNoticeDef before, GameInfoNoticeDef after)
    {
        for (var top = 0; top < CellCount; top += Rows)
        {
            // Survivors keep their order and end at the bottom of the column. In a column of six
            // with two cells removed, the four left over are compared with the lower four of the
            // next board.
            int[] survivors = [.. Enumerable.Range(top, Rows).Where(cell => !Removes(before, cell)).Select(cell => before.iResults[cell])];
            Assert.Equal(survivors, after.iResults[(top + Rows - survivors.Length)..(top + Rows)]);
        }
    }

    [Fact]
    public void TheGameIsWorthPlaying()
    {
        var tally = LongRun.Play(() => new MonsterMachine(), SlotReturn.Spins);
        SlotReturn.IsAsWritten(tally, "monsters/pmqo/texts/yr_game_text", "clustersRule");
        Assert.True(tally.Hits.Of(tally.Spins) > 0.25);
        Assert.InRange(tally.Spins / tally.Features[SlotMachine.FreeGames], 80, 120);
        Assert.InRange(tally.Spins / tally.Features[MonsterMachine.BossFalls], 90, 120);
        // The cast makes this a fractional share that can be held against 0.9.
        Assert.InRange((double)tally.Features[MonsterMachine.LargeJackpots] / tally.Features[MonsterMachine.BossFalls], 0.9, 1);
    }

    [Fact]
    public void NoTimingOfTheBetPaysOff()
    {
        var (raised, error) = BetTiming.Play(fights: 40_000);
        // The error is bounded as well, since a rough estimate would make the limit below mean
        // little.
        Assert.InRange(error, 0, 0.003);
        Assert.InRange(raised + new HuntLongRun(300_000).Share, 0, 0.98);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void TheRuleTextsNameTheServersNumbers(int language)
    {
        const int BlockSide = 2;
        // The index is the number of scatters, so this is the smallest number that wins free
        // games.
        var toWin = Array.FindIndex(odds.FreeGames, games => games > 0);
        var toAdd = odds.MoreFreeGames.Length - 1;
        Assert.Equal([odds.SizeBands[0], PromisedReturn], Text("clustersRule"));
        Assert.Equal([odds.Fight.HeroLink, odds.Fight.HeroSize], Text("battleRule"));
        // The text must hold pairs of scatters and games in rising order. For games of 0, 0, 0, 8,
        // 10 the numbers expected are 3, 8, 4, 10.
        Assert.Equal(odds.FreeGames.Index().Skip(toWin).SelectMany(row => new double[] { row.Index, row.Item }), Text("freeTable"));
        Assert.Equal([1, 1, odds.HighestMultiplier, BlockSide, BlockSide, toAdd, odds.MoreFreeGames[toAdd]], Text("freeRule"));

        double[] Text(string key) => Written.InText($"monsters/pmqo/texts/yr_game_text_{language}.txt", key);
    }
}
