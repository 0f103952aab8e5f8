using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Puts real glyphs, pictures and sound in place of the engine's stand-ins.</summary>
public static class Native
{
    public static void Install(bool silent = true)
    {
        if (Platform.Glyphs is SkiaGlyphs)
            return;
        try
        {
            Typefaces.Check();
        }
        catch (Exception e) when (e is TypeInitializationException or DllNotFoundException)
        {
            throw new StartFailure(
                "The library that draws letters does not load. On Debian and Ubuntu it needs the package libfontconfig1.");
        }
        Platform.Glyphs = new SkiaGlyphs();
        Platform.Pictures = new SkiaPictures();
        if (!silent)
            SoundCard.Open();
    }

    /// <summary>Returns all unused memory to the system. It takes tenths of a second.</summary>
    public static unsafe void FreeMemory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        // The GNU C library keeps freed memory for later unless it is asked; others have no such call.
        if (NativeLibrary.TryLoad("libc.so.6", out var library) && NativeLibrary.TryGetExport(library, "malloc_trim", out var trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }
}
