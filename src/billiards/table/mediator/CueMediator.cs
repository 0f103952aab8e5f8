using MobrixBase.MsgBox.Interface;
using MobrixCommon.Util;
using MobrixCommon.VO;
using ProjectBase.Common;
using ProjectBase.Common.Global;
using ProjectBase.Common.Net.Msg;
using static Billiards.AG_FactoryMessage;
using static Billiards.EB_FactoryMessage;
using static Billiards.EB_GameDefine;
using static Billiards.MessageChecks;

namespace Billiards;

/// <summary>
/// Turns the server's messages and the panels' requests into what the player sees at a table, and plays and reports his shots.
/// Each game adds its start, its turns, its result and its way back into a running match.
/// </summary>
public abstract partial class CueMediator : BaseGameLogicMediator
{
    public enum QuitType { QT_NONE, QT_QUIT_GAME, QT_QUIT_TO_LOGIN, QT_QUIT_GAME_NO_MONEY }

    /// <summary>The last step that these two handlers have reached, for the report of an exception.</summary>
    public static int m_iExceptionTag_PlayerLeave, m_iExceptionTag_HitServer;

    // The scene creates these panels. Only the one with the rules may be missing.
    public TableCamera m_cameraController;
    public TableScene3D m_3DScene = TableScene3D.Instance;
    public ChatAniLayer m_chatAniLayer;
    public FaceAniLayer m_faceAniLayer;
    public GameAniLayer m_gameAniLayer;
    public PlayerDetailLayer m_playerDetailInfoLayer;
    public MatchLayer m_matchLayer;
    public GameMainUI m_gameMainUI;
    public GameResultManage m_gameResultManage;
    public ChatLayer m_chatLayer;
    public BallSideLayer m_ballSideLayer;
    public BLD_RuleLayer m_ruleLayer;
    public BLD_SetLayer m_setLayer;
    public StickTouchLayer m_stickTouchLayer;
    public BallMoveTouchLayer m_ballMoveTouchLayer;

    /// <summary>The mediator of the running table scene; null outside of one.</summary>
    public static CueMediator Current { get; protected set; }

    /// <summary>
    /// How the player must leave. Once this is set, only his confirmation is awaited and all other messages are ignored.
    /// </summary>
    public QuitType MustQuitType { get; set; }

    /// <summary>The beginner's guide plays on the table without a server.</summary>
    public virtual bool IsShowingGuide => false;

    protected abstract int GameID { get; }

    protected static PhysicsManager Physics => PhysicsManager.Instance;
    protected static CueSendMsg Sender => CueSendMsg.GetInstance();
    protected TableView View => m_3DScene.GetTable();
    protected CueStick Stick => m_3DScene.GetStick();
    protected CueBallView CueBall => m_3DScene.GetWhiteBall();

    static CueTableItem Table => CueTableItem.Instance;

    protected bool IsListening => Current == this && MustQuitType == QuitType.QT_NONE;

    public static void DestoryInstance() => Current = null;

