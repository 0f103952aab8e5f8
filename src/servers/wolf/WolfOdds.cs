using Servers.Slot;
using static Wolf.DVNL_GameDefine;
using static Wolf.DVNL_GameDefine.DVNL_JPValue;

namespace Servers.Wolf;

/// <summary>How often everything comes. With the rule text's pays and the chests this returns 96 %; <c>./bench return wolf</c> measures it.</summary>
static class WolfOdds
{
    public const int Lines = 20;
    public const int FreeSpins = 8, MoreFreeSpins = 3;

    /// <summary>The paying symbols, from the dearest on.</summary>
    static readonly (int, int)[] paying = [(2, 55), (3, 65), (4, 75), (5, 90), (6, 95), (7, 115), (8, 115), (9, 125), (10, 125)];

    /// <summary>By game type and column.</summary>
    static readonly Weights[][] reels = [Reels(scatters: 140, wilds: 58), Reels(scatters: 64, wilds: 62)];

    /// <summary>What lies under a house of each level, in unit bets.</summary>
    static readonly Weights[] prizes =
    [
        new((Bets(0.5), 40), (Bets(1), 36), (Bets(1.5), 12), (Bets(2), 8), (Bets(3), 4)),
        new((Bets(2), 520), (Bets(3), 280), (Bets(5), 130), (Bets(8), 50), (Jackpot(MINI), 18), (Jackpot(MINOR), 2)),
        new((Bets(5), 4700), (Bets(8), 2600), (Bets(10), 1400), (Bets(15), 680),
            (Jackpot(MINI), 500), (Jackpot(MINOR), 100), (Jackpot(MAJOR), 17), (Jackpot(GRAND), 3)),
    ];

    public static Weights Reel(int gameType, int column) => reels[gameType][column];
    public static Weights Prizes(int level) => prizes[level - Straw];

    public static int Jackpot(DVNL_JPValue jackpot) => Bets((int)jackpot);

    static int Bets(double totalBets) => (int)(totalBets * Lines);

    /// <summary>The first and the last reel have no wilds.</summary>
    static Weights[] Reels(int scatters, int wilds)
    {
        var outer = new Weights([(Scatter, scatters), .. paying]);
        var inner = new Weights([(Scatter, scatters), (Wild, wilds), .. paying]);
        return [outer, inner, inner, inner, outer];
    }
}
