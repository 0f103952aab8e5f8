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

    /// <summary>Keys for one opening; each key is one round.</summary>
    public static readonly int[] Gears = [1, 10, 50];

    /// <summary>For three starfish, shells, anchors, crowns, pearls.</summary>
    public static readonly long[] ItemPrizes = [400, 800, 1_200, 2_000, 6_000];

    /// <summary>For the words MAJOR, SUPER, GRAND.</summary>
    public static readonly int[] Jackpots = [5_000, 15_000, 100_000];

    static readonly int[] weightsBySymbol =
    [
        500, 400, 320, 240, 160,
        48, 48, 48, 48, 48,
        24, 24, 24, 16, 8,
        12, 12, 10, 9, 1,
    ];

    public static readonly Weights Symbols = new([.. weightsBySymbol.Select((weight, index) => (index + 1, weight))]);
}
