/*
 * Accepts callers in a background loop and serves each on its own: it reads the request head,
 * connects to the address named there, sends the configured answer and copies bytes both ways.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Servers.Tests;

/// <summary>A proxy that opens tunnels, or refuses them, on a free port.</summary>
sealed class ConnectProxy : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly string answer;

    public ConnectProxy(string answer = "HTTP/1.0 200 Connection established\r\n\r\n")
    {
        this.answer = answer;
        listener.Start();
        _ = Accept();
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>
    /// Stopping the listener makes the pending accept throw, which ends the loop in Accept.
    /// </summary>
    public void Dispose() => listener.Stop();

    async Task Accept()
    {
        try
        {
            while (true)
                _ = Serve(await listener.AcceptTcpClientAsync());
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException) { }
    }

    async Task Serve(TcpClient caller)
    {
        using (caller)
        {
            var near = caller.GetStream();
            var head = "";
            // Reads single bytes so that nothing after the blank line is taken from the tunnel's
            // own data.
            while (!head.EndsWith("\r\n\r\n", StringComparison.Ordinal))
                head += (char)near.ReadByte();
            var aim = head.Split(' ')[1].Split(':');
            using var server = new TcpClient();
            await server.ConnectAsync(aim[0], int.Parse(aim[1]));
            await near.WriteAsync(Encoding.ASCII.GetBytes(answer));
            // As soon as one direction ends, both connections are disposed, so the other side
            // notices the end too.
            await Task.WhenAny(near.CopyToAsync(server.GetStream()), server.GetStream().CopyToAsync(near));
        }
    }
}
