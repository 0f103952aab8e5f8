using System.Net;
using System.Net.Security;
using System.Security.Cryptography.X509Certificates;
using MobrixCommon.Net;

namespace MobrixBase.AssetLoad;

/// <summary>Downloads a file through a proxy. Returns the whole body, or null after any failure.</summary>
public static class MobrixHttpClient
{
    /// <summary>A proxy is given up when it sends nothing for this long.</summary>
    static readonly TimeSpan idleTimeout = TimeSpan.FromSeconds(10);

    const int InitialBufferSize = 64 * 1024;

    /// <param name="proxy">An address, a colon and a port.</param>
    /// <param name="progress">Gets the fraction received, in the caller's context; may be null.</param>
    public static Task<byte[]> Get(string url, string proxy, Action<float> progress) =>
        Get(url, proxy, progress == null ? null : (received, total) => progress((float)received / total));

    /// <param name="progress">Gets the bytes received and the announced total.</param>
    public static async Task<byte[]> Get(string url, string proxy, Action<long, long> progress)
    {
        var reporter = progress == null ? null : new Progress<(long Received, long Total)>(now => progress(now.Received, now.Total));
        try
        {
            // A result that is there at once would otherwise overtake the progress reports, which are posted.
            const ConfigureAwaitOptions inOrder = ConfigureAwaitOptions.ForceYielding | ConfigureAwaitOptions.ContinueOnCapturedContext;
            return await Task.Run(() => Fetch(url, proxy, reporter)).ConfigureAwait(inOrder);
        }
        catch (Exception)
        {
            return null;
        }
    }

    public static bool CheckValidationResult(object sender, X509Certificate certificate, X509Chain chain, SslPolicyErrors errors) =>
        errors == SslPolicyErrors.None;

    static async Task<byte[]> Fetch(string url, string proxy, IProgress<(long, long)> progress)
    {
        using var limit = new CancellationTokenSource(idleTimeout);
        using var handler = new HttpClientHandler
        {
            Proxy = new WebProxy(proxy),
            ClientCertificateOptions = ClientCertificateOption.Automatic,
            ServerCertificateCustomValidationCallback = CheckValidationResult,
        };
        using var client = new HttpClient(handler);
        client.DefaultRequestHeaders.TryAddWithoutValidation("User-Agent", CSimpleHttp.UserAgent);
        using var answer = await client.GetAsync(url, HttpCompletionOption.ResponseHeadersRead, limit.Token);
        if (!answer.IsSuccessStatusCode || answer.Content.Headers.ContentLength is not (> 0 and < int.MaxValue and var total))
            return null;
        await using var source = await answer.Content.ReadAsStreamAsync(limit.Token);
        // The buffer grows with the data that arrives, because the announced length cannot be trusted.
        var body = new byte[Math.Min(total, InitialBufferSize)];
        for (var received = 0; received < total;)
        {
            if (received == body.Length)
                Array.Resize(ref body, (int)Math.Min(total, 2L * received));
            var count = await source.ReadAsync(body.AsMemory(received), limit.Token);
            if (count == 0)
                return null;
            limit.CancelAfter(idleTimeout);
            received += count;
            progress?.Report((received, total));
        }
        return body;
    }
}
