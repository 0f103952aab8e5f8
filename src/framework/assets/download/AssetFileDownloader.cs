using System.Security.Cryptography;
using MobrixBase.AssetLoad.Interface;
using MobrixBase.AssetLoad.VO;

namespace MobrixBase.AssetLoad;

/// <summary>
/// Downloads single files, and folders by their file list ("files.dat", with upper-case hashes).
/// Each lane runs one job at a time; lanes run in parallel.
/// </summary>
public sealed class AssetFileDownloader : Script, IAssetDownloader
{
    const int FileError = 101, ListError = 104, ZipError = 105;

    static AssetFileDownloader m_pAssetFileDownloader;

    readonly List<AssetFileDownloaderData> m_lisAssetFileDownloaderData = [];
    readonly Dictionary<int, AssetDownloader> m_dicAssetDownloader = [];
    readonly Dictionary<int, AssetFileDownloaderData> m_dicAssetFileDownloaderData = [];
    List<string> m_listProxy = [];
    bool m_bResourceUpdateExtraUrlPathMode, m_bResourceUpdateVerMode;
    string m_strUpdateExtra, m_strUpdateVer = "";

    public static AssetFileDownloader GetInstance() =>
        SingletonScript.Get(ref m_pAssetFileDownloader, nameof(AssetFileDownloader), stays: true);

    public void SetProxyInfo(string address, int port)
    {
        if (!m_listProxy.Contains($"{address}:{port}"))
            m_listProxy.Add($"{address}:{port}");
    }

    public void SetProxyInfo(List<string> proxies) => m_listProxy = [.. proxies];

    /// <summary>Appends this suffix to all later URLs; the files are stored without it.</summary>
    public void SetResourceUpdateExtraUrlPathMode(bool bSet, string strUpdateExtra = null)
    {
        m_bResourceUpdateExtraUrlPathMode = bSet;
        m_strUpdateExtra = strUpdateExtra ?? "123";
    }

    /// <summary>Adds this version to the query of all later URLs.</summary>
    public void SetResourceUpdateVer(bool bSet, string strUpdateVer = null)
    {
        m_bResourceUpdateVerMode = bSet;
        m_strUpdateVer = strUpdateVer ?? "";
    }

    /// <summary>Downloads the file list at that address, and then every listed file that differs from the local one.</summary>
    public void ResourceUpdate(string url, string savePath, IAssetFileDownloader listener, int threadID) =>
        Add(true, url, savePath, listener, threadID);

    /// <summary>Downloads a single file. A zip is unpacked in its folder.</summary>
    public void SingleFileDownload(string url, string savePath, IAssetFileDownloader listener, int threadID) =>
        Add(false, url, savePath, listener, threadID);

    /// <summary>Stops all callbacks to this listener and drops its waiting jobs.</summary>
    public void DestoryAssetFileDownloader(IAssetFileDownloader listener)
    {
        foreach (var job in m_lisAssetFileDownloaderData)
            if (job.assetFileDownloader == listener)
                job.assetFileDownloader = null;
    }

    /// <summary>Upper-case MD5; "123" for a missing file.</summary>
    public static string GetFileMD5(string path)
    {
        if (!File.Exists(path))
            return "123";
        using var file = File.OpenRead(path);
        return Convert.ToHexString(MD5.HashData(file));
    }

    void Add(bool isList, string url, string folder, IAssetFileDownloader listener, int lane)
    {
        m_lisAssetFileDownloaderData.Add(new AssetFileDownloaderData
        {
            bVersionUpdate = isList,
            bResourceUpdateExtraUrlPathMode = m_bResourceUpdateExtraUrlPathMode,
            strUpdateExtra = m_strUpdateExtra,
            bResourceUpdateVerMode = m_bResourceUpdateVerMode,
            strUpdateVer = m_strUpdateVer,
            strURL = url,
            strLocalSaveDir = folder,
            assetFileDownloader = listener,
            iThreadID = lane,
            listProxy = [.. m_listProxy],
        });
        CheckFileDownload();
    }

    /// <summary>Starts the first waiting job of every lane that is free.</summary>
    void CheckFileDownload()
    {
        m_lisAssetFileDownloaderData.RemoveAll(job => job.assetFileDownloader == null);
        // Searches the list again each time, because a job that fails at once calls this method before Request returns.
        while (m_lisAssetFileDownloaderData.Find(job => !m_dicAssetFileDownloaderData.ContainsKey(job.iThreadID)) is { } next)
        {
            m_dicAssetFileDownloaderData.Add(next.iThreadID, next);
            Request(next);
        }
    }

    void CheckNextFileDownload(AssetFileDownloaderData job)
    {
        m_lisAssetFileDownloaderData.Remove(job);
        m_dicAssetFileDownloaderData.Remove(job.iThreadID);
        CheckFileDownload();
    }

    void Request(AssetFileDownloaderData job)
    {
        if (!m_dicAssetDownloader.TryGetValue(job.iThreadID, out var lane))
            m_dicAssetDownloader[job.iThreadID] = lane = Object.Add<AssetDownloader>();
        var url = GetNewUrl(job, job.CurrentUrl);
        if (job.bVersionUpdate)
            lane.RequestResourceUpdateTask(job.iThreadID, url, job.strProxy, job.CurrentFolder, this, job.CurrentHash);
        else
            lane.RequestSingleFileDownloadTask(job.iThreadID, url, job.strProxy, job.CurrentFolder, this);
    }

