/*
 * Sets up the game's scene: its settings, the mediator and command, the choice between local and
 * remote server, the sounds, and the panels on their layers. The overrides call the base first and
 * then add this game's part. InitBefore prepares what the loading screen needs, and InitAsset
 * places the panels once the base has done its share. PlacePanels fills the mediator's fields,
 * which the mediator uses for nearly all it does.
 */
using System.Numerics;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace PelmaRosk;

/// <summary>Monster battle: an upright cascade slot whose clusters strike the monsters on a stage above the board.</summary>
public partial class YR_GameScene : SlotGameScene<YR_PlayerNode, YR_TableItem, YR_GlobalParams>
{
    const int BackLayer = 0, BulletinLayer = 20, TopBarLayer = 30, BoardLayer = 40, EffectLayer = 50;
    const int HighEffectLayer = 60, MaskLayer = 70, WindowLayer = 80;
    const int DefaultQuality = 2, IconAtlases = 3;

    /// <summary>The largest height of the picture: in a taller one, the scenery would end below the top bar and above the board.</summary>
    const float TallestDesign = 1650;

    /// <summary>The bits of layers 5 and 8.</summary>
    const int UiLayerMask = 288;

    /// <summary>
    /// Canvas distances for these three layers, applied in InitPanelAndContain. The other layers
    /// keep the distance they have.
    /// </summary>
    static readonly (int Layer, float Distance)[] planes = [(HighEffectLayer, 50), (MaskLayer, 10), (TopLayer, 15)];

    YR_GameLogicMediator mediator;

    protected override SlotGameSetup Setup { get; } = new()
    {
        Prefix = "YR",
        Pack = "pmqo",
        Portrait = true,
        HasStage3D = true,
        LoadingBar = new() { DownloadShare = 0.3f, UnpackStart = 0.825f, OpenStart = 0.9f },
    };

    /// <summary>
    /// Created at the first read and then kept. PlacePanels uses the field itself, so this property
    /// must have been read before InitAsset, or the field is still null.
    /// </summary>
    protected override IGameLogicMediator Mediator => mediator ??= new YR_GameLogicMediator();
    protected override IGameLogicCommand CreateCommand() => Object.Add<YR_GameLogicCommand>();

    public override void InitInfo()
    {
        base.InitInfo();
        YR_GameController.GetInstance().RegisterGameScene(this);
    }

    public override void InitBefore()
    {
        base.InitBefore();
        // The width has no limit, and only the height is capped. A picture 1800 high would be over
        // the limit of 1650, one of 1600 is not.
        DesignArea.Uncovered = new Vector2(float.PositiveInfinity, TallestDesign);
        YR_GameProfiles.LoadConfig();
        // The loading screen already shows figures.
        YR_GlobalParams.SetQuality(Prefs.GetInt($"Quality_{SlotUi.GameId}", DefaultQuality));
    }

    public override SceneInitInfo GetSceneInitInfo()
    {
        var info = base.GetSceneInitInfo();
        // The game logic is attached in both cases. Only with the local server is the dispatcher
        // switched to SINGLE and the socket connection turned off.
        info.dispatcherInfo.m_virtualServer = Object.Add<YR_GameLogic>();
        if (UsesLocalServer)
        {
            info.dispatcherInfo.m_type = DispathcerType.SINGLE;
            info.m_bAllSockConnect = false;
        }
        return info;
    }

    public override void InitAsset()
    {
        base.InitAsset();
        InitPanelAndContain();
        // Read again under the key "Quality", while InitBefore used a key with the game's id. Both
        // fall back to level 2 when nothing is stored.
        YR_GlobalParams.SetQuality(Prefs.GetInt("Quality", DefaultQuality));
    }

    public override void AddAudioClip()
    {
        base.AddAudioClip();
        SlotUi.Sounds.AddAudioClip(nameof(S_GameDefine.S_SoundClip.slot_base_btn_spin), nameof(YR_SoundClip.yr_btn_spin), 0);
        SlotUi.Sounds.AddAudioClip(nameof(S_GameDefine.S_SoundClip.slot_base_btn_stop), nameof(YR_SoundClip.yr_btn_stop), 0);
        SlotSounds.AddClips(YR_SoundClip.yr_btn_spin, YR_SoundClip.yr_btn_stop, YR_SoundClip.Max);
    }

    protected override void AddIconAtlases()
    {
        // Atlas names count from 1, so this asks for yr_icon_1 to yr_icon_3.
        for (var i = 1; i <= IconAtlases; i++)
            SlotAssets.AddAtlasIfLoaded($"yr_icon_{i}");
    }

    void InitPanelAndContain()
    {
        // Comes first because the steps below work on the layers and cameras around the placed
        // panels.
        PlacePanels();
        foreach (var (layer, distance) in planes)
            SlotAssets.Layer(layer).Get<Canvas>().Distance = distance;
        SceneObject.Find("3D_Root").Active = true;
        var camera = Object.Child("UI Camera").Get<Camera>();
        // 288 is 32 + 256, that is 1 << 5 and 1 << 8, so this camera draws those two layers and no
        // others.
        camera.LayerMask = UiLayerMask;
        YR_GameController.GetInstance().RegisterUICamera(camera);
        Object.Add<YR_CGManager>();
    }

    void PlacePanels()
    {
        mediator.m_bgPanel = Panel<YR_BGPanel>("YR_BGPanel", BackLayer);
        mediator.m_bullPanel = Panel<Slot_Base_BullPanel>("Slot_Base_BullPanel", BulletinLayer);
        // The object gets its YR_TopPanel before Panel is called for that type. The mediator's
        // TopBar casts to it, so a plain base panel here would make that cast fail.
        SlotAssets.Find("Slot_Base_TopPanel").GetOrAdd<YR_TopPanel>();
        mediator.m_topPanel = Panel<YR_TopPanel>("Slot_Base_TopPanel", TopBarLayer);
        mediator.m_gamePanel = Panel<YR_GamePanel>("YR_GamePanel", BoardLayer);
        mediator.m_bottomPanel = Panel<Slot_Base_BottomPanel>("Slot_Base_BottomPanel", BoardLayer);
        mediator.m_effectPanel = Panel<YR_EffectPanel>("YR_EffectPanel", EffectLayer);
        mediator.m_highEffectPanel = Panel<YR_HighEffectPanel>("YR_HighEffectPanel", HighEffectLayer);
        // The mask is a plain object and not a panel, so it is found by name and hung on its layer
        // by hand. ShowBattle later shows and hides it through this field.
        mediator.SideMask = SlotAssets.Find("YR_Eff_Mask");
        TransformUtil.setChildParent(SlotAssets.Layer(MaskLayer), mediator.SideMask, false);
        mediator.m_rulePanel = Panel<YR_RulePanel>("YR_RulePanel", WindowLayer);
        mediator.m_settingPanel = Panel<YR_SettingPanel>("YR_SettingPanel", WindowLayer);
        PlaceShop(mediator, WindowLayer);
        // As with the top bar, the component is put on the object before Panel is called for it.
        SlotAssets.Find("YR_ExitCgPanel").GetOrAdd<YR_ExitCgTip>();
        mediator.m_exitCgTip = Panel<YR_ExitCgTip>("YR_ExitCgPanel", TopLayer);
        PlaceMessageBox();
        mediator.m_cgPanel = Panel<YR_CGPanel>("YR_CGPanel", TopLayer);
    }
}
