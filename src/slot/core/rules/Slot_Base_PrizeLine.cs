namespace Slot_Base;

/// <summary>One win, as a game shows it.</summary>
public class Slot_Base_PrizeLine
{
    /// <summary>
    /// Codes in <see cref="iItemId"/> for lines without a symbol. For a plate, the number of its symbol or type is subtracted from
    /// the code.
    /// </summary>
    public const int Scatter = -1, Summary = -3, ItemPlate = -100, SpecialPlate = -1000;

    /// <summary>The symbol, or one of the codes above.</summary>
    public int iItemId;

    /// <summary>The number of symbols that was paid for. For a plate, its symbol or type.</summary>
    public int iLineType;
    public int iCount, iBasePrize;

    /// <summary>The same array as in the result from which the line was made, so don't change it.</summary>
    public int[] szPosFlags = new int[Slot_Base_GameRule.PRIZE_MAX_GRID_NUM];
    public long lPrize;
    public int iRuleId;
}
