using ProjectBase.Game.SCommon.Msg;

namespace Servers.Slot;

/// <summary>
/// The bets that a game offers, by index, and who may take them. The bet count is always 1. Saved games keep their bet by its index:
/// a step added before the last one would change the bet of free games that are already won.
/// </summary>
/// <param name="lines">What the unit bet is multiplied by.</param>
public sealed class BetTable(int lines)
{
    /// <summary>A bet opens at its level or at its VIP grade, whichever comes first; VIP 0 opens nothing.</summary>
    static readonly (long Total, int Level, int Vip)[] ladder =
    [
        (2_000, 1, 0), (4_000, 1, 0), (10_000, 1, 0), (20_000, 1, 0), (40_000, 1, 0),
        (100_000, 2, 1), (200_000, 3, 1), (400_000, 5, 1),
        (1_000_000, 8, 2), (2_000_000, 12, 2),
        (4_000_000, 16, 3), (10_000_000, 20, 3),
        (20_000_000, 30, 4), (40_000_000, 40, 4), (100_000_000, 50, 4),
    ];

    public int Lines => lines;
    public int Count => ladder.Length;

    /// <summary>The lowest wins, in total bets, that count as big, mega and super.</summary>
    public int[] BigWinGrades { get; init; } = [10, 25, 50];

    public int Unit(int index) => (int)(ladder[index].Total / lines);
    public long Total(int index) => (long)Unit(index) * lines;

    /// <summary>-1 when the table has no such bet.</summary>
    public int IndexOf(int unit, int count, int lineCount) =>
        count == 1 && lineCount == lines ? Enumerable.Range(0, Count).FirstOrDefault(index => Unit(index) == unit, -1) : -1;

    public int HighestOpen(PlayerData player) =>
        Math.Max(0, Array.FindLastIndex(ladder, bet => player.Level() >= bet.Level || (bet.Vip > 0 && player.VipLevel >= bet.Vip)));

    public GameExtraInfoDef Locks()
    {
        var locks = new GameExtraInfoDef();
        for (var i = 0; i < Count; i++)
        {
            locks.iBetUnLockLevel[i] = ladder[i].Level;
            locks.iBetUnLockVip[i] = ladder[i].Vip;
        }
        return locks;
    }

    /// <summary>The tables of an entry notice, with this bet chosen.</summary>
    public BaseInfoBase Describe(int index)
    {
        var info = new BaseInfoBase
        {
            iBigWinGrade = BigWinGrades,
            // The menu offers the first three.
            iAutoSpinTimes = [20, 50, 100, 200, 500],
            iUnitBet = Unit(index),
            iBetNum = 1,
            iLineNum = lines,
            iMaxBetIndex = Count - 1,
        };
        for (var i = 0; i < Count; i++)
        {
            info.iBetScopes[i] = Unit(i);
            info.iBetPerReel[i] = 1;
        }
        return info;
    }
}
