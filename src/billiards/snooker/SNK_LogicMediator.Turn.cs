/*
 * Turns the server's SNK_HitServerDef into what the player sees before a shot. HandleHitServer
 * closes the last turn, stores the new one, corrects the colours on the table and then goes to
 * ShowOwnTurn or ShowOtherTurn. In both, cWhiteBallState decides whether the cue ball goes home
 * and which tip appears. HandleGameDraw is a separate way in, for a frame that goes on with the
 * black.
 */
using MobrixBase.MsgBox;
using MobrixCommon.Util;
using static Billiards.SNK_HitServerDef;

namespace Billiards;

/// <summary>Shows the server's decision before each shot.</summary>
public partial class SNK_LogicMediator
{
    /// <summary>Lines of the game's text file.</summary>
    enum Tip
    {
        None = 0, GoOn = 3, YourTurn = 4, YourTurnAfterTimeOut = 5, TheirTurn = 6, TimeOuts = 7, BallInHand = 8, TheirBallInHand = 9,
        BlackAgain = 15,
    }

    SNK_HitServerDef runningTurn = new();

    /// <summary>
    /// Joins the last turn message with the live scores and the balls still on the table, so it
    /// changes as pots and scores come in, even within a turn.
    /// </summary>
    public override CueState StateOfTurn =>
        SnookerState.Of(runningTurn, [.. Players.Select(player => player.m_iGameScore)], Table.IsBallOnTable);

    public int NextBallIndex => Table.iPlayerNextBallIndex;

    protected override int TimeOutText => (int)Tip.TimeOuts;
    protected override bool IsPlacementRestricted => Table.m_bInHandOrFreedom;

    public void SetBallCanShooted(int iPlayerNextBallIndex)
    {
        for (var id = 1; id <= Table.ObjectBalls; id++)
            if (Table.IsBallOnTable(id) && SnookerBalls.IsOn(id, iPlayerNextBallIndex))
                View.SetBallCanShooted(id);
    }

    protected override void HandleHitServer(byte[] pMsg)
    {
        // A message that cannot be decoded, or a turn that may not begin now, is dropped before
        // anything has changed.
        if (!XConvert.TryToObject(pMsg, out SNK_HitServerDef turn) || !CanBeginTurn(turn.cTableNumExtra))
            return;
        EndLastTurn();
        // A question about conceding belongs to the turn that has just ended, so it is closed
        // unanswered.
        if (CMsgBox.ShareMsgBox().IsAsking(Surrender))
            Boxes.Close();
        // Stored before the display steps below, which ask Table whose turn it is and which balls
        // are left.
        runningTurn = turn;
        Table.BeginTurn(turn);
        TakeOffColoursBefore(turn.cPlayerNextBallIndex);
        m_gameMainUI.RefreshPlayerBallInfo();
        Physics.ShowWaitPlayerShoot(false, turn.cIfAfterAgainLogin == 1);
        if (turn.cWhiteBallState == BreakOff)
            m_gameAniLayer.ShowAniGameStart(Table.IsSelfNowShootPlayer());
        if (Table.IsSelfNowShootPlayer())
            ShowOwnTurn(turn);
        else
            ShowOtherTurn(turn);
        // Cleared after ShowOtherTurn has read it, so it holds back the cue ball's reset for one
        // turn at most.
        m_bSetWhiteBallPosByAgainLogin = false;
        iTestMoveBallID = 0;
        m_ballSideLayer.ResetSideInfo();
        MainUI.RefreshSurrenderButtonActive();
        Sender.SendPlayerTimeBegin();
    }

    void HandleGameDraw()
    {
        if (!View.IsMatchShown)
            return;
        ShowTip((int)Tip.BlackAgain);
        ResetCueBall();
        Respot(TableShape.Black);
    }

    /// <summary>When the colours go in order, those before the one that is due are down, whatever this table shows.</summary>
    void TakeOffColoursBefore(int nextBallIndex)
    {
        // While a red or a free choice of colour is due, there is no order to enforce.
        if (!SnookerBalls.IsColour(SnookerBalls.ColourOf(nextBallIndex)))
            return;
        // If the colour due has id 13, ids 11 and 12 are taken off; if yellow (11) is due, the
        // loop does not run.
        for (var id = TableShape.Yellow; id < SnookerBalls.ColourOf(nextBallIndex); id++)
        {
            if (!Physics.GetBallByID(id).IsOnTable)
                continue;
            Physics.GetBallByID(id).TakeOffTable();
            ShowBallAtRest(id);
        }
    }

    void ShowOwnTurn(SNK_HitServerDef turn)
    {
        if (IsBackInTheD(turn) || turn.cWhiteBallState == BlackRespotted)
            ResetCueBall();
        if (turn.cWhiteBallState == BlackRespotted)
            Respot(TableShape.Black);
        // The arms are tried from the top: named states get their own tips before the general arm
        // for a ball in hand. The combo counts only after those, so a cComboNum of 2 with the cue
        // ball left where it lies gives GoOn, and 1 gives YourTurn or, after a time-out,
        // YourTurnAfterTimeOut.
        ShowTip((int)(turn switch
        {
            { cWhiteBallState: BreakOff } => Tip.None,
            { cWhiteBallState: BlackRespotted } => Tip.BlackAgain,
            { cWhiteBallState: InHandAnywhere } => Tip.YourTurnAfterTimeOut,
            { cWhiteBallState: > PlayOn } => Tip.BallInHand,
            { cComboNum: > 1 } => Tip.GoOn,
            _ => turn.cHitState == TimedOut ? Tip.YourTurnAfterTimeOut : Tip.YourTurn,
        }));
        BeginOwnTurn(turn.cShowSendTime, turn.cWhiteBallState == BreakOff, isBallInHand: turn.cWhiteBallState > PlayOn);
        SetBallCanShooted(turn.cPlayerNextBallIndex);
    }

    void ShowOtherTurn(SNK_HitServerDef turn)
    {
        // After a reconnect the cue ball already lies where the shooter had put it, and a reset
        // would lose that place.
        if (IsBackInTheD(turn) && !m_bSetWhiteBallPosByAgainLogin)
            ResetCueBall();
        // A break, a ball in hand anywhere and a continued combo show no tip to the waiting
        // player.
        ShowTipOfOtherTurn((int)(turn switch
        {
            { cWhiteBallState: BreakOff or InHandAnywhere } => Tip.None,
            _ when IsBackInTheD(turn) => Tip.TheirBallInHand,
            _ => turn.cComboNum > 1 ? Tip.None : Tip.TheirTurn,
        }));
        BeginOtherTurn(turn.cShowSendTime);
    }

    /// <summary>
    /// BlackRespotted itself is left out, which is why ShowOwnTurn tests for it separately.
    /// </summary>
    static bool IsBackInTheD(SNK_HitServerDef turn) => turn.cWhiteBallState is InHand or > BlackRespotted;

    static void ResetCueBall() => SNK_3D_WhiteBall.ResetWhiteBallPosition();
}
