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

    /// <summary>Ends the program after this frame; every OnDestroy still runs.</summary>
    public static void Quit() => IsQuitting = true;
}
