namespace Servers;

/// <summary>All sockets of a service: a pair for each room. They can be cut off and opened again on the same ports.</summary>
public sealed class RoomHosts
{
    readonly GameService service;
    readonly List<TcpHost> hosts = [];

    public RoomHosts(GameService service)
    {
        this.service = service;
        Ports = [.. service.Rooms.Select(Open)];
    }

    public RoomPort[] Ports { get; }

    public void Cut()
    {
        hosts.ForEach(host => host.Dispose());
        hosts.Clear();
    }

    public void Mend()
    {
        if (hosts.Count > 0)
            return;
        foreach (var (room, port, _) in Ports)
        {
            hosts.Add(new TcpHost(service, port, room));
            hosts.Add(new TcpHost(service, port + 1, room, isSecond: true));
        }
    }

    /// <summary>See <see cref="TcpHost.Finish"/>.</summary>
    public void Finish() => hosts.ForEach(host => host.Finish());

    RoomPort Open(int room)
    {
        var (main, second) = TcpHost.OpenPair(service, room);
        hosts.AddRange(main, second);
        return new RoomPort(room, main.Address.Port, service.Listings.FirstOrDefault(listing => listing.Room == room));
    }
}
