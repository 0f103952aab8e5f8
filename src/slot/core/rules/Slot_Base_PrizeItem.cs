namespace Slot_Base;

/// <summary>The prize of one symbol: on one payline, in all its ways, or anywhere on the board.</summary>
public class Slot_Base_PrizeItem
{
    /// <summary>The index of the payline; 0 in modes without paylines.</summary>
    public int iRuleId;

    /// <summary>The number that was paid for: cells on the payline, columns in a row, or symbols on the board.</summary>
    public int iLineType;
    public int iItemId;

    /// <summary>The number of ways; 1 in the other modes.</summary>
    public int iCount;
    public int iBasePrize, iWildMultiple, iExtraMultiple;

    /// <summary>The group of the symbols on a mixed payline; otherwise 0.</summary>
    public int iMixGroup;
    public int[] szPosFlags;
    public long lPrize;
}
