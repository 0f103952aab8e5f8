using MobrixBase.AssetLoad.Interface;

namespace MobrixBase.AssetLoad;

/// <summary>
/// Loads one set of bundles: brings the local folder up to date with the servers, opens the bundles and registers what is in them.
/// The steps are asynchronous, and each wait throws once the load has been stopped.
/// </summary>
public partial class AssetBundleManifestLoad : Script, IAssetLoad
{
    // The stages of the progress reports.
    const int FetchingListOrZip = 0, CopyingZip = 1, ExtractingZip = 2, FetchingManifest = 3, FetchingBundles = 4, OpeningBundles = 5;

    /// <summary>How many loads have lifted the frame rate cap, and the rate to restore after the last of them.</summary>
    static int uncappedLoads, m_iOrginFrameRate;

    CancellationTokenSource m_stop;
    bool isUncapped;
    IAssetLoadMode m_assetLoadMode;
    IAssetLoadEvent m_assetLoadEvent;
    SceneObject m_wearehous;
    int m_iType;
    bool m_async, m_debuger;

    /// <summary>The local folder, with a final slash.</summary>
    string m_strAssetBundlePath;
    bool m_bDownload;

    /// <summary>A finished loader destroys itself. Starting it again creates a successor on the same object.</summary>
    bool m_bFinished;
    AssetBundleManifestLoad m_successor;

    /// <summary>Throws when the configuration cannot be read.</summary>
    public virtual void StartLoad(IAssetLoadMode assetLoadMode, IAssetLoadEvent assetLoadEvent,
        int iType, SceneObject warehouse, bool async, bool debuger)
    {
        StopLoad();
        if (m_bFinished)
        {
            m_successor = (AssetBundleManifestLoad)Object.Add(GetType());
            m_successor.StartLoad(assetLoadMode, assetLoadEvent, iType, warehouse, async, debuger);
            return;
        }
        assetLoadMode.ScanningAssert();
        m_assetLoadMode = assetLoadMode;
        m_assetLoadEvent = assetLoadEvent;
        m_iType = iType;
        m_wearehous = warehouse;
        m_async = async;
        m_debuger = debuger;
        m_stop = new CancellationTokenSource();
        m_lisProxyInfo = new Queue<string>(assetLoadMode.GetProxyInfo());
        m_strWebRequestError = "";
        m_dicParseAssetBundleData.Clear();
        m_lisDownloadAssetBundleData.Clear();
        ChooseFolder();
        // Loading waits for many frames, so it runs uncapped; but not beside a running game, where some things move per frame.
        UncapFrameRate(!async);
        Every(0.01f, 0.01f, ListenLoadAssetPathFinal);
    }

    public virtual void ReLoad(IAssetLoadMode assetLoadMode, IAssetLoadEvent assetLoadEvent,
        int iType, SceneObject warehouse, bool async, bool debuger) =>
        StartLoad(assetLoadMode, assetLoadEvent, iType, warehouse, async, debuger);

    /// <summary>Cancels the running load; the listener gets no further calls.</summary>
    public virtual void StopLoad()
    {
        if (m_successor != null)
            m_successor.StopLoad();
        StopOwnLoad();
    }

    void StopOwnLoad()
    {
        Cancel(ListenLoadAssetPathFinal);
        UncapFrameRate(false);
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
            // The packaged folder is read-only, so a zip pack from it is extracted to the data folder.
            "streamingAssetsPath" when m_assetLoadMode.GetAssetBundleZipFile() == "" => App.PackagedFolder,
            _ => App.DataFolder,
        };
        m_bDownload = m_assetLoadMode.GetAssetBundlePath() is not ("temporaryCachePath" or "streamingAssetsPath" or "persistentDataPath");
        var full = m_assetLoadMode.GetAssetBundleFullPath();
        var directory = m_assetLoadMode.GetAssetBundleDirectory();
        if (full != "")
            m_strAssetBundlePath = full + "/";
        else
            m_strAssetBundlePath = directory != "" ? $"{root}/{directory}/" : root + "/";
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
        UncapFrameRate(false);
        if (error != null)
        {
            m_assetLoadEvent.LoadAssetError(error);
            return;
        }
        m_bFinished = true;
        Destroy();
        m_assetLoadEvent.LoadAssetFinal();
    }

    /// <summary>Downloads the bundles that have changed on the servers.</summary>
    async Task Update()
    {
        if (m_assetLoadMode.GetAssetBundleMD5File() != "")
            await StartRequestMD5File();
        if (m_assetLoadMode.GetAssetBundleZipFile() != "")
            await StartRequestZipFile();
        await StartRequestAssetBundle();
        await StartDownloadAssetBundle();
    }

    void UncapFrameRate(bool uncap)
    {
        if (uncap == isUncapped)
            return;
        isUncapped = uncap;
        uncappedLoads += uncap ? 1 : -1;
        if (uncap && uncappedLoads == 1)
        {
            m_iOrginFrameRate = Screen.FrameRate;
            Screen.FrameRate = -1;
        }
        else if (uncappedLoads == 0)
        {
            Screen.FrameRate = m_iOrginFrameRate;
        }
    }

    void Report(int stage, int at, int of, float progress)
    {
        var stop = m_stop.Token;
        m_assetLoadEvent.SetCurrentProcess(stage, at, of, progress);
        // The listener's stall check may have restarted the load.
        stop.ThrowIfCancellationRequested();
    }

    async Task NextFrame()
    {
        var stop = m_stop.Token;
        await Task.Yield();
        stop.ThrowIfCancellationRequested();
    }

    /// <summary>Thrown to end the load; the listener gets the text.</summary>
    sealed class LoadFailure(string text) : Exception(text);
}
