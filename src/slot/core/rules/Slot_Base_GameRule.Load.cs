using System.Globalization;
using MobrixBase.AssetLoad;
using MobrixCommon.Util;

namespace Slot_Base;

/// <summary>Reads the rule text into tables. Table cells without a value in the text are -1.</summary>
public partial class Slot_Base_GameRule
{
    const int MostScatterIds = 3;

    /// <summary>
    /// The table sizes are the same for the whole process, so only one game at a time may set them and create its tables.
    /// </summary>
    static readonly Lock loading = new();

    public int m_iColCount, m_iRowCount, m_iItemCount, m_iGridCount;
    public int m_iLineMode, m_iRuleCount, m_iFullWildLine;
    public bool m_bHaveBothSides;

    /// <summary>Tables by symbol.</summary>
    public int[] m_szUseWilds, m_szBaseNums, m_szBothSides, m_szMixLineGroups, m_szItemPlatePrizes;

    /// <summary>
    /// The pay for n equal symbols is at index n - 1 of the symbol's row. The second table has a row for each mixed group, beginning
    /// with group 1.
    /// </summary>
    public int[][] m_szItemPrizes, m_szMixPrizes;

    /// <summary>For each payline, the cell that it uses in each column.</summary>
    public int[][] m_szLineRules;

    public bool m_bItemPlatePrize;
    public int m_iSpecialPlateCount;
    public int[][] m_szSpecialPlateTypes;
    public int[] m_szSpecialPlatePrizes;

    public int m_iScatterMode, m_iScatterCount, m_iScatterMix, m_iScatterSerial;
    public int[] m_szScatterId, m_szScatterByCols, m_szScatterMultiples, m_szScatterPrizes;

    public int m_iBonusMode, m_iBonusCount, m_iBonusMix, m_iBonusSerial;
    public int[] m_szBonusId, m_szBonusByCols, m_szBonusMultiples, m_szBonusPrizes;

    /// <summary>1 for the cells that are disabled in the main game, and the same for free games.</summary>
    public int[] m_szGridDisables, m_szGridDisablesFree;

    // The table sizes at the time when the tables were created.
    int tableCells = PRIZE_MAX_GRID_NUM, tableColumns = PRIZE_MAX_COL;

    /// <summary>Reads the rule text from the scene's loaded assets.</summary>
    public void LoadGameConf([ContentName("asset")] string strName) =>
        LoadRules((AssetUtil.GetAsset(SlotAssets.Type, strName) as TextAsset)?.Text);

    /// <summary>
    /// Reads a rule text. If it is empty or too large for the tables, this logs an error, changes nothing and returns false.
    /// </summary>
    public bool LoadRules(string text)
    {
        lock (loading)
        {
            Init();
            if (string.IsNullOrEmpty(text))
            {
                Log.Error("read game_config.text error");
                return false;
            }
            var conf = new ConfFileReader();
            conf.LoadStr(text);
            if (!ReadBoardSize(conf))
                return false;
            ReadPays(conf);
            ReadPlates(conf);
            ReadScatterAndBonus(conf);
            return true;
        }
    }

    bool ReadBoardSize(ConfFileReader conf)
    {
        var columns = Number(conf, "COL_COUNT");
        var rows = Number(conf, "ROW_COUNT");
        var symbols = Number(conf, "ITEM_COUNT");
        var fits = columns >= 0 && columns <= PRIZE_MAX_COL
            && rows >= 0 && (long)columns * rows <= Math.Min(PRIZE_MAX_GRID_NUM, Cells.Most)
            && symbols >= 0 && symbols <= PRIZE_MAX_ITEM_COUNT;
        if (!fits)
        {
            Log.Error($"The rule text's {columns} x {rows} cells and {symbols} symbols do not fit the tables of {GetType().Name}");
            return false;
        }
        m_iColCount = columns;
        m_iRowCount = rows;
        m_iItemCount = symbols;
        m_iGridCount = columns * rows;
        tableCells = PRIZE_MAX_GRID_NUM;
        tableColumns = PRIZE_MAX_COL;
        m_szGridDisables = List(conf, "GRID_DISABLES", tableCells);
        m_szGridDisablesFree = List(conf, "GRID_DISABLES_FREE", tableCells);
        cellsOfSymbol = new ulong[symbols];
        reusedResult = null;
        return true;
    }

