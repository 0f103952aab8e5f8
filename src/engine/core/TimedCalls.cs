/*
 * Runs the delayed and repeating calls of scripts. Add enters a call both in the shared waiting
 * list and in its owner's Calls; Cancel and IsPending look only at the owner's list. Step sweeps
 * cancelled calls out of the waiting list, collects the due ones in a second list and runs them by
 * time, so a method may add or cancel calls meanwhile.
 */
namespace Engine;

sealed class TimedCall
{
    public Script Owner;
    public Action Method;
    public string Name;
    public double Due;
    /// <summary>
    /// Zero or less means that the call runs once.
    /// </summary>
    public float Period;
    /// <summary>
    /// Breaks ties between equal due times, because List.Sort does not keep the order of equal
    /// items.
    /// </summary>
    public long Order;
    public bool IsCancelled;
    /// <summary>The first frame in which it may run. A call made in or after a timer phase waits for the next frame.</summary>
    public int NotBefore;
}

/// <summary>Delayed and repeating calls of all scripts, on game time.</summary>
static class TimedCalls
{
    /// <summary>A call meant for every frame keeps its pace when a frame is longer; any other runs once a frame at most.</summary>
    const float EveryFrame = 1 / 60f + 0.0005f;
    const double Tolerance = 1e-5;

    static readonly List<TimedCall> waiting = [];
    static readonly List<TimedCall> due = [];
    static readonly Comparison<TimedCall> byTime = (a, b) => a.Due != b.Due ? a.Due.CompareTo(b.Due) : a.Order.CompareTo(b.Order);
    static long order;
    static int lastSteppedFrame = -1;

    public static void Add(Script owner, Action method, string name, float first, float period)
    {
        if (method == null || owner == null)
            return;
        var call = new TimedCall
        {
            Owner = owner,
            Method = method,
            Name = name,
            Due = Time.NowExact + Math.Max(0, first),
            Period = period,
            Order = order++,
            NotBefore = lastSteppedFrame == Time.Frame ? Time.Frame + 1 : Time.Frame,
        };
        waiting.Add(call);
        (owner.Calls ??= []).Add(call);
    }

    public static void Cancel(Script owner, string name)
    {
        if (owner.Calls is not { } calls)
            return;
        // Runs backwards so that RemoveAt shifts only entries already checked. A null name matches
        // every call.
        for (var i = calls.Count - 1; i >= 0; i--)
        {
            if (name != null && calls[i].Name != name)
                continue;
            // The shared lists may still hold the call; the flag makes RunDue skip it and the next
            // Step drop it.
            calls[i].IsCancelled = true;
            calls.RemoveAt(i);
        }
    }

    public static bool IsPending(Script owner, string name)
    {
        if (owner.Calls is not { } calls)
            return false;
        foreach (var call in calls)
            if (call.Name == name)
                return true;
        return false;
    }

    public static void Step()
    {
        lastSteppedFrame = Time.Frame;
        var now = Time.NowExact + Tolerance;
        var kept = 0;
        for (var i = 0; i < waiting.Count; i++)
        {
            var call = waiting[i];
            if (call.IsCancelled)
                continue;
            // Closes gaps in place and keeps the order: with the second of three calls cancelled,
            // the third moves to slot 1 and one slot is cut off the end.
            waiting[kept++] = call;
            if (call.Due <= now && call.NotBefore <= Time.Frame)
                due.Add(call);
        }
        waiting.RemoveRange(kept, waiting.Count - kept);
        if (due.Count == 0)
            return;
        if (due.Count > 1)
            due.Sort(byTime);
        foreach (var call in due)
            RunDue(call, now);
        due.Clear();
    }

    static void RunDue(TimedCall call, double now)
    {
        if (call.IsCancelled)
            return;
        if (call.Period <= 0)
        {
            // Taken off before the method runs, so IsPending is already false inside it and the
            // method can add itself again.
            call.IsCancelled = true;
            call.Owner.Calls.Remove(call);
            Log.Guard(call.Method);
            return;
        }
        do
        {
            // With a period of 0.01, due at 1.00 and now at 1.035, the method runs four times and
            // is next due at 1.04. A period of 0.5 runs once.
            call.Due += call.Period;
            Log.Guard(call.Method);
        }
        while (call.Period <= EveryFrame && call.Due <= now && !call.IsCancelled);
        // Drops missed runs: due at 1.0 with period 0.5 and the clock at 2.0, the next time is
        // 2.0, not 1.5.
        call.Due = Math.Max(call.Due, Time.NowExact);
    }
}
