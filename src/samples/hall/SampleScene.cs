using MobrixBase.AssetLoad;
using MobrixBase.MsgBox;
using MobrixCommon.Net;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;
using ProjectBase.Common.Net.Msg;

namespace Sample;

/// <summary>
/// The common part of the sample hall's three scenes: layers, loading bar, message box, click sound and web connection.
/// </summary>
public abstract class SampleScene : BaseScene
{
    /// <summary>The asset type under which this scene's assets are registered.</summary>
    protected abstract int AssetType { get; }

    /// <summary>Whether the hall has started this scene. Its services then answer; otherwise servers in this process do.</summary>
    protected static bool IsHosted => App.CacheFolder != "";

    public static void Load(GameDefine.GameScene scene) => Scenes.Load(scene.ToString());

    /// <summary>Without a hall to name a data folder, the samples use one beside the packed content.</summary>
    public static void UseOwnDataFolder() => App.DataFolder = Path.GetFullPath(Path.Combine(App.PackagedFolder, "../../samples/data"));

    protected static void SetWebAddresses() => GDUtil.globalParams.SetGameInfo(ServerProfiles.GetHttpURL(), ServerProfiles.GetHttpURLBak());

    protected DispatcherInfo WebOrLocalDispatcher<TServer>() where TServer : Script, IVirtualServer, new()
    {
        if (IsHosted)
            return DispatcherInfo.Web();
        return new DispatcherInfo
        {
            m_type = DispathcerType.SINGLE,
            m_dispatcherKey = GDUtil.globalParams.m_strHttpKey,
            m_virtualServer = Object.Add<TServer>(),
        };
    }

    /// <param name="tag">The pack to load beside the common one; null for a scene that loads nothing.</param>
    protected SceneInitInfo NewSceneInfo(DispatcherInfo dispatcher, string tag)
    {
        var info = new SceneInitInfo
        {
            m_bLoadAsset = tag != null,
            m_bInitUIAsset = true,
            m_sUIAssetRootName = "UI_Root",
            m_iUIAssetType = AssetType,
            dispatcherInfo = dispatcher,
        };
        if (tag != null)
            info.m_lisResourceDataInfos.Add(LoadingStep(tag));
        return info;
    }

    /// <summary>The samples download nothing: they open the bundles in the packer's output folder.</summary>
    ResourceData LoadingStep(string tag)
    {
        var mode = new AssetLoadXmlMode();
        mode.Init("AssetBundlesPath", ["common", tag]);
        mode.SetAssetBundlePath("persistentDataPath");
        mode.SetAssetBundleFullPath(Path.Combine(App.PackagedFolder, "..", "server"));
        return ResourceData.InWarehouse("wearseHouse", mode, AssetType);
    }

    public override void CallBackLoadingBefor()
    {
        Place(Packaged.Copy("Prefabs/LoadingPanel"), 90);
        CallBackLoadingProcess(0, 0);
    }

    public override void CallBackLoadingProcess(int iType, float process) => LoadingPanel.GetInstance().SetProcess(process);

    public override void CallBaclLoadingError(string error, int iType) =>
        AppBackCocosManager.QuitGame_ErrMsgOnly("Failed loading game data!", error);

    public override void CallBackLoadingFinal() => LoadingPanel.GetInstance().ShowUI(false, false);

    /// <summary>
    /// The record for the host. It contains the player who has logged in here, because the host passes none to the sample hall.
    /// </summary>
    protected override MobrixBackCocosDataDef CreateUnplayedBackData()
    {
        var record = AppBackCocosManager.CreateCommData();
        AppBackCocosManager.SyncBaseUserBackData(record, GDUtil.allPlay.GetValueOrDefault(Scenes.ActiveName));
        return record;
    }

    protected abstract void PlacePanels();

    public override void InitAsset()
    {
        PlacePanels();
        var box = Place(Packaged.Copy("Prefabs/MsgBoxPanel"), 100);
        box.Name = "MsgBoxPanel";
        box.Active = false;
        CMsgBox.ShareMsgBox().ImpMsgBox(box.Get<MsgBoxPanel>());
        m_lisComponents.AddRange(Object.GetAllBelow<BasePanel>(hiddenToo: true));
    }

    protected T PanelOf<T>() where T : BasePanel => m_lisComponents.OfType<T>().Single();

    protected SceneObject PlaceLoaded([ContentName("asset")] string name, int layer) =>
        AssetUtil.GetAsset(AssetType, name) is SceneObject panel
            ? Place(panel, layer)
            : throw new InvalidDataException($"{name} is not among the loaded assets");

    protected SceneObject Place(SceneObject panel, int layer)
    {
        TransformUtil.setChildParent(Object.Child("UI Canvas").Child($"{layer}"), panel, false);
        panel.MoveLast();
        return panel;
    }

    public override void InitFinal()
    {
        AssetUtil.SetAsset(AssetType, "click_1", Packaged.Load("Sounds/click_1"));
        SoundFactory.GetInstance().SetAssetType(AssetType);
        if (m_sceneInitInfo.m_bLoadAsset)
            CallBackLoadingFinal();
    }
}
