namespace Engine;

/// <summary>
/// The log as a walk sees it. Every error and exception is a fault of the walk, unless it has a text that was allowed
/// before.
/// </summary>
public sealed class WalkLog : IDisposable
{
    /// <summary>A soak logs for hours of game time; its early lines are dropped.</summary>
    const int MostLines = 20_000;

    readonly Lock gate = new();
    readonly Queue<string> written = [];
    readonly List<string> allowed = [];
    string fault;

    public WalkLog() => Log.Written += Note;

    /// <summary>The first error that the walk did not allow, or null.</summary>
    public string Fault
    {
        get
        {
            lock (gate)
                return fault;
        }
    }

    public void Allow(string text)
    {
        lock (gate)
            allowed.Add(text);
    }

    public bool Has(string text)
    {
        lock (gate)
            return written.Any(line => line.Contains(text));
    }

    /// <summary>Adds an error that another process of the walk has logged.</summary>
    public void AddFault(string text)
    {
        lock (gate)
            if (!allowed.Exists(text.Contains))
                fault ??= text;
    }

    public void Dispose() => Log.Written -= Note;

    void Note(string text, string stack, LogKind kind)
    {
        lock (gate)
        {
            written.Enqueue(text);
            if (written.Count > MostLines)
                written.Dequeue();
        }
        if (kind is LogKind.Error or LogKind.Exception)
            AddFault($"{text}\n{stack}".TrimEnd());
    }
}
