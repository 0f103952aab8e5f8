using GameLogic.Corvessa;
using Servers.Slot;
using static GameLogic.Corvessa.IslandCodes;

namespace Servers.Island;

/// <summary>How often everything comes and what it pays. It returns 96 %; <c>./bench return island</c> measures it.</summary>
public static class IslandOdds
{
    /// <summary>Pays are in unit bets, and so in tenths of the total bet.</summary>
    public const int Lines = 10;
    public const int CoinPay = 3, SackPay = 10, ThreeCoinsPay = 30, ThreeSacksPay = 100;

    public const int HammersWon = 3, StarsWon = 3;

    /// <summary>Three sharks fill the bar by one step and add one total bet to the jackpot.</summary>
    public const int BarStep = 3, BarFull = 30;

    /// <summary>In total bets.</summary>
    public const int JackpotStart = 40;
    public const double CatchChance = 0.5;

    public const int FewestFish = 6, MostFish = 14;

    /// <summary>A neighbour strikes back once in so many spins.</summary>
    public const int SpinsPerStrike = 60;

    /// <summary>A middle row whose three symbols are not alike.</summary>
    public const int Mixed = 0;

    /// <summary>
    /// The chances of the middle row. After the last island buildings bring no more awards, so there are more sacks instead.
    /// </summary>
    public static readonly Weights Rows =
        new((Mixed, 722), (Coin, 40), (Sack, 6), (Fish, 22), (Cat, 22), (Cannon, 28), (Shark, 50), (Hammer, 110));
    public static readonly Weights RowsWithStars =
        new((Mixed, 724), (Coin, 40), (Sack, 14), (Fish, 22), (Cat, 22), (Cannon, 28), (Shark, 50), (Star, 100));

    /// <summary>The chances of all other cells. After the last island a hammer is shown as a star.</summary>
    public static readonly Weights Symbols = new((Coin, 13), (Sack, 5), (Fish, 15), (Cat, 15), (Cannon, 15), (Shark, 16), (Hammer, 21));

    public static readonly Weights FishKinds = new((1, 22), (2, 19), (3, 16), (4, 13), (5, 11), (6, 8), (7, 6), (8, 5));

    /// <summary>The three holes of a steal that hold something; the fourth is empty.</summary>
    public static readonly Weights Digs =
        new((CoinDig + 1, 22), (CoinDig + 2, 22), (CoinDig + 4, 14), (CoinDig + 10, 5), (HammerDig + 2, 22), (HammerDig + 3, 15));

    /// <summary>In total bets.</summary>
    public static readonly Weights AttackAwards = new((2, 35), (3, 30), (5, 25), (8, 10));

    static readonly VZ_MapInfo[] maps =
        [.. Enumerable.Range(1, VZ_MapProfiles.MAX_MAP_NUM).Select(map => VZ_MapProfiles.Read(map, Text($"vz_map_{map}")))];

    static readonly int[] fishValues = ReadFishValues();

    /// <summary>What a building costs, and its award at the lowest bet.</summary>
    public static VZ_BuildInfo Prices(int map, int building) => maps[map - 1].pBuildInfo[building];

    /// <summary>In unit bets.</summary>
    public static int FishValue(int kind) => fishValues[kind];

    static int[] ReadFishValues()
    {
        var rows = VZ_FishProfiles.Read(Text("vz_free_game_1"));
        return [0, .. rows.OrderBy(row => row.iFishType).Select(row => row.iFishGoldValue)];
    }

    static string Text(string name)
    {
        using var reader = new StreamReader(typeof(IslandOdds).Assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd();
    }
}
