/*
 * Accepts connections on the loopback address and serves them at the same time, each in its own
 * Serve task started by Listen. Serve reads the request line and headers, records them in Asked,
 * and then calls the test's answer function, which may block. Dispose stops the listener, which
 * ends Listen, and closes the clients left waiting.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Framework.Tests.Net;

/// <summary>A web server on a free port that answers each request line as a test says; null keeps the caller waiting.</summary>
sealed class WebPeer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, which Port reads back after Start.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly ConcurrentQueue<TcpClient> waiting = [];
    readonly Func<string, string> answer;

    /// <summary>What was asked: the path with its query, then the host.</summary>
    public readonly ConcurrentQueue<string> Asked = [];

    public WebPeer(Func<string, string> answer)
    {
        this.answer = answer;
        listener.Start();
        _ = Listen();
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public static string Ok(string body) => "HTTP/1.0 200 OK\r\n\r\n" + body;
    /// <summary>
    /// Latin1 maps each byte to one character and back, so pictures survive the trip through a
    /// string.
    /// </summary>
    public static string Ok(byte[] body) => Ok(Encoding.Latin1.GetString(body));
    public const string Broken = "HTTP/1.0 500 Broken\r\n\r\n";

    public void Dispose()
    {
        listener.Stop();
        foreach (var client in waiting)
            client.Dispose();
    }

    async Task Listen()
    {
        try
        {
            while (true)
                _ = Serve(await listener.AcceptTcpClientAsync());
        }
        catch (Exception e) when (e is SocketException or ObjectDisposedException or InvalidOperationException) { }
    }

    async Task Serve(TcpClient client)
    {
        var reader = new StreamReader(client.GetStream(), Encoding.ASCII);
        var path = (await reader.ReadLineAsync() ?? " ").Split(' ')[1];
        var host = "";
        while (await reader.ReadLineAsync() is { Length: > 0 } line)
            if (line.StartsWith("Host: "))
                host = line[6..];
        Asked.Enqueue($"{path} {host}");
        if (answer(path) is not { } reply)
        {
            waiting.Enqueue(client);
            return;
        }
        await client.GetStream().WriteAsync(Encoding.Latin1.GetBytes(reply));
        // The reply has no length header, so closing the connection is what tells the caller that
        // the body is complete.
        client.Dispose();
    }
}
