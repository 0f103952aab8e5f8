using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>
/// The GNU C library, from which the graphics driver and Skia take their memory, keeps most of what they free. Other libraries have
/// no such calls, and need none.
/// </summary>
static unsafe class CMemory
{
    /// <summary>Parameters of mallopt.</summary>
    const int MmapThreshold = -3, ArenaMax = -8;

    const int LargeBlock = 256 * 1024, Arenas = 2;

    /// <summary>
    /// Left alone, the library returns no block that is smaller than the largest one that was ever freed, such as a whole picture,
    /// and keeps a store of its own for every thread.
    /// </summary>
    public static void KeepLittle()
    {
        if (Find("mallopt") is var found and not 0)
        {
            var set = (delegate* unmanaged<int, int, int>)found;
            set(MmapThreshold, LargeBlock);
            set(ArenaMax, Arenas);
        }
    }

    /// <summary>Returns unused memory to the system.</summary>
    public static void Trim()
    {
        if (Find("malloc_trim") is var call and not 0)
            ((delegate* unmanaged<nuint, int>)call)(0);
    }

    static nint Find(string name) =>
        NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, name, out var found) ? found : 0;
}
