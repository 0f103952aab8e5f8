/*
 * Tests the numbers in the two notices against the ranges that the game can index with. Both
 * overloads share the small range tests below, stop at the first failure and change nothing in the
 * notice.
 */
using static PelmaRosk.YR_FactoryMessage;

namespace PelmaRosk;

/// <summary>Whether the server's values can be used as indexes, symbols and amounts.</summary>
static class NoticeChecks
{
    /// <summary>
    /// The board is either wholly empty or wholly filled, not a mix. The boss must still have hit
    /// points, as EntryNotice brings in the next group before it reports them.
    /// </summary>
    public static bool IsPlayable(BaseInfoNoticeDef entry) =>
        (entry.iResults.All(symbol => symbol == EmptyCell) || entry.iResults.All(IsSymbol))
        && IsStep(entry.baseInfoBase.iGameType, entry.iFill, entry.iFreeFillItems)
        && AreMonsters(entry.iMonstersIndex, entry.iLittleMonsterIndex, entry.iMonsterHps)
        && entry.iMaxMonsterHps.All(points => points > 0) && entry.iMonsterHps[BossIndex] > 0
        && entry.iSpecialJudgeCount is >= 0 and <= MostPatterns
        && IsMultiplier(entry.lBonusMul);

    /// <summary>
    /// The boss may be at 0 here, because the board that fells it still reports the fallen group's
    /// hit points.
    /// </summary>
    public static bool IsPlayable(GameInfoNoticeDef board) =>
        board.iResults.All(IsSymbol)
        && IsStep(board.iGameType, board.iFill, board.iFreeFillItems)
        && AreMonsters(board.iMonstersIndex, board.iLittleMonsterIndex, board.iMonsterHps)
        && IsMultiplier(board.lBonusMul)
        && board is { lTotalWin: >= 0, lJPValue: >= 0, iFreeTimes: >= 0 };

    static bool IsSymbol(int id) => id is >= 0 and < IconCount;
    /// <summary>
    /// Below 100,000 the multiplier has at most five digits, one for each wheel of the top bar.
    /// </summary>
    static bool IsMultiplier(long value) => value is >= 0 and < BattleState.MultiplierLimit;

    static bool IsStep(int gameType, int fill, int[] block) =>
        gameType is SpinRequest.Paid or SpinRequest.Free
        && fill is Refill or NewSpin
        && block.All(cell => cell is >= EmptyCell and < CellCount);

    static bool AreMonsters(int group, int pair, int[] hitPoints) =>
        group is >= 0 and < GroupCount && pair is 0 or 1 && hitPoints.All(points => points >= 0);
}
