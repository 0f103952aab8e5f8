namespace MobrixCommon.Util;

public static partial class Tools
{
    static string m_strSDResPath, m_strSDResFolder, m_strCacheResPath;

    /// <summary>
    /// The folder shared with the host app, with a final slash. The host names it at start; else it lies beside the app's own.
    /// </summary>
    public static string GetSDResPath()
    {
        if (m_strSDResPath != null)
            return m_strSDResPath;
        var path = Path.GetFullPath(Path.Combine(App.DataFolder, "..")).Replace('\\', '/').TrimEnd('/') + "/";
        if (!string.IsNullOrEmpty(m_strSDResFolder))
            path += m_strSDResFolder + "/";
        try
        {
            Directory.CreateDirectory(path);
        }
        catch (IOException e)
        {
            // Another process may have been creating the same folder: retry once.
            Log.Error($"Exception={e.Message}");
            Directory.CreateDirectory(path);
        }
        Log.Info($"m_strSDResPath={path}");
        return m_strSDResPath = path;
    }

    public static void SetSDResPath(string folder) => m_strSDResPath = folder;

    /// <summary>Sets a subfolder of the shared folder. This has no effect after the folder's path was first read.</summary>
    public static void SetSDResFolder(string name) => m_strSDResFolder = name;

    /// <summary>The host's cache folder, with a final slash.</summary>
    public static string GetCacheResPath() => m_strCacheResPath ??= App.DataFolder + "/";

    public static void SetCacheResPath(string folder) => m_strCacheResPath = folder;
}
