using System.Reflection;
using Servers;
using static Servers.PeerMessage;

namespace Peer;

/// <summary>Runs a game's server. It tells its ports, or that the game has no server, and ends with the visit or with the hall.</summary>
static class Serving
{
    /// <param name="further">Assemblies with servers that don't belong to the program.</param>
    public static void Run(PeerLine hall, int game, string[] further)
    {
        var house = new PipeHouse(hall);
        if (FindServer(game, further) is not { } type)
        {
            hall.Send(new Listening([]));
            return;
        }
        var service = (GameService)Activator.CreateInstance(type, house);
        service.NewSeat = () => new ProcessSeat();
        var hosts = new RoomHosts(service);
        hall.Send(new Listening(hosts.Ports));
        foreach (var order in house.Orders.TakeWhile(order => order is not End))
            Log.Guard(() => Obey(order, service, hosts, hall));
        hosts.Finish();
        service.End();
    }

    static void Obey(PeerMessage order, GameService service, RoomHosts hosts, PeerLine hall)
    {
        switch (order)
        {
            case Next next: service.Next(next.What); break;
            case Echo: hall.Send(order); break;
            case Seed seed: service.Seed(seed.Value); break;
            case Skip skip: service.Skip(skip.Seconds); break;
            case Network { IsOn: true }: hosts.Mend(); break;
            case Network: hosts.Cut(); break;
            default: PeerLine.LogUnexpected(order); break;
        }
    }

    static Type FindServer(int game, string[] further) => further.Concat(OwnAssemblies.Files)
        .SelectMany(file => Assembly.LoadFrom(file).GetTypes())
        .FirstOrDefault(type => type.GetCustomAttribute<ServesAttribute>()?.Games.Contains(game) == true);
}
