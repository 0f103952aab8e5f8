using System.Diagnostics;
using Engine.Desktop;

namespace Packer;

/// <summary>
/// Work that needs a core and much memory. Loops inside loops start more threads than there are cores;
/// this keeps them from all holding their pixels at once.
/// </summary>
static class HeavyWork
{
    const int MostAtOnce = 8;
    const long MuchMemory = 1L << 30;

    static readonly Stopwatch sinceFreed = Stopwatch.StartNew();
    static readonly SemaphoreSlim places = new(Math.Min(Environment.ProcessorCount, MostAtOnce));

    /// <summary><paramref name="work"/> must not wait for other heavy work.</summary>
    public static T Do<T>(Func<T> work)
    {
        places.Wait();
        try { return work(); }
        finally
        {
            FreeMemoryIfMuch();
            places.Release();
        }
    }

    /// <summary>The collector does not see the pixels behind Skia's small objects, and so would leave them for long.</summary>
    static void FreeMemoryIfMuch()
    {
        lock (sinceFreed)
        {
            if (sinceFreed.Elapsed.TotalSeconds < 1 || Environment.WorkingSet < MuchMemory)
                return;
            Native.FreeMemory();
            sinceFreed.Restart();
        }
    }
}
