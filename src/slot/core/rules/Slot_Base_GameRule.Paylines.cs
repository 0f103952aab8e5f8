namespace Slot_Base;

/// <summary>Finds the wins of the line modes with paylines.</summary>
public partial class Slot_Base_GameRule
{
    /// <summary>
    /// The state while a payline is read. The "pure" fields hold the line as it was before a second symbol of its group joined it.
    /// </summary>
    struct Scan()
    {
        public Slot_Base_PrizeLineInfo Line = new(), LinePure = new(), LeadingWilds = new(), LeadingWildsPure = new();

        /// <summary>Whether a symbol that is not wild has decided the line's symbol.</summary>
        public bool Fixed;
        public bool ReadToEnd;
    }

    int PaylineCount => Math.Min(m_iRuleCount, m_szLineRules.Length);

    /// <summary>Pays all paylines from the left.</summary>
    protected void GetPrizeLines2()
    {
        for (var rule = 0; rule < PaylineCount; rule++)
            PayLine(rule, false, ReadLine(rule, false, false));
    }

    /// <summary>
    /// Pays all paylines from the right, except for those that match in every column, which were already paid from the left.
    /// </summary>
    /// <param name="bJudgeBothSides">If true, only symbols that are marked in BOTH_SIDES are paid.</param>
    protected void GetPrizeLines3(bool bJudgeBothSides)
    {
        for (var rule = 0; rule < PaylineCount; rule++)
            if (ReadLine(rule, true, bJudgeBothSides) is { ReadToEnd: false } scan)
                PayLine(rule, true, scan);
    }

    /// <summary>The cell of a payline in a column; -1 when the rule text names no valid cell.</summary>
    int CellOfLine(int rule, bool fromRight, int step)
    {
        var cell = At(m_szLineRules[rule], fromRight ? m_iColCount - 1 - step : step);
        return cell >= 0 && cell < m_iGridCount ? cell : -1;
    }

    Scan ReadLine(int rule, bool fromRight, bool onlyBothSides)
    {
        var scan = new Scan();
        for (var step = 0; step < m_iColCount; step++)
        {
            var cell = CellOfLine(rule, fromRight, step);
            if (cell < 0 || m_prizeResult.szResult[cell] >= m_iItemCount || JudgeGridDisabled(cell))
                return scan;
            var symbol = m_prizeResult.szResult[cell];
            if (symbol < 0)
                continue;
            if (scan.Line.iItemId == PRIZE_NONE_ID)
            {
                scan.Line.iItemId = symbol;
                scan.Line.iMixGroup = m_szMixLineGroups[symbol];
            }
            if (onlyBothSides && m_szBothSides[scan.Line.iItemId] == 0)
                return scan;
            if (!TakeCell(ref scan, cell, symbol))
                return scan;
        }
        scan.ReadToEnd = true;
        return scan;
    }

    /// <summary>Adds a cell to the line. False when the cell does not continue it.</summary>
    bool TakeCell(ref Scan scan, int cell, int symbol)
    {
        ref var line = ref scan.Line;
        var group = m_szMixLineGroups[symbol];
        var mixes = symbol != line.iItemId && group >= 1 && group == line.iMixGroup;
        var matches = symbol == line.iItemId || mixes || (IsWild(cell) && TakesWilds(line.iItemId));
        if (!matches && scan.Fixed)
            return false;

        if (IsWild(cell))
            line.iWildMultiple = Times(line.iWildMultiple, CheckWildMultiple(cell));
        else
        {
            if (mixes)
                BeginMix(ref line, ref scan.LinePure);
            if (!scan.Fixed)
                line.iMixGroup = group;
            line.iItemId = symbol;
            scan.Fixed = true;
        }
        line.iExtraMultiple = Times(line.iExtraMultiple, Math.Max(1, CheckExtraMultiple(cell)));
        line.iLineType++;
        if (!scan.Fixed)
            CountLeadingWild(ref scan, mixes);
        return true;
    }

    static void CountLeadingWild(ref Scan scan, bool mixes)
    {
        ref var wilds = ref scan.LeadingWilds;
        if (wilds.iLineType == 0)
        {
            wilds.iItemId = scan.Line.iItemId;
            wilds.iMixGroup = scan.Line.iMixGroup;
        }
        wilds.iWildMultiple = scan.Line.iWildMultiple;
        wilds.iExtraMultiple = scan.Line.iExtraMultiple;
        if (mixes)
            BeginMix(ref wilds, ref scan.LeadingWildsPure);
        wilds.iLineType++;
    }

    static void BeginMix(ref Slot_Base_PrizeLineInfo line, ref Slot_Base_PrizeLineInfo pure)
    {
        if (line.bMix)
            return;
        pure = line;
        line.bMix = true;
    }

    void PayLine(int rule, bool fromRight, in Scan scan)
    {
        var line = JudgeLineInfo(scan.Line, scan.LinePure);
        if (m_iFullWildLine == 1)
        {
            var wilds = JudgeLineInfo(scan.LeadingWilds, scan.LeadingWildsPure);
            if (!scan.Fixed || !line.bValid || (wilds.bValid && line.lPrize < wilds.lPrize))
                line = wilds;
        }
        if (!line.bValid)
            return;

        ulong cells = 0;
        for (var step = 0; step < line.iLineType; step++)
            cells |= Cells.One(CellOfLine(rule, fromRight, step));
        var item = m_prizeResult.AddItem(line.iItemId, line.iLineType, cells, line.lPrize);
        item.iRuleId = rule;
        item.iBasePrize = line.iBasePrize;
        item.iWildMultiple = line.iWildMultiple;
        item.iExtraMultiple = line.iExtraMultiple;
        item.iMixGroup = line.bMix ? line.iMixGroup : 0;
        LogPrize(item);
    }

    /// <summary>
    /// Calculates the pay of a line. If a mixed line pays less than its beginning with a single symbol, that beginning counts
    /// instead.
    /// </summary>
    Slot_Base_PrizeLineInfo JudgeLineInfo(Slot_Base_PrizeLineInfo lineInfo, in Slot_Base_PrizeLineInfo lineInfoPure)
    {
        if (!ReachesBase(lineInfo.iItemId, lineInfo.iLineType))
            return lineInfo;
        if (lineInfo.bMix && GetPay(lineInfoPure.iItemId, lineInfoPure.iLineType) > MixPay(lineInfo))
            lineInfo = lineInfoPure;
        lineInfo.iBasePrize = lineInfo.bMix ? MixPay(lineInfo) : GetPay(lineInfo.iItemId, lineInfo.iLineType);
        lineInfo.bValid = lineInfo.iBasePrize > 0;
        lineInfo.lPrize = (long)lineInfo.iBasePrize * lineInfo.iWildMultiple * lineInfo.iExtraMultiple;
        if (m_szScatterId.AsSpan(0, Math.Clamp(m_iScatterCount, 0, MostScatterIds)).Contains(lineInfo.iItemId))
            lineInfo.iSLType = lineInfo.bMix ? 2 : 1;
        return lineInfo;
    }

    int MixPay(in Slot_Base_PrizeLineInfo line) =>
        line.iMixGroup > MIX_LINE_GROUP_COUNT ? 0 : Math.Max(0, At(m_szMixPrizes[line.iMixGroup - 1], line.iLineType - 1));
}
