namespace Slot_Base;

/// <summary>One board with the sums of its spin, as every cascade game's notices carry it, each in a layout of its own.</summary>
public readonly record struct CascadeRound(
    int[] Symbols, int[] Multipliers, int Number, long Win, int Multiple, long SpinWin, int SpinMultiple)
{
    public bool IsPlayable => CascadeDefine.IsBoard(Symbols, Multipliers) && Number >= 0 && Win >= 0 && SpinWin >= Win;
}
