namespace Engine;

/// <summary>The drawn area in pixels, not the window: it always has the wanted orientation.</summary>
public static class Screen
{
    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;
    public static float Dpi { get; set; } = 96;

    /// <summary>The target frame rate: 60, or -1 for no limit while a scene loads.</summary>
    public static int FrameRate { get; set; } = 60;

    /// <summary>Raised after the size changed.</summary>
    public static event Action Resized;

    /// <summary>Asks the window to change its orientation: true for portrait.</summary>
    public static event Action<bool> OrientationWanted;

    public static bool IsPortrait => Height >= Width;

    public static void SetSize(int width, int height)
    {
        if (Width == width && Height == height)
            return;
        Width = width;
        Height = height;
        foreach (Action hook in Resized?.GetInvocationList() ?? [])
            Log.Guard(hook);
    }

    /// <summary>Turns the screen; a window may take a moment. Without one it happens at once.</summary>
    public static void Turn(bool portrait)
    {
        if (OrientationWanted is { } window)
            window(portrait);
        else if (portrait != IsPortrait)
            SetSize(Height, Width);
    }
}
