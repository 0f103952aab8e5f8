/*
 * Finds the service type for a game, hosts it and reports the ports to the hall, then handles the
 * hall's orders one at a time on the calling thread until End arrives. Only then are the room
 * hosts finished and the service ended; a closed pipe instead ends the process through PipeHouse.
 */
using System.Reflection;
using Servers;
using static Servers.PeerMessage;

namespace Peer;

/// <summary>Runs a game's server: reports its ports (none if the game has no server) and serves until the visit or the hall ends.</summary>
static class Serving
{
    /// <param name="extraAssemblies">Assemblies with servers that don't belong to the program.</param>
    public static void Run(PeerLine hall, int game, string[] extraAssemblies)
    {
        var house = new PipeHouse(hall);
        if (FindServer(game, extraAssemblies) is not { } type)
        {
            hall.Send(new Listening([]));
            return;
        }
        var service = (GameService)Activator.CreateInstance(type, house);
        service.NewSeat = () => new ProcessSeat();
        var hosts = new RoomHosts(service);
        hall.Send(new Listening(hosts.Ports));
        foreach (var order in house.Orders.TakeWhile(order => order is not End))
            Log.Guard(() => RunOrder(order, service, hosts, hall));
        hosts.Finish();
        service.End();
    }

    static void RunOrder(PeerMessage order, GameService service, RoomHosts hosts, PeerLine hall)
    {
        switch (order)
        {
            case Next next: service.Next(next.What); break;
            // Sent back only when its turn comes, so the reply shows that the orders before it
            // have been run.
            case Echo: hall.Send(order); break;
            case Seed seed: service.Seed(seed.Value); break;
            case Skip skip: service.Skip(skip.Seconds); break;
            // Must stand before the plain Network case, which takes those with IsOn false.
            case Network { IsOn: true }: hosts.Mend(); break;
            case Network: hosts.Cut(); break;
            default: PeerLine.LogUnexpected(order); break;
        }
    }

    /// <summary>
    /// Extra assemblies are searched first, so a server there wins over the program's own for the
    /// same game. The search is lazy: assemblies after the first match are not loaded here.
    /// </summary>
    static Type FindServer(int game, string[] extraAssemblies) => extraAssemblies.Concat(OwnAssemblies.Files)
        .SelectMany(file => Assembly.LoadFrom(file).GetTypes())
        .FirstOrDefault(type => type.GetCustomAttribute<ServesAttribute>()?.Games.Contains(game) == true);
}
