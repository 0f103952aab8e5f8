using System.Collections.Concurrent;
using System.Diagnostics;

namespace Packer;

/// <summary>Says how far a long run is: on a terminal in one line that changes, elsewhere in a line now and then.</summary>
sealed class Progress : IDisposable
{
    static readonly bool isTerminal = !Console.IsErrorRedirected;
    static readonly TimeSpan delay = TimeSpan.FromSeconds(2), period = TimeSpan.FromSeconds(isTerminal ? 0.25 : 10);

    readonly ManualResetEventSlim ended = new();
    readonly Thread reporter;

    /// <summary>The running jobs: the time that each has taken so far, and its estimated effort.</summary>
    readonly ConcurrentDictionary<Stopwatch, long> running = new();
    long done, total;

    public Progress()
    {
        // A thread instead of a timer, because a timer needs the thread pool, which is busy with the work.
        reporter = new Thread(Report) { IsBackground = true };
        reporter.Start();
    }

    /// <summary>Adds to the work ahead. Efforts are estimated milliseconds.</summary>
    public void Expect(long effort) => Interlocked.Add(ref total, effort);

    public T Run<T>(long effort, Func<T> job)
    {
        var watch = Stopwatch.StartNew();
        running[watch] = effort;
        try { return job(); }
        finally
        {
            running.TryRemove(watch, out _);
            Interlocked.Add(ref done, effort);
        }
    }

    public void Dispose()
    {
        ended.Set();
        reporter.Join();
        ended.Dispose();
    }

    /// <summary>The progress. A running job counts by its time, up to three quarters of its estimated effort.</summary>
    long Percent() => 100 * (done + running.Sum(job => Math.Min(job.Key.ElapsedMilliseconds, job.Value * 3 / 4))) / Math.Max(1, total);

    void Report()
    {
        if (ended.Wait(delay))
            return;
        long percent = 0;
        do
        {
            percent = Math.Max(percent, Percent());
            var line = $"Making pictures, figures, sounds and videos: {percent} %";
            Console.Error.Write(isTerminal ? '\r' + line : line + '\n');
        }
        while (!ended.Wait(period));
        if (isTerminal)
            Console.Error.WriteLine();
    }
}
