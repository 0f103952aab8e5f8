namespace Packer;

/// <summary>Says how far a long run is: on a terminal in one line that changes, elsewhere in a line now and then.</summary>
sealed class Progress : IDisposable
{
    static readonly bool isTerminal = !Console.IsErrorRedirected;
    static readonly TimeSpan silence = TimeSpan.FromSeconds(2), period = TimeSpan.FromSeconds(isTerminal ? 0.25 : 10);

    readonly Timer timer;
    int done, known;
    bool hasSpoken;

    public Progress() => timer = new Timer(_ => Say(), null, silence, period);

    /// <summary><see cref="Problems.Collect"/>, with each item counted.</summary>
    public TResult[] Collect<T, TResult>(IReadOnlyList<T> items, Func<T, TResult> work)
    {
        Interlocked.Add(ref known, items.Count);
        return Problems.Collect(items, item =>
        {
            try { return work(item); }
            finally { Interlocked.Increment(ref done); }
        });
    }

    public void Dispose()
    {
        timer.Dispose();
        if (isTerminal && hasSpoken)
            Console.Error.WriteLine();
    }

    void Say()
    {
        hasSpoken = true;
        var line = $"Drawing pictures and rendering sounds: {done} of {known} bundles";
        Console.Error.Write(isTerminal ? '\r' + line : line + '\n');
    }
}
