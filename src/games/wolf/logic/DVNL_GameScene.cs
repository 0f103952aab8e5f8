/*
 * Assembles the game: it names the asset pack, supplies the mediator and the command, creates the
 * panels and registers the sounds. InitAsset loads the rules and hands the panels to the
 * mediator's shared instance, through which messages reach them later. Each override runs its base
 * version first and then adds what is particular to this game.
 */
using MobrixCommon.MsgIntercept.Interface;
using static Wolf.DVNL_GameDefine.DVNL_SoundClip;

namespace Wolf;

/// <summary>
/// House and wolf: a landscape slot of 243 ways, whose free spins build houses that the wolf blows away for their prizes.
/// </summary>
public class DVNL_GameScene : SlotGameScene<DVNL_PlayerNode, DVNL_TableItem, DVNL_GlobalParams>
{
    /// <summary>
    /// The numbers rise from the reels through effects and bars to the windows, with gaps that let
    /// another panel in between without renumbering.
    /// </summary>
    const int ReelLayer = 0, EffectLayer = 30, BarLayer = 40, WindowLayer = 50;
    const int ScatterSounds = 5;

    /// <summary>
    /// UnpackStart comes to about 0.733 and UnpackStageShare to about 0.033.
    /// </summary>
    protected override SlotGameSetup Setup { get; } = new()
    {
        Prefix = "DVNL",
        Pack = "dvnl",
        LoadingBar = new() { UnpackStart = 0.7f + 0.1f / 3, UnpackStageShare = 0.1f / 3 },
    };

    protected override IGameLogicMediator Mediator => DVNL_GameLogicMediator.GetInstance();
    protected override IGameLogicCommand CreateCommand() => Object.Add<DVNL_GameLogicCommand>();

    public override void InitInfo()
    {
        base.InitInfo();
        DVNL_GameController.GetInstance().RegisterGameScene(this);
    }

    public override void InitAsset()
    {
        base.InitAsset();
        // The rules also serve the pay labels and the parsing of results, so they are loaded
        // before the first panel is created.
        DVNL_GameRule.GetInstance().LoadGameConf("dvnl_game_rule");
        var mediator = DVNL_GameLogicMediator.GetInstance();
        mediator.m_mainPanel = Panel<DVNL_MainPanel>("DVNL_MainPanel", ReelLayer);
        mediator.m_effectPanel = Panel<DVNL_EffectPanel>("DVNL_EffectPanel", EffectLayer);
        PlaceBars(mediator, BarLayer);
        mediator.m_rulePanel = Panel<Slot_Base_RulePanel>("DVNL_RulePanel", WindowLayer);
        mediator.m_settingPanel = Panel<Slot_Base_SettingPanel>("DVNL_SettingPanel", WindowLayer);
        PlaceShop(mediator, WindowLayer);
        PlaceMessageBox();
    }

    public override void AddAudioClip()
    {
        base.AddAudioClip();
        var sounds = SlotUi.Sounds;
        // The game's own clips are registered under the shared button names, so code that plays a
        // shared name gets them.
        sounds.AddAudioClip(nameof(S_GameDefine.S_SoundClip.slot_base_btn_spin), nameof(dvnl_btn_spin), 0);
        sounds.AddAudioClip(nameof(S_GameDefine.S_SoundClip.slot_base_btn_stop), nameof(dvnl_btn_stop), 0);
        // These three are left out because they are registered by hand, the buttons under other
        // names and the scatter as several variants.
        SlotSounds.AddClips(except: [dvnl_btn_spin, dvnl_btn_stop, dvnl_scatter_appear]);
        // Variants count from 0 but clip names from 1: index 0 is dvnl_scatter_appear_1 and index
        // 4 is dvnl_scatter_appear_5.
        for (var i = 0; i < ScatterSounds; i++)
            sounds.AddAudioClip(nameof(dvnl_scatter_appear), $"{dvnl_scatter_appear}_{i + 1}", i);
    }
}
