/*
 * Evaluates scatter and bonus symbols on the board in m_prizeResult and stores their counts,
 * multipliers, prizes and flags there. Both counting methods get their cells from FindScattered as
 * bit sets, look up the pay with ByCount, and end by adding their cells to the shared winning
 * flags if something pays. The board must be set first, and old flags must be cleared beforehand,
 * because nothing here resets them.
 */
namespace Slot_Base;

/// <summary>Scatter and bonus symbols, which count wherever they stand.</summary>
public partial class Slot_Base_GameRule
{
    /// <summary>
    /// The multiplier goes by the scatters in the unbroken run, the prize by all of them. With
    /// three scatters, two of them in the run, entry 1 of the multiples and entry 2 of the prizes
    /// are read.
    /// </summary>
    void CountScatters()
    {
        var result = m_prizeResult;
        var (cells, run) = FindScattered(m_szScatterId, m_szScatterByCols, m_iScatterMix == 1, m_iScatterSerial == 1);
        Cells.Flag(cells, result.szScatterPosFlags);
        Cells.Flag(ColumnsOf(cells), result.szScatterColFlags);
        result.iScatterCount = Cells.Count(cells);
        result.iScatterBell = Cells.Count(run);
        result.iScatterMultiple = ByCount(m_szScatterMultiples, result.iScatterBell);
        result.iScatterPrize = ByCount(m_szScatterPrizes, result.iScatterCount);
        SetScatterPosToAll();
    }

    /// <summary>Pays bonus symbols by the number of columns that they are in.</summary>
    void CountBonusSymbols()
    {
        var result = m_prizeResult;
        // The clamp keeps the count within the array. Zero or less leaves no ids, so nothing is
        // found.
        var ids = m_szBonusId.AsSpan(0, Math.Clamp(m_iBonusCount, 0, m_szBonusId.Length));
        var (cells, run) = FindScattered(ids, m_szBonusByCols, m_iBonusMix == 1, m_iBonusSerial == 1);
        var columns = ColumnsOf(cells);
        Cells.Flag(cells, result.szBonusPosFlags);
        Cells.Flag(columns, result.szBonusColFlags);
        result.iBonusCount = Cells.Count(cells);
        result.iBonusMultiple = ByCount(m_szBonusMultiples, Cells.Count(ColumnsOf(run)));
        result.iBonusPrize = ByCount(m_szBonusPrizes, Cells.Count(columns));
        SetBonusPosToAll();
    }

    /// <summary>Finds all cells with these symbols, and those of them in an unbroken run of the counting columns.</summary>
    (ulong All, ulong Run) FindScattered(ReadOnlySpan<int> ids, int[] countingColumns, bool mixed, bool serial)
    {
        var board = m_prizeResult.szResult;
        ulong all = 0, run = 0;
        var broken = false;
        for (var column = 0; column < m_iColCount; column++)
        {
            // A column that doesn't count is skipped before the run is checked, so it neither adds
            // cells nor breaks the run.
            if (countingColumns[column] != 1)
                continue;
            var before = all;
            for (var cell = GetPos(column, 0); cell < GetPos(column + 1, 0); cell++)
            {
                var symbol = board[cell];
                if (symbol < 0 || symbol >= m_iItemCount || !ids.Contains(symbol) || JudgeGridDisabled(cell))
                    continue;
                // Without mixing, the first symbol found fixes the kind. All collected cells then
                // hold that symbol, so comparing with one of them is enough.
                if (mixed || all == 0 || symbol == board[Cells.First(all)])
                    all |= Cells.One(cell);
            }
            // A counting column without a new cell ends a serial run for good. With one match in
            // each of columns 0, 1 and 3, all counting, All has three cells and Run two.
            broken |= serial && all == before;
            if (!broken)
                run = all;
        }
        return (all, run);
    }

    /// <summary>The columns that contain one of the cells, one bit for each.</summary>
    ulong ColumnsOf(ulong cells)
    {
        // With 3 rows, cells 0, 2 and 7 lie in columns 0, 0 and 2, so two bits are set.
        ulong columns = 0;
        for (; cells != 0; cells = Cells.WithoutFirst(cells))
            columns |= Cells.One(Cells.First(cells) / m_iRowCount);
        return columns;
    }

    /// <summary>
    /// Entry 0 belongs to a count of 1. The table needs an entry for the highest count that can
    /// occur, as a larger one throws.
    /// </summary>
    static int ByCount(int[] table, int count) => count > 0 ? table[count - 1] : 0;

    /// <summary>Marks the scatters as winning cells if they pay.</summary>
    public void SetScatterPosToAll()
    {
        if (m_prizeResult.ScattersPay)
            AddFlags(m_prizeResult.szScatterPosFlags, m_prizeResult.szPosFlags);
    }

    public void SetBonusPosToAll()
    {
        if (m_prizeResult.iBonusMultiple > 0 || m_prizeResult.iBonusPrize > 0)
            AddFlags(m_prizeResult.szBonusPosFlags, m_prizeResult.szPosFlags);
    }

    /// <summary>
    /// Combines with OR, so cells marked by other wins stay marked. The target must be at least as
    /// long as the flags.
    /// </summary>
    static void AddFlags(int[] flags, IList<int> to)
    {
        for (var cell = 0; cell < flags.Length; cell++)
            to[cell] |= flags[cell];
    }
}
