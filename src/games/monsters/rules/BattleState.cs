using static PelmaRosk.YR_FactoryMessage;

namespace PelmaRosk;

/// <summary>What a server knows of one player's battle. All of it is kept between visits.</summary>
public sealed class BattleState
{
    public const int NoSymbol = 0, MultiplierLimit = 100_000;

    public int Group;

    /// <summary>The hit points after the last board, and the damage that it did. All are 0 until the next group enters.</summary>
    public int[] Hps = new int[MonsterCount], Harms = new int[MonsterCount];

    /// <summary>The multiplier holds only the digits that have been opened.</summary>
    public long JackpotBase, JackpotMultiplier;

    public int[] Board = new int[CellCount];

    /// <summary>The cells that the board loses to its clusters, and to lightning.</summary>
    public ulong Clustered, Struck;

    /// <summary>The next request brings the board's refill.</summary>
    public bool IsOpen;

    /// <summary>The spin's clusters so far.</summary>
    public int Link;
    public long BoardWin, SpinWin;

    /// <summary>0 outside free games.</summary>
    public int FreeMultiplier;

    public int CountDead() => Hps.AsSpan().Count(0);

    public int[] StruckCells() => Struck == 0 ? [.. Enumerable.Repeat(EmptyCell, BlockCells)] : [.. Cluster.Each(Struck)];

    public bool IsValid() =>
        Group is >= 0 and < GroupCount
        && Hps is { Length: MonsterCount } && Harms is { Length: MonsterCount } && Hps.Concat(Harms).All(points => points >= 0)
        && Board is { Length: CellCount } && Board.All(symbol => symbol is ScatterId or (>= BombId and < IconCount))
        && BitOperations.PopCount(Struck & Cluster.AllCells) is 0 or BlockCells
        && JackpotMultiplier is >= 0 and < MultiplierLimit
        && JackpotBase >= 0 && BoardWin >= 0 && SpinWin >= 0 && FreeMultiplier >= 0 && Link >= 0;
}
