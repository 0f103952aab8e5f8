using System.Net;
using Servers;

namespace Hall;

/// <summary>The game and the room that a pressed tile opens.</summary>
/// <param name="Listing">The room's limits, in a game with a lobby.</param>
public sealed record Entrance(int Game, Address Address, RoomListing Listing = null)
{
    /// <summary>
    /// Chooses the room with the player's unfinished game, or else the first one. A lobby treats any room address as a running match,
    /// so it gets one only when a game of its server is unfinished. That game is then opened, whichever tile was pressed.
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
