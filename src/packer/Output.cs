namespace Packer;

/// <summary>
/// Files that appear all together: written beside first, then swapped in. What is the same already stays untouched,
/// what nobody wrote this time goes.
/// </summary>
sealed class Output(string folder)
{
    const string Aside = ".new";

    readonly HashSet<string> wanted = [];
    readonly List<string> written = [];

    /// <summary>May be called from several threads.</summary>
    public void Write(string name, byte[] bytes)
    {
        var path = Path.Combine(folder, name);
        lock (wanted)
            if (!wanted.Add(path))
                throw new InvalidDataException($"{name} is written twice");
        if (IsSame(path, bytes))
            return;
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        File.WriteAllBytes(path + Aside, bytes);
        lock (written)
            written.Add(path);
    }

    /// <summary>How many files changed.</summary>
    public int Swap()
    {
        foreach (var path in written)
            File.Move(path + Aside, path, true);
        var old = Directory.Exists(folder) ? Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Where(path => !wanted.Contains(path)).ToArray() : [];
        foreach (var path in old)
            File.Delete(path);
        return written.Count + old.Length;
    }

    /// <summary>One file, whole or not at all.</summary>
    public static void WriteWhole(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path));
        var aside = $"{path}.{Environment.CurrentManagedThreadId}.{Environment.ProcessId}{Aside}";
        File.WriteAllBytes(aside, bytes);
        File.Move(aside, path, true);
    }

    static bool IsSame(string path, byte[] bytes) =>
        File.Exists(path) && new FileInfo(path).Length == bytes.Length && File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes);
}
