using System.Security.Cryptography;
using System.Text;
using MobrixBase.AssetLoad.Interface;
using MobrixBase.AssetLoad.VO;

namespace MobrixBase.AssetLoad;

/// <summary>One lane: fetches one file at a time, which takes its place only when it is whole.</summary>
public sealed class AssetDownloader : Script
{
    CancellationTokenSource m_stop;
    int m_threadID;
    IAssetDownloader m_assetDownloader;

    /// <summary>Goes on where an earlier attempt ended. Through a proxy (null for none) the file comes whole.</summary>
    public void RequestSingleFileDownloadTask(int threadID, string url, string proxy, string savePath, IAssetDownloader assetDownloader) =>
        Begin(threadID, assetDownloader, stop => proxy == null
            ? Resume(url, savePath, stop)
            : FetchThrough(proxy, url, savePath, null, "Request Single File Download With Proxy Exception:", stop));

    /// <param name="hash">What the file's MD5 must be; null when nobody knows.</param>
    public void RequestResourceUpdateTask(int threadID, string url, string proxy, string savePath, IAssetDownloader assetDownloader, string hash = null) =>
        Begin(threadID, assetDownloader, stop => proxy == null
            ? Fetch(url, savePath, hash, stop)
            : FetchThrough(proxy, url, savePath, hash, "Request Resource Update With Proxy Exception:", stop));

    protected override void OnDestroy() => m_stop?.Cancel();

    async void Begin(int threadID, IAssetDownloader assetDownloader, Func<CancellationToken, Task> download)
    {
        m_stop?.Cancel();
        m_stop = new CancellationTokenSource();
        (m_threadID, m_assetDownloader) = (threadID, assetDownloader);
        try
        {
            await download(m_stop.Token);
        }
        catch (OperationCanceledException)
        {
            return;
        }
        catch (Exception e)
        {
            Log.Error(e.Message);
            assetDownloader.CallBackAssetDownloaderError(threadID, e.Message);
            return;
        }
        assetDownloader.CallBackAssetDownloaderDone(threadID);
    }

    async Task Resume(string url, string folder, CancellationToken stop)
    {
        Log.Info(url);
        using var head = WebRequest.Head(url);
        await Arrive(head, 0, 0, stop);
        if (head.Error != "" || !long.TryParse(head.Answer("Content-Length"), out var total))
            throw new IOException($"{url},{(head.Error != "" ? head.Error : "nobody knows its length")}");
        var partial = PartialOf(url, folder, head);
        if (LengthOf(partial) > total)
            File.Delete(partial);
        if (LengthOf(partial) != total && !await Append(url, partial, total, stop))
        {
            // This server sends files only whole.
            File.Delete(partial);
            await Append(url, partial, total, stop);
        }
        if (LengthOf(partial) != total)
            throw new IOException($"{url},{LengthOf(partial)} bytes in place of {total}");
        await Take(partial, url, folder, null);
    }

    /// <summary>False when the server does not go on from the middle.</summary>
    async Task<bool> Append(string url, string partial, long total, CancellationToken stop)
    {
        var from = Math.Max(0, LengthOf(partial));
        using var request = WebRequest.ToFile(url, partial, from);
        await Arrive(request, from, total, stop);
        if (from > 0 && request.Status == 200)
            return false;
        return request.Error == "" ? true : throw new IOException($"{url},{request.Error}");
    }

    async Task Fetch(string url, string folder, string hash, CancellationToken stop)
    {
        Log.Info(url);
        Directory.CreateDirectory(folder);
        var partial = WholeOf(url, folder);
        using var request = WebRequest.ToFile(url, partial);
        await Arrive(request, 0, 0, stop);
        if (request.Error != "")
            throw new IOException($"{url},{request.Error}");
        await Take(partial, url, folder, hash);
    }

    async Task FetchThrough(string proxy, string url, string folder, string hash, string error, CancellationToken stop)
    {
        Log.Info($"{url},{proxy}");
        var body = await MobrixHttpClient.Get(url, proxy, (received, total) =>
        {
            if (!stop.IsCancellationRequested)
                m_assetDownloader.CallBackAssetDownloaderProcess(m_threadID, received, total);
        });
        stop.ThrowIfCancellationRequested();
        if (body == null)
            throw new IOException(error + url);
        Directory.CreateDirectory(folder);
        await Task.Run(() => File.WriteAllBytes(WholeOf(url, folder), body));
        await Take(WholeOf(url, folder), url, folder, hash);
    }

    /// <summary>Tells once a frame how far the request is. Without a total the bytes received stand for it.</summary>
    async Task Arrive(WebRequest request, long from, long total, CancellationToken stop)
    {
        while (!request.IsDone)
        {
            if (request.Received > 0)
                m_assetDownloader.CallBackAssetDownloaderProcess(m_threadID, from + request.Received, total > 0 ? total : request.Received);
            await Task.Yield();
            stop.ThrowIfCancellationRequested();
        }
    }

    /// <summary>Nothing may be left that a later download of the file would go on with.</summary>
    static async Task Take(string partial, string url, string folder, string hash)
    {
        if (hash != null && !hash.Equals(await Task.Run(() => AssetFileDownloader.GetFileMD5(partial)), StringComparison.OrdinalIgnoreCase))
            throw new IOException($"{url},its MD5 is not the listed one");
        File.Move(partial, Path.Combine(folder, AssetFileDownloaderData.NameOf(url)), true);
        foreach (var part in PartsOf(url, folder))
            File.Delete(part);
    }

    static string WholeOf(string url, string folder) => Path.Combine(folder, AssetFileDownloaderData.NameOf(url) + ".bak");

    /// <summary>
    /// Where the first part of this very file waits for the rest. Another version of it has another name, so that no two are ever joined;
    /// what is left of that one goes.
    /// </summary>
    static string PartialOf(string url, string folder, WebRequest head)
    {
        Directory.CreateDirectory(folder);
        var version = $"{url}\n{head.Answer("Content-Length")}\n{head.Answer("ETag")}\n{head.Answer("Last-Modified")}";
        var name = AssetFileDownloaderData.NameOf(url);
        var partial = Path.Combine(folder, $"{name}.{Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(version)))[..8]}.temp");
        foreach (var other in PartsOf(url, folder))
            if (other != partial)
                File.Delete(other);
        return partial;
    }

    static string[] PartsOf(string url, string folder) => Directory.GetFiles(folder, $"{AssetFileDownloaderData.NameOf(url)}.????????.temp");

    static long LengthOf(string file) => File.Exists(file) ? new FileInfo(file).Length : -1;
}
