namespace Engine.Desktop;

/// <summary>The part of a window that is drawn to, in pixels from its lower left corner.</summary>
readonly record struct ScreenArea(int X, int Y, int Width, int Height)
{
    /// <summary>
    /// All of a window that has the wanted orientation. One that cannot turn shows the screen between bars: an upright one as large as
    /// 16 to 9 allows, a landscape one almost square. The missing pixel tells whoever compares the sides the wanted orientation.
    /// </summary>
    public static ScreenArea In(int width, int height, bool portrait)
    {
        var (w, h) = (width, height);
        if (width == height)
            (w, h) = portrait ? (width - 1, height) : (width, height - 1);
        else if (height > width != portrait)
            (w, h) = portrait ? (height * 9 / 16, height) : (width, width - 1);
        return new ScreenArea((width - w) / 2, (height - h) / 2, Math.Max(1, w), Math.Max(1, h));
    }
}
