/*
 * Runs the servers for the scene and makes them misbehave on request. The constructor creates the
 * bank first, since the user and the web services come from it, and then the rooms, which check
 * logins against both. Each fault goes through Do, which finds the player's room and does nothing
 * if he is in none.
 */
using System.Net;
using System.Net.Sockets;
using Hall;
using Servers;

namespace Showcase;

/// <summary>The scene's servers, all in this process: two game rooms, a port that never answers, and the hall's web services.</summary>
public sealed class LinkServers : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("link-").FullName;
    /// <summary>
    /// Port 0 lets the system choose a free one, so the real port is known only after Start.
    /// </summary>
    readonly TcpListener silence = new(IPAddress.Loopback, 0);
    readonly (Room Room, TcpHost Host)[] rooms;

    public LinkServers()
    {
        var bank = new Bank(Path.Combine(folder, "save.json"));
        User = bank.Read(account => account.UserId);
        Web = new Services(bank, folder);
        // The rooms keep IsPlayer as a delegate, so it reads User and Web at each login and not
        // here.
        rooms = [.. new[] { "Lucky room", "Royal room" }.Select(name => new Room(name, IsPlayer))
            .Select(room => (room, new TcpHost(room)))];
        // It listens but accepts nothing: the system completes the connection, and then no byte
        // ever comes back.
        silence.Start();
    }

    public int User { get; }
    public Services Web { get; }
    public IPEndPoint Start => rooms[0].Host.Address;

    public void Kill() => Do((_, host, _) => host.Dispose());
    public void KickOut(SentTo to, string text) => Do((room, _, player) => room.KickOut(player, to, text));
    public void TurnAway() => Do((room, _, player) => room.TurnAway(player, TurnedAway.RoomFull));
    /// <summary>
    /// Sends the player to the first room that is not his own: from the lucky one to the royal one,
    /// and back.
    /// </summary>
    public void Move() => Do((room, _, player) => room.Move(player, Array.Find(rooms, r => r.Room != room).Host.Address));
    public void MoveIntoSilence() => Do((room, _, player) => room.Move(player, (IPEndPoint)silence.LocalEndpoint));

    public void Dispose()
    {
        foreach (var (_, host) in rooms)
            host.Dispose();
        silence.Stop();
        Web.Dispose();
        // Comes last, because the bank and the web services work with this folder.
        Directory.Delete(folder, true);
    }

    /// <summary>Calls the function for the room in which the player is, if there is one.</summary>
    void Do(Action<Room, TcpHost, Client> what)
    {
        foreach (var (room, host) in rooms)
        {
            if (room.Player is not { } player)
                continue;
            what(room, host, player);
            // One room is enough; without this, a player just moved could be met again in the next
            // room.
            return;
        }
    }

    bool IsPlayer(int user, string token) => user == User && token == Web.Token;

    sealed class Room(string name, Func<int, string, bool> isPlayer) : GameService(isPlayer)
    {
        protected override string Name => name;

        public Client Player
        {
            get
            {
                // Count and first entry are read under one lock, so the list cannot empty between
                // the two.
                lock (Gate)
                    return Players.Count > 0 ? Players[0] : null;
            }
        }
    }
}
