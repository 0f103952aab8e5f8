namespace Engine.Tests;

/// <summary>The engine is one for the process: its tests run one after another, each on an empty scene.</summary>
[Collection("engine")]
public abstract class EngineTest : IDisposable
{
    protected readonly List<string> Logged = [];

    protected EngineTest()
    {
        Loop.End();
        Time.Scale = 1;
        Screen.SetSize(1280, 720);
        Spy.Heard.Clear();
        Log.Written += Note;
    }

    public virtual void Dispose()
    {
        Log.Written -= Note;
        Loop.End();
        GC.SuppressFinalize(this);
    }

    protected static void Frames(int count = 1, float length = 1 / 60f)
    {
        for (var i = 0; i < count; i++)
            Loop.Step(length);
    }

    /// <summary>
    /// The bytes that the work allocates once it is warm. The best of several runs counts: the runtime's own allocations, such as
    /// the JIT compiler's, fall into a run at random.
    /// </summary>
    protected static long AllocatedWhenWarm(Action work)
    {
        const int runs = 4;
        var least = long.MaxValue;
        for (var run = 0; run < runs; run++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            work();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }

    void Note(string text, string stack, LogKind kind) => Logged.Add($"{kind}: {text}");
}

[CollectionDefinition("engine", DisableParallelization = true)]
public class EngineCollection;
