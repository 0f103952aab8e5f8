namespace Engine;

/// <summary>
/// A component written by a game. Routines end when the object is hidden;
/// delayed and repeating calls go on while it is hidden, and end with the script.
/// </summary>
public abstract class Script : Component
{
    internal List<Routine> Routines;
    internal List<TimedCall> Calls;

    /// <summary>Starts a routine; it runs to its first wait before this returns.</summary>
    public Routine Run(IEnumerator<Wait> steps)
    {
        var routine = new Routine(this, steps);
        if (!Object.ActiveInTree)
        {
            Log.Error($"{Object.Path}: routine '{routine.Name}' cannot start while its object is hidden");
            routine.End();
            return routine;
        }
        (Routines ??= []).Add(routine);
        Engine.Routines.Start(routine);
        return routine;
    }

    public void Stop(Routine routine) => routine?.End();

    /// <summary>Stops every running routine that this method started.</summary>
    public void Stop([ContentName("operation")] string method)
    {
        foreach (var routine in Routines?.ToArray() ?? [])
            if (routine.Name == method)
                routine.End();
    }

    public void StopAll()
    {
        foreach (var routine in Routines?.ToArray() ?? [])
            routine.End();
    }

    /// <summary>Calls the method after so many game seconds; with 0 in this frame's timer phase, or the next one's.</summary>
    public void Later(float seconds, Action method) => TimedCalls.Add(this, method, method.Method.Name, seconds, 0);

    /// <summary>Calls the method after <paramref name="first"/> game seconds and then every <paramref name="period"/>.</summary>
    public void Every(float first, float period, Action method) => TimedCalls.Add(this, method, method.Method.Name, first, period);

    public void Later(float seconds, [ContentName("operation")] string method) =>
        TimedCalls.Add(this, Operations.Bind(this, method), method, seconds, 0);

    public void Every(float first, float period, [ContentName("operation")] string method) =>
        TimedCalls.Add(this, Operations.Bind(this, method), method, first, period);

    /// <summary>Drops all waiting calls of this method.</summary>
    public void Cancel(Action method) => Cancel(method.Method.Name);

    public void Cancel([ContentName("operation")] string method) => TimedCalls.Cancel(this, method);

    /// <summary>Drops all waiting calls.</summary>
    public void CancelAll() => TimedCalls.Cancel(this, null);

    public bool IsPending(Action method) => IsPending(method.Method.Name);

    public bool IsPending([ContentName("operation")] string method) => TimedCalls.IsPending(this, method);

    private protected override void OnObjectHidden() => StopAll();

    private protected override void OnEnded() => CancelAll();
}
