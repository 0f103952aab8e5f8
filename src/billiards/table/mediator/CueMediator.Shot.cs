using System.Numerics;

namespace Billiards;

/// <summary>The own shot: the cue ball in hand, the stroke, its simulation and the upload of its paths.</summary>
public abstract partial class CueMediator : IPhysicsGame
{
    const float LeastPower = 0.03f;

    /// <summary>Whether a cue ball in hand must stay in the area behind the line.</summary>
    protected abstract bool IsPlacementRestricted { get; }

    static Vector3 CueBallPosition => Physics.CueBall.Position;

    /// <summary>A ball of either player's shot has reached the bottom of a pocket on the screen.</summary>
    protected abstract void CallBack_BallToPocketBottom(int iBallID);

    /// <summary>Either player's stroke begins; no ball has moved yet.</summary>
    protected virtual void OnStroke() { }

    public void CallBack_MoveWhiteBall_OnBegin()
    {
        m_gameMainUI.ShowMainMenu(false);
        if (!Table.IsSelfNowShootPlayer())
            return;
        m_gameMainUI.ShowShootControll(false);
        CueBall.SetShowAimLine(false);
        Stick.Hide();
    }

    /// <param name="delta">In screen pixels.</param>
    /// <returns>Whether the spot is free.</returns>
    public bool CallBack_MoveWhiteBall_OnDrag(Vector2 delta) =>
        Table.IsSelfNowShootPlayer() && Physics.TryToDragWhiteBallTo(CueBallPosition + WayOnTable(delta), IsPlacementRestricted);

    /// <returns>Whether the ball stays at the new spot.</returns>
    public bool CallBack_MoveWhiteBall_OnEnd(Vector3 posNew, Vector3 posOld)
    {
        if (!Table.IsSelfNowShootPlayer())
            return false;
        var isKept = Physics.TryToPutWhiteBallTo(posNew, posOld);
        ResumeAiming();
        return isKept;
    }

    protected Vector3 WayOnTable(Vector2 pixels)
    {
        var camera = m_cameraController.GetCurrentCamera();
        return camera.ToWorld(new(pixels, 0)) - camera.ToWorld(Vector3.Zero);
    }

    /// <summary>A ball in hand has been put down.</summary>
    protected void ResumeAiming()
    {
        m_gameMainUI.ShowShootControll(true);
        CueBall.SetShowAimLine(true);
        Stick.ShowWaitPlayerShoot();
        Stick.NeedSendStickPos = true;
    }

    /// <summary>Starts a stroke. False with too little power, or when no cue is aiming.</summary>
    public bool PlayerShoot(float fPowerPercent, bool bIsNetMsg)
    {
        if (!(fPowerPercent >= LeastPower) || !Stick.IsAiming)
            return false;
        // The physics uses the predicted contact, which must match the cue's present direction and not that of the last frame.
        CueBall.RefreshAimLine();
        CueBall.SetShowAimLine(false);
        m_gameMainUI.ShowShootControll(false);
        Stick.SetPowerPercent(fPowerPercent);
        if (bIsNetMsg)
            m_cameraController.ViewToLookOnly(true, true);
        else
            m_cameraController.TurnViewToLookOnly(true);
        m_gameMainUI.StopPlayerTimer();
        OnStroke();
        DetachTouch();
        View.ClearAllBallLightEff();
        if (!bIsNetMsg)
            PlayOwnStroke();
        if (!IsShowingGuide)
            Hold(ShotLimit);
        return true;
    }

    public void PlayerShootBall(Vector3 dir, float fSideRadiusPercent, float fSideAngle, float fPowerPercent)
    {
        Physics.m_impulse = Physics.CueHit(dir, fSideRadiusPercent, fSideAngle, fPowerPercent);
        Physics.StartShot(Physics.CueBall);
    }

    /// <summary>Called when the camera is back at the overview, in which strokes are shown.</summary>
    public void CallBack_CameraViewToLookOK(bool bShoot)
    {
        if (bShoot)
            m_3DScene.BeginShoot();
    }

    /// <summary>Called when the cue has reached the ball. The replay of the shot begins.</summary>
    public void CallBack_ShootOnWhiteBall(float fPowerPercent) => Physics.ShootOnWhiteBall(fPowerPercent);

    public int GetNowPlayerFirstAimBall() => Table.GetNowPlayerFirstAimBall();

    /// <summary>Handles the end of a replay during the guide, in which inside messages are not delivered.</summary>
    public bool TakeAllBallsStop()
    {
        if (!IsShowingGuide)
            return false;
        HandleInsideMsg(EB_GameDefine.ALL_BALLS_STOP, null);
        return true;
    }

    public bool TakeBallToPocketBottom() => IsShowingGuide;

    public void CallBack_PhysicOneShootFirstHit(int iFirstHitIndex) => Table.SetOneShootFirstHiting(iFirstHitIndex);

    /// <summary>Called when the shot is computed, usually long before its replay ends.</summary>
    public void CallBack_PhysicAllBallStop(int iFirstHitIndex, long liCalculateTicks, long liPureCalculateTicks)
    {
        if (IsShowingGuide)
            return;
        Table.m_iTotalShootCount++;
        Sender.SendHitResult((sbyte)iFirstHitIndex, liCalculateTicks, liPureCalculateTicks);
    }

    /// <summary>The replay of either player's shot is over.</summary>
    protected virtual void CallBack_AllBallsStop()
    {
        m_gameMainUI.RefreshPlayerBallInfo();
        Release();
        TryCloseConnet_OnBackGround(true);
    }

    void PlayOwnStroke()
    {
        var aim = Stick.AimDirection;
        var power = Stick.GetPowerPercent();
        var spin = new Vector2(m_ballSideLayer.SideRadiusPercent, m_ballSideLayer.SideAngle);
        // A shot that touches no ball reports no contact, so the last shot's contact is cleared here.
        Table.SetOneShootFirstHiting(0);
        PlayerShootBall(aim, spin.X, spin.Y, power);
        if (!IsShowingGuide)
            Sender.SendHitReq(new(aim.X, aim.Z), spin, power, m_gameMainUI.GetLeftSendTime());
    }
}
