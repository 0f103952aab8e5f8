#nullable enable
using System.Diagnostics;
using System.Numerics;
using static Billiards.StateOfOneShootSimulate;

namespace Billiards;

/// <summary>Computing a shot, from the cue's hit until all balls rest.</summary>
public sealed partial class PhysicsManager
{
    /// <summary>Times in a message end at 32.768 s.</summary>
    public const float LongestShot = 30;

    const float FirstStep = 1e-6f, UsualStep = 10 * MIN_STEP_TIME, LeastStopVelocity = 0.0001f;
    const int PassesPerBudgetCheck = 10;

    static readonly TimeSpan frameBudget = TimeSpan.FromSeconds(0.018);

    /// <summary>The length of the shot so far, or of a received one.</summary>
    public float m_fMoveTime;

    public Impulse m_impulse;
    public int m_iFirstHitIndexOfOneShoot;

    /// <summary>The sender notes its message's size here, for the statistics.</summary>
    public long m_lOneSimulateSendMsgLength;

    StateOfOneShootSimulate m_stateOfOneShoot;
    ShotStatistics statistics = new();
    long m_lBeginOneSimulateTick, m_lOneSimulateRealUseTick;
    bool isTestStepAllowed;

    /// <summary>A shot is being computed.</summary>
    [Runtime] public bool InMove { get; set; }

    /// <summary>The outcome of the last shot computed here.</summary>
    public ShotOutcome Outcome
    {
        get
        {
            uint pocketed = 0, hitBoard = 0;
            foreach (var ball in m_allBallsListener)
            {
                if (ball.LastHitPocketId != BallListener.NoPocket)
                    continue;
                pocketed |= ball.HitPocketId != BallListener.NoPocket ? 1u << ball.ID : 0;
                hitBoard |= ball.IsHitBoardAfterWhiteBallFirstHit ? 1u << ball.ID : 0;
            }
            return new ShotOutcome(m_iFirstHitIndexOfOneShoot, pocketed, hitBoard);
        }
    }

    /// <summary>True while a shot is only tried: then no paths are recorded and the game is not notified.</summary>
    internal bool IsTrial { get; private set; }

    internal float StopSpeed => Math.Max(m_fBallStopVelocity, LeastStopVelocity);

    public void SetImpulse(Impulse impulse) => m_impulse = impulse;

    /// <summary>The cue's impulse on the cue ball. The parameters are those of a <see cref="Stroke"/>.</summary>
    public Impulse CueHit(Vector3 direction, float spin, float spinAngle, float power)
    {
        var aside = Quaternion.CreateFromAxisAngle(-Vector3.UnitY, MathF.Asin(Math.Clamp(spin, -1, 1)));
        var around = Quaternion.CreateFromAxisAngle(direction, spinAngle * Angles.Degree);
        var point = CueBall.Position + Vector3.Transform(-direction * BallRadius, around * aside);
        return new Impulse(point, direction * Math.Clamp(MathF.Pow(2, power) - 1, 0, 1) * m_fBallMaxVelocity * m_fBallMass);
    }

    /// <summary>Starts a shot with <see cref="m_impulse"/> and the predicted contact. The following frames compute it.</summary>
    public void StartShot(BallListener ball)
    {
        m_bSimulateToSlow = false;
        m_bMovingByNetMsg = false;
        isTestStepAllowed = false;
        m_fMoveTime = 0;
        m_iFirstHitIndexOfOneShoot = 0;
        InMove = true;
        m_lBeginOneSimulateTick = Stopwatch.GetTimestamp();
        m_lOneSimulateRealUseTick = 0;
        m_lOneSimulateSendMsgLength = 0;
        var isPredicted = m_aimHitInfo.iAimHitType > AimHitInfo.Nothing;
        m_stateOfOneShoot = isPredicted ? OSS_BEFOR_FIRST_HIT : OSS_AFTER_FIRST_HIT;
        m_fLenToAimHitCenter = isPredicted ? DistanceToContact() : 0;
        m_drawLineTest.Clear();
        SetPocketsOpen(true);
        World.Step(MIN_STEP_TIME);
        foreach (var each in m_allBallsListener)
        {
            each.SimulateOnBegin();
            // The aim line has found the way free, so until the contact only its two balls can meet.
            var isAimedAt = m_aimHitInfo.iAimHitType == AimHitInfo.Ball && each.ID == m_aimHitInfo.iBallID;
            each.SetCanCollided(!isPredicted || each.ID == 0 || isAimedAt);
        }
        ball.Body.AddImpulse(m_impulse.impulse, m_impulse.point);
    }

