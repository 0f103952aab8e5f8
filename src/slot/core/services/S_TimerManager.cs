namespace Slot_Base;

/// <summary>Steps its timers every frame, the newest first, and drops those that are complete.</summary>
public class S_TimerManager : Script
{
    readonly List<S_Timer> _timers = [];

    public void AddTimer(S_Timer timer) => _timers.Add(timer);

    /// <summary>Removes the newest timer of that name.</summary>
    public void RemoveTimer(string name) => _timers.Remove(_timers.FindLast(timer => timer.Name == name));

    protected override void OnFrame()
    {
        // Counts down, because a callback may remove timers.
        for (var i = _timers.Count - 1; i >= 0; i = Math.Min(i, _timers.Count) - 1)
        {
            var timer = _timers[i];
            timer.Step(Time.Delta);
            if (timer.IsComplete)
                _timers.Remove(timer);
        }
    }
}
