using System.Net;
using System.Net.Http.Headers;
using System.Text;
using Engine;
using MobrixCommon.VO;

namespace MobrixCommon.Net;

public enum ConnectionType { GET, POST }

/// <summary>
/// One HTTP request, run on a pool thread. Poll <see cref="IsDone"/> before reading the result.
/// Single use: every retry needs a new instance.
/// </summary>
public sealed class CSimpleHttp
{
    /// <summary>The User-Agent header of every request.</summary>
    public const string UserAgent = "Mozilla/5.0 (Windows NT 6.1; WOW64)";

    const string FormType = "application/x-www-form-urlencoded";
    const int BufferSize = 10240;
    const int MostRedirects = 5;
    internal static TimeSpan BlockingWait = TimeSpan.FromSeconds(10);

    readonly CancellationTokenSource cancel = new();
    volatile bool m_bIsDone;

    public ConnectionType Connection { get; set; }
    /// <summary>The host to connect to: the URL's host, or the IP address that replaces it.</summary>
    public string Host { get; set; }
    /// <summary>An IP address to connect to instead of the URL's host. The "Host" header still names that host.</summary>
    public string DplusIP { get; set; }
    public ProxyInfo Proxy { get; set; }
    public Encoding Encoding { get; set; } = Encoding.UTF8;
    /// <summary>The form data of a POST request.</summary>
    public string PostData { get; set; }

    public bool IsDone => m_bIsDone;
    public int StatusCode { get; private set; }
    public byte[] Bytes { get; private set; }
    /// <summary>Why the request failed; null when it succeeded.</summary>
    public string Error { get; private set; }

    public string Text
    {
        get
        {
            Log.Info("CSimpleHttp byte len:" + (Bytes?.Length ?? 0));
            return Bytes == null ? "" : Encoding.GetString(Bytes);
        }
    }

    public void AsyncVisit(string url) => _ = Traffic.RunWebRequest(() => Visit(url));

    /// <summary>Runs the request and waits for its result.</summary>
    public byte[] SyncVisit3(string url)
    {
        Task.Run(() => Visit(url)).Wait();
        return Bytes;
    }

    public void CancelRequest() => cancel.Cancel();

    /// <summary>A GET that blocks for 10 s at most and throws on any failure.</summary>
    public static byte[] HttpGet(string Url, string ContentType)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, Url);
        if (!string.IsNullOrEmpty(ContentType))
            SetContent(request, [], ContentType);
        using var client = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        using var limit = new CancellationTokenSource(BlockingWait);
        return Task.Run(async () =>
        {
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, limit.Token);
            return await Body(response.EnsureSuccessStatusCode(), limit.Token) ?? [];
        }).GetAwaiter().GetResult();
    }

    async Task Visit(string url)
    {
        try
        {
            Bytes = await Fetch(url);
        }
        catch (Exception e)
        {
            Error = "CSimpleHttp Exception: " + (cancel.IsCancellationRequested ? "user cancelled https request." : e.Message);
            Log.Error(Error);
        }
        m_bIsDone = true;
    }

    async Task<byte[]> Fetch(string url)
    {
        using var handler = new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false, UseProxy = Proxy != null };
        if (Proxy != null)
            handler.Proxy = new WebProxy(Proxy.szProxyIp, Proxy.iProxyPort);
        using var client = new HttpClient(handler);
        var target = new Uri(url);
        for (var redirects = 0; ; redirects++)
        {
            using var request = Request(target);
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, cancel.Token);
            StatusCode = (int)response.StatusCode;
            if (StatusCode == 302 && response.Headers.Location is { } location && redirects < MostRedirects)
            {
                var next = new Uri(target, location);
                // The IP address is only valid for the first host.
                if (next.Host != target.Host)
                    DplusIP = null;
                target = next;
                continue;
            }
            if (!response.IsSuccessStatusCode)
                throw new HttpRequestException($"Error StatusCode {StatusCode}url:{target.GetLeftPart(UriPartial.Path)}");
            return await Body(response, cancel.Token);
        }
    }

    HttpRequestMessage Request(Uri target)
    {
        var isForm = Connection == ConnectionType.POST && PostData != null;
        var request = new HttpRequestMessage(isForm ? HttpMethod.Post : HttpMethod.Get, target)
        {
            Version = HttpVersion.Version10,
            VersionPolicy = HttpVersionPolicy.RequestVersionExact,
        };
        if (!string.IsNullOrEmpty(DplusIP))
        {
            // The server's certificate is also checked against this header.
            request.Headers.Host = target.Host;
            request.RequestUri = new UriBuilder(target) { Host = DplusIP }.Uri;
        }
        request.Headers.TryAddWithoutValidation("User-Agent", UserAgent);
        SetContent(request, isForm ? Encoding.GetBytes(PostData) : [], FormType);
        return request;
    }

    static void SetContent(HttpRequestMessage request, byte[] body, string type)
    {
        request.Content = new ByteArrayContent(body);
        request.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(type);
    }

    /// <summary>The body as received, whatever length the server announced; null when it is empty.</summary>
    static async Task<byte[]> Body(HttpResponseMessage response, CancellationToken cancel)
    {
        using var body = new MemoryStream();
        using var stream = await response.Content.ReadAsStreamAsync(cancel);
        await stream.CopyToAsync(body, BufferSize, cancel);
        return body.Length == 0 ? null : body.ToArray();
    }
}
