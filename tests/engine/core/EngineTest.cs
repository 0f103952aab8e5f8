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

    void Note(string text, string stack, LogKind kind) => Logged.Add($"{kind}: {text}");
}

[CollectionDefinition("engine", DisableParallelization = true)]
public class EngineCollection;
