namespace Engine;

/// <summary>Writes files so that no crash, full disk or foreign name does harm.</summary>
public static class SafeFile
{
    /// <summary>Writes a new file beside the old one and then swaps them: whatever happens, one of them is whole.</summary>
    public static void Write(string path, Action<FileStream> write)
    {
        var aside = path + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path)));
        try
        {
            using (var stream = File.Create(aside))
                write(stream);
            File.Move(aside, path, true);
        }
        finally
        {
            File.Delete(aside);
        }
    }

    public static void Write(string path, byte[] data) => Write(path, stream => stream.Write(data));

    /// <summary>Where a name from outside lies below the folder; null when it leads out of it.</summary>
    public static string Inside(string folder, string name)
    {
        if (Path.IsPathRooted(name) || name.IndexOfAny(Path.GetInvalidPathChars()) >= 0)
            return null;
        var root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(folder)) + Path.DirectorySeparatorChar;
        var path = Path.GetFullPath(root + name);
        return path.Length > root.Length && path.StartsWith(root, StringComparison.Ordinal) ? path : null;
    }
}
