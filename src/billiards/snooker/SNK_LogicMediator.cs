/*
 * Receives snooker's network and interface messages and writes what they say into SNK_TableItem
 * and its players. HandleGameStart opens a frame, HandleScoreInfo updates it and HandleGameResult
 * closes it, while HandleAgainLogin rebuilds one that is already running. A start, result or
 * running frame that cannot be read ends the game through QuitOnBadMessage before any of it is
 * stored. Arrays from the server are indexed by its own seat numbers, so scores go through
 * m_iServerTablePos.
 */
using MobrixBase.MsgBox;
using MobrixCommon.Util;
using ProjectBase.Common.Global;
using static Billiards.MessageChecks;
using static Billiards.SNK_FactoryMessage;

namespace Billiards;

/// <summary>Snooker's start, scores, result and way back into a running frame.</summary>
public partial class SNK_LogicMediator : CueMediator, IPhysicsGame
{
    /// <summary>True when a reconnect has put the cue ball in hand where the shooter had it. The next turn must not move it.</summary>
    bool m_bSetWhiteBallPosByAgainLogin;

    protected override int GameID => BLD_Define.Snooker;
    /// <summary>
    /// Read from the stored start message, so it is meaningful once HandleGameStart has run.
    /// </summary>
    protected override int[] Rack => ToRack(Table.m_msgGameStart.cBallIndex);

    static SNK_TableItem Table => SNK_TableItem.Instance;
    /// <summary>
    /// OfType also skips empty seats.
    /// </summary>
    static IEnumerable<SNK_PlayerNode> Players => Table.m_PlayerNode.OfType<SNK_PlayerNode>();
    SNK_GameMainUI MainUI => (SNK_GameMainUI)m_gameMainUI;

    /// <summary>
    /// Current is shared with the base class, so the cast throws if another game's mediator is
    /// still in place.
    /// </summary>
    public static SNK_LogicMediator GetInstance() => (SNK_LogicMediator)(Current ??= new SNK_LogicMediator());

    public override void HandleNetMsg(int iMsgType, byte[] pMsg, int iLen, string strSocketDispatcherKey)
    {
        if (!IsListening)
            return;
        switch (iMsgType)
        {
            case SNK_GAME_SCORE_INFO_MSG: Decode<SNK_ScoreInfoDef>(pMsg, HandleScoreInfo); break;
            case SNK_GAME_DRAW_SERVER_MSG: HandleGameDraw(); break;
            case SNK_MOVE_COLOR_BALL_INFO_MSG: Decode<SNK_MoveColorBallInfoDef>(pMsg, HandleMoveColorBallInfo); break;
            // Whatever is not special to snooker goes to the shared handler, which calls back into
            // overrides such as HandleGameStart.
            default: base.HandleNetMsg(iMsgType, pMsg, iLen, strSocketDispatcherKey); break;
        }
    }

    public override void HandleInsideMsg(string strMsgType, object msgContent)
    {
        // The base class gets the message even while this mediator is not listening; the two
        // snooker messages below need IsListening.
        base.HandleInsideMsg(strMsgType, msgContent);
        if (IsListening && strMsgType == SNK_GameDefine.CLICK_SURRENDER)
            AskToConcede();
        else if (IsListening && strMsgType == SNK_GameDefine.TEST_MOVE_COLOR_BALL)
            m_ballMoveTouchLayer.SetTargetBall((SceneObject)msgContent);
    }

    public override void CallBack_GameStart()
    {
        base.CallBack_GameStart();
        // Pots left over from an earlier frame would otherwise be judged with the first shot of
        // this one.
        ForgetShot();
    }

    protected override void HandleGameStart(byte[] pMsg)
    {
        // A message that decodes is still refused if its ball order is not a valid rack.
        if (!XConvert.TryToObject(pMsg, out SNK_GameStartServerDef start) || !IsRack(start.cBallIndex))
        {
            QuitOnBadMessage("The start of the frame");
            return;
        }
        // Rack reads this message, so it is stored before the match begins.
        Table.m_msgGameStart = start;
        TakeScores([0, 0], start.cPlayerHighestScore);
        BeginMatch(start.liPlayerMoney);
    }

    protected override void HandleGameResult(byte[] pMsg)
    {
        if (!XConvert.TryToObject(pMsg, out SNK_GameResultServerDef result))
        {
            QuitOnBadMessage("The result");
            return;
        }
        // Cleared before the refresh, so that the button is redrawn with conceding switched off.
        Table.m_bCanSurrend = false;
        MainUI.RefreshSurrenderButtonActive();
        m_gameAniLayer.ClearAllAni();
        foreach (var player in Players)
        {
            // The final scores replace those gathered from score messages, and are in place before
            // EndMatch shows the result.
            player.m_iGameScore = result.iGameScore[player.m_iServerTablePos];
            player.m_iHighestComboScore = result.cHighestComboScore[player.m_iServerTablePos];
        }
        EndMatch(pMsg, result.cWinPos, result.liNewMoney, result.cIfLeaveTable);
    }

