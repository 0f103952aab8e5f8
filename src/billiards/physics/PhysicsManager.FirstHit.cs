#nullable enable
using System.Numerics;
using static Billiards.StateOfOneShootSimulate;

namespace Billiards;

/// <summary>The cue ball's first contact, which is steered so that the object ball leaves exactly along the aim line.</summary>
public sealed partial class PhysicsManager
{
    const float LeastHitSpeed = 0.02f;

    float m_fLenToAimHitCenter;

    public bool IsAfterFirstHit() => m_stateOfOneShoot == OSS_AFTER_FIRST_HIT;

    /// <summary>Records the first hit of a shot that was not aimed at a ball.</summary>
    public void CallBack_HitBall(BallListener ballSmallNum, BallListener ballBigNum)
    {
        if (m_iFirstHitIndexOfOneShoot == 0 && IsAfterFirstHit() && ballSmallNum.ID == 0)
            SetFirstHit(ballBigNum.ID);
    }

    public void SetFirstHitByNet(int iFirstHitIndex) => m_iFirstHitIndexOfOneShoot = iFirstHitIndex;

    /// <summary>Whether the first hit was legal, by the rules of snooker.</summary>
    public bool IsFirstHitLegal() => Game != null && SnookerBalls.IsOn(m_iFirstHitIndexOfOneShoot, Game.NextBallIndex);

    float DistanceToContact() => Vector3.Distance(CueBall.Position, m_aimHitInfo.ptAimHitCenter);

    bool IsAboutToHit() => m_fMoveTime > 0 && m_fLenToAimHitCenter <= UsualStep * CueBall.Speed;

    void StepTowardsContact()
    {
        // Rounding alone never moves the cue ball this far.
        const float Noise = 1e-5f;

        StepBalls(m_fMoveTime > 0 ? UsualStep : FirstStep);
        var distance = DistanceToContact();
        // The predicted contact does not happen: the prediction was for another aim, or a pocket has taken the cue ball.
        if (distance > m_fLenToAimHitCenter + Noise || !CueBall.IsOnTable)
            EndFirstHit();
        else if (distance < Noise)
            m_stateOfOneShoot = OSS_FIRST_HITING;
        m_fLenToAimHitCenter = distance;
    }

    void StepThroughContact()
    {
        World.Step(MIN_STEP_TIME);
        var distance = DistanceToContact();
        if (distance < m_fLenToAimHitCenter)
        {
            m_fLenToAimHitCenter = distance;
            UpdateBalls(MIN_STEP_TIME);
            return;
        }
        if (IsLogging)
            Log.Info($"try ajust test  set to OSS_AFTER_FIRST_HIT {distance} {m_fLenToAimHitCenter}");
        EndFirstHit();
        if (m_aimHitInfo.iAimHitType == AimHitInfo.Ball)
            CorrectFirstHit(m_allBallsListener[m_aimHitInfo.iBallID]);
        else
            RecordFirstCushionHit();
        // The time counts twice, so that the sample of the contact gets a time of its own in the message.
        UpdateBalls(2 * MIN_STEP_TIME);
    }

    void EndFirstHit()
    {
        m_stateOfOneShoot = OSS_AFTER_FIRST_HIT;
        foreach (var ball in m_allBallsListener)
            ball.SetCanCollided(true);
    }

    void RecordFirstCushionHit()
    {
        CueBall.OnHitBoard(CueBall.Speed, CueBall.Speed);
        Trace("try ajust test hit board");
    }

    void CorrectFirstHit(BallListener target)
    {
        var cue = CueBall.Body;
        var hit = target.Body;
        if (!CueBall.IsOnTable && hit.IsSleeping)
            return;
        SetFirstHit(target.ID);
        CueBall.IsWhiteBallHitOther = true;
        var velocity = (cue.Velocity + hit.Velocity).Length();
        var loudness = target.Speed + BallListener.GrazeLoudness * CueBall.Speed;
        CueBall.OnHitBall(target, velocity, loudness);
        target.OnHitBall(CueBall, velocity, loudness);

        var direction = Directions.Unit(m_aimHitInfo.v3HitBallDir);
        var speed = target.Speed;
        if (speed == 0)
        {
            // In such a thin hit, the balls can miss each other because of rounding. The object ball then gets its speed here.
            speed = Math.Max(0, Vector3.Dot(cue.Velocity, direction));
            cue.Velocity -= direction * speed;
        }
        hit.Velocity = direction * Math.Max(LeastHitSpeed, speed);
        hit.AngularVelocity = Vector3.Zero;
        target.FirstHitBallFirstHit = true;
        if (IsLogging)
            Log.Info($"ajust test : ball 0 ajust when hit ball {target.ID}, volecity = {CueBall.Speed} and {target.Speed}");
    }

    void SetFirstHit(int id)
    {
        m_iFirstHitIndexOfOneShoot = id;
        if (!IsTrial)
            Game?.CallBack_PhysicOneShootFirstHit(id);
    }
}
