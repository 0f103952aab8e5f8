namespace Engine;

public enum Reach { None, Carrier, Local }

/// <summary>The state of the machine, kept up to date by the window. Without a battery it counts as fully charged.</summary>
public static class Device
{
    public static Reach Network { get; set; } = Reach.Local;

    /// <summary>The battery's charge, 0 to 1.</summary>
    public static float Battery { get; set; } = 1;

    /// <summary>Whether the battery is charging; false when it is full.</summary>
    public static bool Charging { get; set; }

    public static long MemoryMegabytes { get; set; } = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20;

    /// <summary>The graphics interface that draws the picture.</summary>
    public static string Graphics { get; set; } = "OpenGL";

    public static string Model { get; set; } = System.Runtime.InteropServices.RuntimeInformation.OSDescription;
}
