namespace MobrixCommon.Util;

/// <summary>Reads whole files. Some of the host's files contain hex text after a marker; these are decoded.</summary>
public static class FileTools
{
    static ReadOnlySpan<byte> HexMark => "HEXMODE|"u8;

    public static bool Exists(string path) => File.Exists(path);

    /// <summary>The bytes of a text that is built into the module; null when it is missing or empty.</summary>
    public static byte[] GetFileContent(string resource)
    {
        if (GetBuiltIn(resource) is { Bytes.Length: > 0 } text)
            return CheckHexBytes(text.Bytes);
        Log.Error($"{resource}---read fail");
        return null;
    }

    /// <summary>A text that is built into the module, by its name without extension; null when there is none.</summary>
    public static TextAsset GetBuiltIn(string resource)
    {
        // The shop and game lists are packaged only as .conf files.
        var file = Path.GetFileName(resource) + ".conf";
        string[] places = [resource + ".txt", file, "conf_common/" + file];
        var path = places.Select(place => Path.Combine(App.PackagedFolder, place)).FirstOrDefault(File.Exists);
        return path == null ? null : new TextAsset(File.ReadAllBytes(path)) { Name = resource };
    }

    /// <summary>The bytes of a file; null when it is empty. A read error throws, except for packaged files, where it is logged.</summary>
    public static byte[] GetFileContentNoResource(string path)
    {
        var packaged = App.PackagedFolder != "" && path.StartsWith(App.PackagedFolder, StringComparison.Ordinal);
        var data = packaged ? GetFileContentStreaming(path) : File.ReadAllBytes(path);
        return data is { Length: > 0 } ? CheckHexBytes(data) : null;
    }

    /// <summary>A file that ships with the program, by path or file URL. Null and an error in the log when it cannot be read.</summary>
    public static byte[] GetFileContentStreaming(string path)
    {
        try
        {
            return File.ReadAllBytes(path.StartsWith("file:", StringComparison.Ordinal) ? new Uri(path).LocalPath : path);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
            return null;
        }
    }

    public static byte[] CheckHexBytes(byte[] data)
    {
        if (!data.AsSpan().StartsWith(HexMark))
            return data;
        if (data.Length % 2 == 0)
            return HexUtil.ConvertHexToString(data[HexMark.Length..]);
        Log.Error($"FileTools UnPackHexBytes Error iHexLen:{data.Length - HexMark.Length}");
        return data;
    }
}
