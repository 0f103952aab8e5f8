namespace Slot_Base;

/// <summary>
/// Finds the wins on a board by a game's rule text. Cells are numbered row + column × rows; amounts are in pay-table units.
/// The games share one instance each; a server makes its own for each thread and calls <see cref="Evaluate"/>.
/// </summary>
public partial class Slot_Base_GameRule
{
    public const int PRIZE_NONE_ID = -1;
    public const int PRIZE_MAX_SPECIAL_PALTE_COUNT = 3, MIX_LINE_GROUP_COUNT = 5;

    /// <summary>The values of LINE_MODE in the rule text.</summary>
    const int Ways = 1, Paylines = 2, PaylinesBothWays = 3, Anywhere = 4;

    /// <summary>Whether every prize is logged.</summary>
    public static bool bOpenLog;

    static Slot_Base_GameRule ms_instance;

    // The sizes of the tables that are created for the next rule text.
    public static int PRIZE_MAX_COL = 6, PRIZE_MAX_ROW = 5, PRIZE_MAX_GRID_NUM = 30;
    public static int PRIZE_MAX_LINE_COUNT = 10, PRIZE_MAX_ITEM_COUNT = 30, PRIZE_MAX_LINK_LINE = 30;

    /// <summary>The type of the game whose board was evaluated last: 0 main game, otherwise a free game.</summary>
    public int m_iGameType;

    /// <summary>The result of the last evaluation; null before the first.</summary>
    public Slot_Base_PrizeResult m_prizeResult;

    public static Slot_Base_GameRule GetInstance() => ms_instance ??= new();

    /// <summary>Sets the table sizes that this game needs.</summary>
    public virtual void Init() => SetLimits(columns: 6, rows: 5, cells: 30, lines: 10, symbols: 30, longestLine: 30);

    protected static void SetLimits(int columns, int rows, int cells, int lines, int symbols, int longestLine)
    {
        PRIZE_MAX_COL = columns;
        PRIZE_MAX_ROW = rows;
        PRIZE_MAX_GRID_NUM = cells;
        PRIZE_MAX_LINE_COUNT = lines;
        PRIZE_MAX_ITEM_COUNT = symbols;
        PRIZE_MAX_LINK_LINE = longestLine;
    }

    public int GetPos(int iCol, int iRow) => iRow + iCol * m_iRowCount;
    public bool JudgeGridDisabled(int iPos) => At(m_iGameType == 0 ? m_szGridDisables : m_szGridDisablesFree, iPos) == 1;

    public int GetLineMode() => m_iLineMode;
    public int GetColCount() => m_iColCount;
    public int GetRowCount() => m_iRowCount;
    public Slot_Base_PrizeResult GetSlotPrizeResult() => m_prizeResult;
    public List<List<int>> GetPrizeLines() => m_listPrizeLines;
    public List<Slot_Base_PrizeLine> GetSlotPrizeLine() => m_listNewPrizeLines;
    public int GetItemId(int iIndex) => At(m_prizeResult?.szResult, iIndex);

    public int CheckWildMultiple(int iPos) => Math.Max(0, At(m_prizeResult.szWildMultiples, iPos));
    public int CheckExtraMultiple(int iPos) => Math.Max(0, At(m_prizeResult.szExtraMultiples, iPos));

    public bool JudgeHaveFiveOfAKind() => m_prizeResult != null && m_prizeResult.szItems.Exists(item => item.iLineType == 5);

    /// <summary>The pay for that many equal symbols; 0 when they pay nothing.</summary>
    public int GetPay(int symbol, int count) => ReachesBase(symbol, count) ? Math.Max(0, At(m_szItemPrizes[symbol], count - 1)) : 0;

    bool ReachesBase(int symbol, int count) => symbol >= 0 && symbol < m_iItemCount && count >= 1 && count >= m_szBaseNums[symbol];
    bool TakesWilds(int symbol) => At(m_szUseWilds, symbol) == 1;

    /// <summary>A table value. Outside of the table it is -1, as for values that are missing in the rule text.</summary>
    static int At(int[] table, int index) => table != null && (uint)index < (uint)table.Length ? table[index] : -1;
}
