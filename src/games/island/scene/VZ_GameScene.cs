using MobrixBase.AssetLoad;
using ProjectBase.Common.Language;
using ProjectBase.Common.Net;

namespace GameLogic.Corvessa;

/// <summary>The island game: an upright slot with three reels, whose spins build islands, raid those of others and go fishing.</summary>
public partial class VZ_GameScene : Slot_Base_GameScene
{
    const int GameVersion = 3, DesignWidth = 720, DesignHeight = 1280, WorldLayer = 0, WorldCanvasOrder = 1;

    /// <summary>The largest height of the picture. Bars cover the rest of a taller screen, and the sides of a wide one.</summary>
    const int TallestDesign = 1560;

    /// <summary>Does not call the base method, because that starts the sound service of the other slot games.</summary>
    public override void InitInfo()
    {
        Slot_Base_CocosProfiles.GetInstance().ReadProfiles();
        InitScreenOrientation(false, false, TallestDesign);
        UIRootTools.SetCanvasScaler(Object, DesignWidth, DesignHeight);
        QualityFactory.SetDefaultQualityLevel(QualityLevel.Low, QualityLevel.High, "vzQualityLevel");
        VZ_GameController.GetInstance().RegisterGameScene(this);
        BaseGameSendMsg.m_iNewGameVer = GameVersion;
        Slot_Base_SpeedUp.GetInstance().SetSpeed(1);
    }

    public override void InitBefore()
    {
        GDUtil.init<VZ_PlayerNode, VZ_TableItem, VZ_GlobalParams>();
        base.InitBefore();
    }

    public override void InitHttpMsgForwardCenter()
    {
        Params.SetGameInfo(ServerProfiles.GetHttpURL(), ServerProfiles.GetHttpURLBak());
        var web = WebConnection(Params.m_strHttpKey, Params.m_strUrl, Params.m_strBakUrl);
        web.m_dicDPlusIP = ServerProfiles.GetDNSInfo();
        StartSidePump(web, new SceneObject(nameof(VZ_GameHttpLogicCommand)).Add<VZ_GameHttpLogicCommand>());
        SlotReport.Send(SplashRequested);
    }

    public override SceneInitInfo GetSceneInitInfo() => new()
    {
        m_bLoadAsset = true,
        m_lisResourceDataInfos = Packs(),
        m_bInitUIAsset = true,
        m_sUIAssetRootName = "UI_Root",
        m_iUIAssetType = SlotAssets.Type,
        m_bAllSockConnect = false,
        dispatcherInfo = SocketConnection(Params.m_strMainKey, Params.m_iMainPort, Params.m_iIntranetMainPort),
        m_lisGameLogicCommand = [Object.Add<VZ_GameLogicCommand>()],
        m_lisGameLogicMediator = [new VZ_GameLogicMediator()],
    };

    /// <summary>The panels are all shown here; most hide themselves in their first frame.</summary>
    public override void InitAsset()
    {
        foreach (var (asset, layer) in VZ_GameDefine.g_dicGamePanels)
            Place<BasePanel>(asset, layer);
        PutInWorld(SlotAssets.Layer(WorldLayer));
        m_lisComponents.AddRange(Object.GetAllBelow<BasePanel>());
        QualityFactory.SetRenderPipelineAsset(VZ_SettingPanel.HighQualityPipeline);
    }

    static void PutInWorld(SceneObject layer)
    {
        var canvas = layer.Get<Canvas>();
        canvas.InWorld = true;
        canvas.Order = WorldCanvasOrder;
        UIRootTools.SetLayer(layer, WorldLayer);
        layer.Size = new Vector2(Screen.Width, Screen.Height);
        layer.LocalPosition = Vector3.Zero;
        layer.LocalScale = Vector3.One;
        VZ_GameController.GetInstance().RegisterWorldSpaceCanvas(canvas);
    }

    public override void InitMediator()
    {
        base.InitMediator();
        foreach (var panel in m_lisComponents)
            Bind(VZ_GameLogicMediator.GetInstance(), panel);
    }

    static void Bind(VZ_GameLogicMediator mediator, BasePanel panel)
    {
        switch (panel)
        {
            case VZ_GamePanel game: mediator.gamePanel = game; break;
            case VZ_GuidePanel guide: mediator.guidePanel = guide; break;
            case VZ_TopPanel top: mediator.topPanel = top; break;
            case VZ_AttackPanel attack: mediator.attackPanel = attack; break;
            case VZ_StolePanel steal: mediator.stolePanel = steal; break;
            case VZ_TargetPanel targets: mediator.targetPanel = targets; break;
            case VZ_NewsPanel news: mediator.newsPanel = news; break;
            case VZ_RankPanel rank: mediator.rankPanel = rank; break;
            case VZ_RulePanel rules: mediator.rulePanel = rules; break;
            case VZ_ShopPanel shop: mediator.shopPanel = shop; break;
            case VZ_MapPanel map: mediator.mapPanel = map; break;
            case VZ_SettingPanel settings: mediator.settingPanel = settings; break;
            case VZ_EffectPanel effects: mediator.effectPanel = effects; break;
            case VZ_BullPanel bulletin: mediator.bullPanel = bulletin; break;
            default: Log.Error($"The island game has no use for the panel {panel.Object.Name}"); break;
        }
    }

    public override void InitOtherMsgForwardCenter()
    {
        if (m_sceneInitInfo.m_bAllSockConnect)
            StartSidePump(SocketConnection(Params.m_strAllKey, Params.m_iAllPort, Params.m_iIntranetAllPort),
                new VZ_GameOtherLogicCommand());
    }

    public override void InitFinal()
    {
        base.InitFinal();
        SoundFactory.GetInstance().SetAssetType(SlotAssets.Type);
        UISpriteAtlas.AddSpriteAtlas("vz_sprite_ui", SlotAssets.Type);
        VZ_FishProfiles.LoadAssetConfig();
        VZ_MapProfiles.LoadAssetConfig();
        VZ_FishTrack.LoadAllTrackData();
        LanguageFactory.SetLanguage((Language)Language);
    }

    /// <summary>Shows a loaded panel on its layer, above those that were put there before. The game cannot start without it.</summary>
    static T Place<T>([ContentName("asset")] string asset, int layer) where T : Component
    {
        var panel = SlotAssets.Place<T>(asset, SlotAssets.Layer(layer));
        return panel != null ? panel : throw new InvalidOperationException($"No {typeof(T).Name} named {asset} was loaded");
    }
}
