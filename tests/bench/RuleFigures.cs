/*
 * Times Slot_Base_GameRule.Evaluate for two kinds of game. RuleFigure writes a rule text to fit
 * the size and line mode that its subclasses pass, then evaluates prepared random boards in turn.
 */
using Slot_Base;

namespace Bench;

/// <summary>One evaluation of a random board, beside a plain count of its symbols.</summary>
abstract class RuleFigure(int columns, int rows, int lineMode, int fewestThatPay) : Figure
{
    const int Symbols = 11, Wild = 1, Boards = 256;

    /// <summary>
    /// Takes up the prizes, so the evaluations have a visible result and can't be optimised away.
    /// </summary>
    static long sum;

    public override string Measure()
    {
        var rule = LoadRule();
        var random = new Random(1);
        int[][] boards = [.. Enumerable.Range(0, Boards).Select(_ => random.GetItems([.. Enumerable.Range(0, Symbols)], columns * rows))];
        // Evaluate gets a mask beside each board: 1 where the wild symbol lies, 0 elsewhere.
        var wilds = Array.ConvertAll(boards, board => Array.ConvertAll(board, symbol => symbol == Wild ? 1 : 0));
        var counts = new int[Symbols];
        return Cost.Compare(rounds =>
        {
            for (var i = 0; i < rounds; i++)
                sum += rule.Evaluate(boards[i % Boards], 0, wilds[i % Boards]).lItemPrize;
        }, rounds =>
        {
            for (var i = 0; i < rounds; i++)
                foreach (var symbol in boards[i % Boards])
                    counts[symbol]++;
        }, "a count of the symbols");
    }

    Slot_Base_GameRule LoadRule()
    {
        // The prize for each count of a symbol, from 1 to the number of cells. With 15 cells and
        // at least 3 to pay, this is 0,0,3,4 and so on to 15.
        var pays = string.Join(',', Enumerable.Range(1, columns * rows).Select(count => count < fewestThatPay ? 0 : count));
        var rule = new Slot_Base_GameRule();
        // Symbols 2 to 10 get a line of prizes; 0, the scatter, and 1, the wild, get none.
        // USE_WILDS has one entry per symbol, so it must grow with Symbols.
        rule.LoadRules($"""
            [MAIN]
            COL_COUNT={columns}
            ROW_COUNT={rows}
            ITEM_COUNT={Symbols}
            LINE_MODE={lineMode}
            USE_WILDS=0,0,1,1,1,1,1,1,1,1,1
            SCATTER_MODE=1
            SCATTER_ID=0
            SCATTER_COLS=1,1,1,1,1,1
            {string.Concat(Enumerable.Range(2, Symbols - 2).Select(symbol => $"ITEM_PRIZES_{symbol}={pays}\n"))}
            """);
        return rule;
    }
}

/// <summary>
/// Three rows on five columns give 3 to the fifth power, 243 ways.
/// </summary>
sealed class WaysFigure() : RuleFigure(columns: 5, rows: 3, lineMode: 1, fewestThatPay: 3)
{
    public override string Name => "slot rules: 243 ways";
}

sealed class AnywhereFigure() : RuleFigure(columns: 6, rows: 5, lineMode: 4, fewestThatPay: 8)
{
    public override string Name => "slot rules: 30 cells, pays anywhere";
}
