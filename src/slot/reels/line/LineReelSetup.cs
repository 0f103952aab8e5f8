namespace Slot_Base;

/// <summary>What one line slot's reels have of their own. Heights are local to a reel, with y up.</summary>
public sealed record LineReelSetup
{
    /// <summary>Cells in a column. A reel has one icon more: the spare above its window.</summary>
    public required int Rows { get; init; }

    /// <summary>How far the icons fall in one step, and how far apart they are.</summary>
    public required float Speed { get; init; }
    public required float Space { get; init; }

    /// <summary>An icon at or below this goes back to the top.</summary>
    public required float WrapY { get; init; }

    /// <summary>How far down the bottom icon of a result swings, and where it comes to rest.</summary>
    public required float OvershootY { get; init; }
    public required float RestY { get; init; }

    /// <summary>The last column after which a near win makes the next reel wait.</summary>
    public required int LastNearWinPause { get; init; }

    /// <summary>With {0} for the symbol.</summary>
    public required string SpriteName { get; init; }
    public required string StopSound { get; init; }

    /// <summary>By column, the symbols that spin by.</summary>
    public required int[][] Strips { get; init; }
    public required int[][] IdleBoards { get; init; }
}
