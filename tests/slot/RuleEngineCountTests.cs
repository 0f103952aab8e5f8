/*
 * Compares the rule engine with a second, simple calculation on thousands of random boards. Load
 * writes a rule text from the constants, Draw fills the shared board, wilds and gameType, and the
 * expected wins are computed from those same fields. Ways, Paylines and Anywhere each follow a
 * line mode and hand their cells to Price. Expected wins are evaluated lazily, so they must be
 * compared before the next Draw. The order of the wins counts too, as the sequences are compared
 * item by item.
 */
using Slot_Base;

namespace Slot.Tests;

/// <summary>The rule engine against a plain count, on random boards with wilds and switched-off cells.</summary>
public class RuleEngineCountTests
{
    /// <summary>
    /// These values are tied to the rule text in Load: symbol 4 has a 0 in USE_WILDS, and cell 7 is
    /// the eighth entry of GRID_DISABLES_FREE.
    /// </summary>
    const int Columns = 5, Rows = 3, Symbols = 5, Wild = 0, WithoutWilds = 4, OffInFreeGames = 7;

    /// <summary>
    /// Cells are numbered down the columns, cell = column * 3 + row, so 0, 3, 6, 9, 12 is the top
    /// row.
    /// </summary>
    static readonly int[][] paylines = [[0, 3, 6, 9, 12], [1, 4, 7, 10, 13], [2, 5, 8, 11, 14], [0, 4, 8, 10, 12], [2, 4, 6, 10, 14]];

    readonly int[] board = new int[Columns * Rows], wilds = new int[Columns * Rows];
    int gameType;

