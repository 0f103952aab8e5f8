using System.Collections.Concurrent;

namespace Engine;

/// <summary>Brings work of other threads and the rests of awaited calls to the start of a frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    static readonly ConcurrentQueue<(SendOrPostCallback Work, object State)> posted = new();
    static readonly MainThread context = new();

    /// <summary>Runs the action on the main thread at the start of the next frame.</summary>
    public static void Post(Action action) => posted.Enqueue((static a => ((Action)a)(), action));

    public override void Post(SendOrPostCallback work, object state) => posted.Enqueue((work, state));

    /// <summary>
    /// Until the result is disposed, what this thread awaits comes back through <see cref="Step"/>.
    /// Between frames the thread belongs to whoever steps them, and nothing of his may wait for the next one.
    /// </summary>
    internal static Frame Enter()
    {
        var outside = new Frame(Current);
        SetSynchronizationContext(context);
        return outside;
    }

    internal readonly ref struct Frame(SynchronizationContext outside)
    {
        public void Dispose() => SetSynchronizationContext(outside);
    }

    internal static void Step()
    {
        // What is posted meanwhile waits for the next frame, or a busy poster would hold this one.
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var next); left--)
        {
            try { next.Work(next.State); }
            catch (Exception e) { Log.Exception(e); }
        }
    }
}
