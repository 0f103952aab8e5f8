namespace Engine.Desktop;

/// <summary>A rectangle of a framebuffer, from its lower left.</summary>
readonly record struct PixelArea(int Left, int Bottom, int Width, int Height)
{
    public int Right => Left + Width;
    public int Top => Bottom + Height;
}