    /// <summary>A control reports a touch to the guide. True, as always without a guide, lets the control go on.</summary>
    public virtual bool TellGuide(string target, string touch, float value) => true;

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        if (!IsListening)
            return;
        switch (iMsgType)
        {
            case EB_GAME_START_SERVER_MSG: HandleGameStart(pMsg); return;
            case EB_HIT_SERVER_MSG: HandleHitServer(pMsg); return;
            case EB_MOVE_STICK_INFO_MSG: Decode<EB_MoveStickInfoDef>(pMsg, HandleMoveStickInfo); return;
            case EB_MOVE_WHITE_BALL_INFO_MSG: Decode<EB_MoveWhiteBallInfoDef>(pMsg, HandleMoveWhiteBallInfo); return;
            case EB_HIT_REQ_MSG: Decode<EB_HitReqDef>(pMsg, HandleHitReq); return;
            case EB_HIT_RESULT_INFO_MSG: HandleHitResult(pMsg); return;
            case EB_GAME_RESULT_SERVER_MSG: HandleGameResult(pMsg); return;
            case GAME_GAMEINFO_RES_MSG: Decode<GameInfoResDef>(pMsg, HandleGameInfoRes); return;
            case GAME_PLAYER_INFO_MSG: Decode<ClientPlayerInfoDef>(pMsg, HandlePlayerInfo); return;
            case GAME_LEVAVE_TABLE_MSG: Decode<PlayerLeaveTableNoticeDef>(pMsg, HandlePlayerLeaveTableNotice); return;
            case GAME_READY_NOTICE_MSG: Decode<GamePlayerReadyNoticeDef>(pMsg, HandleReadyNotice); return;
            case GAME_AGAIN_LOGIN_MSG: HandleAgainLogin(pMsg); return;
            case GAME_SITDOWN_RES_MSG: return;
            case GAME_FACE_CHAT_MSG: Decode<FaceChatMsgDef>(pMsg, HandleFaceAni); return;
            case GAME_CHAT_MSG: Decode<GameChatInfoDef>(pMsg, HandleChat); return;
            case GAME_UPDATE_LV_NOTICE: HandleUpdateLevelNotice(pMsg); return;
            case FactoryMessage.CENTER_CLIENT_GET_CSERVER_LIST_MSG: Decode<CenterServerResDef>(pMsg, HandleGetCServerListMsg); break;
            case FactoryMessage.AUTHEN_RES_MSG when !HandleAuthenRes(pMsg): return;
        }
        base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey);
    }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        if (Current != this)
            return;
        Log.Info($"{GetType().Name}.HandleInsideMsg strMsgType={strMsgType}");
        if (!IsListening)
            return;
        switch (strMsgType)
        {
            case CLICK_CHAT: ShowChatLayer(); break;
            case CLICK_BALLSIDE: ShowBallSideLayer(); break;
            case CLICK_SET: ShowSetLayer(); break;
            case CLICK_RULE: ShowRuleLayer(); break;
            case CLICK_QUIT when msgContent is FromMainUI: Boxes.Ask(Tips.leaveMatch, "8ball_btn_yellow_out", QuitGame); break;
            case CLICK_QUIT: AnswerResult(); QuitGame(); break;
            case "exit": AnnounceQuit(QuitType.QT_QUIT_GAME, Tips.connectFail, MsgBoxType.MESSAGE_ASK); break;
            case CLICK_CONTINUE: CallBack_GameContinue((string)msgContent); break;
            case GAME_RESULT_REAL_SHOW: CallBack_GameResultRealShow(); break;
            case LEVEL_UP_ANI: CallBack_ShowLevelUpAni((long)msgContent); break;
            case HANDLE_GET_RELIEF: HandleGetRelief((byte[])msgContent); break;
            case DRAG_TO_SHOOT: PlayerShoot((float)msgContent, false); break;
            case TIME_END: CallBack_PlayerTimeOut(); break;
            case ALL_BALLS_STOP: CallBack_AllBallsStop(); break;
            case BALL_TO_POCKET_BOTTOM: CallBack_BallToPocketBottom((int)msgContent); break;
            case "socketLinkSuccess": HandleLinked(); break;
            case "socketError" or "socketNotLink" or AG_GameDefine.TEST_NET_DELAY_TOO_LONG: HandleLinkFailure(); break;
            case AG_GameDefine.TEST_NET_NOTICE: CallBack_SelfTestNetNotice((int)msgContent); break;
            default: base.HandleInsideMsg(strMsgType, msgContent); break;
        }
    }

    public override void UpdateFiftyMs()
    {
        EndOverdueHold();
        EndOverdueRelief();
    }

    public void ShowChatLayer() => m_chatLayer.Show();

    public void ShowBallSideLayer() => m_ballSideLayer.Show();

    public void ShowSetLayer() => m_setLayer.Show();

    public void ShowRuleLayer()
    {
        if (m_ruleLayer != null)
            m_ruleLayer.Show(GameID);
    }

    /// <summary>Takes the match off the screen.</summary>
    public void ClearAll(bool bClearGameResult)
    {
        m_gameMainUI.Hide();
        if (bClearGameResult)
            HideResult();
        m_matchLayer.Hide();
        m_gameAniLayer.ClearAllAni();
        m_faceAniLayer.ClearAllAni();
        m_chatAniLayer.ClearAllAni();
        EndMatchView();
    }

    /// <summary>Stops the table and closes what lies over it.</summary>
    void EndMatchView()
    {
        m_gameMainUI.StopPlayerTimer();
        m_ballSideLayer.Hide();
        m_3DScene.OneGameEnd();
        DetachTouch();
        m_playerDetailInfoLayer.Hide();
        m_chatLayer.Hide();
        m_setLayer.Hide();
        if (m_ruleLayer != null)
            m_ruleLayer.Hide();
        Physics.OneGameEnd();
    }

    /// <summary>The player can neither turn the cue nor move the cue ball.</summary>
    void DetachTouch()
    {
        m_stickTouchLayer.Set3DStick(null);
        m_ballMoveTouchLayer.SetTargetBall(null);
    }
}
