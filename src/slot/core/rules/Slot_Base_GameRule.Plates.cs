namespace Slot_Base;

/// <summary>Plates: prizes for a whole board of one symbol, or of the symbols of one special type.</summary>
public partial class Slot_Base_GameRule
{
    const int MostPlateIds = 5;

    bool PayItemPlate()
    {
        var board = m_prizeResult.szResult;
        if (!TryGetPlateCells(out var cells) || cells == 0)
            return false;
        // The first symbol that is not wild decides; until then it may still be any.
        var symbol = PRIZE_NONE_ID;
        var decided = false;
        for (var rest = cells; rest != 0; rest = Cells.WithoutFirst(rest))
        {
            var cell = Cells.First(rest);
            if (!decided)
            {
                symbol = board[cell];
                decided = !IsWild(cell);
            }
            else if (board[cell] != symbol && !(IsWild(cell) && TakesWilds(symbol)))
                return false;
        }
        if (m_szItemPlatePrizes[symbol] <= 0)
            return false;
        m_prizeResult.iItemPlateId = symbol;
        m_prizeResult.iItemPlatePrize = PayPlate(cells, m_szItemPlatePrizes[symbol]);
        return true;
    }

    void PaySpecialPlate()
    {
        if (m_iSpecialPlateCount <= 0 || At(m_prizeResult.szResult, m_iGridCount - 1) < 0 || !TryGetPlateCells(out var cells))
            return;
        for (var type = 0; type < m_iSpecialPlateCount; type++)
        {
            if (m_szSpecialPlatePrizes[type] <= 0 || !IsSpecialPlate(type, cells))
                continue;
            m_prizeResult.iSpecialPlateType = type;
            m_prizeResult.iSpecialPlatePrize = PayPlate(cells, m_szSpecialPlatePrizes[type]);
            return;
        }
    }

    bool IsSpecialPlate(int type, ulong cells)
    {
        var ids = m_szSpecialPlateTypes[type].AsSpan(0, Math.Min(MostPlateIds, tableColumns));
        if (ids.IndexOf(PRIZE_NONE_ID) is >= 0 and var end)
            ids = ids[..end];
        for (; cells != 0; cells = Cells.WithoutFirst(cells))
        {
            var cell = Cells.First(cells);
            var symbol = m_prizeResult.szResult[cell];
            if (!ids.Contains(symbol) && !(IsWild(cell) && TakesWilds(symbol)))
                return false;
        }
        return true;
    }

    /// <summary>
    /// Finds the cells that are neither empty nor disabled. False when the board has an unknown symbol; then no plate is paid.
    /// </summary>
    bool TryGetPlateCells(out ulong cells)
    {
        cells = 0;
        for (var cell = 0; cell < m_iGridCount; cell++)
        {
            var symbol = m_prizeResult.szResult[cell];
            if (symbol >= m_iItemCount)
                return false;
            if (symbol >= 0 && !JudgeGridDisabled(cell))
                cells |= Cells.One(cell);
        }
        return true;
    }

    /// <summary>Makes the plate's cells the only winning ones, and returns the prize times the multipliers of its wilds.</summary>
    int PayPlate(ulong cells, int prize)
    {
        Array.Clear(m_prizeResult.szPosFlags);
        Cells.Flag(cells, m_prizeResult.szPosFlags);
        return Times(prize, WildProduct(cells));
    }
}
