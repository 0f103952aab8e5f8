namespace Packer;

/// <summary>
/// Files that appear all together: written aside first, then swapped in. What is the same already stays untouched,
/// what nobody wrote this time goes.
/// </summary>
sealed class Output
{
    readonly string folder, aside;
    readonly HashSet<string> wanted = [];
    readonly List<string> written = [];

    public Output(string folder)
    {
        this.folder = Path.GetFullPath(folder);
        aside = Path.Combine(this.folder, ".new");
        // Of a run that was broken off.
        Forget();
    }

    /// <summary>May be called from several threads.</summary>
    public void Write(string name, byte[] bytes)
    {
        var path = Path.GetFullPath(name, folder);
        lock (wanted)
            if (!wanted.Add(path))
                throw new InvalidDataException($"{name} is written twice");
        if (IsSame(path, bytes))
            return;
        WriteInto(Aside(path), bytes);
        lock (written)
            written.Add(path);
    }

    /// <summary>How many files changed.</summary>
    public int Swap()
    {
        if (!Directory.Exists(folder))
            return 0;
        var old = Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(path => !wanted.Contains(path) && !IsAside(path)).ToArray();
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

    static bool IsSame(string path, byte[] bytes) =>
        File.Exists(path) && new FileInfo(path).Length == bytes.Length && File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes);
}
