using System.ComponentModel;
using System.Diagnostics;

namespace Hall;

/// <summary>Shows pages in the person's browser.</summary>
static class Browser
{
    /// <summary>A browser that cannot start ends with an error within this time. A later exit code says nothing about the start.</summary>
    static readonly TimeSpan longestRefusal = TimeSpan.FromSeconds(5);

    /// <summary>Opens a page; false when no browser could. Walks replace this function.</summary>
    public static Func<Uri, Task<bool>> Show { get; set; } = Start;

    static async Task<bool> Start(Uri page)
    {
        try
        {
            using var starter = Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true });
            if (starter == null)
                return true;
            var ended = starter.WaitForExitAsync();
            return await Task.WhenAny(ended, Task.Delay(longestRefusal)) != ended || starter.ExitCode == 0;
        }
        catch (Win32Exception e)
        {
            Log.Warning($"No browser was found: {e.Message}");
            return false;
        }
    }
}
