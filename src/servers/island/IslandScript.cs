/*
 * Names the spins that can be forced, each with the row that replaces the drawn one. An outcome
 * left null is decided by the machine as in a normal spin.
 */
using static GameLogic.Corvessa.IslandCodes;

namespace Servers.Island;

/// <summary>What script mode wants of one spin: its middle row, and for some the outcome of the feature.</summary>
sealed record IslandScript(int[] Row, bool? CatchesShark = null, int[]? Digs = null)
{
    /// <summary>
    /// Row needs a symbol for each reel, and Digs an entry for each hole in the steal notice,
    /// because the machine reads them by index. "fishing" meets a shark only when the bar is full.
    /// </summary>
    public static readonly Dictionary<string, IslandScript> All = new()
    {
        ["nothing"] = new([Fish, Cat, Cannon]),
        ["near-win"] = new([Fish, Fish, Cat]),
        ["coin"] = new([Fish, Coin, Cat]),
        ["sack"] = new([Fish, Sack, Cat]),
        ["coins"] = new(Three(Coin)),
        ["sacks"] = new(Three(Sack)),
        ["sharks"] = new(Three(Shark)),
        ["hammers"] = new(Three(Hammer)),
        ["stars"] = new(Three(Star)),
        ["fishing"] = new(Three(Fish)),
        ["shark-caught"] = new(Three(Fish), CatchesShark: true),
        ["shark-escapes"] = new(Three(Fish), CatchesShark: false),
        ["steal"] = new(Three(Cat)),
        ["steal-perfect"] = new(Three(Cat), Digs: [CoinDig + 2, HammerDig + 3, CoinDig + 4]),
        ["steal-empty"] = new(Three(Cat), Digs: [0, CoinDig + 2, HammerDig + 3]),
        ["attack"] = new(Three(Cannon)),
    };

    static int[] Three(int symbol) => [symbol, symbol, symbol];
}
