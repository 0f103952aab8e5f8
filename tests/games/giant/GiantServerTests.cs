/*
 * Plays the giant's server through its messages and compares each board with the client's own
 * rules and with a ledger that the test keeps. A Guest is one visit: building another on the same
 * player is a re-entry, which must bring back free spins, bag and marks. Other tests check that
 * requests out of turn get no answer, and that a long run pays what the rule pages promise
 * whichever bag is chosen.
 */
using Servers;
using Servers.Giant;
using Servers.Slot;
using static Giant.KD_FactoryMessage;
using static Giant.KD_GameDefine;
using static ProjectBase.Game.SCommon.Msg.SlotGameMessages;

namespace Giant.Tests;

public sealed class GiantServerTests
{
    /// <summary>The return in percent, as the rule pages say it.</summary>
    public const int PromisedReturn = 96;

    const int Unit = 200, Lines = 20, Bet = Unit * Lines;
    const long Start = 500_000_000;

    readonly PlayerData player = new() { Money = Start };

    sealed class Guest : ServerVisit<GiantServer>
    {
        public Guest(PlayerData player, int seed) : base(new GiantServer(new MemoryHouse(player)), player, seed) =>
            Entry = Heard<BaseInfoNoticeDef>(BASE_INFO_NOTICE_MSG);

        public BaseInfoNoticeDef Entry { get; }

        public GameInfoNoticeDef Spin(int gameType, string script = null, int unit = Unit)
        {
            Script(script);
            var request = new GameStartReq { iGameType = gameType, iUnitBet = unit, iBetNum = 1, iLineNum = Lines };
            return Ask<GameInfoNoticeDef>(GAME_START_REQ_MSG, request, GAME_INFO_NOTICE_MSG);
        }

        public SelectFreeGameNoticeDef Choose(int bag) =>
            Ask<SelectFreeGameNoticeDef>(SELECT_FREEGAME_REQ_MSG, new SelectFreeGameReqDef { iFreeGameType = bag },
                SELECT_FREEGAME_NOTICE_MSG);
    }

    [Fact]
    public void TheBagsWorkAsTheClientShowsThemAndTheLedgerAgreesThroughAnyReEntry()
    {
        var rule = RuleText.Load<KD_GameRule>(typeof(GiantServer));
        var (chance, guest) = (new Random(3), new Guest(player, 1));
        // These are the expectations for the next board: free spins left, the bag that must still
        // be there, and the marks it holds.
        var (money, freeLeft, staying, held, choices) = (Start, 0, NoBag, new int[CellCount], 0);
        for (var spin = 0; spin < 8000; spin++)
        {
            if (chance.Next(20) == 0)
            {
                guest = new Guest(player, spin);
                // The entry notice is expected to carry zero when no bag stays, hence Math.Max.
                Assert.Equal((freeLeft, Math.Max(0, staying)), (guest.Entry.baseInfo.iFreeTimes, guest.Entry.iSpecialBagType));
                Assert.Equal(held, guest.Entry.szPosItems);
            }
            var isFree = freeLeft > 0;
            var board = guest.Spin(isFree ? FreeGame : MainGame);
            var bag = IsBag(board.szResult[BagCell]) ? board.szResult[BagCell] : NoBag;
            Assert.True(staying == NoBag || bag == staying);
            // A bag that has just landed starts from an unmarked board. Only a staying bag goes on
            // from the held marks.
            AssertMarks(board, bag, staying == NoBag ? new int[CellCount] : held);

            var lines = rule.Evaluate(board.szResult, board.iGameType, board.szPosItems);
            // The rule gives the prize for a unit of one, so it is multiplied by the unit bet.
            Assert.Equal(lines.lItemPrize * Unit, board.lAllWin);
            Assert.Equal(lines.iScatterCount >= 3, board.iFreeGameNum > 0);
            Assert.Equal(money += board.lAllWin - (isFree ? 0 : Bet), player.Money);
            Assert.Equal(isFree ? freeLeft - 1 + board.iFreeGameNum : 0, board.iFreeTimes);

            (freeLeft, held) = (board.iFreeTimes, board.szPosItems);
            // A bag stays as long as free spins are left. In the main game it stays for one more
            // spin at most, and only if it carries wilds, because a bag that was already staying
            // does not qualify again.
            staying = freeLeft > 0 || (!isFree && CarriesWilds(bag) && staying == NoBag) ? bag : NoBag;
            if (board.iFreeGameNum != TypeNotChosen)
                continue;
            Assert.Equal(NoBag, bag);
            // Coming back between the award and the choice must leave the choice open.
            guest = new Guest(player, spin);
            Assert.Equal(TypeNotChosen, guest.Entry.iFreeGameNum);
            // The choices go round the four ids from Shrimp upwards, and the fifth begins with
            // Shrimp again.
            staying = Shrimp + choices++ % 4;
            (freeLeft, held) = (guest.Choose(staying).iFreeTimes, new int[CellCount]);
        }
        Assert.True(choices > 40, "The run must pass through free games");
    }

