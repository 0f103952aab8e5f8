namespace Servers.Table;

/// <summary>The computer players who wait in every room.</summary>
static class Regulars
{
    const int FewestStakes = 6, MostStakes = 40;

    static readonly (string Name, int Face)[] all =
    [
        ("Ayu", 3), ("Budi", 2), ("Chen", 4), ("Dewi", 5), ("Eddie", 6), ("Fiona", 7),
        ("Gilang", 8), ("Hana", 9), ("Ivan", 10), ("Mei", 11), ("Omar", 12), ("Sari", 13),
    ];

    public static int Count => all.Length;

    /// <summary>One of them, with money that fits the room and a past that grows with its stake.</summary>
    public static PlayerData Pick(RoomListing room, Random random)
    {
        var (name, face) = all[random.Next(all.Length)];
        var rank = BilliardsRooms.All.Count(other => other.Game == room.Game && other.Stake <= room.Stake);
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
