/*
 * Checks downloads against a tiny local server that gives one canned answer. Serve listens,
 * returns the address and hands back the request text as a task; UntilDone then polls until the
 * request has ended. No engine frames are involved.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

public class WebRequestTests
{
    const string Body = "0123456789";

    /// <summary>Far longer than any delay on a busy machine. It only ends a test that hangs.</summary>
    static readonly TimeSpan HangTimeout = TimeSpan.FromMinutes(3);

    [Theory]
    [InlineData(0, "200 OK", Body, "", Body)]
    [InlineData(4, "206 Partial Content", "456789", "", "0123456789")]
    [InlineData(4, "200 OK", Body, "the server does not continue a download", "0123")] // never two files in one
    [InlineData(0, "404 Not Found", "gone", "HTTP status 404", "0123")]
    public async Task DownloadIsWholeOrLeavesTheFileAlone(int from, string status, string sent, string error, string inFile)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, Body[..4]);
        var url = Serve($"HTTP/1.1 {status}\r\nContent-Length: {sent.Length}\r\n\r\n{sent}", out var asked);
        using var request = WebRequest.ToFile(url, file, from);
        await UntilDone(request);
        Assert.Equal((error, inFile), (request.Error, File.ReadAllText(file)));
        // A download from the start must not ask for a range.
        Assert.Equal(from > 0, (await asked).Contains($"Range: bytes={from}-"));
        File.Delete(file);
    }

    [Fact]
    public async Task CutAnswerAndWrongAddressAreErrors()
    {
        using var cut = WebRequest.Get(Serve("HTTP/1.1 200 OK\r\nContent-Length: 100\r\n\r\nhalf", out _));
        await UntilDone(cut);
        Assert.NotEqual("", cut.Error);
        // 4 of the 100 promised bytes arrive before the connection closes, so progress is about
        // 0.04.
        Assert.InRange(cut.Progress, 0, 0.1f);
        // This one is refused at once: the error is read without waiting.
        Assert.StartsWith("no web address", WebRequest.Get("file:///etc/passwd").Error);
    }

    /// <summary>Polls without blocking a pool thread, which the request and the server need.</summary>
    static async Task UntilDone(WebRequest request)
    {
        // When the time is up, the delay throws and the test fails instead of polling on.
        using var hang = new CancellationTokenSource(HangTimeout);
        while (!request.IsDone)
            await Task.Delay(1, hang.Token);
    }

    /// <summary>Answers one request with these very bytes.</summary>
    static string Serve(string answer, out Task<string> asked)
    {
        // Port 0 lets the system choose a free one. Listening starts before the address is
        // returned, so the client cannot come too early.
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        asked = Task.Run(() =>
        {
            // Disposing the client after the answer closes the connection, which is what cuts a
            // body shorter than its declared length.
            using var client = listener.AcceptTcpClient();
            listener.Stop();
            var stream = client.GetStream();
            var head = new byte[4096];
            var text = Encoding.ASCII.GetString(head, 0, stream.Read(head));
            stream.Write(Encoding.ASCII.GetBytes(answer));
            return text;
        });
        return $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/file";
    }
}