    sealed record Win(int Symbol, int Count, long Prize, string Cells);

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void EveryLineModeFindsWhatAPlainCountFinds(int mode)
    {
        // The mode is also the seed, so a failing board comes up again in the next run.
        var (rule, random, wins) = (Load(mode), new Random(mode), 0);
        for (var i = 0; i < 3000; i++)
        {
            Draw(random);
            var expected = mode switch { 1 => Ways(), 4 => Anywhere(), _ => Paylines(mode) };
            var result = rule.Evaluate(board, gameType, wilds);
            var found = result.szItems.Select(item =>
                new Win(item.iItemId, item.iLineType, item.lPrize,
                    Name(Enumerable.Range(0, board.Length).Where(cell => item.szPosFlags[cell] == 1))));
            // The plain count also yields candidates that pay nothing; the engine does not list
            // those.
            Assert.Equal(expected.Where(win => win.Prize > 0), found);
            Assert.Equal(found.Sum(win => win.Prize), result.lItemPrize);
            wins += result.iItemPrizeCount;
        }
        // Without this, an engine and a count that both found nothing would pass.
        Assert.True(wins > 1000, "The boards must win something");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(4)]
    public void AWarmEvaluationAllocatesNothing(int mode)
    {
        var (rule, random) = (Load(mode), new Random(1));
        Array.Fill(wilds, 1);
        long Allocated()
        {
            // The same seed gives the warm-up and the measured run the same boards. The generator
            // is created before the first reading so that its own memory is not counted.
            random = new Random(1);
            var before = GC.GetAllocatedBytesForCurrentThread();
            for (var i = 0; i < 200; i++)
            {
                Draw(random);
                rule.Evaluate(board, gameType, wilds);
            }
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
        // The first run may allocate while buffers are built and code is compiled; only the second
        // is judged.
        Allocated();
        Assert.Equal(0, Allocated());
    }

    /// <summary>
    /// Each paying pair has its own prize, such as 304 for four of symbol 3, so a mix-up of symbol
    /// or count shows in the sum. Wilds alone pay nothing.
    /// </summary>
    static int Pay(int symbol, int count) => symbol == Wild || count < 3 ? 0 : symbol * 100 + count;

    static Slot_Base_GameRule Load(int mode)
    {
        // Goes up to 15 because mode 4 can count a symbol in all fifteen cells.
        var pays =
            Enumerable.Range(0, Symbols).Select(s => $"ITEM_PRIZES_{s}={string.Join(',', Enumerable.Range(1, 15).Select(n => Pay(s, n)))}");
        var lines = paylines.Select((cells, i) => $"LINE_RULES_{i}={string.Join(',', cells)}");
        var rule = new Slot_Base_GameRule();
        rule.LoadRules($"""
            [MAIN]
            COL_COUNT={Columns}
            ROW_COUNT={Rows}
            ITEM_COUNT={Symbols}
            LINE_MODE={mode}
            USE_WILDS=0,1,1,1,0
            BOTH_SIDES=1,1,0,1,0
            GRID_DISABLES_FREE=0,0,0,0,0,0,0,1
            RULE_COUNT={paylines.Length}
            {string.Join('\n', pays.Concat(lines))}
            """);
        return rule;
    }

    void Draw(Random random)
    {
        gameType = random.Next(2);
        for (var cell = 0; cell < board.Length; cell++)
        {
            board[cell] = random.Next(Symbols);
            // Multiples run from 1 to 3, as the upper bound is exclusive; plain cells hold 0.
            wilds[cell] = board[cell] == Wild ? random.Next(1, 4) : 0;
        }
    }

    bool IsOn(int cell) => gameType == 0 || cell != OffInFreeGames;
    bool Fits(int cell, int symbol) => IsOn(cell) && (board[cell] == Wild ? symbol != WithoutWilds : board[cell] == symbol);
    static string Name(IEnumerable<int> cells) => string.Join(',', cells.Order());

    /// <summary>
    /// The multiples of the wilds are multiplied together, and the 0 of a plain cell counts as 1.
    /// Three of symbol 2 in two ways with one wild of 3 give 203 * 2 * 3 = 1218.
    /// </summary>
    Win Price(int symbol, int count, int ways, int[] cells) =>
        new(symbol, count, cells.Aggregate((long)Pay(symbol, count) * ways, (prize, cell) => prize * Math.Max(1, wilds[cell])),
            Name(cells));

    /// <summary>Walks every path from the left as far as any goes.</summary>
    IEnumerable<Win> Ways()
    {
        for (var symbol = 1; symbol < Symbols; symbol++)
        {
            List<int[]> paths = [[]];
            for (var column = 0; column < Columns; column++)
            {
                // A column without a fitting cell ends the run. If it is the first, the one empty
                // path remains and the count is 0, which pays nothing.
                var next = Enumerable.Range(column * Rows, Rows).Where(cell => Fits(cell, symbol)).ToList();
                if (next.Count == 0)
                    break;
                paths = [.. from path in paths from cell in next select (int[])[.. path, cell]];
            }
            // Distinct matters: a wild that lies on several paths multiplies the prize once. With
            // 1, 2 and 1 fitting cells in three columns there are two paths of length 3.
            yield return Price(symbol, paths[0].Length, paths.Count, [.. paths.SelectMany(path => path).Distinct()]);
        }
    }

    IEnumerable<Win> Anywhere() =>
        from symbol in Enumerable.Range(1, Symbols - 1)
        let cells = Enumerable.Range(0, board.Length).Where(cell => Fits(cell, symbol)).ToArray()
        select Price(symbol, cells.Length, 1, cells);

    /// <summary>
    /// Left wins come first, then those from the right. A full line read from the right is dropped
    /// because it was already counted from the left.
    /// </summary>
    IEnumerable<Win> Paylines(int mode) =>
        paylines.Select(Line).Concat(paylines.Select(cells => FromRight([.. cells.Reverse()], mode)).Where(win => win.Count < Columns));

    /// <summary>
    /// In mode 2 symbols 2 and 4 pay from the left only, matching their zeros in BOTH_SIDES; mode 3
    /// ignores that setting.
    /// </summary>
    Win FromRight(int[] line, int mode) => mode == 2 && Line(line).Symbol is 2 or 4 ? CutAtFirstPlain(line) : Line(line);

    Win Line(int[] line)
    {
        // Leading wilds join the first plain symbol even if it takes no wilds, but a later wild
        // ends such a line. Wild, wild, 4, wild, 4 is three of symbol 4. A switched-off cell ends
        // the line for all symbols.
        var open = line.TakeWhile(IsOn).ToArray();
        var leading = open.TakeWhile(cell => board[cell] == Wild).Count();
        var symbol = leading < open.Length ? board[open[leading]] : Wild;
        var count = leading + open.Skip(leading).TakeWhile(cell => Fits(cell, symbol)).Count();
        return Price(symbol, count, 1, open[..count]);
    }

    /// <summary>
    /// A symbol that pays from one side only ends the line behind its first cell; leading wilds, which pay from both, carry it that far.
    /// </summary>
    Win CutAtFirstPlain(int[] line)
    {
        var leading = line.TakeWhile(cell => board[cell] == Wild).Count();
        // Wild, wild, 2, 2, 2 is cut to its first three cells and pays 203 before multiples.
        // Without a leading wild nothing is left, and the empty line pays nothing.
        return Line(line[..Math.Min(Columns, leading == 0 ? 0 : leading + 1)]);
    }
}
