using Servers;
using Servers.Slot;
using Servers.Wolf;
using static ProjectBase.Game.SCommon.Msg.SlotGameMessages;
using static Wolf.DVNL_GameDefine;

namespace Wolf.Tests;

public sealed class WolfServerTests
{
    const int Unit = 100, Lines = 20, Bet = Unit * Lines;
    const long Start = 500_000_000;

    readonly PlayerData player = new() { Money = Start };

    sealed class Guest : ServerVisit<WolfServer>
    {
        public Guest(PlayerData player, int seed) : base(new WolfServer(new MemoryHouse(player)), player, seed) =>
            Entry = Heard<BaseInfoNoticeDef>(BASE_INFO_NOTICE_MSG);

        public BaseInfoNoticeDef Entry { get; }

        public GameInfoNoticeDef Spin(int gameType, string script = null, int unit = Unit)
        {
            Script(script);
            var request = new GameStartReq { iGameType = gameType, iUnitBet = unit, iBetNum = 1, iLineNum = Lines };
            return Ask<GameInfoNoticeDef>(GAME_START_REQ_MSG, request, GAME_INFO_NOTICE_MSG);
        }
    }

    [Fact]
    public void WhatTheClientWouldShowIsWhatTheLedgerGetsThroughAnyReEntry()
    {
        var rule = RuleText.Load<DVNL_GameRule>(typeof(WolfServer));
        var (chance, guest, last) = (new Random(3), new Guest(player, 1), new GameInfoNoticeDef());
        var (money, shownBonus, seriesEnded) = (Start, 0L, 0);
        for (var spin = 0; spin < 8000; spin++)
        {
            if (chance.Next(30) == 0)
                AssertResumes((guest = new Guest(player, spin)).Entry, last);
            var isFree = last.iFreeTimes > 0;
            var board = guest.Spin(isFree ? FreeGame : MainGame);
            var isLast = isFree && board.iFreeTimes == 0;

            var lines = rule.Evaluate(board.szResult, board.iGameType, board.szPosItems);
            Assert.Equal(lines.szPosFlags, board.szPosFlags);
            AssertScattersRaise(isFree ? last.szGridLevel : new int[CellCount], board);
            shownBonus = (isFree ? shownBonus : 0) + board.szGridSpecial.Sum() * SpecialCellBets * Bet + Houses(board, guest.Entry);
            Assert.Equal(shownBonus, board.lBonusWin);
            Assert.Equal(lines.lItemPrize * Unit + (isLast ? shownBonus : 0), board.lAllWin);
            Assert.Equal(isFree ? last.lFreeTotalWin + board.lAllWin : 0, board.lFreeTotalWin);
            Assert.Equal(isLast ? board.szGridLevel.Count(level => level > 0) : 0, board.szGridMultiple.Count(multiple => multiple > 0));

            money += board.lAllWin - (isFree ? 0 : Bet);
            Assert.Equal(money, player.Money);
            seriesEnded += isLast ? 1 : 0;
            last = board;
        }
        Assert.True(seriesEnded > 40, "The run must pass through free games");
    }

    [Fact]
    public void AGrandIsPaidFromTheTableOfTheEntry()
    {
        var guest = new Guest(player, 1);
        guest.Spin(MainGame, "unmarked-free-games");
        var board = guest.Spin(FreeGame, "last-spin grand mini");
        Assert.Equal((2520L * Bet, 20L * Bet), (board.lBonusWin, board.szGridMoney.Sum()));
        Assert.Equal(board.lBonusWin, Houses(board, guest.Entry));
    }

    [Fact]
    public void TheLastCoinsCanBeStakedAndTheNextVisitBeginsWithABetThatTheMoneyAllows()
    {
        const int Dear = 500;
        player.Money = Dear * Lines;
        new Guest(player, 1).Spin(MainGame, "no-win", Dear);
        Assert.Equal(0, player.Money);
        player.Money = Bet;
        Assert.Equal(Unit, new Guest(player, 1).Entry.baseInfo.iUnitBet);
    }

    [Fact]
    public void TheGameIsWorthPlaying()
    {
        var tally = LongRun.Play(() => new WolfMachine(), SlotReturn.Spins);
        SlotReturn.IsAsWritten(tally, "wolf/dvnl/texts/dvnl_game_text", "jackpotNote");
        Assert.InRange(tally.Hits.Of(tally.Spins), 0.25, 0.5);
        Assert.InRange(tally.Spins / tally.Features[SlotMachine.FreeGames], 80, 120);
    }

    static long Houses(GameInfoNoticeDef board, BaseInfoNoticeDef entry) =>
        board.szGridMoney.Sum() + (board.szGridMultiple.Max() switch
        {
            (int)DVNL_JPValue.GRAND => entry.lBonusGrandInitValue[0],
            (int)DVNL_JPValue.MAJOR => entry.lBonusMajorInitValue[0],
            _ => 0,
        });

    static void AssertScattersRaise(int[] before, GameInfoNoticeDef board)
    {
        var marks = board.iGameType == FreeGame || board.iFreeTimes > 0;
        var raised = before.Select((level, cell) => marks && board.szResult[cell] == Scatter ? level + 1 : level).ToList();
        Assert.Equal(raised.Select(level => Math.Min(level, Brick)), board.szGridLevel);
        Assert.Equal(raised.Select(level => level > Brick ? 1 : 0), board.szGridSpecial);
    }

    static void AssertResumes(BaseInfoNoticeDef entry, GameInfoNoticeDef last)
    {
        var open = last.iFreeTimes > 0 ? last : new GameInfoNoticeDef();
        var info = entry.baseInfo;
        Assert.Equal((open.iFreeTimes, open.iFreeTotalRound), (info.iFreeTimes, info.iFreeTotalRound));
        Assert.Equal((open.lFreeTotalWin, open.lBonusWin), (info.iFreeTotalWin, entry.lBonusWin));
        Assert.Equal(open.szGridLevel, entry.szGridLevel);
    }
}
