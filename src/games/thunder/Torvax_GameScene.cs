using MobrixBase.AssetLoad;
using MobrixCommon.MsgIntercept.Interface;
using ProjectBase.Common;

namespace Thunder;

/// <summary>The thunder game: treasures fall and pay anywhere, and a storm god strikes multiplier orbs in between.</summary>
public class Torvax_GameScene : SlotGameScene<Torvax_PlayerNode, Torvax_TableItem, Torvax_GlobalParams>
{
    const int GameId = 80;
    const int BoardLayer = 0, EffectLayer = 30, BarLayer = 40, WindowLayer = 50;

    /// <summary>The pack after whose loading the loading panel can be shown.</summary>
    const int LoadingPanelPack = 2;

    const string FailedToStart = "Failed to start the game!\nPlease try again later.\n[Err A4]";

    bool isLeaving;

    protected override SlotGameSetup Setup { get; } = new()
    {
        Prefix = "Torvax",
        Pack = "torvax",
        LoadingBar = new() { UnpackStart = 0.7f + 0.1f / 3, UnpackStageShare = 0.1f / 3 },
    };

    protected override IGameLogicMediator Mediator => Torvax_GameLogicMediator.GetInstance();

    protected override IGameLogicCommand CreateCommand() => Object.Add<Torvax_GameLogicCommand>();

    public override void InitInfo()
    {
        base.InitInfo();
        Torvax_GameController.GetInstance().RegisterGameScene(this);
    }

    public override void CallBackLoadingBefor()
    {
        if (m_iCurAssetLoadNum == LoadingPanelPack)
        {
            UISpriteAtlas.AddSpriteAtlas("torvax_loading_1", SlotAssets.Type);
            Object.GetOrAdd<Torvax_ChrisManager>();
        }
        base.CallBackLoadingBefor();
    }

    public override void InitAsset()
    {
        base.InitAsset();
        Slot_Base_GameRule.GetInstance().LoadGameConf("torvax_game_rule");

        var mediator = Torvax_GameLogicMediator.GetInstance();
        mediator.m_mainPanel = Panel<Torvax_MainPanel>("Torvax_MainPanel", BoardLayer);
        mediator.m_effectPanel = Panel<Torvax_EffectPanel>("Torvax_EffectPanel", EffectLayer);
        PlaceBars(mediator, BarLayer);
        mediator.m_rulePanel = Panel<Slot_Base_RulePanel>("Torvax_RulePanel", WindowLayer);
        mediator.m_settingPanel = Panel<Torvax_SettingPanel>("Torvax_SettingPanel", WindowLayer);
        PlaceShop(mediator, WindowLayer);
        PlaceMessageBox();
        Object.GetOrAdd<Torvax_ChrisManager>();

        // From here on, the game's own error report replaces the one for a failed start.
        Log.Written -= LeaveOnException;
        Log.Written += Application_logMessageReceived;
    }

    /// <summary>Adds the sound items. Those that choose among several clips add their clips themselves.</summary>
    public override void AddAudioClip()
    {
        base.AddAudioClip();
        SlotUi.Sounds.AddAudioClip("slot_base_btn_spin", nameof(Torvax_SoundClip.torvax_btn_spin), 0);
        SlotUi.Sounds.AddAudioClip("slot_base_btn_stop", nameof(Torvax_SoundClip.torvax_btn_stop), 0);
        SlotSounds.AddClips(
            Torvax_SoundClip.torvax_btn_spin, Torvax_SoundClip.torvax_btn_stop,
            Torvax_SoundClip.torvax_reel_stop, Torvax_SoundClip.torvax_scatter_smart, Torvax_SoundClip.torvax_symbol_remove);
    }

    /// <summary>The first exception during play returns to the host with a report.</summary>
    public override void Application_logMessageReceived(string condition, string stackTrace, LogKind type)
    {
        if (type != LogKind.Exception || isLeaving)
            return;
        isLeaving = true;
        var report = $"{condition}\n{stackTrace}";
        if (report.Contains(nameof(Torvax_EffectPanel.CheckAttachActCoin)))
            report = $"[{Torvax_GlobalParams.ms_iExceptionTag_ActCoin}]{report}";
        AppBackCocosManager.QuitGame_ErrMsgOnly(FailedToStart, $"[{GameId}]{report}");
    }

    /// <summary>How the pack with the seasonal skin is fetched; it is not among the game's own.</summary>
    public BRK_AssetLoadXmlMode SeasonalPack()
    {
        var mode = Pack("Torvax_AssetBundlesPath_Chris", "game/torvax/", "torvax_chris");
        mode.Set_GameTag_Of_SkipZip("torvax_chris");
        mode.SetAssetFileHashName("Torvax_Chris_AssetFileHash");
        return mode;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        RemoveLogMsgCallBack();
    }
}
