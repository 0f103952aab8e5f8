using System.Net;
using System.Net.Sockets;
using Hall;
using Servers;

namespace Showcase;

/// <summary>Whom the scene talks to: two rooms of a game, a port where nobody speaks, and the hall's web services. All in this process.</summary>
public sealed class LinkServers : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("link-").FullName;
    readonly TcpListener silence = new(IPAddress.Loopback, 0);
    readonly (Room Room, TcpHost Host)[] rooms;

    public LinkServers()
    {
        var bank = new Bank(Path.Combine(folder, "save.json"));
        User = bank.Read(account => account.UserId);
        Web = new Services(bank, folder);
        rooms = [.. new[] { "Lucky room", "Royal room" }.Select(name => new Room(name, IsPlayer)).Select(room => (room, new TcpHost(room)))];
        silence.Start();
    }

    public int User { get; }
    public Services Web { get; }
    public IPEndPoint Start => rooms[0].Host.Address;

    /// <summary>The room where the player is, or null.</summary>
    Room Here => Array.Find(rooms, r => r.Room.Player != null).Room;

    public void Kill() => Array.Find(rooms, r => r.Room == Here).Host?.Dispose();

    public void KickOut(SentTo to, string text) => At((room, player) => room.KickOut(player, to, text));
    public void TurnAway() => At((room, player) => room.TurnAway(player, TurnedAway.RoomFull));
    public void Move() => At((room, player) => room.Move(player, Array.Find(rooms, r => r.Room != room).Host.Address));
    public void MoveIntoSilence() => At((room, player) => room.Move(player, (IPEndPoint)silence.LocalEndpoint));

    public void Dispose()
    {
        foreach (var (_, host) in rooms)
            host.Dispose();
        silence.Stop();
        Web.Dispose();
        Directory.Delete(folder, true);
    }

    void At(Action<Room, Client> what)
    {
        if (Here is { } room)
            what(room, room.Player);
    }

    bool IsPlayer(int user, string token) => user == User && token == Web.Token;

    sealed class Room(string name, Func<int, string, bool> isPlayer) : GameService(isPlayer)
    {
        protected override string Name => name;

        public Client Player
        {
            get
            {
                lock (Gate)
                    return Players.Count > 0 ? Players[0] : null;
            }
        }
    }
}
