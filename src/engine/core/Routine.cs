namespace Engine;

/// <summary>A coroutine: an iterator method that pauses at each <see cref="Wait"/> that it yields.</summary>
public sealed class Routine
{
    readonly Script owner;
    readonly IEnumerator<Wait> steps;
    Wait wait;
    int pausedInFrame;

    internal Routine(Script owner, IEnumerator<Wait> steps)
    {
        this.owner = owner;
        this.steps = steps;
        Name = MethodOf(steps.GetType().Name);
    }

    public string Name { get; }
    public bool IsRunning { get; private set; } = true;
    internal int RosterIndex = -1;

    public void End()
    {
        if (!IsRunning)
            return;
        IsRunning = false;
        Routines.Running.Remove(this);
        owner.Routines?.Remove(this);
    }

    /// <summary>Runs on to the next wait when the last one is over.</summary>
    internal void Step()
    {
        try
        {
            if (wait != null && (pausedInFrame == Time.Frame || !wait.IsOver))
                return;
            if (!steps.MoveNext())
            {
                End();
                return;
            }
            wait = steps.Current ?? Wait.Frame;
            pausedInFrame = Time.Frame;
        }
        catch (Exception e)
        {
            Log.Exception(e);
            End();
        }
    }

    // The compiler names an iterator's class "<Method>d__7".
    static string MethodOf(string iterator)
    {
        var end = iterator.IndexOf('>');
        return iterator.StartsWith('<') && end > 1 ? iterator[1..end] : iterator;
    }
}

static class Routines
{
    public static readonly Roster<Routine> Running = new(r => r.RosterIndex, (r, at) => r.RosterIndex = at);

    public static void Start(Routine routine)
    {
        routine.Step();
        if (routine.IsRunning)
            Running.Add(routine);
    }

    public static void Step()
    {
        Running.Tidy();
        var count = Running.Count;
        for (var i = 0; i < count; i++)
            Running[i]?.Step();
    }
}
