using System.Runtime.InteropServices;

namespace Packer;

/// <summary>The heap of the GNU C library, from which Skia and its encoders take their pixels.</summary>
static class NativeHeap
{
    /// <summary>The options of mallopt.</summary>
    const int TrimThreshold = -1, MapThreshold = -3, MostArenas = -8;

    /// <summary>
    /// Makes the heap reuse large blocks. By default it returns each block to the system at once, and then every page of the next block
    /// causes a page fault.
    /// </summary>
    public static unsafe void ReuseLargeBlocks()
    {
        if (!NativeLibrary.TryLoad("libc.so.6", out var library) || !NativeLibrary.TryGetExport(library, "mallopt", out var function))
            return;
        var set = (delegate* unmanaged<int, int, int>)function;
        set(MapThreshold, 32 << 20);
        set(TrimThreshold, 128 << 20);
        set(MostArenas, 2);
    }
}
