namespace Engine.Desktop;

/// <summary>Puts real glyphs, pictures and sound in place of the engine's stand-ins.</summary>
public static class Native
{
    public static void Install(bool silent = true)
    {
        if (Platform.Glyphs is SkiaGlyphs)
            return;
        CMemory.KeepLittle();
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
    public static void FreeMemory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GC.WaitForPendingFinalizers();
        CMemory.Trim();
    }
}
