using Servers.Slot;
using static Servers.Slot.CascadeBoard;

namespace Servers.Candy;

/// <summary>The candy game's chances. After a change, <c>./bench return candy</c> must still show 95 to 97 % with the chests.</summary>
static class CandyOdds
{
    public const int Lines = 20;

    static readonly Weights multipliers = new(
        (2, 270), (3, 200), (4, 140), (5, 120), (6, 70), (8, 60),
        (10, 50), (12, 28), (15, 24), (20, 16),
        (25, 12), (50, 7), (100, 3));

    static readonly Weights mainGame = new(
        (Scatter, 316),
        (3, 500), (4, 600), (5, 700), (6, 800),
        (7, 1000), (8, 1200), (9, 1400), (10, 1600), (11, 1800));

    /// <summary>Only the free games have orbs, because the client shows no multiplier in a main game.</summary>
    static readonly Weights freeGames = new(
        (Scatter, 170), (Orb, 200),
        (3, 400), (4, 500), (5, 600), (6, 700),
        (7, 900), (8, 1200), (9, 1500), (10, 1850), (11, 2200));

    public static readonly CascadeOdds Odds = new(
        new CascadeReels(mainGame, multipliers), new CascadeReels(freeGames, multipliers),
        FreeGames: 10, MoreFreeGames: 5, KeepsMultiplier: false);
}
