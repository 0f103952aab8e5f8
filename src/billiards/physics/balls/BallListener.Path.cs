#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>A ball's path through a shot: recorded here, or read from the other player's message.</summary>
public sealed partial class BallListener
{
    bool m_bNeedSaveMoveInfo;

    public List<BallMoveInfo> m_arrMoveInfos { get; } = [];

    /// <summary>The thinned path that is sent.</summary>
    public List<BallMoveInfo> m_arrMoveInfos_send { get; } = [];

    public void SimulateOnBegin()
    {
        LastHitPocketId = HitPocketId;
        m_oneSimulate_HitInfo = default;
        m_DrawTrace.Clear();
        m_arrMoveInfos.Clear();
        m_bSyncTargetByTime = m_bNeedSaveMoveInfo = !Body.IsKinematic && !PhyManager.IsTrial;
        m_fLastSyncTime = 0;
        FirstHitBallFirstHit = IsHitBoardAfterWhiteBallFirstHit = IsWhiteBallHitOther = false;
        CheckSaveMoveInfo(0);
        ResetDrags();
    }

    public void SimulateOnEnd(float fTotalTime)
    {
        ResetDrags();
        if (HitPocketId != NoPocket && !Body.IsKinematic)
        {
            CheckSaveMoveInfo(fTotalTime);
            TakeOffTable();
        }
        Body.IsSolid = !Body.IsKinematic;
        Object.Position = Body.Position;
        Object.Rotation = Body.Rotation;
        PathThinning.Thin(m_arrMoveInfos, m_arrMoveInfos_send, PathThinning.UsualInterval);
    }

    /// <summary>Reads the end pose and this ball's path from a block that was checked. Returns the time at which the path ends.</summary>
    public float SetMovingInfoByNetMsg(bool bIsIntoPocket, EB_ObjectInfo posInfo, byte[] byteData, ref int iOffset)
    {
        SetPose(posInfo);
        m_bSyncTargetByTime = bIsIntoPocket || !posInfo.IsOffTable;
        m_fLastSyncTime = 0;
        m_arrMoveInfos_send.Clear();
        PathBlock.ReadPath(byteData, ref iOffset, PhyManager.Table.PositionStep, m_arrMoveInfos);
        if (!m_bSyncTargetByTime)
            m_arrMoveInfos.Clear();
        else if (m_arrMoveInfos.Count == 0)
            m_arrMoveInfos.Add(new BallMoveInfo(0, HitState.None, 0, Body.Position, Body.Rotation));
        return m_arrMoveInfos.Count == 0 ? 0 : m_arrMoveInfos[^1].fTime;
    }

    /// <summary>Draws the path that the developer's panel asks for.</summary>
    public void DrawTraceLine()
    {
        m_DrawTrace.Clear();
        var type = PhysicsManager.TestPanel?.TestType;
        if (type is not (IPhysicsTestPanel.ThinnedTrace or IPhysicsTestPanel.DetailedTrace))
            return;
        var isThinned = type == IPhysicsTestPanel.ThinnedTrace && m_arrMoveInfos_send.Count > 0;
        foreach (var sample in isThinned ? m_arrMoveInfos_send : m_arrMoveInfos)
            m_DrawTrace.AddDot(sample.ptPos);
    }

    void ResetDrags()
    {
        Body.Drag = PhyManager.BallVelocityDrag;
        Body.AngularDrag = PhyManager.BallAngularVelocityDrag;
    }

    /// <summary>
    /// Adds a sample to the path. Of equal samples in a row, only the first and the last are kept; before the ball moves, only the last.
    /// </summary>
    void CheckSaveMoveInfo(float fNowFrameTime)
    {
        if (!m_bNeedSaveMoveInfo)
            return;
        var volume = (byte)(Math.Clamp(m_oneSimulate_HitInfo.fVelocity / PhyManager.BallMaxVelocity, 0, 1) * byte.MaxValue);
        var sample = new BallMoveInfo(fNowFrameTime, m_oneSimulate_HitInfo.iHitState, volume, Body.Position, Body.Rotation);
        var path = m_arrMoveInfos;
        if (path.Count > 0 && IsSame(sample, path[^1]) && (path.Count == 1 || IsSame(sample, path[^2])))
            path[^1] = sample;
        else
            path.Add(sample);
    }

    static bool IsSame(in BallMoveInfo a, in BallMoveInfo b) =>
        a.iState == b.iState && Vector3.DistanceSquared(a.ptPos, b.ptPos) < 1e-10f && Quaternion.Dot(a.rotation, b.rotation) > 0.999999f;
}
