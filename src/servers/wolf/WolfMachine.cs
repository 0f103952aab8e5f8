using Servers.Slot;
using Wolf;
using static Wolf.DVNL_GameDefine;

namespace Servers.Wolf;

/// <summary>
/// Six scatters win free spins and mark their cells with straw. In free spins every scatter raises its cell, to wood and then brick,
/// and on brick it pays. After the last spin a house stands on each marked cell, with a prize under it.
/// </summary>
public sealed class WolfMachine() : SlotMachine<WolfState>(new BetTable(WolfOdds.Lines))
{
    readonly DVNL_GameRule rule = RuleText.Load<DVNL_GameRule>(typeof(WolfMachine));

    public WolfBoard Board { get; } = new();

    protected override bool IsScript(string script) => WolfScript.Parse(script) != null;

    protected override void Spin(string? script)
    {
        var wanted = script == null ? null : WolfScript.Parse(script);
        var isFree = State.GameType == FreeGame;
        if (!isFree)
        {
            Array.Clear(State.Levels);
            State.BonusWin = 0;
        }
        DrawBoard(wanted);
        Board.Win = Board.Lines.lItemPrize * UnitBet;
        Pay(Board.Win);

        var winsSpins = Board.Lines.iScatterCount >= ScattersNeeded(State.GameType);
        if (winsSpins)
            AwardFreeGames(isFree ? WolfOdds.MoreFreeSpins : WolfOdds.FreeSpins);
        if (isFree || (winsSpins && wanted?.LeavesNoMarks != true))
            RaiseCells();
        if (isFree && wanted?.Houses != null)
            EndSeriesWith(wanted.Houses);
        if (isFree && State.FreeLeft == 0)
            PayHouses(isScripted: wanted != null);
    }

    void DrawBoard(WolfScript? wanted)
    {
        do
        {
            Board.Draw(State.GameType, Random);
            wanted?.PlaceScatters(Board, State, Random);
            Board.Evaluate(rule, State.GameType);
        }
        while (wanted != null && !wanted.Accepts(Board.Lines));
    }

    void RaiseCells()
    {
        for (var cell = 0; cell < CellCount; cell++)
        {
            if (Board.Symbols[cell] != Scatter)
                continue;
            if (State.Levels[cell] < Brick)
            {
                State.Levels[cell]++;
                continue;
            }
            Board.Specials[cell] = 1;
            State.BonusWin += SpecialCellBets * TotalBet;
        }
    }

    /// <summary>Ends the free games with these houses. Each one is placed on the highest cell whose level is not above its own.</summary>
    void EndSeriesWith((int Level, int Prize)[] houses)
    {
        DropFreeGamesLeft();
        var cells = Enumerable.Range(0, CellCount).OrderByDescending(cell => State.Levels[cell]).ThenBy(_ => Random.Next()).ToList();
        foreach (var (level, prize) in houses)
        {
            var place = cells.FindIndex(cell => State.Levels[cell] <= level);
            if (place < 0)
                continue;
            State.Levels[cells[place]] = level;
            Board.Prizes[cells[place]] = prize;
            cells.RemoveAt(place);
        }
    }

    void PayHouses(bool isScripted)
    {
        Pay(State.BonusWin, "special cells");
        for (var cell = 0; cell < CellCount; cell++)
        {
            if (State.Levels[cell] == 0)
                continue;
            if (Board.Prizes[cell] == 0)
                Board.Prizes[cell] = DrawPrize(State.Levels[cell], isScripted);
            PayHouse(Board.Prizes[cell]);
        }
        Board.Win += State.BonusWin;
    }

    /// <summary>The game can award only one major or grand at a time; a script brings no jackpot that it does not name.</summary>
    int DrawPrize(int level, bool isScripted)
    {
        var hasLargeJackpot = Board.Prizes.Max() >= WolfOdds.Jackpot(DVNL_JPValue.MAJOR);
        var limit = isScripted ? WolfOdds.Jackpot(DVNL_JPValue.MINI)
            : hasLargeJackpot ? WolfOdds.Jackpot(DVNL_JPValue.MAJOR)
            : int.MaxValue;
        int prize;
        do
            prize = WolfOdds.Prizes(level).Draw(Random);
        while (prize >= limit);
        return prize;
    }

    void PayHouse(int prize)
    {
        var jackpot = (DVNL_JPValue)(prize / WolfOdds.Lines);
        var isJackpot = Enum.IsDefined(jackpot);
        if (isJackpot)
            Count($"{jackpot} jackpot");
        State.BonusWin += prize * UnitBet;
        Pay(prize * UnitBet, isJackpot ? "jackpots" : "houses");
    }
}
