using Engine;

namespace Packer;

/// <summary>
/// A folder that is updated all at once: files are written to a staging folder, then moved in. Unchanged files stay untouched,
/// and those not written this time are deleted. A list beside the folder tells which are unchanged, without reading them.
/// </summary>
sealed class Output
{
    readonly string folder, staging, listFile;

    /// <summary>The lines of the list as the last run left it.</summary>
    readonly HashSet<string> listed;

    /// <summary>Each file's path, and the key of its content.</summary>
    readonly Dictionary<string, string> wanted = [];
    readonly List<string> written = [];

    public Output(string folder)
    {
        this.folder = Path.GetFullPath(folder);
        staging = Path.Combine(this.folder, ".new");
        listFile = this.folder + ".list";
        listed = File.Exists(listFile) ? [.. File.ReadLines(listFile)] : [];
        // An interrupted run may have left staged files.
        ClearStaging();
    }

    public void Write(string name, byte[] bytes) => Write(name, Cache.Hash(bytes), () => bytes);

    /// <summary>Makes the file, unless it was written for the same key and is untouched since. Thread-safe.</summary>
    public void Write(string name, string key, Func<byte[]> make)
    {
        var path = Path.GetFullPath(name, folder);
        lock (wanted)
            if (!wanted.TryAdd(path, key))
                throw new InvalidDataException($"{name} is written twice");
        if (File.Exists(path) && listed.Contains(LineOf(path, key)))
            return;
        WriteInto(Staged(path), make());
        lock (written)
            written.Add(path);
    }

    /// <summary>Moves the staged files in and deletes the old ones. Returns how many changed.</summary>
    public int Swap()
    {
        if (!Directory.Exists(folder))
            return 0;
        var old = Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
            .Where(path => !wanted.ContainsKey(path) && !IsStaged(path)).ToArray();
        foreach (var path in old)
            File.Delete(path);
        // Empty folders are deleted, because a file may now have the name of an old folder.
        foreach (var path in Directory.GetDirectories(folder, "*", SearchOption.AllDirectories).OrderByDescending(path => path.Length))
            if (!IsStaged(path) && !Directory.EnumerateFileSystemEntries(path).Any())
                Directory.Delete(path);
        foreach (var path in written)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path));
            SafeFile.Move(Staged(path), path);
        }
        ClearStaging();
        File.WriteAllLines(listFile, wanted.Select(file => LineOf(file.Key, file.Value)));
        return written.Count + old.Length;
    }

    /// <summary>Writes one file atomically. Several threads and packers may make the same one at once.</summary>
    public static void WriteWhole(string path, byte[] bytes)
    {
        var whole = $"{path}.{Environment.CurrentManagedThreadId}.{Environment.ProcessId}.new";
        WriteInto(whole, bytes);
        SafeFile.Move(whole, path);
    }

    string Staged(string path) => Path.Combine(staging, Path.GetRelativePath(folder, path));

    bool IsStaged(string path) => path == staging || path.StartsWith(staging + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    void ClearStaging()
    {
        if (Directory.Exists(staging))
            Directory.Delete(staging, true);
    }

    static void WriteInto(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        File.WriteAllBytes(path, bytes);
    }

    string LineOf(string path, string key) => $"{key} {Files.Stamp(path, folder)}";
}
