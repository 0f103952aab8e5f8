namespace MobrixBase.AssetLoad;

public partial class AssetBundleManifestLoad
{
    const int Passes = 10;
    const float Pause = 0.2f;

    /// <summary>The proxy that served a load last. Every request of every load begins with it, until it fails.</summary>
    static string m_strLastUseProxy;

    /// <summary>What went wrong last without a proxy: the address, a comma and the reason.</summary>
    string m_strWebRequestError = "";

    /// <summary>Files that are on their way in any load. Two loads that want the same one take turns.</summary>
    static readonly HashSet<string> m_setArriving = [];

    /// <summary>Taken one by one, so that no later request of this load tries a bad one again.</summary>
    Queue<string> m_lisProxyInfo;

    /// <summary>One way to ask for a file: a server's address, and a proxy or null.</summary>
    readonly record struct Way(string Address, string Proxy);

    /// <summary>Where the bar stands while a file arrives.</summary>
    readonly record struct Stage(int Number, int At = 0, int Of = 1);

    /// <summary>Tries one way after another until one works.</summary>
    async Task<bool> Request(Func<Way, Task<bool>> attempt)
    {
        var isFirst = true;
        foreach (var way in Ways())
        {
            if (way.Proxy == null && !isFirst)
                for (var end = Time.Now + Pause; Time.Now < end;)
                    await NextFrame();
            isFirst = false;
            if (!await attempt(way))
                continue;
            m_strLastUseProxy = way.Proxy ?? m_strLastUseProxy;
            return true;
        }
        m_strLastUseProxy = null;
        return false;
    }

    /// <summary>All servers in turn, ten times over; then the last of them through each proxy that is left.</summary>
    IEnumerable<Way> Ways()
    {
        var servers = m_assetLoadMode.GetAssetBundleURL().DefaultIfEmpty("").ToArray();
        var known = m_strLastUseProxy;
        if (known != null)
            yield return new Way(servers[0], known);
        for (var pass = 0; known == null && pass < Passes; pass++)
            foreach (var server in servers)
                yield return new Way(server, null);
        while (m_lisProxyInfo.TryDequeue(out var proxy))
            yield return new Way(known == null ? servers[^1] : servers[0], proxy);
    }

    string UrlOfFile(Way way, string name) => way.Address == "" ? UrlOfBundle(way, name) : $"{way.Address}/{name}?v={m_assetLoadMode.GetAssetBundleVer()}";

    string UrlOfBundle(Way way, string name)
    {
        var folder = m_assetLoadMode.GetAssetBundlePath();
        return $"{(way.Address == "" ? folder : $"{way.Address}/{folder}")}/{name}?v={m_assetLoadMode.GetAssetBundleVer()}";
    }

    /// <summary>One attempt at a file of the local folder. What is wrong with it is noted.</summary>
    /// <param name="problemOf">Looks at the file before it takes its place, beside the game, and says what is wrong or null.</param>
    async Task<bool> Fetch(string url, string proxy, string saveAs, Stage stage, Func<string, string> problemOf)
    {
        _log(url);
        var problem = SafeFile.Inside(m_strAssetBundlePath, saveAs) is { } place
            ? await PutInPlace(url, proxy, place, stage, problemOf)
            : $"'{saveAs}' leads out of its folder";
        if (problem == null)
        {
            Report(stage.Number, stage.At, stage.Of, 1);
            return true;
        }
        Log.Error($"{url},{problem}");
        if (proxy == null)
            m_strWebRequestError = $"{url},{problem}";
        return false;
    }

    /// <summary>The file waits beside its place until it is whole and good; else the folder stays as it was.</summary>
    async Task<string> PutInPlace(string url, string proxy, string place, Stage stage, Func<string, string> problemOf)
    {
        while (!m_setArriving.Add(place))
            await NextFrame();
        var aside = place + ".part";
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(place));
            var problem = proxy == null ? await Receive(url, aside, problemOf, stage) : await ReceiveThrough(proxy, url, aside, problemOf, stage);
            if (problem == null)
                File.Move(aside, place, true);
            return problem;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return e.Message;
        }
        finally
        {
            AssetUtil.Delete("", aside);
            m_setArriving.Remove(place);
        }
    }

    async Task<string> Receive(string url, string file, Func<string, string> problemOf, Stage stage)
    {
        await using var request = WebRequest.ToFile(url, file, problemOf);
        while (!request.IsDone)
        {
            Report(stage.Number, stage.At, stage.Of, request.Progress);
            await NextFrame();
        }
        return request.Error == "" ? null : request.Error;
    }

    async Task<string> ReceiveThrough(string proxy, string url, string file, Func<string, string> problemOf, Stage stage)
    {
        var (arrived, told) = (0f, 0f);
        var request = MobrixHttpClient.Get(url, proxy, part => arrived = part);
        while (!request.IsCompleted)
        {
            // A bad proxy takes its time, and the next one may be good: nobody shall see a load that stands still.
            if (arrived != told)
                Report(stage.Number, stage.At, stage.Of, told = arrived);
            await NextFrame();
        }
        return request.Result == null ? $"nothing comes through {proxy}" : await Beside(() =>
        {
            File.WriteAllBytes(file, request.Result);
            return problemOf(file);
        });
    }

    /// <summary>Does something long while the frames go on.</summary>
    async Task<T> Beside<T>(Func<T> work)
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
