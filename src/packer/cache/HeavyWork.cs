using System.Diagnostics;
using Engine.Desktop;

namespace Packer;

/// <summary>
/// Limits how much memory-hungry work runs at once: nested parallel loops start more threads than there are cores.
/// </summary>
static class HeavyWork
{
    const int MostAtOnce = 8;
    const long MuchMemory = 2L << 30;
    const double SecondsBetweenCollections = 3;

    static readonly Stopwatch sinceFreed = Stopwatch.StartNew();
    static readonly SemaphoreSlim slots = new(Math.Min(Environment.ProcessorCount, MostAtOnce));

    /// <summary><paramref name="work"/> must not wait for other heavy work.</summary>
    public static T Do<T>(Func<T> work)
    {
        slots.Wait();
        try { return work(); }
        finally
        {
            FreeMemoryIfMuch();
            slots.Release();
        }
    }

    /// <summary>The garbage collector does not see the native memory behind Skia's objects, so it is run by hand.</summary>
    static void FreeMemoryIfMuch()
    {
        lock (sinceFreed)
        {
            if (sinceFreed.Elapsed.TotalSeconds < SecondsBetweenCollections || Environment.WorkingSet < MuchMemory)
                return;
            Native.FreeMemory();
            sinceFreed.Restart();
        }
    }
}
