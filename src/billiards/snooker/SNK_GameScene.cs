using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Billiards;

/// <summary>The snooker table.</summary>
public class SNK_GameScene : CueScene
{
    static readonly string[] atlases =
    [
        "common_ui", "A_Game_FaceAniIcon_ui_res", "A_Game_GetAward_ui_res", "8ball_PlayerDetail_ui_res", "8ball_Combo_ui_res",
        "8ball_spralt_game_comm_ui_res", "snooker_Main_ui_res", "snooker_Combo_ui_res",
    ];

    protected override SceneSetup Setup { get; } = new(
        BLD_LoadingLayer.ShowType.ST_SNOOKER, BLD_Define.SnookerTag, 'G', "snooker_first_loaded", "sound_8ball_BGM",
        [.. SharedGroups, new("BLD_AB_Path_Snooker", "billiards_game_snooker", 1, "billiards/billiards_game_snooker.zip")]);

    public override void InitInfo()
    {
        Object.Add<SNK_QualityManage>();
        base.InitInfo();
    }

    public override void InitBefore()
    {
        base.InitBefore();
        BaseGameSendMsg.m_iNewGameVer = 0;
    }

    protected override void InitGame()
    {
        GDUtil.init<SNK_PlayerNode, SNK_TableItem, SNK_GlobalParams>();
        SNK_SendMsg.GetInstance();
        SNK_LogicMediator.GetInstance();
    }

    protected override CueLogicCommand AddCommand() => Object.Add<SNK_LogicCommand>();

    protected override void StartWebPump(SimpleMsgDispatch pump)
    {
        pump.AddCommand(new SNK_HttpLogicCommand());
        pump.StartAction(false);
    }

    protected override void PlacePanels()
    {
        UIFont.AddFont("snooker_num3", BLD_Define.SceneAssets);
        UIFont.AddFont("snooker_num4", BLD_Define.SceneAssets);
        foreach (var atlas in atlases)
            UISpriteAtlas.AddSpriteAtlas(atlas, BLD_Define.SceneAssets);

        var hand = PlaceLayer("snooker_BallMove", "BallMoveTouchLayer", "UI Canvas/0");
        Mediator.m_ballMoveTouchLayer = hand.Child("BallMoveTouchPanel").GetOrAdd<SNK_BallMoveTouchLayer>();
        Mediator.m_gameMainUI = PlaceLayer("snooker_GameMain_UI", "MainUI", "UI Canvas/0").GetOrAdd<SNK_GameMainUI>();
        Mediator.m_stickTouchLayer = SceneObject.Find("UI_Root").Child("UI Canvas/0/StickTouchPanel").Get<SNK_StickTouchLayer>();
        Mediator.m_chatAniLayer = PlaceOverlay<SNK_ChatAniLayer>("snooker_ChatTextTip", null, "UI Canvas/10");
        Mediator.m_chatAniLayer.BaseOrder = 10;
        Mediator.m_faceAniLayer = PlaceEmpty<SNK_FaceAniLayer>("Face_Ani_Layer", "UI Canvas/20");
        Mediator.m_faceAniLayer.BaseOrder = 20;
        Mediator.m_playerDetailInfoLayer = PlaceOverlay<SNK_PlayerDetailLayer>("snooker_GameUserInfo_Layer", null, "UI Canvas/40");
        Mediator.m_matchLayer = PlaceOverlay<SNK_MatchLayer>("8ball_Match_Layer", "Match_Layer", "UI Canvas/50");
        Mediator.m_chatLayer = PlaceOverlay<SNK_ChatLayer>("snooker_Chat_UI", "Chat_Layer", "UI Canvas/50");
        Mediator.m_ruleLayer = PlacePanel<BLD_RuleLayer>("8ball_Rule_Layer", "Rule_Layer", "UI Canvas/50");
        Mediator.m_setLayer = PlaceOverlay<BLD_SetLayer>("8ball_set_Layer", "Set_Layer", "UI Canvas/50");
        Mediator.m_ballSideLayer = PlaceOverlay<SNK_BallSideLayer>("8ball_SetBallSide_Layer", "BallSide_Layer", "UI Canvas/50");
        Mediator.m_gameResultManage = PlaceEmpty<SNK_GameResultManage>("Game_Result_Manage", "UI Canvas/50");
        Mediator.m_gameAniLayer = PlaceEmpty<SNK_GameAniLayer>("Game_Ani_Layer", "UI Canvas/60");
    }
}
