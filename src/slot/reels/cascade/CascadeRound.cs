namespace Slot_Base;

/// <summary>One board and the total wins of its spin. Each cascade game converts its own messages to this.</summary>
public readonly record struct CascadeRound(
    int[] Symbols, int[] Multipliers, int Number, long Win, int Multiple, long SpinWin, int SpinMultiple)
{
    public bool IsPlayable => CascadeDefine.IsBoard(Symbols, Multipliers) && Number >= 0 && Win >= 0 && SpinWin >= Win;
}
