using Slot_Base;
using static Wolf.DVNL_GameDefine;
using static Wolf.DVNL_GameDefine.DVNL_JPValue;

namespace Servers.Wolf;

/// <summary>
/// What script mode wants of one spin: a name of the table below, or "last-spin" and the houses that the free game shall end with,
/// as in "last-spin straw wood mini grand".
/// </summary>
sealed record WolfScript
{
    enum ScatterPlace { Anywhere, FirstThreeReels, HighestCells }

    static readonly Dictionary<string, WolfScript> named = new()
    {
        ["no-win"] = new(),
        ["low-line"] = new() { Accepts = lines => lines.szItems is [{ iItemId: >= (int)DVNL_IconId.DVNL_L1, iLineType: 3, iCount: 1 }] },
        ["high-line"] = new() { Accepts = lines => lines.szItems is [{ iItemId: <= (int)DVNL_IconId.DVNL_H3 }] && Pays(lines, 2, 3) },
        ["three-lines"] = new() { Accepts = lines => lines.szItems.Count == 3 && !HasFive(lines) && Pays(lines, 0, 10) },
        ["five-of-a-kind"] = new() { Accepts = lines => HasFive(lines) && Pays(lines, 0, 10) },
        ["big-win"] = new() { Accepts = lines => Pays(lines, 10, 25) },
        ["mega-win"] = new() { Accepts = lines => Pays(lines, 25, 50) },
        ["super-win"] = new() { Accepts = lines => Pays(lines, 50, int.MaxValue) },
        ["near-win"] = new() { Scatters = 4, Place = ScatterPlace.FirstThreeReels },
        ["free-games"] = new() { Scatters = 6 },
        ["unmarked-free-games"] = new() { Scatters = 6, LeavesNoMarks = true },

        // Scripts for free spins. Two "raise-highest" turn the first marked cells into brick, and a third makes them special cells.
        ["more-free-games"] = new() { Scatters = 3 },
        ["raise-highest"] = new() { Scatters = 2, Place = ScatterPlace.HighestCells },
    };

    /// <summary>The houses that a script can name. With a prize of 0, chance decides the prize.</summary>
    static readonly Dictionary<string, (int Level, int Prize)> houses = new()
    {
        ["straw"] = (Straw, 0),
        ["wood"] = (Wood, 0),
        ["brick"] = (Brick, 0),
        ["mini"] = (Wood, WolfOdds.Jackpot(MINI)),
        ["minor"] = (Wood, WolfOdds.Jackpot(MINOR)),
        ["major"] = (Brick, WolfOdds.Jackpot(MAJOR)),
        ["grand"] = (Brick, WolfOdds.Jackpot(GRAND)),
    };

    public Predicate<Slot_Base_PrizeResult> Accepts { get; private init; } = lines => lines.lItemPrize == 0;
    public bool LeavesNoMarks { get; private init; }

    /// <summary>Null unless this spin ends the free game.</summary>
    public (int Level, int Prize)[]? Houses { get; private init; }

    int Scatters { get; init; }
    ScatterPlace Place { get; init; }

    public static WolfScript? Parse(string text)
    {
        if (text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is not ["last-spin", .. var names])
            return named.GetValueOrDefault(text);
        if (!names.All(houses.ContainsKey) || names.Count(name => name is "major" or "grand") > 1)
            return null;
        return new WolfScript { Houses = [.. names.Select(name => houses[name])] };
    }

    /// <summary>Leaves the board with the script's scatters and no others.</summary>
    public void PlaceScatters(WolfBoard board, WolfState state, Random random)
    {
        for (var cell = 0; cell < CellCount; cell++)
            while (board.Symbols[cell] == Scatter)
                board.Set(cell, WolfOdds.Reel(state.GameType, cell / Rows).Draw(random));
        if (Scatters == 0)
            return;
        var cells = Enumerable.Range(0, Place == ScatterPlace.FirstThreeReels ? 3 * Rows : CellCount).OrderBy(_ => random.Next());
        if (Place == ScatterPlace.HighestCells)
            cells = cells.OrderByDescending(cell => state.Levels[cell]);
        foreach (var cell in cells.Take(Scatters))
            board.Set(cell, Scatter);
    }

    static bool HasFive(Slot_Base_PrizeResult lines) => lines.szItems.Exists(item => item.iLineType == Columns);

    static bool Pays(Slot_Base_PrizeResult lines, int fromBets, int belowBets) =>
        lines.lItemPrize / WolfOdds.Lines is var bets && bets >= fromBets && bets < belowBets;
}
