namespace Engine.Desktop;

/// <summary>The part of a window that is drawn to, in pixels from its lower left corner.</summary>
readonly record struct ScreenArea(int X, int Y, int Width, int Height)
{
    /// <summary>
    /// All of a window that has the wanted orientation. One that cannot turn shows the screen between bars,
    /// as large as 16 to 9 allows. A square window loses a pixel, so that whoever compares the sides finds the wanted orientation.
    /// </summary>
    public static ScreenArea In(int width, int height, bool portrait)
    {
        if (width == height)
            (width, height) = portrait ? (width - 1, height) : (width, height - 1);
        if (height > width == portrait)
            return new ScreenArea(0, 0, Math.Max(1, width), Math.Max(1, height));
        var (w, h) = portrait ? (height * 9 / 16, height) : (width, width * 9 / 16);
        return new ScreenArea((width - w) / 2, (height - h) / 2, Math.Max(1, w), Math.Max(1, h));
    }
}
