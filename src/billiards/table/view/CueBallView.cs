using System.Numerics;

namespace Billiards;

/// <summary>What only the cue ball's view has: the aim line, and the glide to where the opponent has put it.</summary>
public class CueBallView : Script
{
    /// <summary>Two vectors count as equal when the square of their distance is below this.</summary>
    public const float Same = 1e-10f;

    bool m_bNeedShowAimLine, m_bAimLineDirty;
    Vector3 m_v3AimDir, m_v3LastAimDir = Vector3.UnitY;
    SceneObject m_goAimShowBall, m_goMoveHand;
    AimMarkers m_aimRender;

    bool m_bSyncPosByNet;
    float m_fTotalSyncTime, m_fSyncTime;
    Vector3 m_posSyncBegin, m_posSyncEnd;
    int m_iMoveState;

    protected override void OnCreate()
    {
        m_goMoveHand = TableLook.Make("MoveHand", "MoveHand", Object);
        m_goMoveHand.Active = false;
    }

    /// <summary>Ends a movement that the end of a match has interrupted, so that it does not continue in the next match.</summary>
    protected override void OnHide() => m_bSyncPosByNet = false;

    /// <summary>Updates the aim line at the end of the frame, when the cue has its final direction.</summary>
    protected override void OnFrameEnd()
    {
        if (m_bSyncPosByNet)
            Glide();
        if (m_bAimLineDirty)
            RefreshAimLine();
        m_goMoveHand.Active = m_bSyncPosByNet;
        if (!m_bSyncPosByNet)
            return;
        m_goMoveHand.Position = Object.Position + Vector3.UnitY * (PhysicsManager.Instance.BallRadius + BallView.Gap);
        m_goMoveHand.Rotation = Quaternion.Identity;
    }

    public void SetAimBall(SceneObject goAimBall)
    {
        m_goAimShowBall = goAimBall;
        m_aimRender = goAimBall.Get<AimMarkers>();
        goAimBall.Active = false;
    }

    public void SetShowAimLine(bool bShow)
    {
        m_bNeedShowAimLine = m_bAimLineDirty = bShow;
        if (!bShow)
            m_goAimShowBall.Active = false;
    }

    public void SetAimDir(Vector3 dir)
    {
        m_v3AimDir = Directions.Unit(dir);
        m_bAimLineDirty |= Vector3.DistanceSquared(m_v3AimDir, m_v3LastAimDir) >= Same;
    }

    /// <summary>Predicts the shot, which also tells the physics how to steer its first contact, and draws the prediction.</summary>
    public void RefreshAimLine()
    {
        if (!m_bNeedShowAimLine)
            return;
        m_bAimLineDirty = false;
        m_v3LastAimDir = m_v3AimDir;
        var aim = PhysicsManager.Instance.PredictAim(m_v3AimDir);
        PhysicsManager.Instance.SetAimHitInfo(aim);
        m_goAimShowBall.Active = aim.ptAimHitCenter != Vector3.Zero;
        if (m_goAimShowBall.Active)
            m_aimRender.Show(Object.Position, aim);
    }

    /// <summary>Moves the ball to where the opponent has put it. A ball that is not shown gets there at once.</summary>
    public void SetPosByNet(Vector3 ptNew, float fMoveTime, int iState)
    {
        m_posSyncBegin = Object.Position;
        m_posSyncEnd = ptNew with { Y = m_posSyncBegin.Y };
        m_fSyncTime = 0;
        m_fTotalSyncTime = fMoveTime;
        m_iMoveState = iState;
        m_bSyncPosByNet = true;
        if (!IsActive || Vector3.DistanceSquared(m_posSyncBegin, m_posSyncEnd) < Same)
            SyncByNetEnd();
    }

    void Glide()
    {
        m_fSyncTime += Time.Delta;
        if (m_fSyncTime >= m_fTotalSyncTime)
            SyncByNetEnd();
        else
            Object.Position = Vector3.Lerp(m_posSyncBegin, m_posSyncEnd, m_fSyncTime / m_fTotalSyncTime);
    }

    void SyncByNetEnd()
    {
        Object.Position = m_posSyncEnd;
        m_bSyncPosByNet = false;
        CueMediator.Current.CallBack_WhiteBallSyncNetOK(m_posSyncEnd, m_iMoveState);
    }
}
