using Slot_Base;
using static Wolf.DVNL_GameDefine;

namespace Servers.Wolf;

/// <summary>What one spin has brought, by cell.</summary>
public sealed class WolfBoard
{
    public readonly int[] Symbols = new int[CellCount], WildMultiples = new int[CellCount], Specials = new int[CellCount];

    /// <summary>After the last free spin: what lay under each house, in unit bets.</summary>
    public readonly int[] Prizes = new int[CellCount];

    /// <summary>Valid until the next spin.</summary>
    public Slot_Base_PrizeResult Lines { get; private set; } = null!;

    /// <summary>All that the spin is paid.</summary>
    public long Win { get; set; }

    public void Draw(int gameType, Random random)
    {
        Array.Clear(Specials);
        Array.Clear(Prizes);
        for (var cell = 0; cell < CellCount; cell++)
            Set(cell, WolfOdds.Reel(gameType, cell / Rows).Draw(random));
    }

    public void Set(int cell, int symbol)
    {
        Symbols[cell] = symbol;
        WildMultiples[cell] = symbol == Wild ? 1 : 0;
    }

    public void Evaluate(Slot_Base_GameRule rule, int gameType) => Lines = rule.Evaluate(Symbols, gameType, WildMultiples);
}
