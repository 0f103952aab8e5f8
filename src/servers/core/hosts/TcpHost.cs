using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Servers;

/// <summary>Serves a service on a loopback port. Disposing it aborts every connection, as a crash would.</summary>
public sealed class TcpHost : IDisposable
{
    const int AcceptRetryMs = 20, FinishGraceMs = 1000, MostPortTries = 100;

    readonly TcpListener listener;
    readonly GameService service;
    readonly ConcurrentDictionary<TcpClientLink, Task> links = [];
    readonly int room;
    readonly bool isSecond;
    readonly Timer? ticking;
    volatile bool isDisposed;

    /// <param name="port">0 takes a free one.</param>
    /// <param name="isSecond">The room's second socket.</param>
    public TcpHost(GameService service, int port = 0, int room = GameService.FirstRoom, bool isSecond = false)
    {
        this.service = service;
        this.room = room;
        this.isSecond = isSecond;
        listener = new TcpListener(IPAddress.Loopback, port);
        listener.Start();
        // One timer for the service, however many sockets it has.
        if (!isSecond && room == service.Rooms[0])
            ticking = service.KeepTicking();
        _ = Accept();
    }

    public IPEndPoint Address => (IPEndPoint)listener.LocalEndpoint;

    /// <summary>Opens both sockets of a room. Games expect the second one on the port after the main one.</summary>
    public static (TcpHost Main, TcpHost Second) OpenPair(GameService service, int room = GameService.FirstRoom)
    {
        for (var tries = 0; ; tries++)
        {
            var host = new TcpHost(service, 0, room);
            try
            {
                return (host, new TcpHost(service, host.Address.Port + 1, room, isSecond: true));
            }
            catch (Exception e) when (e is SocketException or ArgumentOutOfRangeException && tries < MostPortTries)
            {
                host.Dispose();
            }
        }
    }

    /// <summary>Waits briefly for the clients to disconnect, so that their last messages are handled, and then disposes.</summary>
    public void Finish()
    {
        Task.WaitAll([.. links.Values], FinishGraceMs);
        Dispose();
    }

    public void Dispose()
    {
        isDisposed = true;
        ticking?.Dispose();
        listener.Stop();
        foreach (var link in links.Keys)
            link.Break();
    }

    async Task Accept()
    {
        while (!isDisposed)
        {
            try
            {
                _ = Serve(new TcpClientLink(await listener.AcceptSocketAsync(), service) { Room = room, IsSecond = isSecond });
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException)
            {
                // The listener was stopped, or one client gave up while connecting.
                await Task.Delay(AcceptRetryMs);
            }
        }
    }

    async Task Serve(TcpClientLink link)
    {
        links[link] = Task.Run(link.Run);
        if (isDisposed)
            link.Break();
        await links[link];
        links.TryRemove(link, out _);
    }
}
