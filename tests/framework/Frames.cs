namespace Framework.Tests;

/// <summary>Runs the engine without a window.</summary>
static class Frames
{
    /// <summary>Runs the work inside a frame, as scripts do; its awaits continue in later frames.</summary>
    public static void Do(Action work)
    {
        MainThread.Post(work);
        Loop.Step(1 / 60f);
    }

    /// <summary>Steps until the condition holds, and returns the number of frames.</summary>
    public static int Until(Func<bool> done, Func<string> state = null)
    {
        var frames = 0;
        for (var limit = DateTime.UtcNow.AddSeconds(20); !done(); frames++)
        {
            Assert.True(DateTime.UtcNow < limit, state?.Invoke() ?? "no end");
            Loop.Step(1 / 60f);
            Thread.Yield();
        }
        return frames;
    }

    public static T Result<T>(Func<Task<T>> work)
    {
        Task<T> task = null;
        Do(() => task = work());
        Until(() => task.IsCompleted);
        return task.Result;
    }
}
