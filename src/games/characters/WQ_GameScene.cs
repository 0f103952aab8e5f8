/*
 * Builds the character game's scene: its panels, sounds and asset packs. InitAsset creates the
 * panels and hands them to the single mediator, through which they are reached later. Packs lists
 * what is loaded with the scene, with the character packs appended, while CharacterDownload
 * describes one character's pack for fetching during play. Both build on CharacterPack, so a
 * change to its folder or config affects them alike.
 */
using MobrixCommon.MsgIntercept.Interface;

namespace Characters;

/// <summary>The character game: a cascade slot whose whole look follows the character that the player has equipped.</summary>
public class WQ_GameScene : SlotGameScene<WQ_PlayerNode, WQ_TableItem, WQ_GlobalParams>
{
    /// <summary>
    /// The shop and the character tip go to TopLayer instead.
    /// </summary>
    const int BoardLayer = 0, EffectLayer = 30, BarLayer = 40, WindowLayer = 50;

    /// <summary>The shared sounds for which this game has clips of its own.</summary>
    static readonly string[] ownSounds =
    [
        "btn_info", "btn_maxbet", "btn_plusbet", "btn_minusbet",
        "bigwin", "megawin", "superwin", "bigwin_stop", "megawin_stop", "superwin_stop",
    ];

    protected override SlotGameSetup Setup { get; } = new() { Prefix = "WQ", Pack = "qw", AssetPrefix = "qw", Folder = "lumivane" };

    protected override IGameLogicMediator Mediator => WQ_GameLogicMediator.GetInstance();
    protected override string LoadingClip => nameof(WQ_SoundClip.pepo_loading);

    protected override IGameLogicCommand CreateCommand() => Object.Add<WQ_GameLogicCommand>();

    public override void InitInfo()
    {
        base.InitInfo();
        WQ_GameController.GetInstance().RegisterGameScene(this);
    }

    public override void InitAsset()
    {
        base.InitAsset();
        // Character data is set up before the panels, since the board asks the player node which
        // character is equipped.
        WQ_PlayerNode.Current.m_modelData.InitConfData();
        Slot_Base_GameRule.GetInstance().LoadGameConf("qw_game_rule");

        var mediator = WQ_GameLogicMediator.GetInstance();
        mediator.m_mainPanel = Panel<WQ_MainPanel>("WQ_MainPanel", BoardLayer);
        // The tips and the win notes sit inside the main panel, so they can be looked up only once
        // it exists.
        mediator.m_mainPanelTips = mediator.m_mainPanel.Object.GetBelow<WQ_MainPanelTips>(true);
        mediator.m_winNoteNode = mediator.m_mainPanel.Object.GetBelow<WQ_WinNoteNode>(true);
        mediator.m_effectPanel = Panel<WQ_EffectPanel>("WQ_EffectPanel", EffectLayer);
        mediator.m_bottomPanel = Panel<WQ_BottomPanel>("WQ_BottomPanel", BarLayer);
        mediator.m_qwBullPanel = Panel<WQ_BullPanel>("WQ_BullPanel", BarLayer);
        mediator.m_topPanel = Panel<WQ_TopPanel>("WQ_TopPanel", BarLayer);
        mediator.m_rulePanel = Panel<WQ_RulePanel>("WQ_RulePanel", WindowLayer);
        mediator.m_settingPanel = Panel<WQ_SettingPanel>("WQ_SettingPanel", WindowLayer);
        mediator.m_modelPanel = Panel<WQ_ModelPanel>("WQ_ModelPanel", WindowLayer);
        PlaceShop(mediator, TopLayer);
        mediator.m_modelTipPanel = Panel<WQ_ModelTipPanel>("WQ_ModelTipPanel", TopLayer);
        PlaceMessageBox();
        // Looked up by name after PlaceMessageBox; keep that order.
        mediator.m_msgboxPanel = SlotAssets.Find("WQ_MsgBoxPanel").Get<WQ_MsgBoxPanel>();
    }

    public override void AddAudioClip()
    {
        base.AddAudioClip();
        // For example, slot_base_btn_info is given the clip pepo_btn_info.
        foreach (var sound in ownSounds)
            SlotUi.Sounds.AddAudioClip($"slot_base_{sound}", $"pepo_{sound}", 0);
        SlotSounds.AddClips([.. CharacterVoices.Items]);
        CharacterVoices.Use(BuiltInCharacter);
    }

    /// <summary>How a character's pack is fetched while the game runs.</summary>
    public WQ_AssetLoadXmlMode CharacterDownload(int id)
    {
        var mode = CharacterPack(WQ_ModelRes.TagOf(id));
        // Replaces the shared lumivane_model tag that CharacterPack has just set, so the order
        // matters. The hash file is per character too, such as WQ_AssetFileHash_Model_7 for id 7.
        mode.Set_GameTag_Of_SkipZip(WQ_ModelRes.TagOf(id));
        mode.SetAssetFileHashName($"WQ_AssetFileHash_Model_{id}");
        return mode;
    }

    /// <summary>
    /// Appending leaves the usual packs at their indices.
    /// </summary>
    protected override BRK_AssetLoadXmlMode[] Packs() => FixSceneInitInfo(base.Packs());

    /// <summary>
    /// The third argument counts both ends: with LastOwnPack 5 and SplashPacks 2 it would be 5 - 2
    /// + 1 = 4.
    /// </summary>
    protected override void ShowLoading(Slot_Base_LoadingPanel panel, int pack, int stage, float part) =>
        LoadingShares.Show(panel, pack, LastOwnPack - SplashPacks + 1, stage, part);

    /// <summary>Adds the packs of the built-in and the downloaded characters after the usual ones.</summary>
    BRK_AssetLoadXmlMode[] FixSceneInitInfo(BRK_AssetLoadXmlMode[] usualPacks) =>
    [
        .. usualPacks,
        CharacterPack("qw_model_default"),
        .. WQ_ModelRes.GetDownLoadSucModelTag().Select(WQ_ModelRes.TagOf).Select(CharacterPack),
    ];

    WQ_AssetLoadXmlMode CharacterPack(string tag)
    {
        var mode = Pack<WQ_AssetLoadXmlMode>(WQ_ModelRes.Config, "game/lumivane/model/", tag);
        mode.Set_GameTag_Of_SkipZip("lumivane_model");
        return mode;
    }
}
