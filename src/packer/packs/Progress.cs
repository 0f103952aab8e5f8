namespace Packer;

/// <summary>Says how far a long run is: on a terminal in one line that changes, elsewhere in a line now and then.</summary>
sealed class Progress : IDisposable
{
    static readonly bool isTerminal = !Console.IsErrorRedirected;
    static readonly TimeSpan delay = TimeSpan.FromSeconds(2), period = TimeSpan.FromSeconds(isTerminal ? 0.25 : 10);

    readonly ManualResetEventSlim ended = new();
    readonly Thread reporter;
    long done, total;

    public Progress()
    {
        // Not a timer: that would wait for a thread of the pool, which the work keeps busy.
        reporter = new Thread(Report) { IsBackground = true };
        reporter.Start();
    }

    /// <summary>Adds to the work that there is, in any one measure.</summary>
    public void Expect(long work) => Interlocked.Add(ref total, work);

    public void Advance(long work) => Interlocked.Add(ref done, work);

    public void Dispose()
    {
        ended.Set();
        reporter.Join();
        ended.Dispose();
    }

    void Report()
    {
        if (ended.Wait(delay))
            return;
        do
        {
            var line = $"Making pictures, figures, sounds and videos: {100 * done / Math.Max(1, total)} %";
            Console.Error.Write(isTerminal ? '\r' + line : line + '\n');
        }
        while (!ended.Wait(period));
        if (isTerminal)
            Console.Error.WriteLine();
    }
}
