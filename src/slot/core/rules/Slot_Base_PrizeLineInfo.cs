namespace Slot_Base;

/// <summary>The state of a payline during its evaluation.</summary>
public struct Slot_Base_PrizeLineInfo()
{
    /// <summary>1 when the line's symbol is a scatter, 2 when the line is also mixed.</summary>
    public int iSLType;

    /// <summary>The number of cells that match so far.</summary>
    public int iLineType;
    public int iItemId = Slot_Base_GameRule.PRIZE_NONE_ID;
    public int iMixGroup, iBasePrize;
    public int iWildMultiple = 1, iExtraMultiple = 1;
    public long lPrize;
    public bool bValid, bMix;
}
