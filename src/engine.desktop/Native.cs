namespace Engine.Desktop;

/// <summary>Puts real glyphs and pictures in place of the engine's stand-ins.</summary>
public static class Native
{
    public static void Install()
    {
        if (Platform.Glyphs is SkiaGlyphs)
            return;
        Typefaces.Check();
        Platform.Glyphs = new SkiaGlyphs();
        Platform.Pictures = new SkiaPictures();
    }
}
