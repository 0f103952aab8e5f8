namespace Servers.Slot;

/// <summary>The board that was sent last, and the sums of its spin.</summary>
public class CascadeState : SlotState
{
    public CascadeBoard Board = new();

    /// <summary>0 for a spin's first board.</summary>
    public int Round;

    /// <summary>This board's win, and that of the spin so far before any multiplier.</summary>
    public long RoundWin, SpinWin;

    /// <summary>The sum of the orbs on the board; 0 without any.</summary>
    public int SpinMultiple;

    /// <summary>In games that keep it: the sum of all orbs that have paid in this series.</summary>
    public int FreeMultiple;

    /// <summary>Set on a spin's last board.</summary>
    public long ScatterWin;

    /// <summary>Every symbol that has won in this spin, oldest first.</summary>
    public List<WinNote> Notes = [];

    public override bool IsSpinOpen() => RoundWin > 0;

    public override bool IsValid() => base.IsValid() && Board?.IsValid() == true && Notes != null && RoundWin >= 0 && SpinWin >= RoundWin;
}

public readonly record struct WinNote(int Symbol, int Count, long Win);
