namespace Servers.Slot;

/// <summary>What falls into an empty cell, and the multiplier that it gets if it is an orb.</summary>
public sealed record CascadeReels(Weights Symbols, Weights Orbs);

/// <summary>All in which the cascade games' chances differ; what symbols and scatters pay stands in their rule texts.</summary>
/// <param name="FreeGames">For the scatters of a main game.</param>
/// <param name="MoreFreeGames">For those of a free game.</param>
/// <param name="KeepsMultiplier">Orbs that pay in a free game add up over the series.</param>
public sealed record CascadeOdds(CascadeReels Main, CascadeReels Free, int FreeGames, int MoreFreeGames, bool KeepsMultiplier)
{
    /// <summary>The clients count scatters themselves, with these numbers.</summary>
    public const int ScattersToTrigger = 4, ScattersToRetrigger = 3;

    public CascadeReels ReelsOf(int gameType) => gameType == SlotState.FreeGame ? Free : Main;

    public static int ScattersNeeded(int gameType) => gameType == SlotState.FreeGame ? ScattersToRetrigger : ScattersToTrigger;
}
