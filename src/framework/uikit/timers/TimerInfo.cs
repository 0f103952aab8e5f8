/// <summary>One timer of an object.</summary>
sealed class TimerInfo
{
    public enum State
    {
        /// <summary>The timer was set in this frame and runs from the next one on.</summary>
        INIT,
        USING,
        /// <summary>The timer will be removed at the end of the frame.</summary>
        KILLED,
    }

    const double Step = 0.0001;

    // In steps. It absorbs rounding errors, so that 0.05 s is exactly 500 steps.
    const double Tolerance = 1e-3;

    public int m_iTimerID;

    /// <summary>The number of calls that are left; 0 or less means without end.</summary>
    public int m_iLoopCount;
    public State m_eState;
    double interval;
    long start, calls;
    int setInFrame;

    /// <summary>The step at which the next call is due; the largest number while the timer doesn't run.</summary>
    public long Due { get; private set; }

    /// <summary>Converts seconds to whole steps, rounded down.</summary>
    public static long WholeSteps(float seconds) => (long)(seconds / Step + Tolerance);

    public void Init(int iTimerID, float fTimeItv, int iLoopCount)
    {
        m_iTimerID = iTimerID;
        m_iLoopCount = iLoopCount;
        interval = fTimeItv / Step;
        setInFrame = Time.Frame;
        SetState(State.INIT);
    }

    public void BeginUse(long step)
    {
        if (m_eState != State.INIT || setInFrame == Time.Frame)
            return;
        start = step;
        calls = 0;
        SetState(State.USING);
    }

    public void Kill() => SetState(State.KILLED);

    public void CountDown()
    {
        calls++;
        SetState(m_iLoopCount > 0 && --m_iLoopCount == 0 ? State.KILLED : State.USING);
    }

    void SetState(State state)
    {
        m_eState = state;
        Due = state == State.USING ? start + (long)Math.Ceiling((calls + 1) * interval - Tolerance) : long.MaxValue;
    }
}
