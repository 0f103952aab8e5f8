namespace Engine;

/// <summary>Moves all running tweens, in the order in which they started.</summary>
static class TweenClock
{
    public static readonly Roster<Tween> Running = new(t => t.RosterIndex, (t, at) => t.RosterIndex = at);

    public static void Step()
    {
        Running.Tidy();
        var now = Time.NowExact;
        var count = Running.Count;
        for (var i = 0; i < count; i++)
        {
            if (Running[i] is not { } tween)
                continue;
            try
            {
                tween.Step(now);
            }
            catch (Exception e)
            {
                // Removed, because it would fail again in every frame.
                Running.Remove(tween);
                Log.Exception(e);
            }
        }
    }

    public static void StopAll(Action<Tween> stop)
    {
        for (var i = 0; i < Running.Count; i++)
            if (Running[i] is { } tween)
                stop(tween);
    }
}
