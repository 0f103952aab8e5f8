using static Billiards.BLD_Define;

namespace Servers.Table;

/// <summary>
/// The rooms of both games, cheapest first. Each game has four, because a lobby with more shows a poor player only the four dearest. A
/// player who has just received relief money can afford the cheapest ones.
/// </summary>
static class BilliardsRooms
{
    public static readonly RoomListing[] All =
    [
        new(Room: 33001, EightBall, Stake: 10_000, MinMoney: 10_000, MaxMoney: 5_000_000),
        new(Room: 33002, EightBall, Stake: 100_000, MinMoney: 300_000, MaxMoney: 50_000_000),
        new(Room: 33003, EightBall, Stake: 1_000_000, MinMoney: 3_000_000, MaxMoney: 500_000_000),
        new(Room: 33004, EightBall, Stake: 10_000_000, MinMoney: 30_000_000, MaxMoney: null),
        new(Room: 37001, Snooker, Stake: 20_000, MinMoney: 20_000, MaxMoney: 10_000_000),
        new(Room: 37002, Snooker, Stake: 200_000, MinMoney: 600_000, MaxMoney: 100_000_000),
        new(Room: 37003, Snooker, Stake: 2_000_000, MinMoney: 6_000_000, MaxMoney: 1_000_000_000),
        new(Room: 37004, Snooker, Stake: 20_000_000, MinMoney: 60_000_000, MaxMoney: null),
    ];

    /// <summary>The place of the room with this stake among the rooms of its game; 0 for the cheapest.</summary>
    public static int RankOf(int stake) => All.Count(room => room.Stake < stake && room.Game == All.First(own => own.Stake == stake).Game);

    public static RoomListing Of(int room) => All.First(listing => listing.Room == room);
}
