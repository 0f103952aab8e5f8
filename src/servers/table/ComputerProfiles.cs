namespace Servers.Table;

/// <summary>Names, faces, money and statistics for the computer players.</summary>
static class ComputerProfiles
{
    const int FewestStakes = 6, MostStakes = 40;

    static readonly (string Name, int Face)[] all =
    [
        ("Ayu", 8), ("Budi", 3), ("Chen", 13), ("Dewi", 12), ("Eddie", 5), ("Fiona", 2),
        ("Gilang", 9), ("Hana", 10), ("Ivan", 7), ("Mei", 4), ("Omar", 11), ("Zola", 16),
    ];

    public static int Count => all.Length;

    /// <summary>One of them, with money that fits the room and more games played the higher its stake.</summary>
    public static PlayerData Pick(RoomListing room, Random random)
    {
        var (name, face) = all[random.Next(all.Length)];
        var rank = BilliardsRooms.RankOf(room.Stake) + 1;
        var games = random.Next(10, 80) * rank * rank;
        return new PlayerData
        {
            Name = name,
            Face = face,
            Money = (long)room.Stake * random.Next(FewestStakes, MostStakes),
            Experience = 1 + games / 10,
            Statistics =
            {
                [MatchStatistics.Games(room.Game)] = games,
                [MatchStatistics.Wins(room.Game)] = games * random.Next(40, 60) / 100,
            },
        };
    }
}
