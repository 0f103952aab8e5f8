namespace Hall;

/// <summary>Files that the host keeps for its games, in the cache folder that it names to them.</summary>
static class HostFiles
{
    /// <summary>Copies what is new or changed; what games wrote there stays.</summary>
    public static void Lay(string from, string to)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var there = Path.Combine(to, Path.GetRelativePath(from, file));
            if (File.Exists(there) && File.GetLastWriteTimeUtc(there) == File.GetLastWriteTimeUtc(file))
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(there));
            File.Copy(file, there, true);
        }
    }
}
