using System.Collections.Concurrent;

namespace Engine;

/// <summary>Runs work posted by other threads, and the continuations of awaited calls, at the start of a frame.</summary>
public sealed class MainThread : SynchronizationContext
{
    static readonly ConcurrentQueue<(SendOrPostCallback Work, object State)> posted = new();
    static readonly MainThread context = new();

    /// <summary>Runs the action on the main thread at the start of the next frame.</summary>
    public static void Post(Action action) => posted.Enqueue((static a => ((Action)a)(), action));

    public override void Post(SendOrPostCallback work, object state) => posted.Enqueue((work, state));

    /// <summary>
    /// Installs this synchronization context until the result is disposed, so that awaits continue in <see cref="Step"/>.
    /// Between frames the caller's own context is restored: its awaits must not depend on a next frame.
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
        // Work posted during this loop waits for the next frame: a callback that always posts again would never let the frame end.
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var next); left--)
        {
            try { next.Work(next.State); }
            catch (Exception e) { Log.Exception(e); }
        }
    }
}