    /// <summary>Aims and strikes.</summary>
    public void StartShot(Stroke stroke)
    {
        var direction = stroke.Direction.AtHeight(0);
        m_aimHitInfo = PredictAim(direction);
        m_impulse = CueHit(direction, stroke.Spin, stroke.SpinAngle, stroke.Power);
        StartShot(CueBall);
    }

    /// <summary>Computes a whole shot at once.</summary>
    public ShotOutcome Play(Stroke stroke)
    {
        StartShot(stroke);
        while (InMove)
            StepShot();
        return Outcome;
    }

    /// <summary>Plays from those places without paths or callbacks, and leaves the balls where they come to rest.</summary>
    public ShotOutcome Try(ReadOnlySpan<Vector2?> places, Stroke stroke)
    {
        Arrange(places);
        IsTrial = true;
        var outcome = Play(stroke);
        IsTrial = false;
        SetPocketsOpen(false);
        return outcome;
    }

    /// <summary>Computes one step of the shot. False when this has only changed the phase.</summary>
    public bool StepShot()
    {
        if (m_stateOfOneShoot == OSS_BEFOR_FIRST_HIT && IsAboutToHit())
        {
            m_stateOfOneShoot = OSS_FIRST_HITING;
            Trace("try ajust test  set to OSS_FIRST_HITING");
            return false;
        }
        if (m_stateOfOneShoot == OSS_BEFOR_FIRST_HIT)
            StepTowardsContact();
        else if (m_stateOfOneShoot == OSS_FIRST_HITING)
            StepThroughContact();
        else
            StepBalls(UsualStep);
        if (m_fMoveTime >= LongestShot || CheckIsSleeping(false))
            FinishShot();
        return true;
    }

    /// <summary>Whether every ball in play is at rest. A ball that drops into a pocket is in play until it lies at the bottom.</summary>
    public bool CheckIsSleeping(bool forceSleep)
    {
        foreach (var ball in m_allBallsListener)
        {
            if (ball.Body.IsKinematic || (ball.IsOnTable && ball.IsStill))
                continue;
            if (Geometry.SphereInCube(ball.Position, ball.Radius, m_tfmPermittedSpace))
                return false;
        }
        return true;
    }

    public void StopMove()
    {
        InMove = false;
        foreach (var ball in m_allBallsListener)
            ball.Body.Sleep();
        if (IsTrial)
            return;
        var elapsed = Stopwatch.GetElapsedTime(m_lBeginOneSimulateTick).Ticks;
        Game?.CallBack_PhysicAllBallStop(m_iFirstHitIndexOfOneShoot, elapsed, m_lOneSimulateRealUseTick);
        statistics.Add(m_fMoveTime, elapsed, m_lOneSimulateRealUseTick, m_lOneSimulateSendMsgLength);
        TestPanel?.ShowShootInfo(statistics.ToString());
        foreach (var ball in m_allBallsListener)
            ball.DrawTraceLine();
    }

    public void OnClick_OneStep() => isTestStepAllowed = m_stateOfOneShoot != OSS_BEFOR_FIRST_HIT;

    /// <summary>Computes steps until the shot is ahead of the replay and this frame's time for it is used up.</summary>
    void ComputeFrame()
    {
        var shownByFrameEnd = m_bIsSyncToRender ? m_fSyncTime + Time.Delta : 0;
        var began = Stopwatch.GetTimestamp();
        var usedBefore = m_lOneSimulateRealUseTick;
        for (var pass = 1; InMove && TakeTestStep(); pass++)
        {
            // The short steps around a contact start in the next frame, unless the replay needs them now.
            if (!StepShot() && m_fMoveTime >= shownByFrameEnd)
                break;
            if (pass % PassesPerBudgetCheck != 0)
                continue;
            // Updated in every pass, since the last step of a shot reports this time to the game.
            var spent = Stopwatch.GetElapsedTime(began);
            m_lOneSimulateRealUseTick = usedBefore + spent.Ticks;
            if (m_fMoveTime >= shownByFrameEnd && spent >= frameBudget)
                break;
        }
    }

    bool TakeTestStep()
    {
        var mayStep = !m_bTestMode || m_stateOfOneShoot == OSS_BEFOR_FIRST_HIT || isTestStepAllowed;
        isTestStepAllowed = false;
        return mayStep;
    }

    void StepBalls(float seconds)
    {
        World.Step(seconds);
        UpdateBalls(seconds);
    }

    void UpdateBalls(float seconds)
    {
        m_fMoveTime += seconds;
        foreach (var ball in m_allBallsListener)
            ball.SimulateFixedUpdate(m_fMoveTime);
    }

    void FinishShot()
    {
        foreach (var ball in m_allBallsListener)
            ball.SimulateOnEnd(m_fMoveTime);
        World.Step(FirstStep);
        StopMove();
    }

    void Trace(string text)
    {
        if (IsLogging)
            Log.Info(text);
    }
}
