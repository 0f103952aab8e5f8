namespace Engine;

/// <summary>
/// A movement of some value over time. It starts at once, in game time, by <see cref="Ease.OutQuad"/> unless told,
/// reads its first value when its delay is over, goes on while its object is hidden and ends with the object.
/// <code>
/// Tween.Scale(button, 1.2f, 0.1f).With(Ease.OutBack).After(0.3f).OnEnd(Open);
/// </code>
/// </summary>
public abstract partial class Tween
{
    static readonly Curve usual = Ease.OutQuad;

    Curve curve = usual;
    float delay;
    int rounds = 1;
    bool swings;
    Action each, end;
    double start = Time.NowExact;
    int round;
    /// <summary>Changes when it is stopped or started again, which a call may do in the middle of a step.</summary>
    private protected int Run;
    internal int Place = -1;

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

    public bool IsRunning => Place >= 0;

    /// <summary>Seconds from the start to the end, delay and all rounds included.</summary>
    internal float Total => rounds < 0 ? float.PositiveInfinity : delay + Duration * rounds;

    /// <summary>Seconds before it begins.</summary>
    internal float Delay => delay;

    private protected bool Begun { get; private set; }

    /// <summary>How it goes from start to end.</summary>
    public Tween With(Curve shape)
    {
        curve = shape ?? usual;
        return this;
    }

    /// <summary>Waits before it begins.</summary>
    public Tween After(float seconds)
    {
        delay = Math.Max(0, seconds);
        return this;
    }

    /// <summary>Runs so many times, each from the beginning; without end when negative.</summary>
    public Tween Repeat(int times = -1)
    {
        (rounds, swings) = (times, false);
        return this;
    }

    /// <summary>Runs there, back, there and so on, each way counting as one; without end when negative.</summary>
    public Tween Swing(int ways = -1)
    {
        (rounds, swings) = (ways, true);
        return this;
    }

    /// <summary>Takes the time that the way needs from here at so many units a second.</summary>
    public Tween AtSpeed(float units)
    {
        Duration = units > 0 && Object != null ? Way / units : 0;
        return this;
    }

    /// <summary>A name by which it can be ended.</summary>
    public Tween Named(string id)
    {
        Id = id;
        return this;
    }

    /// <summary>Called after each new value.</summary>
    public Tween OnEach(Action call)
    {
        each += call;
        return this;
    }

    /// <summary>Called when it has run to its end; not when it is stopped.</summary>
    public Tween OnEnd(Action call)
    {
        end += call;
        return this;
    }

    /// <summary>Calls an operation of a script by name at the end, with the argument if it takes one.</summary>
    public Tween OnEnd(Component script, [ContentName("operation")] string operation, object argument = null) => OnEnd(() =>
    {
        if (script != null && !Operations.Call(script, operation, argument))
            Log.Error($"{script.GetType().Name} has no operation '{operation}'");
    });

    /// <summary>Ends it where it stands.</summary>
    public void Stop()
    {
        if (!IsRunning)
            return;
        TweenClock.Running.Remove(this);
        Drop();
    }

    /// <summary>Puts everything back to where it began and runs again, delay included.</summary>
    public void Restart()
    {
        if (Object == null)
            return;
        Run++;
        Rewind();
        start = Time.NowExact;
        TweenClock.Running.Add(this);
    }

    /// <summary>Ends all movements of this object, those in sequences included.</summary>
    public static void Stop(SceneObject o) => TweenClock.StopAll(tween => tween.StopFor(o));

    /// <summary>Ends all movements of this name.</summary>
    public static void Stop(string id) => TweenClock.StopAll(tween =>
    {
        if (tween.Id == id)
            tween.Stop();
    });

    /// <summary>The distance from where it is now to its goal.</summary>
    private protected virtual float Way => 0;

    /// <summary>Its delay is over for the first time: reads where it starts.</summary>
    private protected abstract void Begin();

    /// <summary>Shows it at a part of its way, as the curve has it.</summary>
    private protected abstract void Show(float part);

    /// <summary>Shows it at a time of the present round.</summary>
    private protected virtual void ShowAt(float seconds) => Show(curve.At(Duration > 0 ? seconds / Duration : 1));

    /// <summary>Back to where it began.</summary>
    private protected virtual void ToStart() => ShowAt(0);

    /// <summary>Was ended on its way.</summary>
    private protected virtual void Stopped() { }

    internal virtual void StopFor(SceneObject o)
    {
        if (ReferenceEquals(Object, o))
            Stop();
    }

    /// <summary>Back to its beginning; what it read there counts on.</summary>
    internal void Rewind()
    {
        round = 0;
        if (Begun && Object != null)
            Log.Guard(ToStart);
    }

    /// <summary>A sequence moves it from now on.</summary>
    internal void HandOver() => TweenClock.Running.Remove(this);

    /// <summary>Ends a movement that a sequence has.</summary>
    internal void Drop()
    {
        Run++;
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
        // The sums of a hundred frames end a hair's breadth before the full second.
        if (MoveTo((float)(now - start + 1e-5)))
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
        // An endless movement that takes no time is shown at its end.
        var full = Duration > 0 ? (int)Math.Min(at / Duration, int.MaxValue) : rounds < 0 ? 0 : rounds;
        var over = rounds >= 0 && full >= rounds;
        if (over)
            full = Math.Max(0, rounds - 1);
        round = Math.Min(round, full);
        var mine = Run;
        while (round < full)
        {
            ShowAt(Turned(round) ? 0 : Duration);
            if (Run != mine)
                return false;
            round++;
            if (!swings)
                ToStart();
        }
        var within = over || Duration == 0 ? Duration : at - full * Duration;
        ShowAt(Turned(full) ? Duration - within : within);
        if (Run != mine)
            return false;
        if (each != null)
            Log.Guard(each);
        return over && Run == mine;
    }

    bool Turned(int way) => swings && way % 2 == 1;

    internal void Finish()
    {
        if (end != null)
            Log.Guard(end);
    }
}