    [Fact]
    public void NothingIsPlayedOutOfTurn()
    {
        Assert.Null(new Guest(player, 1).Choose(Salt));

        new Guest(player, 1).Spin(MainGame, "salt");
        // After the spin with the salt bag a unit of 500 is refused, while 100 is played.
        Assert.Null(new Guest(player, 1).Spin(MainGame, unit: 500));
        Assert.NotNull(new Guest(player, 1).Spin(MainGame, unit: 100));

        new Guest(player, 1).Spin(MainGame, "free-games");
        // While a choice is open, neither a main spin nor an icon that is no bag is accepted. The
        // valid choice brings 12 spins and closes the matter, so a second one is refused.
        Assert.Null(new Guest(player, 1).Spin(MainGame));
        Assert.Null(new Guest(player, 1).Choose((int)IconId.Girl));
        Assert.Equal(12, new Guest(player, 1).Choose(Salt).iFreeTimes);
        Assert.Null(new Guest(player, 1).Choose(Seed));
    }

    [Fact]
    public void TheGameIsWorthPlayingWhicheverBagIsChosen()
    {
        var tally = LongRun.Play(() => new GiantMachine(), SlotReturn.Spins);
        SlotReturn.IsAsWritten(tally, "giant/kelvadra/texts/kd_game_text", "waysRule");
        Assert.InRange(tally.Hits.Of(tally.Spins), 0.25, 0.5);
        Assert.InRange(tally.Spins / tally.Features[SlotMachine.FreeGames], 80, 120);
        // Each bag has its own share of the return. The best may be worth at most a tenth more
        // than the worst.
        var kinds =
            tally.Shares.Where(share => share.Key.EndsWith(SlotMachine.FreeGames)).Select(share => share.Value.Of(tally.Spins)).ToList();
        Assert.Equal(4, kinds.Count);
        Assert.InRange(kinds.Max() / kinds.Min(), 1, 1.1);
    }

    /// <summary>
    /// Checks the marked cells. The client only gets the result, and shows what the bag would do with the visible wilds.
    /// </summary>
    static void AssertMarks(GameInfoNoticeDef board, int bag, int[] before)
    {
        var wilds = Array.FindAll(WindowCells, cell => board.szResult[cell] == Wild);
        foreach (var cell in BoardCells)
        {
            var mark = board.szPosItems[cell];
            // Dividing a cell by Rows gives its column and the remainder its row. Needle fills the
            // column of a visible wild, Seed keeps earlier marks, and Salt moves them one row on,
            // so a mark from row 3 is expected in row 2.
            var isWild = wilds.Contains(cell) || bag switch
            {
                Shrimp => wilds.Length > 0 && mark > 0,
                Needle => cell != BagCell && wilds.Any(wild => wild / Rows == cell / Rows),
                Seed => before[cell] > 0,
                Salt => cell % Rows is 1 or 2 && before[cell + 1] > 0,
                _ => false,
            };
            // A wild cell is marked 1, or 1 to 3 with Shrimp, and a cell that is not wild must
            // have no mark.
            Assert.InRange(mark, isWild ? 1 : 0, !isWild ? 0 : bag == Shrimp ? 3 : 1);
            Assert.False(isWild && board.szResult[cell] == Scatter);
        }
    }
}
