namespace Slot_Base;

/// <summary>The values in which the reels of the line slots differ. Heights are local to a reel, with y up.</summary>
public sealed record LineReelSetup
{
    /// <summary>The number of visible rows. A reel has one more icon, above its window.</summary>
    public required int Rows { get; init; }

    /// <summary>The distance that icons fall in one step, and the distance between two icons.</summary>
    public required float Speed { get; init; }
    public required float Space { get; init; }

    /// <summary>An icon that reaches this height is moved back to the top.</summary>
    public required float WrapY { get; init; }

    /// <summary>The lowest height that the bottom icon reaches when the reel stops, and the height where it comes to rest.</summary>
    public required float OvershootY { get; init; }
    public required float RestY { get; init; }

    /// <summary>The last column after which the next reel can be delayed by a near win.</summary>
    public required int LastNearWinPause { get; init; }

    /// <summary>The name of a symbol's sprite, with {0} in place of the symbol's number.</summary>
    public required string SpriteName { get; init; }
    public required string StopSound { get; init; }

    /// <summary>For each column, the symbols that are shown while it turns.</summary>
    public required int[][] Strips { get; init; }
    public required int[][] IdleBoards { get; init; }
}
