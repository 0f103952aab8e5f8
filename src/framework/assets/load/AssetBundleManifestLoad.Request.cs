namespace MobrixBase.AssetLoad;

public partial class AssetBundleManifestLoad
{
    const int Passes = 10;
    const float RetrySeconds = 0.2f;

    /// <summary>The last proxy that worked. All requests of all loads try it first, until it fails.</summary>
    static string m_strLastUseProxy;

    /// <summary>The last error of a request without a proxy: the address, a comma and the reason.</summary>
    string m_strWebRequestError = "";

    /// <summary>Files being downloaded by any load. Two loads that want the same file take turns.</summary>
    static readonly HashSet<string> m_setArriving = [];

    /// <summary>
    /// The proxies not tried yet. Each is removed when it is tried, so that later requests of this load don't try a bad one again.
    /// </summary>
    Queue<string> m_lisProxyInfo;

    /// <summary>A server's address and the proxy through which it is reached, or null for none.</summary>
    readonly record struct Route(string Address, string Proxy);

    /// <summary>The stage and the numbers of the progress reports while a file arrives.</summary>
    readonly record struct ProgressStep(int Stage, int At = 0, int Of = 1);

    /// <summary>Tries the routes in order until one works.</summary>
    async Task<bool> Request(Func<Route, Task<bool>> attempt)
    {
        var isFirst = true;
        foreach (var route in Routes())
        {
            if (route.Proxy == null && !isFirst)
                for (var end = Time.Now + RetrySeconds; Time.Now < end;)
                    await NextFrame();
            isFirst = false;
            if (!await attempt(route))
                continue;
            m_strLastUseProxy = route.Proxy ?? m_strLastUseProxy;
            return true;
        }
        m_strLastUseProxy = null;
        return false;
    }

    /// <summary>
    /// The order of attempts: all servers in turn, ten times over; then the last server through each proxy that is left.
    /// </summary>
    IEnumerable<Route> Routes()
    {
        var servers = m_assetLoadMode.GetAssetBundleURL().DefaultIfEmpty("").ToArray();
        var lastGoodProxy = m_strLastUseProxy;
        if (lastGoodProxy != null)
            yield return new Route(servers[0], lastGoodProxy);
        for (var pass = 0; lastGoodProxy == null && pass < Passes; pass++)
            foreach (var server in servers)
                yield return new Route(server, null);
        while (m_lisProxyInfo.TryDequeue(out var proxy))
            yield return new Route(lastGoodProxy == null ? servers[^1] : servers[0], proxy);
    }

    string UrlOfFile(Route route, string name) =>
        route.Address == "" ? UrlOfBundle(route, name) : $"{route.Address}/{name}?v={m_assetLoadMode.GetAssetBundleVer()}";

    string UrlOfBundle(Route route, string name)
    {
        var folder = m_assetLoadMode.GetAssetBundlePath();
        return $"{(route.Address == "" ? folder : $"{route.Address}/{folder}")}/{name}?v={m_assetLoadMode.GetAssetBundleVer()}";
    }

    /// <summary>One attempt to download a file into the local folder. A failure is logged and remembered.</summary>
    /// <param name="validate">Checks the file on a worker thread before it is moved into place. Returns the error, or null.</param>
    async Task<bool> Fetch(string url, string proxy, string saveAs, ProgressStep step, Func<string, string> validate)
    {
        _log(url);
        var problem = SafeFile.Inside(m_strAssetBundlePath, saveAs) is { } target
            ? await DownloadToFile(url, proxy, target, step, validate)
            : $"'{saveAs}' leads out of its folder";
        if (problem == null)
        {
            Report(step.Stage, step.At, step.Of, 1);
            return true;
        }
        Log.Error($"{url},{problem}");
        if (proxy == null)
            m_strWebRequestError = $"{url},{problem}";
        return false;
    }

    /// <summary>Downloads to a temporary file, which replaces the target only when complete and valid.</summary>
    async Task<string> DownloadToFile(string url, string proxy, string target, ProgressStep step, Func<string, string> validate)
    {
        while (!m_setArriving.Add(target))
            await NextFrame();
        var partFile = target + ".part";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(target));
            var problem = proxy == null
                ? await Receive(url, partFile, validate, step)
                : await ReceiveThroughProxy(proxy, url, partFile, validate, step);
            if (problem == null)
                SafeFile.Move(partFile, target);
            return problem;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e.Message;
        }
        finally
        {
            AssetUtil.Delete("", partFile);
            m_setArriving.Remove(target);
        }
    }

    async Task<string> Receive(string url, string file, Func<string, string> validate, ProgressStep step)
    {
        await using var request = WebRequest.ToFile(url, file, validate);
        while (!request.IsDone)
        {
            Report(step.Stage, step.At, step.Of, request.Progress);
            await NextFrame();
        }
        return request.Error == "" ? null : request.Error;
    }

    async Task<string> ReceiveThroughProxy(string proxy, string url, string file, Func<string, string> validate, ProgressStep step)
    {
        var arrived = 0f;
        var reported = 0f;
        var request = MobrixHttpClient.Get(url, proxy, part => arrived = part);
        while (!request.IsCompleted)
        {
            // Only changes are reported: the stall check must not end the load before a slow proxy times out and the next is tried.
            if (arrived != reported)
            {
                reported = arrived;
                Report(step.Stage, step.At, step.Of, reported);
            }
            await NextFrame();
        }
        if (request.Result == null)
            return $"no response through proxy {proxy}";
        return await InBackground(() =>
        {
            File.WriteAllBytes(file, request.Result);
            return validate(file);
        });
    }

    /// <summary>Runs work on a worker thread; throws if the load was stopped meanwhile.</summary>
    async Task<T> InBackground<T>(Func<T> work)
    {
        var stop = m_stop.Token;
        var result = await Task.Run(work);
        stop.ThrowIfCancellationRequested();
        return result;
    }

    void _log(string url)
    {
        if (m_debuger)
            Log.Info(url);
    }
}
