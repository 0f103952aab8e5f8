using Servers.Slot;
using static Servers.Slot.CascadeBoard;

namespace Servers.Thunder;

/// <summary>The thunder game's chances. After a change, <c>./bench return thunder</c> must still show 95 to 97 % with the chests.</summary>
static class ThunderOdds
{
    public const int Lines = 20;

    /// <summary>One line for each tier of orb.</summary>
    static readonly Weights multipliers = new(
        (2, 3603), (3, 2200), (4, 1300), (5, 900), (6, 500), (8, 380),
        (10, 330), (15, 200), (20, 120), (25, 80),
        (40, 45), (50, 30), (75, 15),
        (100, 13), (200, 4), (500, 1));

    static readonly Weights mainGame = new(
        (Scatter, 3160), (Orb, 500),
        (3, 5000), (4, 6000), (5, 7000), (6, 8000),
        (7, 10000), (8, 12000), (9, 14000), (10, 16000), (11, 18000));

    static readonly Weights freeGames = new(
        (Scatter, 1600), (Orb, 1990),
        (3, 4500), (4, 5500), (5, 6500), (6, 7500),
        (7, 9500), (8, 12000), (9, 14500), (10, 17500), (11, 20500));

    public static readonly CascadeOdds Odds = new(
        new CascadeReels(mainGame, multipliers), new CascadeReels(freeGames, multipliers),
        FreeGames: 12, MoreFreeGames: 4, KeepsMultiplier: true);
}
