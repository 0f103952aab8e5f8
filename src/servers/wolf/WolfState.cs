using Servers.Slot;
using static Wolf.DVNL_GameDefine;

namespace Servers.Wolf;

public sealed class WolfState : SlotState
{
    /// <summary>How far each cell has risen in this free game.</summary>
    public int[] Levels = new int[CellCount];

    /// <summary>What special cells, and at the end the houses, have won in this free game. It is paid with the last spin.</summary>
    public long BonusWin;

    public override bool IsValid() =>
        base.IsValid() && BonusWin >= 0 && Levels?.Length == CellCount && Levels.All(level => level is >= 0 and <= Brick);
}
