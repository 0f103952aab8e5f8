namespace Servers;

/// <summary>A room as a game's lobby offers it.</summary>
/// <param name="Room">Its server id, one of <see cref="GameService.Rooms"/>.</param>
/// <param name="MaxMoney">Null for no upper limit.</param>
/// <param name="Players">Who waits there for a match.</param>
public sealed record RoomListing(int Room, int Game, int Stake, long MinMoney, long? MaxMoney, int Players = 0)
{
    public bool Admits(long money) => money >= MinMoney && money <= (MaxMoney ?? long.MaxValue);
}
