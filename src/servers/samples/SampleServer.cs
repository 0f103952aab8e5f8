namespace Servers;

/// <summary>The sample hall's rooms. Nothing is played in them: the sample game only logs in on its two sockets.</summary>
[Serves(999)]
public sealed class SampleServer(IHouse house) : GameService(house.IsPlayer)
{
    static readonly RoomListing[] listings =
    [
        new(Room: 1001, Game: 10, Stake: 100, MinMoney: 1_000, MaxMoney: 1_000_000),
        new(Room: 1002, Game: 10, Stake: 10_000, MinMoney: 100_000, MaxMoney: 100_000_000),
        new(Room: 1003, Game: 10, Stake: 1_000_000, MinMoney: 10_000_000, MaxMoney: long.MaxValue),
        new(Room: 7600, Game: 76, Stake: 10_000, MinMoney: 100_000, MaxMoney: long.MaxValue),
    ];

    public override IReadOnlyList<int> Rooms => [.. listings.Select(listing => listing.Room)];
    public override IReadOnlyList<RoomListing> Listings => listings;

    protected override int GameOf(int room) => listings.First(listing => listing.Room == room).Game;
}
