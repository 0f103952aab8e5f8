namespace Slot_Base;

/// <summary>All wins of one board. Multipliers and prizes of scatters and bonus symbols are -1 when the rule text has none.</summary>
public class Slot_Base_PrizeResult(int cellCount, int columnCount)
{
    /// <summary>All items that were created for this result. They are used again, so that evaluating allocates no memory.</summary>
    readonly List<Slot_Base_PrizeItem> madeItems = [];

    public int iItemPlateId, iItemPlatePrize, iSpecialPlateType, iSpecialPlatePrize;
    public int iScatterMultiple, iScatterPrize, iScatterCount;
    public int iBonusMultiple, iBonusPrize, iBonusCount;
    public int iPrizeRate;

    /// <summary>The number of scatters in the unbroken run, which decides the multiplier.</summary>
    public int iScatterBell;

    /// <summary>The evaluated board. This is the caller's own array.</summary>
    public int[] szResult;

    /// <summary>The multipliers of each cell; 0 for none.</summary>
    public int[] szWildMultiples = new int[cellCount], szExtraMultiples = new int[cellCount];

    /// <summary>1 for every cell that is part of a win.</summary>
    public int[] szPosFlags = new int[cellCount];
    public int[] szScatterColFlags = new int[columnCount], szScatterPosFlags = new int[cellCount];
    public int[] szBonusColFlags = new int[columnCount], szBonusPosFlags = new int[cellCount];
    public int[] szWildColFlags = new int[columnCount];

    /// <summary>The symbols' prizes in the order found, and their sum.</summary>
    public List<Slot_Base_PrizeItem> szItems = [];
    public long lItemPrize;

    public int iItemPrizeCount => szItems.Count;

    internal bool ScattersPay => iScatterMultiple > 0 || iScatterPrize > 0;

    internal Slot_Base_PrizeItem AddItem(int symbol, int count, ulong cells, long prize)
    {
        if (madeItems.Count == szItems.Count)
            madeItems.Add(new Slot_Base_PrizeItem { szPosFlags = new int[szPosFlags.Length] });
        var item = madeItems[szItems.Count];
        item.iItemId = symbol;
        item.iLineType = count;
        item.iCount = 1;
        item.lPrize = prize;
        Array.Clear(item.szPosFlags);
        Cells.Flag(cells, item.szPosFlags);
        Cells.Flag(cells, szPosFlags);
        szItems.Add(item);
        lItemPrize += prize;
        return item;
    }

    internal void Clear()
    {
        iItemPlateId = iItemPlatePrize = iSpecialPlateType = iSpecialPlatePrize = 0;
        iScatterMultiple = iScatterPrize = iScatterCount = iScatterBell = 0;
        iBonusMultiple = iBonusPrize = iBonusCount = 0;
        lItemPrize = 0;
        szItems.Clear();
        Array.Clear(szPosFlags);
        Array.Clear(szScatterColFlags);
        Array.Clear(szScatterPosFlags);
        Array.Clear(szBonusColFlags);
        Array.Clear(szBonusPosFlags);
    }
}
