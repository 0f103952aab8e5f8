namespace Packer;

/// <summary>
/// Files that appear all together: written aside first, then swapped in. What is the same already stays untouched,
/// what nobody wrote this time goes. A list beside the folder tells which those are, without reading them.
/// </summary>
sealed class Output
{
    readonly string folder, aside, listFile;

    /// <summary>The lines of the list as the last run left it.</summary>
    readonly HashSet<string> listed;

    /// <summary>Each file's path, and the key of its content.</summary>
    readonly Dictionary<string, string> wanted = [];
    readonly List<string> written = [];

    public Output(string folder)
    {
        this.folder = Path.GetFullPath(folder);
        aside = Path.Combine(this.folder, ".new");
        listFile = this.folder + ".list";
        listed = File.Exists(listFile) ? [.. File.ReadLines(listFile)] : [];
        // Of a run that was broken off.
        Forget();
    }

    public void Write(string name, byte[] bytes) => Write(name, Cache.Hash(bytes), () => bytes);

    /// <summary>Makes the file, unless it was written for the same key and is untouched since. May be called from several threads.</summary>
    public void Write(string name, string key, Func<byte[]> make)
    {
        var path = Path.GetFullPath(name, folder);
        lock (wanted)
            if (!wanted.TryAdd(path, key))
                throw new InvalidDataException($"{name} is written twice");
        if (File.Exists(path) && listed.Contains(LineOf(path, key)))
            return;
        WriteInto(Aside(path), make());
        lock (written)
            written.Add(path);
    }

    /// <summary>How many files changed.</summary>
    public int Swap()
    {
        if (!Directory.Exists(folder))
            return 0;
        var old = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(path => !wanted.ContainsKey(path) && !IsAside(path)).ToArray();
        foreach (var path in old)
            File.Delete(path);
        // A file may now stand where a folder was.
        foreach (var path in Directory.GetDirectories(folder, "*", SearchOption.AllDirectories).OrderByDescending(path => path.Length))
            if (!IsAside(path) && !Directory.EnumerateFileSystemEntries(path).Any())
                Directory.Delete(path);
        foreach (var path in written)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path));
            File.Move(Aside(path), path, true);
        }
        Forget();
        File.WriteAllLines(listFile, wanted.Select(file => LineOf(file.Key, file.Value)));
        return written.Count + old.Length;
    }

    /// <summary>One file, whole or not at all. Several threads and packers may make the same one at once.</summary>
    public static void WriteWhole(string path, byte[] bytes)
    {
        var whole = $"{path}.{Environment.CurrentManagedThreadId}.{Environment.ProcessId}.new";
        WriteInto(whole, bytes);
        File.Move(whole, path, true);
    }

    string Aside(string path) => Path.Combine(aside, Path.GetRelativePath(folder, path));

    bool IsAside(string path) => path == aside || path.StartsWith(aside + Path.DirectorySeparatorChar, StringComparison.Ordinal);

    void Forget()
    {
        if (Directory.Exists(aside))
            Directory.Delete(aside, true);
    }

    static void WriteInto(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        File.WriteAllBytes(path, bytes);
    }

    string LineOf(string path, string key) => $"{key} {Files.Stamp(path, folder)}";
}
