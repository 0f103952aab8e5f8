using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Servers;

/// <summary>Opens a service to this machine. Disposing it breaks every connection off, as a crash would.</summary>
public sealed class TcpHost : IDisposable
{
    const int RetryTime = 20, GoingTime = 1000;

    readonly TcpListener listener;
    readonly GameService service;
    readonly ConcurrentDictionary<TcpClientLink, Task> links = [];
    readonly int room;
    readonly bool isSecond;
    readonly Timer? ticking;
    volatile bool isOver;

    /// <param name="port">0 takes a free one.</param>
    /// <param name="isSecond">The room's second socket.</param>
    public TcpHost(GameService service, int port = 0, int room = GameService.FirstRoom, bool isSecond = false)
    {
        (this.service, this.room, this.isSecond) = (service, room, isSecond);
        listener = new TcpListener(IPAddress.Loopback, port);
        listener.Start();
        // One timer for the service, however many sockets it has.
        if (!isSecond && room == service.Rooms[0])
            ticking = service.KeepTicking();
        _ = Accept();
    }

    public IPEndPoint Address => (IPEndPoint)listener.LocalEndpoint;

    /// <summary>Games look for their second socket on the port behind the main one.</summary>
    public static (TcpHost Main, TcpHost Second) OpenPair(GameService service, int room = GameService.FirstRoom)
    {
        for (var tries = 0; ; tries++)
        {
            var host = new TcpHost(service, 0, room);
            try
            {
                return (host, new TcpHost(service, host.Address.Port + 1, room, isSecond: true));
            }
            catch (Exception e) when (e is SocketException or ArgumentOutOfRangeException && tries < 100)
            {
                host.Dispose();
            }
        }
    }

    /// <summary>Once the clients have gone: what they sent last is still heard. Whoever stays longer than a moment is cut off.</summary>
    public void Finish()
    {
        Task.WaitAll([.. links.Values], GoingTime);
        Dispose();
    }

    public void Dispose()
    {
        isOver = true;
        ticking?.Dispose();
        listener.Stop();
        foreach (var link in links.Keys)
            link.Break();
    }

    async Task Accept()
    {
        while (!isOver)
        {
            try
            {
                _ = Serve(new TcpClientLink(await listener.AcceptSocketAsync(), service) { Room = room, IsSecond = isSecond });
            }
            catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException)
            {
                // Stopped; or one visitor gave up on the way in, which is no reason to turn away the next.
                await Task.Delay(RetryTime);
            }
        }
    }

    async Task Serve(TcpClientLink link)
    {
        links[link] = Task.Run(link.Run);
        if (isOver)
            link.Break();
        await links[link];
        links.TryRemove(link, out _);
    }
}
