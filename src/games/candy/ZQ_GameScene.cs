/*
 * Assembles the candy game on top of the shared slot scene: it names the game's prefix and content
 * pack, supplies its mediator and command, and registers itself with the controller. The asset
 * step loads the rules and hands the panels to the mediator, through which other code reaches
 * them. The audio step adds the game's clips to the shared ones.
 */
using Game_Logic.Zestorine.Controller;
using MobrixCommon.MsgIntercept.Interface;

namespace Game_Logic.Zestorine;

/// <summary>The candy game: six columns of sweets that fall, pay anywhere and burst, with multiplier bonbons in the free games.</summary>
public class ZQ_GameScene : SlotGameScene<ZQ_PlayerNode, ZQ_TableItem, ZQ_GlobalParams>
{
    const int BoardLayer = 0, EffectLayer = 30, BarLayer = 40, WindowLayer = 50;

    protected override SlotGameSetup Setup { get; } = new() { Prefix = "ZQ", Pack = "zq" };

    protected override IGameLogicMediator Mediator => ZQ_GameLogicMediator.GetInstance();

    protected override IGameLogicCommand CreateCommand() => Object.Add<ZQ_GameLogicCommand>();

    public override void InitInfo()
    {
        base.InitInfo();
        ZQ_GameController.GetInstance().RegisterGameScene(this);
    }

    public override void InitAsset()
    {
        base.InitAsset();
        Slot_Base_GameRule.GetInstance().LoadGameConf("zq_game_rule");

        // The mediator is one shared instance, so these assignments replace the panels of an
        // earlier scene.
        var mediator = ZQ_GameLogicMediator.GetInstance();
        mediator.m_mainPanel = Panel<ZQ_MainPanel>("ZQ_MainPanel", BoardLayer);
        mediator.m_effectPanel = Panel<ZQ_EffectPanel>("ZQ_EffectPanel", EffectLayer);
        PlaceBars(mediator, BarLayer);
        mediator.m_rulePanel = Panel<ZQ_RulePanel>("ZQ_RulePanel", WindowLayer);
        PlaceShop(mediator, WindowLayer);
        PlaceMessageBox();
    }

    public override void AddAudioClip()
    {
        base.AddAudioClip();
        // Pairs the shared name of the spin button's sound with this game's clip.
        SoundFactory_Sonavex.GetInstance().AddAudioClip("slot_base_btn_spin", "zq_btn_spin", 0);
        SlotSounds.AddClips<ZQ_SoundClip>();
    }
}
