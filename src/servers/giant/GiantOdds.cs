using Servers.Slot;
using static Giant.KD_GameDefine;

namespace Servers.Giant;

/// <summary>
/// How often everything comes. With the rule text's pays and the chests this returns 96 %, and the four kinds of free game the same;
/// <c>./bench return giant</c> measures it. Chances are in ten-thousandths.
/// </summary>
static class GiantOdds
{
    public const int Lines = 20, HighestMultiple = 3;
    public const int Certain = 10_000;

    /// <summary>For each of the three middle reels. It never has more than one.</summary>
    public const int ScatterChance = 2230, FreeScatterChance = 2000;

    /// <summary>For each cell of the middle reels, without a bag.</summary>
    const int WildChance = 475;

    /// <summary>
    /// By bag: its free spins, and the chance of a wild on each cell of the middle reels in the main game and in its free game.
    /// </summary>
    static readonly Dictionary<int, (int Spins, int MainWilds, int FreeWilds)> bags = new()
    {
        [Shrimp] = (6, 600, 1030),
        [Seed] = (8, 1200, 640),
        [Needle] = (10, 800, 1020),
        [Salt] = (12, 1500, 1450),
    };

    public static readonly Weights Symbols =
        new((6, 7), (7, 8), (8, 9), (9, 9), (10, 10), (15, 10), (14, 11), (13, 11), (12, 12), (11, 13));

    /// <summary>What lands on the bag cell in a paid spin.</summary>
    public static readonly Weights Bags = new((NoBag, 952), (Shrimp, 12), (Salt, 12), (Needle, 12), (Seed, 12));

    /// <summary>The meteors that fall beside those on the wilds, and the multiple that each meteor leaves.</summary>
    public static readonly Weights Meteors = new((1, 45), (2, 40), (3, 15)), Multiples = new((1, 75), (2, 19), (HighestMultiple, 6));

    /// <summary>The free games that this bag brings. Three more scatters add the same number again.</summary>
    public static int FreeSpins(int bag) => bags[bag].Spins;

    public static int WildChanceWith(int bag, int gameType) =>
        bag == NoBag ? WildChance : gameType == FreeGame ? bags[bag].FreeWilds : bags[bag].MainWilds;
}
