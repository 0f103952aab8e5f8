namespace Slot_Base;

/// <summary>Evaluates a board, and finds the wins of the two line modes without paylines.</summary>
public partial class Slot_Base_GameRule
{
    Slot_Base_PrizeResult reusedResult;

    // The cells of each symbol, and the wilds, as bit sets.
    ulong[] cellsOfSymbol = [];
    ulong wildCells;

    /// <summary>
    /// Evaluates a board for a game to show. Creates a new <see cref="m_prizeResult"/>, which later calls don't change, and the lists
    /// of lines.
    /// </summary>
    /// <param name="iWildMultiple">Each cell's multiplier, or null. A value above 0 makes a cell wild, whatever its symbol.</param>
    public virtual void ParseGameInfo(int[] szResult, int iGameType, int[] iWildMultiple)
    {
        FindWins(new Slot_Base_PrizeResult(tableCells, tableColumns), szResult, iGameType, iWildMultiple);
        BuildLineViews();
    }

    /// <summary>
    /// Finds the same wins without allocating memory and without the lists of lines. The next call overwrites the result.
    /// </summary>
    public Slot_Base_PrizeResult Evaluate(int[] board, int gameType, int[] wildMultiples)
    {
        reusedResult ??= new Slot_Base_PrizeResult(tableCells, tableColumns);
        reusedResult.Clear();
        FindWins(reusedResult, board, gameType, wildMultiples);
        return reusedResult;
    }

    void FindWins(Slot_Base_PrizeResult result, int[] board, int gameType, int[] wildMultiples)
    {
        m_prizeResult = result;
        m_iGameType = gameType;
        result.szResult = board;
        if (board == null || board.Length < m_iGridCount)
        {
            Log.Error($"A board of {board?.Length ?? 0} cells cannot be evaluated by rules for {m_iGridCount}");
            return;
        }
        for (var cell = 0; cell < m_iGridCount; cell++)
            result.szWildMultiples[cell] = Math.Max(0, At(wildMultiples, cell));

        FindSymbolWins();
        if (m_iScatterMode == 1)
            CountScatters();
        if (m_iBonusMode == 1)
            CountBonusSymbols();
        if (!(m_bItemPlatePrize && PayItemPlate()))
            PaySpecialPlate();
    }

    void FindSymbolWins()
    {
        switch (m_iLineMode)
        {
            case Ways:
                SortCells();
                PayWays();
                break;
            case Anywhere:
                SortCells();
                PayAnywhere();
                break;
            case Paylines:
                GetPrizeLines2();
                if (m_bHaveBothSides)
                    GetPrizeLines3(true);
                break;
            case PaylinesBothWays:
                GetPrizeLines2();
                GetPrizeLines3(false);
                break;
        }
    }

    /// <summary>Sorts the cells by symbol. An unknown symbol ends its column; empty and disabled cells are left out.</summary>
    void SortCells()
    {
        var board = m_prizeResult.szResult;
        Array.Clear(cellsOfSymbol);
        wildCells = 0;
        for (var column = 0; column < m_iColCount; column++)
        {
            var end = GetPos(column + 1, 0);
            for (var cell = GetPos(column, 0); cell < end && board[cell] < m_iItemCount; cell++)
            {
                if (board[cell] < 0 || JudgeGridDisabled(cell))
                    continue;
                if (IsWild(cell))
                    wildCells |= Cells.One(cell);
                else
                    cellsOfSymbol[board[cell]] |= Cells.One(cell);
            }
        }
    }

    void PayWays()
    {
        for (var symbol = 0; symbol < m_iItemCount; symbol++)
        {
            var cells = CellsThatCountFor(symbol);
            var reach = 0;
            var ways = 1;
            for (; reach < m_iColCount; reach++)
            {
                var inColumn = Cells.Count(cells & Cells.Run(GetPos(reach, 0), m_iRowCount));
                if (inColumn == 0)
                    break;
                ways *= inColumn;
            }
            PaySymbol(symbol, reach, ways, cells & Cells.Run(0, GetPos(reach, 0)));
        }
    }

    void PayAnywhere()
    {
        for (var symbol = 0; symbol < m_iItemCount; symbol++)
        {
            var cells = CellsThatCountFor(symbol);
            PaySymbol(symbol, Cells.Count(cells), 1, cells);
        }
    }

    void PaySymbol(int symbol, int count, int ways, ulong cells)
    {
        var pay = GetPay(symbol, count);
        if (pay == 0)
            return;
        var multiple = WildProduct(cells);
        var item = m_prizeResult.AddItem(symbol, count, cells, (long)pay * ways * multiple);
        item.iCount = ways;
        item.iBasePrize = pay;
        item.iWildMultiple = multiple;
        LogPrize(item);
    }

    ulong CellsThatCountFor(int symbol) => TakesWilds(symbol) ? cellsOfSymbol[symbol] | wildCells : cellsOfSymbol[symbol];
    bool IsWild(int cell) => m_prizeResult.szWildMultiples[cell] > 0;

    /// <summary>The product of the multiples of the wilds among these cells.</summary>
    int WildProduct(ulong cells)
    {
        var product = 1;
        for (; cells != 0; cells = Cells.WithoutFirst(cells))
            product = Times(product, Math.Max(1, m_prizeResult.szWildMultiples[Cells.First(cells)]));
        return product;
    }

    /// <summary>Multiplies two numbers. The result stops at the largest number instead of overflowing.</summary>
    static int Times(int a, int b) => (int)Math.Min((long)a * b, int.MaxValue);

    static void LogPrize(Slot_Base_PrizeItem item)
    {
        if (bOpenLog)
            Log.Info($"Prize: symbol {item.iItemId} x {item.iLineType}, line {item.iRuleId}, {item.iCount} ways, pays {item.lPrize}");
    }
}
