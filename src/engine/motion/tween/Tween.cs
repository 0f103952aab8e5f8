namespace Engine;

/// <summary>
/// Animates a value over time. It starts at once, in game time, with <see cref="Ease.OutQuad"/> by default,
/// reads its start value when its delay is over, goes on while its object is hidden and ends with the object.
/// <code>
/// Tween.Scale(button, 1.2f, 0.1f).With(Ease.OutBack).After(0.3f).OnEnd(Open);
/// </code>
/// </summary>
public abstract partial class Tween
{
    /// <summary>Sums of frame times fall short of a round time by rounding errors.</summary>
    internal const double Tolerance = 1e-5;

    static readonly Curve defaultCurve = Ease.OutQuad;

    Curve curve = defaultCurve;
    float delay;
    int rounds = 1;
    bool swings;
    Action onEach, onEnd;
    double start = Time.NowExact;
    int round;
    /// <summary>Changes when it is stopped or started again, which a call may do in the middle of a step.</summary>
    private protected int Generation;
    internal int RosterIndex = -1;

    protected Tween(SceneObject owner, float time)
    {
        Object = owner;
        Duration = Math.Max(0, time);
        TweenClock.Running.Add(this);
    }

    /// <summary>The object that it belongs to and ends with.</summary>
    public SceneObject Object { get; }

    public string Id { get; private set; }

    /// <summary>Seconds of one round.</summary>
    public float Duration { get; private protected set; }

    public bool IsRunning => RosterIndex >= 0;

    /// <summary>Seconds from the start to the end, delay and all rounds included.</summary>
    internal float Total => rounds < 0 ? float.PositiveInfinity : delay + Duration * rounds;

    /// <summary>Seconds before it begins.</summary>
    internal float Delay => delay;

    private protected bool Begun { get; private set; }

    /// <summary>Sets the easing.</summary>
    public Tween With(Curve shape)
    {
        curve = shape ?? defaultCurve;
        return this;
    }

    /// <summary>Delays the start by that many seconds.</summary>
    public Tween After(float seconds)
    {
        delay = Math.Max(0, seconds);
        return this;
    }

    /// <summary>Runs so many times, each from the beginning; without end when negative.</summary>
    public Tween Repeat(int times = -1)
    {
        rounds = times;
        swings = false;
        return this;
    }

    /// <summary>Ping-pong: runs forth and back, each way counting as one; without end when negative.</summary>
    public Tween Swing(int ways = -1)
    {
        rounds = ways;
        swings = true;
        return this;
    }

    /// <summary>Sets the duration from the distance to the goal and a speed in units a second.</summary>
    public Tween AtSpeed(float units)
    {
        Duration = units > 0 && Object != null ? Distance / units : 0;
        return this;
    }

    /// <summary>Names the tween, so that it can be stopped by that name.</summary>
    public Tween Named(string id)
    {
        Id = id;
        return this;
    }

    /// <summary>Called after each new value.</summary>
    public Tween OnEach(Action call)
    {
        onEach += call;
        return this;
    }

    /// <summary>Called when it has run to its end; not when it is stopped.</summary>
    public Tween OnEnd(Action call)
    {
        onEnd += call;
        return this;
    }

    /// <summary>Calls an operation of a script by name at the end, with the argument if it takes one.</summary>
    public Tween OnEnd(Component script, [ContentName("operation")] string operation, object argument = null) => OnEnd(() =>
    {
        if (script != null && !Operations.Call(script, operation, argument))
            Log.Error($"{script.GetType().Name} has no operation '{operation}'");
    });

    /// <summary>Stops the tween at its current value.</summary>
    public void Stop()
    {
        if (!IsRunning)
            return;
        TweenClock.Running.Remove(this);
        Abort();
    }

    /// <summary>Restores the start value and runs the tween again, delay included.</summary>
    public void Restart()
    {
        if (Object == null)
            return;
        Generation++;
        Rewind();
        start = Time.NowExact;
        TweenClock.Running.Add(this);
    }

    /// <summary>Stops all tweens of this object, those in sequences included.</summary>
    public static void Stop(SceneObject o) => TweenClock.StopAll(tween => tween.StopFor(o));

    /// <summary>Stops all tweens of this name.</summary>
    public static void Stop(string id) => TweenClock.StopAll(tween =>
    {
        if (tween.Id == id)
            tween.Stop();
    });

    /// <summary>The distance from where it is now to its goal.</summary>
    private protected virtual float Distance => 0;

    /// <summary>Called once, when the delay is over: reads the start value.</summary>
    private protected abstract void Begin();

    /// <summary>Applies the value at an eased progress: 0 is the start, 1 the goal.</summary>
    private protected abstract void Show(float part);

    /// <summary>Applies the value at a time within the current round.</summary>
    private protected virtual void ShowAt(float seconds) => Show(curve.At(Duration > 0 ? seconds / Duration : 1));

    /// <summary>Shows the start value.</summary>
    private protected virtual void ToStart() => ShowAt(0);

    /// <summary>Called when the tween is stopped before its end.</summary>
    private protected virtual void Stopped() { }

    internal virtual void StopFor(SceneObject o)
    {
        if (ReferenceEquals(Object, o))
            Stop();
    }

    /// <summary>Goes back to the start value that it read the first time.</summary>
    internal void Rewind()
    {
        round = 0;
        if (Begun && Object != null)
            Log.Guard(ToStart);
    }

    /// <summary>Takes it off the clock: a sequence drives it from now on.</summary>
    internal void DetachFromClock() => TweenClock.Running.Remove(this);

    /// <summary>Stops a tween that is not on the clock.</summary>
    internal void Abort()
    {
        Generation++;
        if (Begun && Object != null)
            Log.Guard(Stopped);
    }

    internal void Step(double now)
    {
        if (Object == null)
        {
            TweenClock.Running.Remove(this);
            return;
        }
        if (MoveTo((float)(now - start + Tolerance)))
        {
            TweenClock.Running.Remove(this);
            Finish();
        }
    }

    /// <summary>Goes to so many seconds after its start; true at the end.</summary>
    internal bool MoveTo(float seconds)
    {
        var at = seconds - delay;
        if (at < 0)
            return false;
        if (!Begun)
        {
            Begun = true;
            Begin();
        }
        // An endless tween of duration 0 is shown at its end.
        var full = Duration > 0 ? (int)Math.Min(at / Duration, int.MaxValue) : Math.Max(0, rounds);
        var over = rounds >= 0 && full >= rounds;
        if (over)
            full = Math.Max(0, rounds - 1);
        round = Math.Min(round, full);
        var generation = Generation;
        while (round < full)
        {
            ShowAt(IsReversed(round) ? 0 : Duration);
            if (Generation != generation)
                return false;
            round++;
            if (!swings)
                ToStart();
        }
        var within = over || Duration == 0 ? Duration : at - full * Duration;
        ShowAt(IsReversed(full) ? Duration - within : within);
        if (Generation != generation)
            return false;
        if (onEach != null)
            Log.Guard(onEach);
        return over && Generation == generation;
    }

    bool IsReversed(int way) => swings && way % 2 == 1;

    internal void Finish()
    {
        if (onEnd != null)
            Log.Guard(onEnd);
    }
}
