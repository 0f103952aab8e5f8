namespace Slot_Base;

/// <summary>The prize of one symbol: on one payline, in all its ways, or anywhere on the board.</summary>
public class Slot_Base_PrizeItem
{
    /// <summary>The payline; 0 in modes without any.</summary>
    public int iRuleId;

    /// <summary>The count that paid: cells of the line, columns reached, or symbols on the board.</summary>
    public int iLineType;
    public int iItemId;

    /// <summary>The number of ways; 1 in the other modes.</summary>
    public int iCount;
    public int iBasePrize, iWildMultiple, iExtraMultiple;

    /// <summary>0 unless the payline is a mixed one.</summary>
    public int iMixGroup;
    public int[] szPosFlags;
    public long lPrize;
}
