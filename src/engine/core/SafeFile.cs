namespace Engine;

/// <summary>File writing that survives a crash or a full disk, and a guard against path traversal.</summary>
public static class SafeFile
{
    /// <summary>Writes a temporary file and renames it over the old one, so that the file is never half written.</summary>
    public static void Write(string path, Action<FileStream> write)
    {
        var temporary = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path)));
        try
        {
            using (var stream = File.Create(temporary))
                write(stream);
            File.Move(temporary, path, true);
        }
        finally
        {
            File.Delete(temporary);
        }
    }

    public static void Write(string path, byte[] data) => Write(path, stream => stream.Write(data));

    /// <summary>The full path of an untrusted name inside the folder; null when it would lead outside.</summary>
    public static string Inside(string folder, string name)
    {
        if (Path.IsPathRooted(name) || name.IndexOfAny(Path.GetInvalidPathChars()) >= 0)
            return null;
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(root + name);
        return path.Length > root.Length && path.StartsWith(root, StringComparison.Ordinal) ? path : null;
    }
}