    /// <summary>Lays the table out again. The turn itself follows in a message of its own.</summary>
    protected override void HandleAgainLogin(byte[] pMsg)
    {
        if (!TryReadAgainLogin(pMsg, out var frame, out var poses))
        {
            QuitOnBadMessage("The running frame");
            return;
        }
        TakeScores(frame.cPlayerScore, frame.cPlayerHighestScore);
        // Without poses no shot has been played, and the rack order says where the balls lie;
        // otherwise null is passed and RestoreBalls places them.
        BeginAgainLogin(poses.Count == 0 ? ToRack(frame.cBallIndex) : null);
        // Pots noted before the connection was lost must not count towards the next shot.
        ForgetShot();
        Table.m_iNowShootPlayer = frame.cNowShootPlayer;
        Table.m_iNowPlayerState = frame.cPlayerState;
        Table.m_iTotalShootCount = frame.iTotalShootCount;
        Table.m_bFirstRealShoot = true;
        Table.m_msgGameAgainExtra = frame;
        // Comes after the layout has been begun, so the recorded poses and re-spots have the last
        // word on where the balls lie.
        RestoreBalls(frame, poses);
        Stick.SetAimDir(OnTable(frame.f2StickDir), false, false);
        TakeStroke(frame.f2BallSideInfo, frame.fPowerPercent);
    }

    /// <summary>The question lasts as long as the turn.</summary>
    void AskToConcede()
    {
        Boxes.Ask(Tips.concedeFrame, "EN_8ball_btn_yellow_yes", Surrender);
        CMsgBox.ShareMsgBox().SetMsgBoxBtnName("", "EN_8ball_btn_blue_no", "");
    }

    static void Surrender() => SNK_SendMsg.GetInstance().SendSurrendMsg();

    static void TakeScores(byte[] scores, byte[] recordBreaks)
    {
        foreach (var player in Players)
        {
            player.m_iGameScore = scores[player.m_iServerTablePos];
            player.m_iHighestComboRecord = recordBreaks[player.m_iServerTablePos];
        }
    }

    void HandleScoreInfo(SNK_ScoreInfoDef score)
    {
        // A score for a seat that no player holds is ignored.
        if (Table.ServerPlayer<SNK_PlayerNode>(score.cTableNumExtra) is not { } player)
            return;
        Table.iTurnTotalScore = score.iTurnScore;
        player.m_iGameScore = score.cPlayerScore;
        MainUI.RefreshPlayerScore();
        // A turn total of 0 still refreshes the score but plays no animation.
        if (Table.iTurnTotalScore >= 1)
            ((SNK_GameAniLayer)m_gameAniLayer).ShowAniScore(Table.iTurnTotalScore);
    }

    void RestoreBalls(SNK_GameAgainLoginExtraDef frame, List<EB_ObjectInfo> poses)
    {
        m_bSetWhiteBallPosByAgainLogin = frame.cIfWhiteBallFreeMove == 1;
        if (m_bSetWhiteBallPosByAgainLogin)
        {
            Physics.ForceMoveWhiteBall(OnTable(frame.f2WhiteBallPos) with { Y = Physics.BallHeight }, false);
            Log.Info($"HandleAgainLogin whiteball pos = {Physics.CueBall.Position}");
        }
        // With the cue ball in hand the loop starts at 1, so that its recorded pose does not
        // overwrite the place set above. With no poses it does nothing.
        for (var id = m_bSetWhiteBallPosByAgainLogin ? 1 : 0; id < poses.Count; id++)
        {
            Physics.GetBallByID(id).SetPose(poses[id]);
            ShowBallAtRest(id);
        }
        // Runs after the poses are set, since a re-spot overrides a recorded place. The state
        // array starts at yellow: black (16) reads index 5 and yellow (11) index 0. The dearest
        // colour goes first, the same order as in ResetAllIllegalBalls.
        for (var colour = TableShape.Black; colour >= TableShape.Yellow; colour--)
            if (frame.cColorBallResetState[colour - TableShape.Yellow] == 1)
                Respot(colour);
    }

    /// <param name="poses">Empty before the first shot, when the rack says where the balls lie.</param>
    static bool TryReadAgainLogin(byte[] message, out SNK_GameAgainLoginExtraDef frame, out List<EB_ObjectInfo> poses)
    {
        poses = [];
        // The frame's fields are read only once decoding has succeeded; a place or aim that is not
        // finite fails the whole message.
        if (!XConvert.TryToObject(AgainLoginTail(message), out frame) || !AreFinite([.. frame.f2WhiteBallPos, .. frame.f2StickDir]))
            return false;
        // Before the first shot an empty list of poses is a valid result, provided that the rack
        // is valid.
        if (frame.iTotalShootCount <= 0)
            return IsRack(frame.cBallIndex);
        // The poses follow directly after the fixed record, so reading starts RecordSize bytes
        // into the tail. Unreadable poses become an empty list, which counts as failure once a
        // shot has been played.
        poses.AddRange(ShotPaths.ReadPoses(AgainLoginTail(message)[frame.RecordSize..], Physics.Table) ?? []);
        return poses.Count > 0;
    }
}
