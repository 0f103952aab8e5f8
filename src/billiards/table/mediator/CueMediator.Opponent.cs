using System.Numerics;
using MobrixCommon.Util;
using static Billiards.MessageChecks;

namespace Billiards;

/// <summary>The opponent's shot, which is never simulated here: his aim and placing are shown, then his paths are played.</summary>
public abstract partial class CueMediator
{
    const float GlideSeconds = 0.5f;

    /// <summary>Called when the opponent's cue has turned. If that was the aim of a shot, its spin is shown next.</summary>
    public void CallBack_StickSyncNetOK(bool bIsFromHitReq)
    {
        if (!bIsFromHitReq || !m_ballSideLayer.ShowSyncByNet())
            Release();
    }

    public void CallBack_ShowBallSideOK() => Release();

    public void CallBack_WhiteBallSyncNetOK(Vector3 pos, int iMoveState)
    {
        Log.Info($"CallBack_WhiteBallSyncNetOK iMoveState = {iMoveState}");
        Physics.ForceMoveWhiteBall(pos, true);
        if (iMoveState == EB_MoveWhiteBallInfoDef.Placed)
        {
            CueBall.SetShowAimLine(true);
            Stick.ShowWaitPlayerShoot();
        }
        Release();
    }

    /// <summary>Stores the spin and the power of a shot that is about to be played.</summary>
    protected void TakeStroke(float[] spin, float power)
    {
        var isValid = AreFinite(spin) && float.IsFinite(power);
        m_ballSideLayer.SideRadiusPercent = isValid ? Math.Clamp(spin[0], 0, 1) : 0;
        m_ballSideLayer.SideAngle = isValid ? spin[1] : 0;
        Stick.SetPowerPercent(isValid ? power : 0);
    }

    protected static Vector3 OnTable(float[] xz) => new(xz[0], 0, xz[1]);

    /// <summary>The server also sends a player's own messages back to him.</summary>
    protected bool IsOpponents(int serverSeat) => serverSeat != Table.iMyServerTablePos && View.IsMatchShown;

    void HandleMoveStickInfo(EB_MoveStickInfoDef aim)
    {
        if (IsOpponents(aim.cTableNumExtra) && AreFinite(aim.f2StickDir) && Stick.SetAimDir(OnTable(aim.f2StickDir), true, false))
            Hold();
    }

    void HandleMoveWhiteBallInfo(EB_MoveWhiteBallInfoDef move)
    {
        if (!IsOpponents(move.cTableNumExtra) || move.cMoveState != EB_MoveWhiteBallInfoDef.Placed || !AreFinite(move.f2WhiteBallPos))
            return;
        Hold();
        CueBall.SetShowAimLine(false);
        Stick.Hide();
        CueBall.SetPosByNet(OnTable(move.f2WhiteBallPos), GlideSeconds, move.cMoveState);
    }

    void HandleHitReq(EB_HitReqDef stroke)
    {
        if (!IsOpponents(stroke.cTableNumExtra) || !AreFinite(stroke.f2StickDir))
            return;
        TakeStroke(stroke.f2BallSideInfo, stroke.fPowerPercent);
        if (Stick.SetAimDir(OnTable(stroke.f2StickDir), true, true) || m_ballSideLayer.ShowSyncByNet())
            Hold();
        m_gameMainUI.SetNeedAutoSendTimeOut(false);
    }

    /// <summary>When not even the end poses can be read, only the server knows where the balls lie: a reconnect asks it.</summary>
    void HandleHitResult(byte[] pMsg)
    {
        m_gameMainUI.StopPlayerTimer();
        if (XConvert.TryToObject(pMsg, out EB_HitResultInfoDef head) && !IsOpponents(head.cTableNumExtra))
            return;
        var body = head.BodyIn(pMsg);
        var hasPaths = ShotPaths.Load(Physics, head.uiIntoPocketInfo, body);
        if (!hasPaths)
            Log.Error("The opponent's shot cannot be read");
        if (!hasPaths && ShotPaths.ReadPoses(body, Physics.Table) == null)
        {
            RetryConnect();
            return;
        }
        Table.SetOneShootFirstHiting(head.cFirstHitIndex);
        Table.m_msgHitResultInfoBase = head;
        Table.m_iTotalShootCount++;
        if (!hasPaths || !PlayerShoot(Stick.GetPowerPercent(), true))
            ShowEndOfShot();
    }

    /// <summary>For a shot without paths, or one whose stroke was lost in a reconnect: the balls jump to where they end.</summary>
    protected virtual void ShowEndOfShot()
    {
        CueBall.SetShowAimLine(false);
        Stick.Hide();
        for (var id = 0; id <= Table.ObjectBalls; id++)
            if (id == 0 || Table.IsBallOnTable(id))
                ShowBallAtRest(id);
        m_gameMainUI.RefreshPlayerBallInfo();
    }

    /// <summary>Moves a ball's view to its physics body, or into the tray when the body is off the table.</summary>
    protected void ShowBallAtRest(int id)
    {
        var ball = Physics.GetBallByID(id);
        ball.SyncToTargetImmediately();
        if (!ball.Body.IsKinematic)
            return;
        Table.SetBallIntoPocket(id);
        View.SetBallIntoPocket(id, false, -1);
    }
}