    void ReadPays(ConfFileReader conf)
    {
        m_szUseWilds = List(conf, "USE_WILDS", PRIZE_MAX_ITEM_COUNT);
        m_szBaseNums = List(conf, "BASE_NUMS", PRIZE_MAX_ITEM_COUNT);
        m_szItemPrizes = Rows(conf, "ITEM_PRIZES_", m_iItemCount, PRIZE_MAX_ITEM_COUNT, PRIZE_MAX_LINK_LINE);
        m_iLineMode = Number(conf, "LINE_MODE");
        m_iRuleCount = Number(conf, "RULE_COUNT");
        m_szLineRules = Rows(conf, "LINE_RULES_", m_iRuleCount, PRIZE_MAX_LINE_COUNT, PRIZE_MAX_LINK_LINE);
        m_szBothSides = List(conf, "BOTH_SIDES", PRIZE_MAX_ITEM_COUNT);
        // Only the value 0 disables this. If the rule text lacks the key, the symbols pay from both sides.
        m_bHaveBothSides = m_szBothSides.Take(m_iItemCount).Any(flag => flag != 0);
        m_iFullWildLine = Number(conf, "FULL_WILD_LINE");
        m_szMixLineGroups = List(conf, "MIX_LINE_GROUPS", PRIZE_MAX_ITEM_COUNT);
        m_szMixPrizes =
            [.. Enumerable.Range(1, MIX_LINE_GROUP_COUNT).Select(group => List(conf, $"MIX_PRIZES_{group}", PRIZE_MAX_LINK_LINE))];
    }

    void ReadPlates(ConfFileReader conf)
    {
        m_bItemPlatePrize = Number(conf, "ITEM_PLATE") == 1;
        m_szItemPlatePrizes = List(conf, "ITEM_PLATE_PRIZES", PRIZE_MAX_ITEM_COUNT);
        m_iSpecialPlateCount = Math.Min(Number(conf, "SPECIAL_PLATE_COUNT"), PRIZE_MAX_SPECIAL_PALTE_COUNT);
        m_szSpecialPlateTypes = Rows(conf, "SPECIAL_PLATE_TYPES_", m_iSpecialPlateCount, PRIZE_MAX_SPECIAL_PALTE_COUNT, tableColumns);
        m_szSpecialPlatePrizes = List(conf, "SPECIAL_PLATE_PRIZES", PRIZE_MAX_SPECIAL_PALTE_COUNT);
    }

    void ReadScatterAndBonus(ConfFileReader conf)
    {
        m_iScatterMode = Number(conf, "SCATTER_MODE");
        m_iScatterCount = Number(conf, "SCATTER_COUNT");
        m_iScatterMix = Number(conf, "SCATTER_MIX");
        m_szScatterId = List(conf, "SCATTER_ID", MostScatterIds);
        m_szScatterByCols = List(conf, "SCATTER_COLS", tableColumns);
        m_iScatterSerial = Number(conf, "SCATTER_SERIAL");
        m_szScatterMultiples = List(conf, "SCATTER_MULTIPLES", tableCells);
        m_szScatterPrizes = List(conf, "SCATTER_PRIZES", tableCells);

        m_iBonusMode = Number(conf, "BONUS_MODE");
        m_iBonusCount = Number(conf, "BONUS_COUNT", 1);
        m_iBonusMix = Number(conf, "BONUS_MIX", 1);
        m_szBonusId = List(conf, "BONUS_ID", MostScatterIds);
        m_szBonusByCols = List(conf, "BONUS_COLS", tableColumns);
        m_iBonusSerial = Number(conf, "BONUS_SERIAL");
        m_szBonusMultiples = List(conf, "BONUS_MULTIPLES", tableCells);
        m_szBonusPrizes = List(conf, "BONUS_PRIZES", tableCells);
    }

    /// <summary>Fills the whole table with comma-separated numbers. Missing and invalid ones become -1.</summary>
    public void ParseRateStrInfo(string str, int[] sz)
    {
        if (sz == null)
            return;
        var pieces = (str ?? "").Split(',');
        for (var i = 0; i < sz.Length; i++)
            if (!int.TryParse(pieces.ElementAtOrDefault(i), NumberStyles.Integer, CultureInfo.InvariantCulture, out sz[i]))
                sz[i] = -1;
    }

    static int Number(ConfFileReader conf, string key, int missing = 0) => conf.GetInt("MAIN", key, missing);

    int[] List(ConfFileReader conf, string key, int size)
    {
        var table = new int[size];
        ParseRateStrInfo(conf.GetString("MAIN", key, ""), table);
        return table;
    }

    /// <summary>Reads lists whose keys are numbered from 0. Rows from <paramref name="count"/> on stay null.</summary>
    int[][] Rows(ConfFileReader conf, string keyStart, int count, int mostRows, int rowSize)
    {
        var rows = new int[mostRows][];
        for (var i = 0; i < Math.Min(count, mostRows); i++)
            rows[i] = List(conf, keyStart + i, rowSize);
        return rows;
    }
}
