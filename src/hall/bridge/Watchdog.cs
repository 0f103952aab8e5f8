namespace Hall;

/// <summary>
/// Calls back when nothing was heard for some time. It counts its own ticks instead of reading a clock,
/// so a machine that slept does not look like a program that hangs.
/// </summary>
sealed class Watchdog : IDisposable
{
    readonly Timer timer;
    int silentSeconds;

    public Watchdog(int seconds, Action hung)
    {
        var second = TimeSpan.FromSeconds(1);
        timer = new Timer(_ => Tick(), null, second, second);

        void Tick()
        {
            if (Interlocked.Increment(ref silentSeconds) == seconds)
                hung();
        }
    }

    public void Reset() => Volatile.Write(ref silentSeconds, 0);

    public void Dispose() => timer.Dispose();
}
