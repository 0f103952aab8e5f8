using MobrixBase.AssetLoad.Interface;

namespace MobrixBase.AssetLoad;

/// <summary>
/// Loads one set of bundles: brings the local folder up to date with the servers, opens the bundles and registers what is in them.
/// Each step waits for the next frame where it has something to wait for, and ends there when the load was stopped meanwhile.
/// </summary>
public partial class AssetBundleManifestLoad : Script, IAssetLoad
{
    /// <summary>Loads that let the frames run free, and the frame rate that comes back after the last of them.</summary>
    static int m_iFreeRunning, m_iOrginFrameRate;

    CancellationTokenSource m_stop;
    bool m_bFreeRunning;
    IAssetLoadMode m_assetLoadMode;
    IAssetLoadEvent m_assetLoadEvent;
    SceneObject m_wearehous;
    int m_iType;
    bool m_async, m_debuger;

    /// <summary>The local folder, with a final slash.</summary>
    string m_strAssetBundlePath;
    bool m_bDownload;

    /// <summary>A loader removes itself when it has finished. Whoever still starts it is served by a new one on the same object.</summary>
    bool m_bFinished;
    AssetBundleManifestLoad m_successor;

    /// <summary>A configuration that cannot be read is the caller's exception.</summary>
    public virtual void StartLoad(IAssetLoadMode assetLoadMode, IAssetLoadEvent assetLoadEvent, int iType, SceneObject warehouse, bool async, bool debuger)
    {
        StopLoad();
        if (m_bFinished)
        {
            m_successor = (AssetBundleManifestLoad)Object.Add(GetType());
            m_successor.StartLoad(assetLoadMode, assetLoadEvent, iType, warehouse, async, debuger);
            return;
        }
        assetLoadMode.ScanningAssert();
        (m_assetLoadMode, m_assetLoadEvent, m_iType, m_wearehous, m_async, m_debuger) = (assetLoadMode, assetLoadEvent, iType, warehouse, async, debuger);
        m_stop = new CancellationTokenSource();
        m_lisProxyInfo = new Queue<string>(assetLoadMode.GetProxyInfo());
        m_strWebRequestError = "";
        m_dicParseAssetBundleData.Clear();
        m_lisDownloadAssetBundleData.Clear();
        ChooseFolder();
        // Many small waits for the next frame. But what loads beside a game must not hurry that: some of its things move by the frame.
        FreeFrames(!async);
        Every(0.01f, 0.01f, ListenLoadAssetPathFinal);
    }

    public virtual void ReLoad(IAssetLoadMode assetLoadMode, IAssetLoadEvent assetLoadEvent, int iType, SceneObject warehouse, bool async, bool debuger) =>
        StartLoad(assetLoadMode, assetLoadEvent, iType, warehouse, async, debuger);

    /// <summary>Abandons what is running; nobody hears of it any more.</summary>
    public virtual void StopLoad()
    {
        if (m_successor != null)
            m_successor.StopLoad();
        StopOwnLoad();
    }

    void StopOwnLoad()
    {
        Cancel(ListenLoadAssetPathFinal);
        FreeFrames(false);
        m_stop?.Cancel();
        m_stop = null;
        CloseBundles();
    }

    protected override void OnDestroy() => StopOwnLoad();

    void ChooseFolder()
    {
        var root = m_assetLoadMode.GetAssetBundlePath() switch
        {
            "temporaryCachePath" => App.CacheFolder,
            // The packaged files cannot be written: a pack among them is unpacked elsewhere.
            "streamingAssetsPath" when m_assetLoadMode.GetAssetBundleZipFile() == "" => App.PackagedFolder,
            _ => App.DataFolder,
        };
        m_bDownload = m_assetLoadMode.GetAssetBundlePath() is not ("temporaryCachePath" or "streamingAssetsPath" or "persistentDataPath");
        var (full, directory) = (m_assetLoadMode.GetAssetBundleFullPath(), m_assetLoadMode.GetAssetBundleDirectory());
        m_strAssetBundlePath = full != "" ? full + "/" : directory != "" ? $"{root}/{directory}/" : root + "/";
    }

    /// <summary>Waits until the mode is ready.</summary>
    async void ListenLoadAssetPathFinal()
    {
        if (!m_assetLoadMode.IsDone())
            return;
        Cancel(ListenLoadAssetPathFinal);
        string error = null;
        try
        {
            if (m_bDownload)
                await Update();
            else if (m_assetLoadMode.GetAssetBundleZipFile() != "")
                await LoadZipFile();
            await LoadAssetBundle();
        }
        catch (OperationCanceledException)
        {
            return;
        }
        catch (LoadFailure e)
        {
            error = e.Message;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            error = e.Message;
        }
        FreeFrames(false);
        if (error != null)
        {
            m_assetLoadEvent.LoadAssetError(error);
            return;
        }
        m_bFinished = true;
        Destroy();
        m_assetLoadEvent.LoadAssetFinal();
    }

    /// <summary>Fetches what changed on the servers.</summary>
    async Task Update()
    {
        if (m_assetLoadMode.GetAssetBundleMD5File() != "")
            await StartRequestMD5File();
        if (m_assetLoadMode.GetAssetBundleZipFile() != "")
            await StartRequestZipFile();
        await StartRequestAssetBundle();
        await StartDownloadAssetBundle();
    }

    void FreeFrames(bool free)
    {
        if (free == m_bFreeRunning)
            return;
        m_bFreeRunning = free;
        if (free && m_iFreeRunning++ == 0)
            (m_iOrginFrameRate, Screen.FrameRate) = (Screen.FrameRate, -1);
        else if (!free && --m_iFreeRunning == 0)
            Screen.FrameRate = m_iOrginFrameRate;
    }

    void Report(int stage, int at, int of, float progress)
    {
        var stop = m_stop.Token;
        m_assetLoadEvent.SetCurrentProcess(stage, at, of, progress);
        // Whoever watches for a load that stands still may have begun another one.
        stop.ThrowIfCancellationRequested();
    }

    async Task NextFrame()
    {
        var stop = m_stop.Token;
        await Task.Yield();
        stop.ThrowIfCancellationRequested();
    }

    /// <summary>Ends the load; the text goes to the receiver.</summary>
    sealed class LoadFailure(string text) : Exception(text);
}
