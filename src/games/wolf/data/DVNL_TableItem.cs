/*
 * Gathers the reel measures, symbol strips and idle boards into the one LineReelSetup that Reels
 * returns. Strips has one entry per reel, and only the first and last reel use the outer strip.
 * Strips and boards must agree: symbol 1 is missing from the outer strip and also from the outer
 * columns of each idle board.
 */
namespace Wolf;

/// <summary>The reels' measures, what spins by on them, and the boards that are shown before the first spin.</summary>
public class DVNL_TableItem : LineTableItem
{
    public const int ms_iMaxColOrder = 4;
    /// <summary>
    /// The measures hang together: an icon rests one space below zero (-152), wraps two spaces
    /// below (2 * -152 = -304), and overshoots to -227, 75 past the rest. If the space changes, the
    /// others must follow.
    /// </summary>
    public const float ms_fIconSpeed = 60, ms_fIconSpace = 152, ms_fIconMinY = -304, ms_fOutBoundY = -227, ms_fReboundY = -152;

    static readonly int[] outerStrip = [0, 2, 3, 4, 5, 6, 7, 8, 9, 10], innerStrip = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

    /// <summary>
    /// Each board lists its cells column by column, three to a column, in keeping with cell / Rows
    /// elsewhere. In the first board the 1 is at index 10, and 10 / 3 = 3, so it lies in the fourth
    /// column.
    /// </summary>
    static readonly int[][] idleBoards =
    [
        [9, 9, 9, 9, 3, 3, 9, 8, 2, 3, 1, 3, 6, 6, 6],
        [7, 8, 10, 3, 4, 4, 10, 1, 3, 7, 8, 8, 10, 5, 8],
        [9, 9, 8, 8, 0, 10, 10, 1, 4, 6, 1, 7, 3, 9, 8],
        [7, 7, 7, 7, 3, 7, 7, 7, 5, 7, 6, 5, 9, 6, 6],
        [6, 7, 3, 3, 7, 7, 6, 5, 2, 7, 7, 7, 9, 3, 7],
        [10, 7, 7, 3, 3, 7, 7, 7, 3, 6, 10, 1, 10, 7, 8],
        [10, 4, 4, 9, 0, 10, 4, 4, 4, 1, 6, 6, 6, 6, 4],
        [4, 6, 10, 10, 0, 9, 7, 7, 5, 6, 6, 1, 6, 7, 7],
        [7, 9, 5, 5, 10, 1, 6, 6, 2, 1, 8, 8, 7, 8, 9],
        [8, 8, 8, 6, 6, 6, 6, 1, 3, 1, 7, 8, 10, 5, 8],
        [9, 8, 8, 8, 6, 1, 7, 8, 4, 1, 8, 8, 3, 3, 5],
        [5, 7, 7, 7, 10, 7, 8, 9, 5, 8, 6, 10, 6, 6, 7],
        [3, 6, 6, 6, 1, 9, 6, 6, 2, 3, 3, 9, 5, 9, 6],
        [6, 6, 6, 7, 6, 6, 6, 1, 3, 6, 1, 7, 6, 6, 6],
        [6, 6, 6, 7, 6, 6, 6, 1, 4, 7, 8, 8, 6, 10, 8],
        [5, 7, 7, 7, 10, 10, 1, 9, 5, 7, 7, 7, 9, 9, 6],
        [10, 7, 7, 3, 9, 6, 6, 1, 2, 10, 1, 9, 7, 7, 7],
        [7, 9, 5, 5, 6, 1, 7, 8, 3, 1, 3, 9, 6, 7, 7],
        [6, 6, 7, 3, 7, 7, 6, 3, 4, 6, 6, 1, 9, 6, 6],
        [7, 7, 4, 6, 9, 6, 6, 1, 5, 6, 1, 7, 7, 7, 6],
        [8, 8, 6, 6, 7, 6, 10, 1, 2, 4, 10, 1, 3, 3, 9],
        [9, 8, 8, 8, 10, 1, 8, 8, 3, 9, 6, 5, 6, 7, 6],
        [7, 7, 7, 7, 7, 7, 7, 4, 4, 7, 6, 10, 9, 7, 7],
        [8, 8, 8, 6, 10, 1, 8, 8, 5, 1, 7, 8, 6, 6, 3],
        [5, 5, 7, 7, 7, 7, 7, 6, 2, 6, 1, 9, 10, 4, 8],
        [9, 5, 5, 5, 5, 5, 5, 0, 3, 1, 9, 6, 6, 5, 7],
        [6, 6, 6, 7, 9, 6, 6, 1, 4, 9, 6, 6, 6, 5, 7],
        [6, 10, 7, 7, 7, 7, 6, 10, 5, 6, 10, 1, 6, 9, 3],
    ];

    public override LineReelSetup Reels { get; } = new()
    {
        Rows = DVNL_GameDefine.Rows,
        Speed = ms_fIconSpeed,
        Space = ms_fIconSpace,
        WrapY = ms_fIconMinY,
        OvershootY = ms_fOutBoundY,
        RestY = ms_fReboundY,
        LastNearWinPause = ms_iMaxColOrder - 1,
        SpriteName = "dvnl_icon_{0}",
        StopSound = nameof(DVNL_GameDefine.DVNL_SoundClip.dvnl_reel_stop),
        Strips = [outerStrip, innerStrip, innerStrip, innerStrip, outerStrip],
        IdleBoards = idleBoards,
    };
}
