using System.Security.Cryptography;
using MobrixBase.AssetLoad.Interface;
using MobrixBase.AssetLoad.VO;

namespace MobrixBase.AssetLoad;

/// <summary>
/// Brings single files, and folders by the list of their files ("files.dat", with hashes in capitals).
/// Jobs wait for their lane; lanes run side by side.
/// </summary>
public sealed class AssetFileDownloader : Script, IAssetDownloader
{
    const int FileFails = 101, ListFails = 104, ZipFails = 105;

    static AssetFileDownloader m_pAssetFileDownloader;

    readonly List<AssetFileDownloaderData> m_lisAssetFileDownloaderData = [];
    readonly Dictionary<int, AssetDownloader> m_dicAssetDownloader = [];
    readonly Dictionary<int, AssetFileDownloaderData> m_dicAssetFileDownloaderData = [];
    List<string> m_listProxy = [];
    bool m_bResourceUpdateExtraUrlPathMode, m_bResourceUpdateVerMode;
    string m_strUpdateExtra, m_strUpdateVer = "";

    public static AssetFileDownloader GetInstance()
    {
        if (m_pAssetFileDownloader == null)
        {
            var holder = SceneObject.Find(nameof(AssetFileDownloader));
            if (holder == null)
                holder = new SceneObject(nameof(AssetFileDownloader));
            holder.Stays = true;
            m_pAssetFileDownloader = holder.Add<AssetFileDownloader>();
        }
        return m_pAssetFileDownloader;
    }

    public void SetProxyInfo(string address, int port)
    {
        if (!m_listProxy.Contains($"{address}:{port}"))
            m_listProxy.Add($"{address}:{port}");
    }

    public void SetProxyInfo(List<string> proxies) => m_listProxy = [.. proxies];

    /// <summary>From now on all addresses end in this text; the files are kept without it.</summary>
    public void SetResourceUpdateExtraUrlPathMode(bool bSet, string strUpdateExtra = null) =>
        (m_bResourceUpdateExtraUrlPathMode, m_strUpdateExtra) = (bSet, strUpdateExtra ?? "123");

    /// <summary>From now on all addresses ask for this version.</summary>
    public void SetResourceUpdateVer(bool bSet, string strUpdateVer = null) => (m_bResourceUpdateVerMode, m_strUpdateVer) = (bSet, strUpdateVer ?? "");

    /// <summary>Fetches the list at that address and then every file that differs from the local one.</summary>
    public void ResourceUpdate(string url, string savePath, IAssetFileDownloader listener, int threadID) => Add(true, url, savePath, listener, threadID);

    /// <summary>Fetches one file; a zip is unpacked where it lies.</summary>
    public void SingleFileDownload(string url, string savePath, IAssetFileDownloader listener, int threadID) => Add(false, url, savePath, listener, threadID);

    /// <summary>Tells this listener nothing more. Its waiting jobs are dropped.</summary>
    public void DestoryAssetFileDownloader(IAssetFileDownloader listener)
    {
        foreach (var job in m_lisAssetFileDownloaderData)
            if (job.assetFileDownloader == listener)
                job.assetFileDownloader = null;
    }

    /// <summary>In capitals; "123" for a missing file.</summary>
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
        // One that fails at once has started the next of its lane before it comes back here.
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
        job.Tell(listener => listener.CallBackDownloadProcessSize(job.CurrentName, downloadedBytes, totalBytes, done, count));
    }

    /// <summary>The next proxy may do better; without one the job is over.</summary>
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
        job.Tell(listener => listener.CallBackDownloadError(job.CurrentName, job.bVersionUpdate && job.IsFirstFile ? ListFails : FileFails));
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
                await GoOn(job);
            else
                await Finish(job, job.CurrentName);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
            CallBackAssetDownloaderError(threadID, e.Message);
        }
    }

    /// <summary>The list or one of its files has arrived.</summary>
    async Task GoOn(AssetFileDownloaderData job)
    {
        var name = job.CurrentName;
        if (job.IsFirstFile)
        {
            job.Tell(listener => listener.CallBackDownloadVerFileDone());
            await Task.Run(() => ReadList(job));
        }
        else
        {
            job.iHaveDoneNum++;
            job.Tell(listener => listener.CallBackDownloadFileDone(name, job.iHaveDoneNum, job.lisDownloadFile.Count));
        }
        if (job.iHaveDoneNum < job.lisDownloadFile.Count)
        {
            Request(job);
            return;
        }
        job.Tell(listener => listener.CallBackVerAllDownOK(name));
        CheckNextFileDownload(job);
    }

    /// <summary>Notes the files that differ from the local ones. A line that is no entry, or leads out of the folder, is skipped.</summary>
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

    async Task Finish(AssetFileDownloaderData job, string name)
    {
        job.Tell(listener => listener.CallBackDownloadFileDone(name, 1, 1));
        if (name.EndsWith(".zip", StringComparison.Ordinal))
            await ExtractZipFile(job, name);
        CheckNextFileDownload(job);
    }

    static async Task ExtractZipFile(AssetFileDownloaderData job, string name)
    {
        job.Tell(listener => listener.CallBackDownloadUnZipBegin(name));
        var zip = Path.Combine(job.strLocalSaveDir, name);
        if (await ZipFileHelper.Unpack(zip, job.strLocalSaveDir, _ => { }) is { } problem)
        {
            Log.Error($"{zip},{problem}");
            job.Tell(listener => listener.CallBackDownloadError(name, ZipFails));
            return;
        }
        AssetUtil.Delete("", zip);
        job.Tell(listener => listener.CallBackDownloadUnZipOK(name));
        job.Tell(listener => listener.CallBackVerAllDownOK(name));
    }

    /// <summary>Takes the text that all addresses end in off the name of the file that arrived.</summary>
    static void MoveNewFile(AssetFileDownloaderData job)
    {
        var arrived = Path.Combine(job.CurrentFolder, AssetFileDownloaderData.NameOf(GetNewUrl(job, job.CurrentUrl)));
        File.Move(arrived, Path.Combine(job.CurrentFolder, job.CurrentName), true);
    }
}
