using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Framework.Tests.Net;

/// <summary>A TCP server on a free port whose bytes the test reads and writes itself.</summary>
sealed class ManualServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);

    public ManualServer(int backlog = 16) => listener.Start(backlog);

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public ManualLink Accept()
    {
        var accepting = listener.AcceptSocketAsync();
        Assert.True(accepting.Wait(5000), "nobody connected");
        return new ManualLink(accepting.Result);
    }

    public void Dispose() => listener.Stop();

    /// <summary>A port that refuses every connection.</summary>
    public static int DeadPort()
    {
        using var server = new ManualServer();
        return server.Port;
    }
}

sealed class ManualLink(Socket socket) : IDisposable
{
    public void Send(params byte[] bytes) => socket.Send(bytes);
    public void Send(string text) => Send(Encoding.ASCII.GetBytes(text));
    public void SendHex(string hex) => Send(Convert.FromHexString(hex.Replace(" ", "")));

    /// <summary>So many bytes as hex; fewer when the peer closed before.</summary>
    public string Read(int count)
    {
        socket.ReceiveTimeout = 5000;
        var bytes = new byte[count];
        var size = 0;
        while (size < count && socket.Receive(bytes.AsSpan(size)) is var more and > 0)
            size += more;
        return Convert.ToHexString(bytes, 0, size);
    }

    /// <summary>The head of an HTTP request, with the empty line that ends it.</summary>
    public string ReadHead()
    {
        var head = "";
        while (!head.EndsWith("\r\n\r\n") && Read(1) is { Length: > 0 } next)
            head += (char)Convert.FromHexString(next)[0];
        return head;
    }

    /// <summary>Breaks the connection off instead of closing it.</summary>
    public void Reset()
    {
        socket.LingerState = new LingerOption(true, 0);
        socket.Dispose();
    }

    public void Dispose() => socket.Dispose();
}
