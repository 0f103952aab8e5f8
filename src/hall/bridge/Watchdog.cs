namespace Hall;

/// <summary>
/// Calls back when nothing was heard for some time. It counts its own ticks instead of reading a clock,
/// so a machine that slept does not look like a program that hangs.
/// </summary>
sealed class Watchdog : IDisposable
{
    // Ticks that a busy machine could not run are merged into one; an ordinary timer would run them all at once.
    readonly PeriodicTimer timer = new(TimeSpan.FromSeconds(1));
    int silentSeconds;

    public Watchdog(int seconds, Action hung) => _ = Watch(seconds, hung);

    public void Reset() => Volatile.Write(ref silentSeconds, 0);

    public void Dispose() => timer.Dispose();

    async Task Watch(int seconds, Action hung)
    {
        while (await timer.WaitForNextTickAsync().ConfigureAwait(false))
            if (Interlocked.Increment(ref silentSeconds) == seconds)
                hung();
    }
}
