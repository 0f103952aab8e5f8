using System.Security.Cryptography;
using System.Text;
using MobrixBase.AssetLoad.Interface;
using MobrixBase.AssetLoad.VO;

namespace MobrixBase.AssetLoad;

/// <summary>One download lane: fetches one file at a time and moves it into place only when complete.</summary>
public sealed class AssetDownloader : Script
{
    CancellationTokenSource m_stop;
    int m_threadID;
    IAssetDownloader m_assetDownloader;

    /// <summary>
    /// Downloads a file and resumes an earlier attempt. Through a proxy (null for none) the whole file is fetched again.
    /// </summary>
    public void RequestSingleFileDownloadTask(int threadID, string url, string proxy, string savePath, IAssetDownloader assetDownloader) =>
        Begin(threadID, assetDownloader, stop => proxy == null
            ? Resume(url, savePath, stop)
            : FetchThroughProxy(proxy, url, savePath, null, "Request Single File Download With Proxy Exception:", stop));

    /// <param name="hash">The expected MD5; null to skip the check.</param>
    public void RequestResourceUpdateTask(int threadID, string url, string proxy, string savePath,
        IAssetDownloader assetDownloader, string hash = null) =>
        Begin(threadID, assetDownloader, stop => proxy == null
            ? Fetch(url, savePath, hash, stop)
            : FetchThroughProxy(proxy, url, savePath, hash, "Request Resource Update With Proxy Exception:", stop));

    protected override void OnDestroy() => m_stop?.Cancel();

    async void Begin(int threadID, IAssetDownloader assetDownloader, Func<CancellationToken, Task> download)
    {
        m_stop?.Cancel();
        m_stop = new CancellationTokenSource();
        m_threadID = threadID;
        m_assetDownloader = assetDownloader;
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
        await WaitFor(head, 0, 0, stop);
        if (head.Error != "" || !long.TryParse(head.Answer("Content-Length"), out var total))
            throw new IOException($"{url},{(head.Error != "" ? head.Error : "no Content-Length")}");
        var partial = ResumeFileOf(url, folder, head);
        if (LengthOf(partial) > total)
            File.Delete(partial);
        if (LengthOf(partial) != total && !await Append(url, partial, total, stop))
        {
            // The server does not support range requests.
            File.Delete(partial);
            await Append(url, partial, total, stop);
        }
        if (LengthOf(partial) != total)
            throw new IOException($"{url},{LengthOf(partial)} bytes in place of {total}");
        await MoveIntoPlace(partial, url, folder, null);
    }

    /// <summary>Downloads the missing rest of a partial file. False when the server ignores the range request.</summary>
    async Task<bool> Append(string url, string partial, long total, CancellationToken stop)
    {
        var from = Math.Max(0, LengthOf(partial));
        using var request = WebRequest.ToFile(url, partial, from);
        await WaitFor(request, from, total, stop);
        if (from > 0 && request.Status == 200)
            return false;
        if (request.Error != "")
            throw new IOException($"{url},{request.Error}");
        return true;
    }

    async Task Fetch(string url, string folder, string hash, CancellationToken stop)
    {
        Log.Info(url);
        Directory.CreateDirectory(folder);
        var partial = TempFileOf(url, folder);
        using var request = WebRequest.ToFile(url, partial);
        await WaitFor(request, 0, 0, stop);
        if (request.Error != "")
            throw new IOException($"{url},{request.Error}");
        await MoveIntoPlace(partial, url, folder, hash);
    }

    async Task FetchThroughProxy(string proxy, string url, string folder, string hash, string error, CancellationToken stop)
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
        await Task.Run(() => File.WriteAllBytes(TempFileOf(url, folder), body));
        await MoveIntoPlace(TempFileOf(url, folder), url, folder, hash);
    }

    /// <summary>Waits for the request, reporting progress once a frame. An unknown total is reported as the bytes received.</summary>
    async Task WaitFor(WebRequest request, long from, long total, CancellationToken stop)
    {
        while (!request.IsDone)
        {
            if (request.Received > 0)
            {
                var expected = total > 0 ? total : request.Received;
                m_assetDownloader.CallBackAssetDownloaderProcess(m_threadID, from + request.Received, expected);
            }
            await Task.Yield();
            stop.ThrowIfCancellationRequested();
        }
    }

    /// <summary>Also deletes the file's partial downloads, so that no later download resumes from them.</summary>
    static async Task MoveIntoPlace(string partial, string url, string folder, string hash)
    {
        if (hash != null && !hash.Equals(await Task.Run(() => AssetFileDownloader.GetFileMD5(partial)), StringComparison.OrdinalIgnoreCase))
            throw new IOException($"{url},its MD5 is not the listed one");
        SafeFile.Move(partial, Path.Combine(folder, AssetFileDownloaderData.NameOf(url)));
        foreach (var part in ResumeFilesOf(url, folder))
            File.Delete(part);
    }

    static string TempFileOf(string url, string folder) => Path.Combine(folder, AssetFileDownloaderData.NameOf(url) + ".bak");

    /// <summary>
    /// The partial file for this version of the download. Its name depends on the version, so that parts of two versions
    /// are never joined; partial files of other versions are deleted.
    /// </summary>
    static string ResumeFileOf(string url, string folder, WebRequest head)
    {
        Directory.CreateDirectory(folder);
        var version = $"{url}\n{head.Answer("Content-Length")}\n{head.Answer("ETag")}\n{head.Answer("Last-Modified")}";
        var name = AssetFileDownloaderData.NameOf(url);
        var versionHash = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(version)))[..8];
        var partial = Path.Combine(folder, $"{name}.{versionHash}.temp");
        foreach (var other in ResumeFilesOf(url, folder))
            if (other != partial)
                File.Delete(other);
        return partial;
    }

    static string[] ResumeFilesOf(string url, string folder) =>
        Directory.GetFiles(folder, $"{AssetFileDownloaderData.NameOf(url)}.????????.temp");

    static long LengthOf(string file) => File.Exists(file) ? new FileInfo(file).Length : -1;
}
