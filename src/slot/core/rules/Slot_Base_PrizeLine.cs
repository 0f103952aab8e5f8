namespace Slot_Base;

/// <summary>One win as a game plays it.</summary>
public class Slot_Base_PrizeLine
{
    /// <summary>Codes in place of a symbol. Those of plates count down from here by the plate's symbol or type.</summary>
    public const int Scatter = -1, Summary = -3, ItemPlate = -100, SpecialPlate = -1000;

    /// <summary>The symbol, or a code.</summary>
    public int iItemId;

    /// <summary>The count that paid; for a plate its symbol or type.</summary>
    public int iLineType;
    public int iCount, iBasePrize;

    /// <summary>Shared with the result that the line comes from.</summary>
    public int[] szPosFlags = new int[Slot_Base_GameRule.PRIZE_MAX_GRID_NUM];
    public long lPrize;
    public int iRuleId;
}
