namespace Engine;

/// <summary>The program's folders and version, and how it quits.</summary>
public static class App
{
    /// <summary>The folder for data that is kept from run to run.</summary>
    public static string DataFolder { get; set; } = "";

    /// <summary>The folder for files that may vanish between runs.</summary>
    public static string CacheFolder { get; set; } = "";

    /// <summary>The folder of the files that ship with the program. It is only read.</summary>
    public static string PackagedFolder { get; set; } = "";

    public static string Version { get; set; } = "1.0";

    public static bool IsQuitting { get; private set; }

    /// <summary>Raised when the user closes the window. A listener takes over and exits in its own way.</summary>
    public static event Action Closing;

    public static bool IsClosing { get; private set; }

    /// <summary>Raises <see cref="Closing"/>; without listeners, or on a second request, the program quits.</summary>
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

    /// <summary>Called by a listener that only closed a dialog. The next close request then counts as a first one again.</summary>
    public static void StayOpen() => IsClosing = false;

    /// <summary>Ends the program after this frame; every OnDestroy still runs.</summary>
    public static void Quit() => IsQuitting = true;
}
