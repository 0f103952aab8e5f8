namespace PelmaRosk;

/// <summary>Equal symbols that are joined edge to edge.</summary>
/// <param name="Cells">One bit for each cell.</param>
public readonly record struct Cluster(int Symbol, ulong Cells)
{
    public const int SmallestSize = 4;
    public const ulong AllCells = (1UL << CellCount) - 1;

    const ulong FirstColumn = (1UL << Rows) - 1;
    const ulong TopRow = AllCells / FirstColumn, BottomRow = TopRow << (Rows - 1);

    public int Size => BitOperations.PopCount(Cells);

    public bool Covers(int column) => (Cells & (FirstColumn << (column * Rows))) != 0;

    /// <summary>The board's clusters in the order in which they strike: the highest symbol first, and of one symbol the smallest.</summary>
    public static List<Cluster> FindAll(int[] board)
    {
        List<Cluster> found = [];
        for (var symbol = IconCount - 1; symbol >= BombId; symbol--)
        {
            for (var left = CellsOf(board, symbol); left != 0;)
            {
                var cluster = new Cluster(symbol, Flood(BitOperations.TrailingZeroCount(left), left));
                left &= ~cluster.Cells;
                if (cluster.Size < SmallestSize)
                    continue;
                var place = found.Count;
                while (place > 0 && found[place - 1].Symbol == symbol && found[place - 1].Size > cluster.Size)
                    place--;
                found.Insert(place, cluster);
            }
        }
        return found;
    }

    /// <summary>The cell with all that is joined to it, however few they are.</summary>
    public static Cluster At(int[] board, int cell) => new(board[cell], Flood(cell, CellsOf(board, board[cell])));

    public static ulong CellsOf(int[] board, int symbol)
    {
        var cells = 0UL;
        for (var cell = 0; cell < CellCount; cell++)
            cells |= (board[cell] == symbol ? 1UL : 0) << cell;
        return cells;
    }

    /// <summary>The cells that share an edge with these and are none of them.</summary>
    public static ulong Around(ulong cells)
    {
        var aboveAndBelow = ((cells & ~TopRow) >> 1) | ((cells & ~BottomRow) << 1);
        var leftAndRight = (cells >> Rows) | (cells << Rows);
        return (aboveAndBelow | leftAndRight) & AllCells & ~cells;
    }

    public static bool Holds(ulong cells, int cell) => (cells >> cell & 1) != 0;

    public static IEnumerable<int> Each(ulong cells) => Enumerable.Range(0, CellCount).Where(cell => Holds(cells, cell));

    static ulong Flood(int start, ulong within)
    {
        var reached = 1UL << start;
        while ((Around(reached) & within) is not 0 and var more)
            reached |= more;
        return reached;
    }
}
