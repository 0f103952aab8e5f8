using System.Collections.Concurrent;

namespace Walks;

/// <summary>
/// The test runner takes the cases of one theory in turn, and a walk mostly waits. So the first case starts them all,
/// a few at a time, and each waits for its own.
/// </summary>
static class SideBySide
{
    static readonly SemaphoreSlim places = new(Math.Max(2, Environment.ProcessorCount / 2));
    static readonly ConcurrentDictionary<string, Lazy<Task<string>>> started = [];

    /// <summary>A file of ./check, which shows what is added to it.</summary>
    static readonly string progress = Environment.GetEnvironmentVariable("CHECK_PROGRESS");
    static readonly Lock counting = new();
    static int played;

    public static Task<string> Run(string own, IEnumerable<string> all, Func<string, string> play)
    {
        foreach (var each in all)
            _ = Start(each, play);
        return Start(own, play);
    }

    static Task<string> Start(string name, Func<string, string> play) => started.GetOrAdd(name, _ => new(() => Wait(name, play))).Value;

    static async Task<string> Wait(string name, Func<string, string> play)
    {
        await places.WaitAsync().ConfigureAwait(false);
        try
        {
            return await Task.Factory.StartNew(() => play(name), TaskCreationOptions.LongRunning).ConfigureAwait(false);
        }
        finally
        {
            places.Release();
            Count();
        }
    }

    static void Count()
    {
        lock (counting)
            if (++played % 10 == 0 && progress != null)
                File.AppendAllText(progress, $"{played} of {started.Count} walks played\n");
    }
}
