using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;
using ProjectBase.Common;

namespace Thunder;

/// <summary>
/// The winter skin. While the host's season is open, its pack is downloaded once, opened from the cache at each visit and put on.
/// Whatever goes wrong with that, the game keeps its usual look.
/// </summary>
public class Torvax_ChrisManager : Script, IAssetLoadEvent
{
    const int TestAccount = 90;
    const string CacheFolder = "game/torvax/chris", BundleFile = "torvax_chris.asset";

    /// <summary>A copy that was cached before this preference was set is fetched again, once.</summary>
    const string CacheMarker = "torvax_chris220";

    static Torvax_ChrisManager ms_instance;

    /// <summary>The cached pack is being opened, or has been.</summary>
    bool m_bIsDoDownLoad;
    bool isApplied;

    static Slot_Base_CocosProfiles Host => Slot_Base_CocosProfiles.GetInstance();
    static int GameId => GlobeData.GetInstance().GetMobrixUserLoginData().iGameID;

    public static Torvax_ChrisManager GetInstance() => ms_instance;

    protected override void OnCreate() => ms_instance = this;

    public bool IsMaintence() => Host.m_iIfTest == 1;
    public bool IsMaintenceAccount() => GDUtil.MyPlay<Torvax_PlayerNode>().iVipType == TestAccount;
    public bool IsVersionValid() => GlobeData.GetInstance().GetMobrixUserLoginData().iAppVersion >= Host.GetTorvaxChistmasVersion(GameId);

    public bool IsTorvaxChistmasOpen()
    {
        Host.ReadSlotSkin();
        if (!IsMaintence() || IsMaintenceAccount())
            return Host.IsTorvaxChistmasOpen(GameId) && IsVersionValid();
        Log.Info("圣诞活动维护中，并且当前不是维护账号");
        return false;
    }

    public void Init()
    {
        Log.Info("ReadSlotSkin");
        if (!IsTorvaxChistmasOpen())
            return;
        Log.Info("begin download");
        var isCached = IsDownLoadSuc();
        Log.Info(isCached ? "Has download" : "Has not download");
        if (isCached)
            DownLoadChrisAssetSuccess();
        else
            DownLoadChrisAssets();
    }

    public bool IsDownLoadSuc()
    {
        var cache = LocalMode().GetAssetBundleFullPath();
        var root = BRK_CommMethod.IsUseStreamingAsset() ? App.PackagedFolder : cache;
        if (string.IsNullOrEmpty(root) || !File.Exists(Path.Combine(root, CacheFolder, BundleFile)))
            return false;
        if (Prefs.Has(CacheMarker))
            return true;
        Prefs.SetInt(CacheMarker, 1);
        Prefs.Save();
        DeleteCachedCopy(cache);
        return false;
    }

    public void DownLoadChrisAssets()
    {
        Log.Info("DownLoadChrisAssets");
        Load(Torvax_GameController.GetInstance().gameScene.SeasonalPack(), new SceneObject("wearseHouseChris"));
    }

    public void DownLoadChrisAssetSuccess()
    {
        if (m_bIsDoDownLoad)
            return;
        m_bIsDoDownLoad = true;
        Log.Info("DownLoadChrisAssetSuccess");
        LoadCGMemory();
    }

    public void LoadCGMemory()
    {
        Log.Info("LoadCGMemory");
        Load(LocalMode(), Object);
    }

    public void DoChangeSkin()
    {
        if (isApplied)
            return;
        isApplied = true;
        SlotAssets.AddAtlasIfLoaded("torvax_chris_main");
        var mediator = Torvax_GameLogicMediator.GetInstance();
        mediator.m_effectPanel.ChangeToChrisRigmo();
        mediator.m_mainPanel.ChangeChristmasSkin();
    }

    public void SetCurrentProcess(int iType, int iCurrentNum, int iTotalNum, float fProgress) { }

    /// <summary>Comes after the download, and again after the cached pack has been opened.</summary>
    public void LoadAssetFinal()
    {
        if (m_bIsDoDownLoad)
            DoChangeSkin();
        else
            DownLoadChrisAssetSuccess();
    }

    public void LoadAssetError(string error) => Log.Info($"The seasonal skin is not shown: {error}");

    static BRK_AssetLoadXmlMode LocalMode() => new BRK_AssetLoadXmlMode().FromCache("Torvax_AssetBundlesPath_Chris", "torvax_chris");

    /// <summary>Deletes the cached pack. Without a cache folder nothing is deleted, because the path would be a wrong one.</summary>
    static void DeleteCachedCopy(string cache)
    {
        if (string.IsNullOrEmpty(cache))
            return;
        try
        {
            Directory.Delete(Path.Combine(cache, CacheFolder), true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The old seasonal skin stays: {e.Message}");
        }
    }

    void Load(BRK_AssetLoadXmlMode mode, SceneObject holder) =>
        Object.Add<AssetBundleManifestLoad>().StartLoad(mode, this, SlotAssets.Type, holder, true, false);
}
