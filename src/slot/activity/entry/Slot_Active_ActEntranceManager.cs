using MobrixBase.AssetLoad.Interface;

namespace Slot_Base;

/// <summary>
/// Shows the button of an activity whose graphics are not part of the game. Their pack is downloaded once for each device.
/// </summary>
public class Slot_Active_ActEntranceManager : Script, IActEntranceManager, IAssetLoadEvent
{
    const string Tag = "act_entr", Config = "ActEntr_AssetBundlesPath", Template = "Slot_Active_ActEntrance";
    const string InstalledMarker = "/game/active/actentrance/prefab/slot_active_actentrance.asset";
    const int UsualLayer = 40, MonsterGame = 81, MonsterGameLayer = 70, CharacterGame = 87;

    static Slot_Active_ActEntranceManager ms_instance;

    Action m_doSucCallBack;

    /// <summary>Whether the installed pack is being opened or is open.</summary>
    bool m_bIsDoDownLoad;

    /// <summary>Whether the pack is being downloaded. A second download would write to the same files.</summary>
    bool isDownloading;

    public static Slot_Active_ActEntranceManager GetInstance() => ms_instance;

    public void CheckIsDownload()
    {
        if (isDownloading)
            return;
        if (IsDownLoadSuc())
        {
            Log.Info("Has download");
            DownloadActAssetSuccess();
            return;
        }
        Log.Info("Has not download");
        DownLoadActAssets(DownloadActAssetSuccess);
    }

    public bool IsDownLoadSuc()
    {
        var mode = new BRK_AssetLoadXmlMode();
        mode.SetLocalByDownloadMode();
        return File.Exists(mode.GetAssetBundleFullPath() + InstalledMarker);
    }

    public void DownLoadActAssets(Action downLoadSucCallBack)
    {
        Log.Info("DownLoadActAssets");
        m_doSucCallBack = downLoadSucCallBack;
        m_bIsDoDownLoad = false;
        isDownloading = true;
        var mode = CachedMode().WithDownload("game/active/act_entr", "ActEntr_AssetFileHash", Tag);
        StartLoad(mode, new SceneObject("wearseHouse_ActEntr"));
    }

    public void DownloadActAssetSuccess()
    {
        if (m_bIsDoDownLoad)
            return;
        m_bIsDoDownLoad = true;
        Log.Info("DownloadActAssetSuccess");
        LoadCGMemory();
    }

    public void LoadCGMemory()
    {
        Log.Info("LoadCGMemory");
        StartLoad(CachedMode(), Object);
    }

    public void ShowActEntrance()
    {
        Log.Info("ShowActEntrance------");
        var entered = SlotReport.GameId;
        var loggedIn = GlobeData.GetInstance().GetMobrixUserLoginData().iGameID;
        var isMonsterGame = entered == MonsterGame || loggedIn == MonsterGame;
        if (isMonsterGame)
            Log.Info($"Entrance in game {entered}, login for game {loggedIn}");
        var layer = SlotAssets.Layer(isMonsterGame ? MonsterGameLayer : UsualLayer);
        var entrance = SlotAssets.Has(Template) ? SlotAssets.Place<Slot_Active_Eff_ActEntrance>(Template, layer) : null;
        if (entrance == null)
        {
            Log.Info($"{Template} is null");
            return;
        }
        if (entered == CharacterGame)
            entrance.Object.MoveFirst();
        Slot_Active_LogicMediator.GetInstance().m_actEntrance = entrance;
        entrance.Init();
    }

    /// <summary>Does nothing, because this download shows no progress.</summary>
    public void SetCurrentProcess(int iType, int iCurrentNum, int iTotalNum, float fProgress) { }

    /// <summary>
    /// Called when the pack cannot be loaded. The game continues without the button, and the server's next announcement starts
    /// another attempt.
    /// </summary>
    public void LoadAssetError(string error) => isDownloading = false;

    public void LoadAssetFinal()
    {
        var wasDownload = isDownloading;
        isDownloading = false;
        if (wasDownload)
            m_doSucCallBack?.Invoke();
        else
            ShowActEntrance();
    }

    protected override void OnCreate() => Slot_Active_LogicMediator.GetInstance().m_actEntranceManager = ms_instance = this;

    protected override void OnDestroy()
    {
        var holder = Slot_Active_LogicMediator.GetInstance();
        holder.m_actEntranceManager = null;
        holder.m_actEntrance = null;
    }

    /// <summary>Loads the pack from the cache, since it never ships with the program.</summary>
    static BRK_AssetLoadXmlMode CachedMode()
    {
        var mode = new BRK_AssetLoadXmlMode().FromCache(Config, Tag);
        mode.SetLocalByDownloadMode();
        return mode;
    }

    void StartLoad(BRK_AssetLoadXmlMode mode, SceneObject holder) =>
        Object.Add<AssetBundleManifestLoad>().StartLoad(mode, this, SlotAssets.Type, holder, true, false);
}
