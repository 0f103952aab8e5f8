using System.Net;
using Servers;

namespace Hall;

/// <summary>Where a pressed tile leads.</summary>
/// <param name="Listing">The room's limits, in a game with a lobby.</param>
public sealed record Entrance(int Game, Address Address, RoomListing Listing = null)
{
    /// <summary>
    /// The room that still holds the player, else the first one. A game with a lobby takes any address for a running match:
    /// it gets none unless one of its server's games holds the player, and then that game is entered, whichever tile it was.
    /// </summary>
    public static Entrance Choose(int game, RoomPort[] rooms, PlayerData player)
    {
        var room = rooms.FirstOrDefault(room => player.HeldGames.GetValueOrDefault(room.Listing?.Game ?? game) == room.Room)
            ?? rooms.FirstOrDefault(room => room.Listing == null);
        return room == null
            ? new Entrance(game, Address.None)
            : new Entrance(room.Listing?.Game ?? game, new Address(IPAddress.Loopback, room.Port), room.Listing);
    }
}
