using System.Net;
using System.Net.Http.Headers;

namespace Engine;

/// <summary>
/// An HTTP request that scripts poll each frame. It runs in the background and calls nothing back.
/// It has no time limit of its own: whoever waits decides, and calls <see cref="Abort"/>.
/// </summary>
public sealed class WebRequest : IDisposable, IAsyncDisposable
{
    static readonly HttpClient client = Client(true);

    /// <summary>The client for loopback addresses, which must not go through the system's proxy.</summary>
    static readonly HttpClient local = Client(false);

    readonly HttpRequestMessage message;
    readonly CancellationTokenSource stop = new();
    readonly Dictionary<string, string> responseHeaders = new(StringComparer.OrdinalIgnoreCase);
    Task exchange = Task.CompletedTask;
    long received;
    long expected = -1;
    volatile bool done;

    WebRequest(HttpMethod method, string url)
    {
        Url = url;
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == "http" || address.Scheme == "https"))
            message = new HttpRequestMessage(method, address);
    }

    public string Url { get; }
    public bool IsDone => done;

    /// <summary>The answer's status; 0 when there was none.</summary>
    public int Status { get; private set; }

    /// <summary>What went wrong, a status other than success included; empty while all is well.</summary>
    public string Error { get; private set; } = "";
    public long Received => Interlocked.Read(ref received);

    /// <summary>The part of the body that has arrived, 0 to 1; stays at 0 while the length is unknown.</summary>
    public float Progress => done && Error == "" ? 1 : expected > 0 ? Math.Min(1, (float)Received / expected) : 0;

    /// <summary>The body, once done; empty for <see cref="ToFile"/> and <see cref="Head"/>.</summary>
    public byte[] Bytes { get; private set; } = [];
    public string Text => System.Text.Encoding.UTF8.GetString(Bytes);

    /// <summary>The response header of that name, or null.</summary>
    public string Answer(string header) => responseHeaders.GetValueOrDefault(header);

    public static WebRequest Get(string url, params (string Name, string Value)[] headers) =>
        new WebRequest(HttpMethod.Get, url).Start(headers, null);
    public static WebRequest Head(string url, params (string Name, string Value)[] headers) =>
        new WebRequest(HttpMethod.Head, url).Start(headers, null);

    /// <summary>
    /// Writes the body to a file. With <paramref name="from"/> above 0 only the rest is asked for, and appended
    /// only if the server sends just that (206); any other answer is an error and leaves the file as it was.
    /// </summary>
    public static WebRequest ToFile(string url, string file, long from = 0, params (string Name, string Value)[] headers)
    {
        var request = new WebRequest(HttpMethod.Get, url);
        if (from > 0 && request.message != null)
            request.message.Headers.Range = new RangeHeaderValue(from, null);
        return request.Start(headers, response => request.Save(response, file, from));
    }

    /// <summary>Downloads a whole file and validates it in the background; a problem becomes the request's error.</summary>
    /// <param name="problemOf">Says what is wrong with the file, or null.</param>
    public static WebRequest ToFile(string url, string file, Func<string, string> problemOf)
    {
        var request = new WebRequest(HttpMethod.Get, url);
        return request.Start([], async response =>
        {
            await request.Save(response, file, 0);
            request.Error = problemOf(file) ?? "";
        });
    }

    public void Abort() => stop.Cancel();

    /// <summary>Aborts the request if it is unfinished.</summary>
    public void Dispose() => Abort();

    /// <summary>Aborts the request if it is unfinished, and waits until it has closed its file.</summary>
    public async ValueTask DisposeAsync()
    {
        Abort();
        await exchange;
    }

    static HttpClient Client(bool useProxy)
    {
        var handler = new SocketsHttpHandler { UseProxy = useProxy, AutomaticDecompression = DecompressionMethods.None };
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }

    /// <param name="save">Takes the body; null keeps it in <see cref="Bytes"/>.</param>
    WebRequest Start((string Name, string Value)[] headers, Func<HttpResponseMessage, Task> save)
    {
        if (message == null)
        {
            Error = $"no web address: {Url}";
            done = true;
            return this;
        }
        foreach (var (name, value) in headers)
            message.Headers.TryAddWithoutValidation(name, value);
        exchange = Traffic.RunWebRequest(() => Exchange(save));
        return this;
    }

    async Task Exchange(Func<HttpResponseMessage, Task> save)
    {
        try
        {
            var sender = message.RequestUri.IsLoopback ? local : client;
            using var response = await sender.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop.Token);
            Status = (int)response.StatusCode;
            foreach (var (name, values) in response.Headers.Concat(response.Content.Headers))
                responseHeaders[name] = string.Join(",", values);
            expected = response.Content.Headers.ContentLength ?? -1;
            if (!response.IsSuccessStatusCode)
                Error = $"HTTP status {Status}";
            else if (save != null)
                await save(response);
            else if (message.Method != HttpMethod.Head)
                Bytes = await Read(response);
        }
        catch (Exception e)
        {
            Error = e is OperationCanceledException ? "aborted" : e.Message;
        }
        finally
        {
            done = true;
        }
    }

    async Task<byte[]> Read(HttpResponseMessage response)
    {
        using var body = new MemoryStream();
        await CopyBody(response, body);
        return body.ToArray();
    }

    async Task Save(HttpResponseMessage response, string file, long from)
    {
        if (from > 0 && response.StatusCode != HttpStatusCode.PartialContent)
        {
            Error = "the server does not continue a download";
            return;
        }
        await using var target = new FileStream(file, from > 0 ? FileMode.Append : FileMode.Create, FileAccess.Write);
        await CopyBody(response, target);
        await target.FlushAsync(stop.Token);
    }

    async Task CopyBody(HttpResponseMessage response, Stream target)
    {
        var buffer = new byte[64 * 1024];
        await using var source = await response.Content.ReadAsStreamAsync(stop.Token);
        for (int count; (count = await source.ReadAsync(buffer, stop.Token)) > 0;)
        {
            await target.WriteAsync(buffer.AsMemory(0, count), stop.Token);
            Interlocked.Add(ref received, count);
        }
    }
}
