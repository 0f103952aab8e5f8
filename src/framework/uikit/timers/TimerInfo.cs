/// <summary>One timer of an object.</summary>
sealed class TimerInfo
{
    public enum State
    {
        /// <summary>Set in this frame, runs from the next.</summary>
        INIT,
        USING,
        /// <summary>Goes at the end of the frame.</summary>
        KILLED,
    }

    const double Step = 0.0001;

    // In steps. Absorbs float rounding, so that 0.05 s is exactly 500 steps.
    const double Tolerance = 1e-3;

    public int m_iTimerID;

    /// <summary>Calls that are left; 0 or less is without end.</summary>
    public int m_iLoopCount;
    public State m_eState;
    double interval;
    long start, calls;
    int setInFrame;

    /// <summary>The step of the next call; never while it doesn't run.</summary>
    public long Due { get; private set; }

    /// <summary>The rest below one step is dropped.</summary>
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
