namespace Packer;

/// <summary>
/// Work that needs a core and much memory. Loops inside loops start more threads than there are cores;
/// this keeps them from all holding their pixels at once.
/// </summary>
static class HeavyWork
{
    const int MostAtOnce = 8;

    static readonly SemaphoreSlim places = new(Math.Min(Environment.ProcessorCount, MostAtOnce));

    /// <summary><paramref name="work"/> must not wait for other heavy work.</summary>
    public static T Do<T>(Func<T> work)
    {
        places.Wait();
        try { return work(); }
        finally { places.Release(); }
    }
}