    static string GetNewUrl(AssetFileDownloaderData job, string url)
    {
        if (job.bResourceUpdateExtraUrlPathMode)
            url += job.strUpdateExtra;
        if (!job.bResourceUpdateVerMode || url.Contains("?v=") || url.Contains("&v="))
            return url;
        return url + (url.Contains('?') ? "&v=" : "?v=") + job.strUpdateVer;
    }

    public void CallBackAssetDownloaderProcess(int threadID, long downloadedBytes, long totalBytes)
    {
        if (!m_dicAssetFileDownloaderData.TryGetValue(threadID, out var job))
            return;
        var (done, count) = job.IsFirstFile ? (1, 1) : (job.iHaveDoneNum, job.lisDownloadFile.Count);
        job.Notify(listener => listener.CallBackDownloadProcessSize(job.CurrentName, downloadedBytes, totalBytes, done, count));
    }

    /// <summary>Retries the download through the next proxy. When no proxy is left, the job fails.</summary>
    public void CallBackAssetDownloaderError(int threadID, string error)
    {
        if (!m_dicAssetFileDownloaderData.TryGetValue(threadID, out var job))
            return;
        if (job.listProxy.Count > 0)
        {
            job.strProxy = job.listProxy[0];
            job.listProxy.RemoveAt(0);
            Request(job);
            return;
        }
        var errorType = job.bVersionUpdate && job.IsFirstFile ? ListError : FileError;
        job.Notify(listener => listener.CallBackDownloadError(job.CurrentName, errorType));
        CheckNextFileDownload(job);
    }

    public async void CallBackAssetDownloaderDone(int threadID)
    {
        if (!m_dicAssetFileDownloaderData.TryGetValue(threadID, out var job))
            return;
        try
        {
            MoveNewFile(job);
            if (job.bVersionUpdate)
                await ContinueList(job);
            else
                await FinishSingleFile(job, job.CurrentName);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
            CallBackAssetDownloaderError(threadID, e.Message);
        }
    }

    /// <summary>Continues a job when its file list or one of the listed files has arrived.</summary>
    async Task ContinueList(AssetFileDownloaderData job)
    {
        var name = job.CurrentName;
        if (job.IsFirstFile)
        {
            job.Notify(listener => listener.CallBackDownloadVerFileDone());
            await Task.Run(() => ReadList(job));
        }
        else
        {
            job.iHaveDoneNum++;
            job.Notify(listener => listener.CallBackDownloadFileDone(name, job.iHaveDoneNum, job.lisDownloadFile.Count));
        }
        if (job.iHaveDoneNum < job.lisDownloadFile.Count)
        {
            Request(job);
            return;
        }
        job.Notify(listener => listener.CallBackVerAllDownOK(name));
        CheckNextFileDownload(job);
    }

    /// <summary>Queues the files that differ from the local ones. Malformed lines and paths outside the folder are skipped.</summary>
    static void ReadList(AssetFileDownloaderData job)
    {
        var server = job.strURL[..(job.strURL.LastIndexOf('/') + 1)];
        foreach (var (name, hash) in HashList.Read(File.ReadLines(Path.Combine(job.strLocalSaveDir, job.CurrentName))))
        {
            if (SafeFile.Inside(job.strLocalSaveDir, name) is not { } file || GetFileMD5(file) == hash)
                continue;
            job.lisDownloadFile.Add(server + name);
            job.lisDownloadFileSaveDic.Add(Path.GetDirectoryName(name));
            job.hashes.Add(hash);
        }
    }

    async Task FinishSingleFile(AssetFileDownloaderData job, string name)
    {
        job.Notify(listener => listener.CallBackDownloadFileDone(name, 1, 1));
        if (name.EndsWith(".zip", StringComparison.Ordinal))
            await ExtractZipFile(job, name);
        CheckNextFileDownload(job);
    }

    static async Task ExtractZipFile(AssetFileDownloaderData job, string name)
    {
        job.Notify(listener => listener.CallBackDownloadUnZipBegin(name));
        var zip = Path.Combine(job.strLocalSaveDir, name);
        if (await ZipFileHelper.Unpack(zip, job.strLocalSaveDir, _ => { }) is { } problem)
        {
            Log.Error($"{zip},{problem}");
            job.Notify(listener => listener.CallBackDownloadError(name, ZipError));
            return;
        }
        AssetUtil.Delete("", zip);
        job.Notify(listener => listener.CallBackDownloadUnZipOK(name));
        job.Notify(listener => listener.CallBackVerAllDownOK(name));
    }

    /// <summary>Removes the URL suffix from the name of the downloaded file.</summary>
    static void MoveNewFile(AssetFileDownloaderData job)
    {
        var arrived = Path.Combine(job.CurrentFolder, AssetFileDownloaderData.NameOf(GetNewUrl(job, job.CurrentUrl)));
        SafeFile.Move(arrived, Path.Combine(job.CurrentFolder, job.CurrentName));
    }
}
