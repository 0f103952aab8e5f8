using System.Numerics;

namespace Slot_Base;

/// <summary>Sets of board cells, one bit for each cell.</summary>
static class Cells
{
    public const int Most = 63;

    public static ulong One(int cell) => 1UL << cell;
    public static ulong Run(int first, int count) => (One(count) - 1) << first;
    public static int Count(ulong cells) => BitOperations.PopCount(cells);
    public static int First(ulong cells) => BitOperations.TrailingZeroCount(cells);
    public static ulong WithoutFirst(ulong cells) => cells & (cells - 1);

    /// <summary>Sets the flags of these cells to 1 and leaves the others.</summary>
    public static void Flag(ulong cells, int[] flags)
    {
        for (; cells != 0; cells = WithoutFirst(cells))
            flags[First(cells)] = 1;
    }
}
