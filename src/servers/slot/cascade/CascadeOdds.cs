namespace Servers.Slot;

/// <summary>What falls into an empty cell, and the multiplier that it gets if it is an orb.</summary>
public sealed record CascadeReels(Weights Symbols, Weights Orbs);

/// <summary>The chances in which the cascade games differ. The pays of symbols and scatters are in the games' rule texts.</summary>
/// <param name="FreeGames">The number that the scatters of a main game win.</param>
/// <param name="MoreFreeGames">The number that the scatters of a free game add.</param>
/// <param name="KeepsMultiplier">Orbs that pay in a free game add up over the series.</param>
public sealed record CascadeOdds(CascadeReels Main, CascadeReels Free, int FreeGames, int MoreFreeGames, bool KeepsMultiplier)
{
    /// <summary>The numbers of scatters that win free games. The clients have the same numbers built in.</summary>
    public const int ScattersToTrigger = 4, ScattersToRetrigger = 3;

    public CascadeReels ReelsOf(int gameType) => gameType == SlotState.FreeGame ? Free : Main;

    public static int ScattersNeeded(int gameType) => gameType == SlotState.FreeGame ? ScattersToRetrigger : ScattersToTrigger;
}
