using Characters;
using Servers.Slot;
using static Servers.Slot.CascadeBoard;

namespace Servers.Characters;

/// <summary>
/// The character game's chances. After a change, <c>./bench return characters</c> must still show 95 to 97 % with the chests.
/// </summary>
static class CharacterOdds
{
    public const int Lines = 20;

    /// <summary>
    /// A paid spin that leaves its orbs unused brings the help offer with this chance, divided by the orbs' sum.
    /// So every orb adds about as much to the return, and a player who always declines loses less than 1 %.
    /// </summary>
    public const double HelpChance = 0.25;

    /// <summary>One line for each tier of orb.</summary>
    static readonly Weights multipliers = new(
        (2, 3400), (3, 2300), (4, 1400), (5, 1000), (6, 520), (8, 400),
        (10, 300), (12, 180), (15, 140), (20, 90), (25, 70),
        (30, 40), (50, 28), (75, 12),
        (100, 10), (250, 3), (500, 1));

    static readonly Weights mainGame = new(
        (Scatter, 3150), (Orb, 600),
        (3, 5200), (4, 6100), (5, 7000), (6, 7900),
        (7, 10200), (8, 12000), (9, 13800), (10, 15700), (11, 17600));

    static readonly Weights freeGames = new(
        (Scatter, 1500), (Orb, 1695),
        (3, 4800), (4, 5700), (5, 6600), (6, 7600),
        (7, 9800), (8, 12000), (9, 14300), (10, 17000), (11, 19700));

    public static readonly CascadeOdds Odds = new(
        new CascadeReels(mainGame, multipliers), new CascadeReels(freeGames, multipliers),
        WQ_Eff_GetFree.FreeGames, WQ_Eff_GetFree.MoreFreeGames, KeepsMultiplier: true);
}
