using MobrixBase.AssetLoad.Interface;

namespace Slot_Base;

/// <summary>
/// Downloads a game's opening video when the player asks for it, loads it into memory, and sends a message when it can start.
/// </summary>
public abstract class OpeningVideoManager : Script, IAssetLoadEvent
{
    const int LoadStages = 6;

    static OpeningVideoManager ms_instance;

    /// <summary>The image and the text that show the progress of a download; null before the first download.</summary>
    Image m_imgDownLoading;
    Text m_textDownLoading;

    Action m_doSucCallBack, onFailure;
    bool m_bLoadedMemory, isLoading;

    /// <summary>Whether the player has asked for the video that is being loaded.</summary>
    bool m_bClickPlayCG;

    public abstract OpeningVideoPack Pack { get; }

    /// <summary>The video; null when it is not loaded.</summary>
    public VideoClip Clip => SlotAssets.Has(Pack.Clip) ? AssetUtil.GetAsset(SlotAssets.Type, Pack.Clip) as VideoClip : null;

    public static OpeningVideoManager GetInstance() => ms_instance;

    protected abstract OpeningVideoLoadMode CreateMode();

    protected override void OnCreate() => ms_instance = this;

    /// <summary>Whether the video is on the device.</summary>
    public bool GetDownLoadSuc()
    {
        var folder = BRK_CommMethod.IsUseStreamingAsset() ? App.PackagedFolder : LocalMode().GetAssetBundleFullPath();
        return FileTools.Exists(folder + Pack.File);
    }

    /// <summary>
    /// Starts the automatic video on entering the game. Its end is always reported. False when there is no automatic video.
    /// </summary>
    public bool TryAutoPlay()
    {
        if (!OpeningVideo.PlaysAtEntry || !GetDownLoadSuc())
            return false;
        OpeningVideo.ReportStart();
        PlayCG(false);
        return true;
    }

    public void DownLoadCG(Image imgDownLoadProgress, Text textDownLoadProgress, Action downLoadSucCallBack, Action failed)
    {
        m_imgDownLoading = imgDownLoadProgress;
        m_textDownLoading = textDownLoadProgress;
        ShowProgress(0);
        Load(LocalMode().WithDownload(Pack.ServerPath, Pack.HashStore, Pack.SkipZipTag), downLoadSucCallBack, failed);
    }

    /// <param name="failed">Called when the video that the player has asked for is damaged and must be downloaded again.</param>
    public void PlayCG(bool bClickPlayCG, Action failed = null)
    {
        m_bClickPlayCG = bClickPlayCG;
        if (m_bLoadedMemory)
            LoadSucPlay();
        else
            Load(LocalMode(), LoadSucPlay, () => GiveUpPlaying(failed ?? OpeningVideo.ShowFailure));
    }

    public void SetCurrentProcess(int iType, int iCurrentNum, int iTotalNum, float fProgress) =>
        ShowProgress((iType + fProgress) / LoadStages);

    /// <summary>Called when the loader has finished, which it also does when a bundle could not be opened.</summary>
    public void LoadAssetFinal()
    {
        if (Clip == null)
        {
            LoadAssetError("its pack holds no video");
            return;
        }
        isLoading = false;
        m_bLoadedMemory = true;
        m_doSucCallBack?.Invoke();
    }

    public void LoadAssetError(string error)
    {
        Log.Warning($"The opening video was not loaded: {error}");
        isLoading = false;
        onFailure?.Invoke();
    }

    OpeningVideoLoadMode LocalMode() => CreateMode().FromCache(Pack.Config, Pack.Tag);

    /// <summary>Starts a load. If one is running already, only its callbacks are replaced.</summary>
    void Load(OpeningVideoLoadMode mode, Action loaded, Action failed)
    {
        m_doSucCallBack = loaded;
        onFailure = failed;
        if (isLoading)
            return;
        isLoading = true;
        Object.Add<AssetBundleManifestLoad>().StartLoad(mode, this, SlotAssets.Type, Object, true, false);
    }

    void LoadSucPlay()
    {
        if (m_bClickPlayCG)
            SlotUi.Post(OpeningVideo.ClickPlayCG, true);
        else
            SlotUi.Post(OpeningVideo.AutoPlayCG);
    }

    /// <summary>Deletes the damaged file, so that the rule pages offer the download again.</summary>
    void GiveUpPlaying(Action failed)
    {
        if (!BRK_CommMethod.IsUseStreamingAsset())
            AssetUtil.Delete(LocalMode().GetAssetBundleFullPath(), Pack.File);
        if (m_bClickPlayCG)
            failed();
        else
            SlotUi.Post(OpeningVideo.StopCG, new[] { false, false });
    }

    void ShowProgress(float part)
    {
        if (m_imgDownLoading != null)
            m_imgDownLoading.FillAmount = part;
        if (m_textDownLoading != null)
            m_textDownLoading.Text = $"{(int)(part * 100)}%";
    }
}
