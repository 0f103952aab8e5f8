/*
 * Builds the game's objects and hands them to the mediator. InitAsset loads the atlas, the rules
 * and the quality setting, then InitPanelAndContain puts each panel on its layer and the giant
 * with his landscape under the 3D root. The results go into the fields of the single
 * KD_GameLogicMediator, whose InitGame later shows and initialises them. Setup describes the asset
 * pack and the loading bar to the base scene.
 */
using MobrixBase.AssetLoad;
using MobrixCommon.MsgIntercept.Interface;
using ProjectBase.Common;
using ProjectBase.Common.Global;

namespace Giant;

/// <summary>Giant chase: an upright slot whose four bags make wilds, under a giant who runs through a river land.</summary>
public class KD_GameScene : SlotGameScene<KD_PlayerNode, KD_TableItem, KD_GlobalParams>
{
    /// <summary>
    /// Higher orders lie in front: effects at 30 cover the reels at 10, and the bars at 40 cover
    /// both.
    /// </summary>
    const int ModelLayer = 0, ReelLayer = 10, EffectLayer = 30, BarLayer = 40, ShopLayer = 50;
    const int DefaultQuality = 1;

    /// <summary>
    /// The loading bar's figures hang together: the last start, 0.4, plus the download share, 0.15,
    /// gives the 0.55 at which unpacking starts. Change one and the others must follow, or the bar
    /// would jump.
    /// </summary>
    protected override SlotGameSetup Setup { get; } = new()
    {
        Prefix = "KD",
        Pack = "kelvadra",
        SkipZipTag = "kelv_adra",
        Portrait = true,
        HasStage3D = true,
        LoadingBar = new()
        {
            Starts = [0, 0.05f, 0.35f, 0.4f],
            DownloadShare = 0.15f,
            UnpackStart = 0.55f,
            UnpackStageShare = 0.1f,
            OpenStart = 0.85f,
        },
    };

    protected override IGameLogicMediator Mediator => KD_GameLogicMediator.GetInstance();
    protected override IGameLogicCommand CreateCommand() => Object.Add<KD_GameLogicCommand>();

    public override void InitInfo()
    {
        base.InitInfo();
        KD_GameController.GetInstance().RegisterGameScene(this);
    }

    public override void InitAsset()
    {
        base.InitAsset();
        UISpriteAtlas.AddSpriteAtlas("kd_getfreenum", SlotAssets.Type);
        KD_GameRule.GetInstance().LoadGameConf("kd_game_rule");
        // Takes the saved quality, or DefaultQuality when none is saved; a later CHANGEQUALITY
        // message ends in the same call.
        KD_GlobalParams.SetQuality(Prefs.GetInt("Quality", DefaultQuality));
        InitPanelAndContain();
    }

    public override void AddAudioClip()
    {
        base.AddAudioClip();
        SlotSounds.AddClips<SoundClip>();
    }

    void InitPanelAndContain()
    {
        if (AgentProfiles.GetUseSection() != "release")
            Object.Add<FPS>();
        var mediator = KD_GameLogicMediator.GetInstance();
        PlacePanels(mediator);
        PlaceStage(mediator);
        var zoom = mediator.m_animatorUIToFree = Object.Child("UI Canvas").Add<StateMachine>();
        // ZoomToFreeGame enables it; left on, it could move the UI as soon as it has its
        // controller.
        zoom.Enabled = false;
        zoom.Controller = (Controller)AssetUtil.GetAsset(SlotAssets.Type, "kd_anim_scalescreen");
        Object.Add<KD_CGManager>();
    }

    void PlacePanels(KD_GameLogicMediator mediator)
    {
        mediator.m_modelPanel = Panel<KD_ModelPanel>("KD_ModelPanel", ModelLayer);
        mediator.m_bullPanel = Panel<Slot_Base_BullPanel>("Slot_Base_BullPanel", ReelLayer);
        // The component must be on the object first, because the next line asks for the panel by
        // that type.
        SlotAssets.Find("Slot_Base_TopPanel").GetOrAdd<KD_TopPanel>();
        mediator.m_topPanel = Panel<KD_TopPanel>("Slot_Base_TopPanel", ReelLayer);
        // The bar lies low, but its open menu must cover the treasure hunt's button.
        mediator.m_topPanel.Object.Child("Root/Menu").GetOrAdd<SortingOrder>().Order = BarLayer + 1;
        mediator.m_mainPanel = Panel<KD_MainPanel>("KD_MainPanel", ReelLayer);
        mediator.m_effectPanel = Panel<KD_EffectPanel>("KD_EffectPanel", EffectLayer);
        mediator.m_bottomPanel = Panel<Slot_Base_BottomPanel>("Slot_Base_BottomPanel", BarLayer);
        mediator.m_rulePanel = Panel<KD_RulePanel>("KD_RulePanel", BarLayer);
        mediator.m_settingPanel = Panel<Slot_Base_SettingPanel>("KD_SettingPanel", BarLayer);
        PlaceShop(mediator, ShopLayer);
        PlaceMessageBox();
        mediator.m_cgPanel = SlotAssets.Place<KD_CGPanel>("KD_CGPanel", SlotAssets.Layer(TopLayer));
    }

    static void PlaceStage(KD_GameLogicMediator mediator)
    {
        var root = SceneObject.Find("3D_Root");
        // The giant brings his own camera, which InitGame passes to the model panel.
        root.Child("Main Camera").Active = false;
        mediator.m_modelContain = SlotAssets.PlaceHidden<KD_ModelContain>("KD_ModelContain", root);
        mediator.m_environment = SlotAssets.PlaceHidden<KD_Environment>("KD_Environment", root);
        // Fails here, while loading, rather than with a null reference when InitGame first touches
        // the stage.
        if (mediator.m_modelContain == null || mediator.m_environment == null)
            throw new InvalidOperationException("The giant or his landscape was not loaded");
        foreach (var sky in root.GetAllBelow<Sky>(true))
            sky.Material = AssetUtil.GetAsset(SlotAssets.Type, LandscapeLook.SkyMaterial) as Material;
    }
}
