/*
 * Moves the visible ball, either at once to the body's pose or over time along the samples in
 * m_arrMoveInfos. While m_bSyncTargetByTime is set, each timed call interpolates a pose, hands on
 * the sounds passed since m_fLastSyncTime and checks for the end. Beginning a shot or loading a
 * message decides that flag and resets the time; EndReplay clears the flag.
 */
#nullable enable
using System.Numerics;
using MobrixCommon.Util;

namespace Billiards;

/// <summary>The visible ball, which shows this one's pose or follows its path.</summary>
public sealed partial class BallListener
{
    const float ModelRadius = 0.0335f, PocketBottomGain = 3;

    SceneObject? m_goTargetBall;
    bool m_bSyncTargetByTime;
    float m_fLastSyncTime;

    public void SetTargetBall(SceneObject goTarget)
    {
        m_goTargetBall = goTarget;
        goTarget.LocalScale = new Vector3(Radius / ModelRadius);
    }

    public void SyncToTargetImmediately()
    {
        if (m_goTargetBall != null)
        {
            m_goTargetBall.Active = Object.Active;
            m_goTargetBall.Position = Body.Position;
            m_goTargetBall.Rotation = Body.Rotation;
        }
    }

    /// <summary>Shows the ball as it is at that time of the shot, and hands on the sounds since the last call.</summary>
    public void SyncToTargetByTime(float fPassTime)
    {
        if (!m_bSyncTargetByTime)
            return;
        if (m_arrMoveInfos.Count > 0 && m_goTargetBall != null)
        {
            Show(m_goTargetBall, fPassTime);
            AddSounds(m_fLastSyncTime, fPassTime);
            // An own path grows while its shot is computed, so reaching the last sample is not
            // enough to end the replay.
            if (fPassTime >= m_arrMoveInfos[^1].fTime && !PhyManager.InMove)
                EndReplay(m_goTargetBall);
        }
        m_fLastSyncTime = fPassTime;
    }

    /// <summary>
    /// Needs a non-empty path. With samples at 0.1 and 0.3, time 0.15 gives next 1 and share 0.25.
    /// Outside the path both ends are the same sample, and share is 0.
    /// </summary>
    void Show(SceneObject target, float time)
    {
        var next = FirstSampleAfter(time);
        var from = m_arrMoveInfos[Math.Max(next - 1, 0)];
        var to = m_arrMoveInfos[Math.Min(next, m_arrMoveInfos.Count - 1)];
        var share = to.fTime > from.fTime ? (time - from.fTime) / (to.fTime - from.fTime) : 0;
        target.Position = Vector3.Lerp(from.ptPos, to.ptPos, share);
        target.Rotation = Quaternion.Lerp(from.rotation, to.rotation, share);
        target.Active = true;
    }

    void EndReplay(SceneObject target)
    {
        m_bSyncTargetByTime = false;
        if (HitPocketId == NoPocket)
            return;
        target.Active = false;
        // Only a true answer suppresses the message; without a game it is sent.
        if (PhyManager.Game?.TakeBallToPocketBottom() != true)
            InsideMsgUtil.SendInsideMsg(PhysicsManager.BallToPocketBottom, ID);
    }

    /// <summary>
    /// Excludes after but includes until, so a sample on the boundary of two calls sounds once.
    /// Index 0, the path's start, stays silent.
    /// </summary>
    void AddSounds(float after, float until)
    {
        for (var i = Math.Max(1, FirstSampleAfter(after)); i < m_arrMoveInfos.Count && m_arrMoveInfos[i].fTime <= until; i++)
        {
            var sample = m_arrMoveInfos[i];
            if (HitState.SoundOf(sample.iState) is not { } sound)
                continue;
            var gain = sound == SoundType.BALL_HIT_POCKET_BOTTOM ? PocketBottomGain : 1;
            PhyManager.AddPlaySound(sound, gain * sample.ucSoundVolume / byte.MaxValue);
        }
    }

    /// <summary>
    /// The index of the first sample after that time, or the number of samples. Own paths have thousands, hence the binary search.
    /// </summary>
    int FirstSampleAfter(float time)
    {
        // Relies on ascending times: samples before low are not later than time, those from high
        // on are.
        var (low, high) = (0, m_arrMoveInfos.Count);
        while (low < high)
        {
            var middle = (low + high) / 2;
            (low, high) = m_arrMoveInfos[middle].fTime > time ? (low, middle) : (middle + 1, high);
        }
        return low;
    }
}
