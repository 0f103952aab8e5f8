using System.Numerics;

namespace Billiards;

/// <summary>
/// The shooter's client sends the cue's aim at most twice a second. The opponent's client turns its cue smoothly to each aim that arrives.
/// </summary>
public partial class CueStick
{
    const float SendPeriod = 0.5f, TurnSeconds = 0.5f;

    /// <summary>The smallest turn in degrees that is animated.</summary>
    const float NoTurn = 0.0001f;

    float m_fTimeSendMsgCount;
    Vector3 m_v3LastSendDir;

    bool m_bIsSyncByNet, m_bIsFromHitReq;
    float m_fAngleBeginSyncByNet, m_fAngleEndSyncByNet, m_fTimeSyncByNet;

    public bool NeedSendStickPos { get; set; }

    /// <summary>
    /// True when a turn has begun, whose end the mediator will hear of. Only the opponent's shown cue turns;
    /// any other takes the aim at once, since nobody would finish its turn.
    /// </summary>
    public bool SetAimDir(Vector3 dir, bool bIsSyncByNet, bool bIsFromHitReq)
    {
        var target = AngleOf(dir);
        var shortWay = MathF.IEEERemainder(target - m_fAngle, 360);
        m_bIsFromHitReq = bIsFromHitReq;
        m_bIsSyncByNet = bIsSyncByNet && IsAiming && !NeedSendStickPos && MathF.Abs(shortWay) > NoTurn;
        if (!m_bIsSyncByNet)
        {
            m_fAngle = target;
            RefreshPos();
            return false;
        }
        m_fAngleBeginSyncByNet = target - shortWay;
        m_fAngleEndSyncByNet = target;
        m_fTimeSyncByNet = 0;
        return true;
    }

    public void ForceSendMoveInfo()
    {
        if (NeedSendStickPos && MayTurn)
            SendMoveInfo(true);
    }

    void ReportAim()
    {
        m_fTimeSendMsgCount = MayTurn ? m_fTimeSendMsgCount + Time.Delta : 0;
        if (m_fTimeSendMsgCount >= SendPeriod)
            SendMoveInfo(false);
    }

    void SendMoveInfo(bool bForce)
    {
        var aim = AimDirection * m_fCurLenToWhiteBall;
        if (bForce || Vector3.DistanceSquared(aim, m_v3LastSendDir) >= CueBallView.Same)
            CueSendMsg.GetInstance().SendMoveStickInfo(aim);
        m_v3LastSendDir = aim;
        m_fTimeSendMsgCount = 0;
    }

    void FollowOpponent()
    {
        m_fTimeSyncByNet += Time.Delta;
        m_fAngle = float.Lerp(m_fAngleBeginSyncByNet, m_fAngleEndSyncByNet, Math.Min(m_fTimeSyncByNet / TurnSeconds, 1));
        RefreshPos();
        if (m_fTimeSyncByNet < TurnSeconds)
            return;
        m_bIsSyncByNet = false;
        CueMediator.Current.CallBack_StickSyncNetOK(m_bIsFromHitReq);
    }
}
