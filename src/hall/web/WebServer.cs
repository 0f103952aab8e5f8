using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Hall;

/// <summary>
/// A small web server for this machine only: one answer per connection, which is what the module's HTTP/1.0 requests expect.
/// </summary>
public sealed class WebServer : IDisposable
{
    const int LongestHead = 64 * 1024, LongestBody = 1024 * 1024;
    const int SlowPieces = 20, SlowPause = 100;
    const int NarrowPiece = 128_000, NarrowPause = 32;

    static readonly byte[] loginPage =
        "<html><body><h1>Welcome to our free WLAN</h1><p>Please accept the terms.</p></body></html>"u8.ToArray();

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Func<WebAsk, WebAnswer> answer;
    readonly CancellationTokenSource stop = new();

    public WebServer(Func<WebAsk, WebAnswer> answer)
    {
        this.answer = answer;
        listener.Start();
        Port = ((IPEndPoint)listener.LocalEndpoint).Port;
        _ = Task.Run(Accept);
    }

    public int Port { get; }
    public string Url => $"http://127.0.0.1:{Port}";
    public FaultMode FaultMode { get; set; }

    public void Dispose()
    {
        stop.Cancel();
        listener.Stop();
    }

    async Task Accept()
    {
        while (!stop.IsCancellationRequested)
        {
            try
            {
                var client = await listener.AcceptTcpClientAsync(stop.Token);
                _ = Task.Run(() => Serve(client));
            }
            catch (Exception e) when (e is OperationCanceledException or SocketException or ObjectDisposedException)
            {
            }
        }
    }

    async Task Serve(TcpClient client)
    {
        using (client)
        {
            try
            {
                if (FaultMode == FaultMode.Dead)
                    return;
                var stream = client.GetStream();
                if (await Read(stream) is not { } ask)
                    return;
                if (FaultMode == FaultMode.Silent)
                    await Task.Delay(Timeout.Infinite, stop.Token);
                await Write(stream, ask, FaultMode == FaultMode.Lying ? new WebAnswer(200, loginPage, "text/html") : Answer(ask));
            }
            catch (Exception e) when (e is IOException or OperationCanceledException or SocketException)
            {
                // The client has disconnected, or the server is stopping.
            }
        }
    }

    WebAnswer Answer(WebAsk ask)
    {
        try
        {
            return answer(ask);
        }
        catch (Exception e)
        {
            Log.Exception(e);
            return new WebAnswer(500, "failed"u8.ToArray());
        }
    }

    async Task<WebAsk> Read(NetworkStream stream)
    {
        var bytes = new byte[LongestHead];
        var length = 0;
        var end = -1;
        while (end < 0)
        {
            var count = length < bytes.Length ? await stream.ReadAsync(bytes.AsMemory(length), stop.Token) : 0;
            if (count == 0)
                return null;
            length += count;
            end = bytes.AsSpan(0, length).IndexOf("\r\n\r\n"u8);
        }
        var lines = Encoding.UTF8.GetString(bytes, 0, end).Split("\r\n");
        var first = lines[0].Split(' ');
        if (first.Length < 2)
            return null;
        var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
        foreach (var line in lines.Skip(1))
            if (line.IndexOf(':') is var colon and > 0)
                headers[line[..colon]] = line[(colon + 1)..].Trim();
        var target = first[1].Split('?', 2);
        var body = new byte[int.TryParse(headers.GetValueOrDefault("Content-Length"), out var size) ? Math.Clamp(size, 0, LongestBody) : 0];
        var early = Math.Min(length - end - 4, body.Length);
        bytes.AsSpan(end + 4, early).CopyTo(body);
        await stream.ReadExactlyAsync(body.AsMemory(early), stop.Token);
        return new WebAsk(first[0], Uri.UnescapeDataString(target[0]), target.Length > 1 ? target[1] : "", headers, body);
    }

    async Task Write(NetworkStream stream, WebAsk ask, WebAnswer answer)
    {
        var head = new StringBuilder($"HTTP/1.1 {answer.Status} {(HttpStatusCode)answer.Status}\r\nContent-Type: {answer.Kind}\r\nConnection: close\r\n");
        if (!answer.Headers.ContainsKey("Content-Length"))
            head.Append($"Content-Length: {answer.Body.Length}\r\n");
        foreach (var (name, value) in answer.Headers)
            head.Append($"{name}: {value}\r\n");
        await stream.WriteAsync(Encoding.ASCII.GetBytes(head.Append("\r\n").ToString()), stop.Token);
        if (ask.Method == "HEAD")
            return;
        var length = FaultMode == FaultMode.Cut ? answer.Body.Length / 2 : answer.Body.Length;
        var (piece, pause) = FaultMode switch
        {
            FaultMode.Slow => ((length + SlowPieces - 1) / SlowPieces, SlowPause),
            FaultMode.Narrow => (NarrowPiece, NarrowPause),
            _ => (length, 0),
        };
        for (var at = 0; at < length && FaultMode != FaultMode.Dead; at += piece)
        {
            await stream.WriteAsync(answer.Body.AsMemory(at, Math.Min(piece, length - at)), stop.Token);
            if (pause > 0)
                await Task.Delay(pause, stop.Token);
        }
    }
}
