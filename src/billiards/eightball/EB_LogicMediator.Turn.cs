using System.Runtime.CompilerServices;
using MobrixCommon.Util;
using static Billiards.EB_HitServerDef;

namespace Billiards;

/// <summary>Shows the server's decision before each shot, and the groups and runs while balls drop.</summary>
public partial class EB_LogicMediator
{
    /// <summary>Lines of the game's text file.</summary>
    enum Tip
    {
        None = 0, BehindLine = 2, InHand = 3, GoOn = 4, YourTurn = 5, TheirTurn = 6, TheirBallInHand = 7, TimeOuts = 8,
        YouPlaySolids = 9, YouPlayStripes = 10, YourTurnAfterTimeOut = 13, InHandAfterTimeOut = 24,
    }

    /// <summary>A whole group and the eight in one run.</summary>
    const int ClearedTable = 8;

    EB_HitServerDef runningTurn = new();

    public override CueState StateOfTurn => EightBallState.Of(runningTurn, Table.IsBallOnTable);

    protected override int TimeOutText => (int)Tip.TimeOuts;

    protected override bool IsPlacementRestricted => !Table.m_bFirstRealShoot;

    /// <summary>
    /// Handles the start of a turn. Never inlined, because the scene looks for this method in the stack of an exception.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    protected override void HandleHitServer(byte[] pMsg)
    {
        m_iExceptionTag_HitServer = 1;
        if (!XConvert.TryToObject(pMsg, out EB_HitServerDef turn) || !CanBeginTurn(turn.cTableNumExtra))
            return;
        m_iExceptionTag_HitServer = 2;
        EndLastTurn();
        m_iExceptionTag_HitServer = 3;
        runningTurn = turn;
        Table.BeginTurn(turn);
        m_iExceptionTag_HitServer = 4;
        m_gameMainUI.RefreshPlayerBallInfo();
        m_iExceptionTag_HitServer = 12;
        Physics.ShowWaitPlayerShoot(!Table.m_bFirstRealShoot, turn.cIfAfterAgainLogin == 1);
        m_iExceptionTag_HitServer = Table.IsSelfNowShootPlayer() ? 13 : 14;
        if (Table.IsSelfNowShootPlayer())
            ShowOwnTurn(turn);
        else
            ShowOtherTurn(turn);
        m_iExceptionTag_HitServer = 15;
        m_ballSideLayer.ResetSideInfo();
        m_iExceptionTag_HitServer = 16;
        Sender.SendPlayerTimeBegin();
        m_iExceptionTag_HitServer = 17;
    }

    protected override void OnStroke() => Table.CheckCan8IntoPocket();

    protected override void CallBack_BallToPocketBottom(int iBallID)
    {
        if (!Table.IsHitedBall(iBallID))
            return;
        Table.SetBallIntoPocket(iBallID);
        View.SetBallIntoPocket(iBallID, true, Table.InPocketBallNum());
        ((EB_GameMainUI)m_gameMainUI).SetBallIntoPocket(iBallID);
        CallBack_BallIntoPocket(iBallID);
    }

    void CallBack_BallIntoPocket(int iBallID)
    {
        if (Table.TryAssignGroups(iBallID))
        {
            m_gameMainUI.RefreshPlayerBallInfo();
            ShowTip((int)(Table.IsPlayerHitSmall(Table.iMyServerTablePos) ? Tip.YouPlaySolids : Tip.YouPlayStripes));
        }
        else if (!Table.CountsForRun(iBallID))
        {
            return;
        }
        var run = ++Table.m_iBallPotComboNum;
        var animations = (EB_GameAniLayer)m_gameAniLayer;
        if (run == ClearedTable)
            animations.ShowAniCleanTable();
        else if (run is > 1 and < ClearedTable)
            animations.ShowAniCombo(run);
    }

    void ShowOwnTurn(EB_HitServerDef turn)
    {
        var isBreak = turn.cWhiteBallState == Break;
        if (isBreak)
            m_gameAniLayer.ShowAniGameStart(true);
        ShowTip((int)(turn switch
        {
            { cWhiteBallState: Break } => Tip.None,
            { cWhiteBallState: BehindLine } => Tip.BehindLine,
            { cWhiteBallState: InHand } => turn.cHitState == TimedOut ? Tip.InHandAfterTimeOut : Tip.InHand,
            { cComboNum: >= 2 } => Tip.GoOn,
            _ => turn.cHitState == TimedOut ? Tip.YourTurnAfterTimeOut : Tip.YourTurn,
        }));
        BeginOwnTurn(turn.cShowSendTime, isBreak, turn.cWhiteBallState is Break or BehindLine or InHand);
        if (!Table.IsDiffBall())
            return;
        for (var id = 1; id <= Table.ObjectBalls; id++)
            if (Table.IsBallOnTable(id) && Table.IsNowPlayerCanFirstHitBall(id))
                View.SetBallCanShooted(id);
    }

    void ShowOtherTurn(EB_HitServerDef turn)
    {
        if (turn.cWhiteBallState == Break)
            m_gameAniLayer.ShowAniGameStart(false);
        ShowTipOfOtherTurn((int)(turn switch
        {
            { cWhiteBallState: Break } => Tip.None,
            { cWhiteBallState: InHand } => Tip.TheirBallInHand,
            { cWhiteBallState: BehindLine } or { cComboNum: <= 1 } => Tip.TheirTurn,
            _ => Tip.None,
        }));
        BeginOtherTurn(turn.cShowSendTime);
    }
}
