namespace Slot_Base;

/// <summary>
/// Lists the wins in the order in which games show them: the lines of each symbol, the scatters, the plate, and last all winning
/// cells.
/// </summary>
public partial class Slot_Base_GameRule
{
    /// <summary>The winning cells of each line, as a flag for each cell.</summary>
    public List<List<int>> m_listPrizeLines = [];

    /// <summary>The symbol of each line in ways games, its payline in others, or a code of <see cref="Slot_Base_PrizeLine"/>.</summary>
    public List<int> m_listLineIndexs = [];
    public List<Slot_Base_PrizeLine> m_listNewPrizeLines = [];

    /// <summary>The same lists with all lines of a symbol in one entry. The keys count up from 0.</summary>
    public Dictionary<int, List<int>> m_dicMergePrizeLines = [], m_dicMergeLineIndexs = [];

    void BuildLineViews()
    {
        m_listPrizeLines.Clear();
        m_listLineIndexs.Clear();
        m_listNewPrizeLines.Clear();
        m_dicMergePrizeLines.Clear();
        m_dicMergeLineIndexs.Clear();

        var result = m_prizeResult;
        AddSymbolLines(result.szItems);
        if (result.ScattersPay)
            AddCodedLine(Slot_Base_PrizeLine.Scatter, result.iScatterCount, result.szScatterPosFlags, result.iScatterPrize);
        if (result.iItemPlatePrize > 0)
        {
            var symbol = result.iItemPlateId;
            AddCodedLine(Slot_Base_PrizeLine.ItemPlate - symbol, symbol, result.szPosFlags, result.iItemPlatePrize);
        }
        else if (result.iSpecialPlatePrize > 0)
        {
            var type = result.iSpecialPlateType;
            AddCodedLine(Slot_Base_PrizeLine.SpecialPlate - type, type, result.szPosFlags, result.iSpecialPlatePrize);
        }
        if (m_listNewPrizeLines.Count > 0)
            AddCodedLine(Slot_Base_PrizeLine.Summary, 0, result.szPosFlags, 0);
    }

    void AddSymbolLines(List<Slot_Base_PrizeItem> items)
    {
        foreach (var item in items)
        {
            AddLine(m_iLineMode == Ways ? item.iItemId : item.iRuleId, new Slot_Base_PrizeLine
            {
                iItemId = item.iItemId,
                iLineType = item.iLineType,
                iCount = item.iCount,
                iBasePrize = item.iBasePrize,
                szPosFlags = item.szPosFlags,
                lPrize = item.lPrize,
                iRuleId = item.iRuleId,
            });
        }
        foreach (var ofSymbol in items.GroupBy(item => item.iItemId).OrderBy(group => group.Key))
        {
            var flags = new int[tableCells];
            foreach (var item in ofSymbol)
                AddFlags(item.szPosFlags, flags);
            AddMerged(flags, [.. ofSymbol.Select(item => item.iRuleId).Distinct()]);
        }
    }

    void AddCodedLine(int code, int lineType, int[] flags, int prize)
    {
        var line = new Slot_Base_PrizeLine { iItemId = code, iLineType = lineType, iCount = 1, szPosFlags = flags };
        line.lPrize = line.iBasePrize = prize;
        AddLine(code, line);
        AddMerged(flags, [code]);
    }

    void AddLine(int index, Slot_Base_PrizeLine line)
    {
        m_listPrizeLines.Add([.. line.szPosFlags]);
        m_listLineIndexs.Add(index);
        m_listNewPrizeLines.Add(line);
    }

    void AddMerged(int[] flags, List<int> indexes)
    {
        m_dicMergePrizeLines[m_dicMergePrizeLines.Count] = [.. flags];
        m_dicMergeLineIndexs[m_dicMergeLineIndexs.Count] = indexes;
    }
}
