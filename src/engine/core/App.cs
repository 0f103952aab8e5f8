namespace Engine;

/// <summary>What the program knows of itself: its folders, its version, its end.</summary>
public static class App
{
    /// <summary>Kept from run to run.</summary>
    public static string DataFolder { get; set; } = "";

    /// <summary>May vanish between runs.</summary>
    public static string CacheFolder { get; set; } = "";

    /// <summary>Ships with the program and is only read.</summary>
    public static string PackagedFolder { get; set; } = "";

    public static string Version { get; set; } = "1.0";

    public static bool IsQuitting { get; private set; }

    /// <summary>The person closes the window: whoever hooks this leaves in its own way.</summary>
    public static event Action Closing;

    public static bool IsClosing { get; private set; }

    /// <summary>Asks the hooks to leave; without any, or when asked again, the program quits.</summary>
    public static void Close()
    {
        var hooks = IsClosing ? null : Closing;
        IsClosing = true;
        if (hooks == null)
        {
            Quit();
            return;
        }
        Log.Guard(hooks);
    }

    /// <summary>For a hook that found something smaller to close: the next time the person closes the window is a first time again.</summary>
    public static void StayOpen() => IsClosing = false;

    /// <summary>Ends the program after this frame; every OnDestroy still runs.</summary>
    public static void Quit() => IsQuitting = true;
}
