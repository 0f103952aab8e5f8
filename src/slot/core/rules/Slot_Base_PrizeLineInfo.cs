namespace Slot_Base;

/// <summary>A payline while it is read and valued.</summary>
public struct Slot_Base_PrizeLineInfo()
{
    /// <summary>1 when its symbol is a scatter, 2 when it is mixed as well.</summary>
    public int iSLType;

    /// <summary>The cells counted.</summary>
    public int iLineType;
    public int iItemId = Slot_Base_GameRule.PRIZE_NONE_ID;
    public int iMixGroup, iBasePrize;
    public int iWildMultiple = 1, iExtraMultiple = 1;
    public long lPrize;
    public bool bValid, bMix;
}
