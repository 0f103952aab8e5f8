/*
 * Builds the snooker scene on top of CueScene by overriding its steps: setup data, singletons,
 * message commands and panels. InitGame prepares the snooker data types, the sender and the
 * mediator, while AddCommand and StartWebPump supply the two message commands. PlacePanels
 * registers fonts and atlases, then names the snooker class and asset for each group of panels.
 */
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
        // Added ahead of the base call, so the component is already on the object while the shared
        // setup runs.
        Object.Add<SNK_QualityManage>();
        base.InitInfo();
    }

    public override void InitBefore()
    {
        base.InitBefore();
        // Set after the base call, so that 0 stands whatever the shared step does.
        BaseGameSendMsg.m_iNewGameVer = 0;
    }

    protected override void InitGame()
    {
        // The mediator reads its table as SNK_TableItem and its players as SNK_PlayerNode, so
        // these types are named before it is fetched.
        GDUtil.init<SNK_PlayerNode, SNK_TableItem, SNK_GlobalParams>();
        SNK_SendMsg.GetInstance();
        // Called for its effect: the mediator is created here if there is no current one.
        SNK_LogicMediator.GetInstance();
    }

    protected override CueLogicCommand AddCommand() => Object.Add<SNK_LogicCommand>();

    protected override void StartWebPump(SimpleMsgDispatch pump)
    {
        // The command is added before the pump starts, so no message is dispatched without it.
        pump.AddCommand(new SNK_HttpLogicCommand());
        pump.StartAction(false);
    }

    protected override void PlacePanels()
    {
        UIFont.AddFont("snooker_num3", BLD_Define.SceneAssets);
        UIFont.AddFont("snooker_num4", BLD_Define.SceneAssets);
        foreach (var atlas in atlases)
            UISpriteAtlas.AddSpriteAtlas(atlas, BLD_Define.SceneAssets);

        PlaceControls<SNK_BallMoveTouchLayer, SNK_GameMainUI>("snooker_BallMove", "snooker_GameMain_UI");
        PlaceChatEffects<SNK_ChatAniLayer, SNK_FaceAniLayer>("snooker_ChatTextTip");
        PlacePlayerCards<SNK_PlayerDetailLayer>("snooker_GameUserInfo_Layer");
        PlaceWindows<SNK_MatchLayer, SNK_ChatLayer, SNK_BallSideLayer>("snooker_Chat_UI");
        PlaceResultAndTips<SNK_GameResultManage, SNK_GameAniLayer>();
    }
}
