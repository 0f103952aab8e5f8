using MobrixCommon.Util;

namespace ProjectBase.Common.Global;

/// <summary>Finds and reads settings files. An unreadable file is logged and gives null, so that its profile keeps its values.</summary>
public static class ProfileFile
{
    /// <summary>
    /// The path of the copy that the host keeps up to date if there is one, else of the copy that ships with the module.
    /// </summary>
    public static string Newest(string name, string root, string packagedName = null)
    {
        var cached = Path.Combine(Tools.GetCacheResPath(), name);
        return FileTools.Exists(cached) ? cached : Packaged(packagedName ?? name, root);
    }

    public static string Packaged(string name, string root) => Path.Combine(string.IsNullOrEmpty(root) ? App.PackagedFolder : root, name);

    /// <param name="error">The line for the log when the file cannot be read.</param>
    public static ConfFileReader Read(string path, string error = null)
    {
        if (ReadBytes(path) is { } data)
            return Parse(data);
        Log.Error(error ?? $"read {path} error");
        return null;
    }

    /// <summary>The file's bytes; null when it is missing or cannot be read.</summary>
    public static byte[] ReadBytes(string path)
    {
        try
        {
            return FileTools.Exists(path) ? FileTools.GetFileContentNoResource(path) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
            return null;
        }
    }

    /// <summary>Reads a settings file that is built into the module.</summary>
    public static ConfFileReader ReadResource(string name)
    {
        if (FileTools.GetFileContent(name) is { } data)
            return Parse(data);
        Log.Error($"read {name} error");
        return null;
    }

    public static ConfFileReader Parse(byte[] data)
    {
        var reader = new ConfFileReader();
        reader.Load(data);
        return reader;
    }
}
