namespace Servers.Slot;

/// <summary>
/// What keys cost and what chests hold. A key is earned by the same stake in every game and at every bet,
/// so the hunt adds the same to every slot's return. The rule pages' texts name the stake and the gears.
/// </summary>
public static class HuntOdds
{
    public const long StakePerKey = 400_000;

    /// <summary>A new player's key bar is nearly full: twenty spins at the lowest bet bring his first key.</summary>
    public const long HeadStart = 360_000;

    /// <summary>How many keys one opening can cost. Each key plays one round.</summary>
    public static readonly int[] Gears = [1, 10, 50];

    /// <summary>The prizes for three starfish, shells, anchors, crowns or pearls.</summary>
    public static readonly long[] ItemPrizes = [2_000, 2_500, 3_000, 5_000, 12_000];

    /// <summary>The prizes for the words MAJOR, SUPER and GRAND.</summary>
    public static readonly int[] Jackpots = [40_000, 120_000, 1_000_000];

    static readonly int[] weightsBySymbol =
    [
        2500, 2100, 1700, 1250, 600,
        140, 140, 140, 140, 140,
        90, 90, 80, 50, 14,
        60, 60, 50, 40, 1,
    ];

    public static readonly Weights Symbols = new([.. weightsBySymbol.Select((weight, index) => (index + 1, weight))]);
}
