using MobrixCommon.Util;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net;

namespace Billiards;

/// <summary>The eight-ball table. A beginner plays the guide on it first, and only then does it connect.</summary>
public class EB_GameScene : CueScene
{
    static readonly string[] atlases =
    [
        "common_ui", "A_Game_FaceAniIcon_ui_res", "A_Game_GetAward_ui_res", "8ball_PlayerDetail_ui_res", "8ball_Main_ui_res",
        "8ball_Combo_ui_res", "8ball_spralt_game_comm_ui_res",
    ];

    public static new EB_GameScene Instance => CueScene.Instance as EB_GameScene;

    protected override SceneSetup Setup { get; } = new(
        BLD_LoadingLayer.ShowType.ST_8BALL, BLD_Define.EightBallTag, 'G', "8ball_first_loaded", "sound_8ball_BGM",
        [.. SharedGroups, new("BLD_AB_Path_8Ball", "billiards_game_8ball", 1)]);

    static EB_GuideLayer Guide => EB_LogicMediator.GetInstance().m_guideLayer;

    public override void InitInfo()
    {
        Object.Add<EB_QualityManage>();
        base.InitInfo();
    }

    public override void CallBack_ShowLoadOK()
    {
        base.CallBack_ShowLoadOK();
        if (!EB_GuideLayer.IsShowingGuide())
            return;
        BLD_LoadingLayer.Instance.Close();
        Boxes.Close();
        Guide.Show();
    }

    public override void InitMsgForwardCenter()
    {
        if (!EB_GuideLayer.IsShowingGuide())
            base.InitMsgForwardCenter();
    }

    public void CallBack_GuideEnd()
    {
        Guide.Hide(true);
        Boxes.ShowWaiting();
        base.InitMsgForwardCenter();
    }

    protected override void InitGame()
    {
        GDUtil.init<EB_PlayerNode, EB_TableItem, EB_GlobalParams>();
        EB_SendMsg.GetInstance();
        EB_LogicMediator.GetInstance();
    }

    protected override CueLogicCommand AddCommand() => Object.Add<EB_LogicCommand>();

    protected override void StartWebPump(SimpleMsgDispatch pump)
    {
        pump.AddCommand(new EB_HttpLogicCommand());
        pump.StartAction(false);
    }

    protected override void PlacePanels()
    {
        foreach (var atlas in atlases)
            UISpriteAtlas.AddSpriteAtlas(atlas, BLD_Define.SceneAssets);
        PlaceControls<EB_BallMoveTouchLayer, EB_GameMainUI>("8ball_BallMove", "8ball_GameMain_UI");
        PlaceChatEffects<EB_ChatAniLayer, EB_FaceAniLayer>("8ball_ChatTextTip");
        PlacePlayerCards<EB_PlayerDetailLayer>("8ball_GameUserInfo_Layer");
        PlaceWindows<EB_MatchLayer, EB_ChatLayer, EB_BallSideLayer>("8ball_Chat_UI");
        PlaceResultAndTips<EB_GameResultManage, EB_GameAniLayer>();
        if (EB_GuideLayer.IsNeedShowGuide())
            EB_LogicMediator.GetInstance().m_guideLayer = PlaceOverlay<EB_GuideLayer>("8ball_Teach_Layer", null, "UI Canvas/70");
    }
}
