using System.Net;
using System.Net.Sockets;

namespace Servers;

/// <summary>All sockets of a service: a pair for each room. They can be cut off and opened again on the same ports.</summary>
public sealed class RoomHosts
{
    readonly GameService service;
    readonly List<TcpHost> hosts = [];

    /// <summary>During a cut they keep the ports from other programs, and refuse every connection.</summary>
    readonly List<Socket> placeholders = [];

    public RoomHosts(GameService service)
    {
        this.service = service;
        Ports = [.. service.Rooms.Select(Open)];
    }

    public RoomPort[] Ports { get; }

    public void Cut()
    {
        foreach (var host in hosts)
        {
            var address = host.Address;
            host.Dispose();
            placeholders.Add(Reserve(address));
        }
        hosts.Clear();
    }

    public void Mend()
    {
        if (hosts.Count > 0)
            return;
        placeholders.ForEach(socket => socket.Dispose());
        placeholders.Clear();
        foreach (var (room, port, _) in Ports)
        {
            hosts.Add(new TcpHost(service, port, room));
            hosts.Add(new TcpHost(service, port + 1, room, isSecond: true));
        }
    }

    /// <summary>See <see cref="TcpHost.Finish"/>.</summary>
    public void Finish() => hosts.ForEach(host => host.Finish());

    static Socket Reserve(IPEndPoint address)
    {
        var socket = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(address);
        return socket;
    }

    RoomPort Open(int room)
    {
        var (main, second) = TcpHost.OpenPair(service, room);
        hosts.AddRange(main, second);
        return new RoomPort(room, main.Address.Port, service.Listings.FirstOrDefault(listing => listing.Room == room));
    }
}
