/*
 * Describes to the framework how the game is loaded and connected, then assembles its screen.
 * InitBefore fills the global parameters, from which GetSceneInitInfo builds the asset list and
 * the connection. While assets load, the callbacks drive the loading panel. InitAsset then places
 * the panels and collects them in m_lisComponents, InitMediator passes the game panel from that
 * list to the mediator, and InitFinal registers the click sound and hides the loading panel.
 */
using MobrixBase.AssetLoad;
using MobrixBase.MsgBox;
using MobrixCommon.Util;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace HG;

/// <summary>The smallest complete game: a landscape screen with a text and a way out. New games begin as a copy of it.</summary>
public class HG_GameScene : BaseScene
{
    /// <summary>
    /// The asset type under which the bundles, the game panel and the click sound are stored and
    /// looked up; all uses must agree.
    /// </summary>
    const int UIAssets = 2;

    public override void InitInfo() => AppInfo.SetDesignInfo();

    public override void InitBefore()
    {
        // Must come first, because the next lines write to the globalParams it sets up.
        GDUtil.init<HG_PlayerNode, HG_TableItem, HG_GlobalParams>();
        GDUtil.globalParams.SetGameInfo(ServerProfiles.GetHttpURL(), ServerProfiles.GetHttpURLBak());
        GDUtil.globalParams.SetGameInfo(GlobeData.GetInstance().GetEnterServerInfo());
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var mode = new AssetLoadXmlMode();
        mode.Init(["AssetBundlesPath", "HG_AssetBundlesPath"], ["common", "hg_game"]);
        var parameters = GDUtil.globalParams;
        var info = new SceneInitInfo
        {
            m_bLoadAsset = true,
            m_bInitUIAsset = true,
            m_sUIAssetRootName = "UI_Root",
            m_iUIAssetType = UIAssets,
        };
        info.m_lisResourceDataInfos.Add(ResourceData.InWarehouse("wearseHouse", mode, UIAssets));
        // The addresses are filled in from the global parameters, although the server,
        // HG_GameLogic, runs in this process and is passed as the virtual server.
        info.dispatcherInfo = new DispatcherInfo
        {
            m_type = DispathcerType.SINGLE,
            m_dispatcherKey = parameters.m_strMainKey,
            m_strIp = parameters.m_strIP,
            m_iPort = parameters.m_iMainPort,
            m_strIntranetIp = parameters.m_strIntranetIP,
            m_iIntranetPort = parameters.m_iIntranetMainPort,
            m_vcProxyInfo = GlobeData.GetInstance().GetProxyInfo(),
            m_dicDPlusIP = ServerProfiles.GetDNSInfo(),
            m_virtualServer = Object.Add<HG_GameLogic>(),
        };
        info.m_lisGameLogicCommand.Add(Object.Add<HG_GameLogicCommand>());
        info.m_lisGameLogicMediator.Add(HG_GameLogicMediator.GetInstance());
        return info;
    }

    public override void CallBackLoadingBefor()
    {
        // A packaged prefab, because this panel is needed before the bundles are loaded.
        Place("Prefabs/HG_LoadingPanel", "UI Canvas/90");
        // Shows 1 % rather than 0 %, because the panel raises smaller values to 0.01.
        CallBackLoadingProcess(0, 0);
    }

    public override void CallBackLoadingProcess(int iType, float process)
    {
        if (HG_LoadingPanel.GetInstance() != null)
            HG_LoadingPanel.GetInstance().SetProcess(process);
    }

    /// <summary>Leaves the game when loading fails, because the player would otherwise see the loading picture for ever.</summary>
    public override void CallBaclLoadingError(string error, int iType) =>
        AppBackCocosManager.QuitGame_ErrMsgOnly("Failed loading game data!", error);

    public override void CallBackLoadingFinal()
    {
        if (HG_LoadingPanel.GetInstance() != null)
            HG_LoadingPanel.GetInstance().ShowUI(false, false);
    }

    public override void InitAsset()
    {
        if (!m_sceneInitInfo.m_bInitUIAsset)
            return;
        if (m_sceneInitInfo.m_bLoadAsset)
        {
            // Without the game panel there is nothing to show, so the load error is reported and
            // the message box and the panel list are left out.
            if (AssetUtil.GetAsset(UIAssets, "HG_GamePanel") is not SceneObject panel)
            {
                LoadAssetError("HG_GamePanel is not among the loaded assets");
                return;
            }
            TransformUtil.setChildParent(Layer("UI Canvas/0"), panel, false);
            panel.MoveLast();
        }
        var box = Place("Prefabs/HG_MsgBoxPanel", "UI Canvas/100");
        box.Name = "HG_MsgBoxPanel";
        // Hidden until a message is shown; CMsgBox gets it here as the box to use.
        box.Active = false;
        CMsgBox.ShareMsgBox().ImpMsgBox(box.Get<HG_MsgBoxPanel>());
        // Must follow the placing of the panels, because only those already below UI_Root are
        // found, and InitMediator works from this list.
        m_lisComponents.AddRange(SceneObject.Find("UI_Root").GetAllBelow<BasePanel>());
    }

    static SceneObject Layer(string path) => SceneObject.Find("UI_Root").Child(path);

    static SceneObject Place(string packaged, string layer)
    {
        var panel = Packaged.Copy(packaged);
        TransformUtil.setChildParent(Layer(layer), panel, false);
        panel.MoveLast();
        return panel;
    }

    public override void InitMediator()
    {
        base.InitMediator();
        foreach (var panel in m_lisComponents)
        {
            // A new panel type needs a branch of its own here; otherwise it is only logged and the
            // mediator never gets it.
            if (panel is HG_GamePanel game)
                HG_GameLogicMediator.GetInstance().gamePanel = game;
            else
                Log.Error($"The mediator has no use for the panel {panel.Object.Name}");
        }
    }

    public override void InitFinal()
    {
        base.InitFinal();
        // The sound is packaged rather than in a bundle, so it is registered by hand. The sound
        // factory is then set to the same asset type, so that HG_GamePanel can play "click_1" by
        // name.
        AssetUtil.SetAsset(UIAssets, "click_1", Packaged.Load("Sounds/click_1"));
        SoundFactory.GetInstance().SetAssetType(UIAssets);
        CallBackLoadingFinal();
    }
}
