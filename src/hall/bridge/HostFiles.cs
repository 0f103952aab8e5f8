using System.Text;

namespace Hall;

/// <summary>Files that the host keeps for its games, in the cache folder that it names to them.</summary>
static class HostFiles
{
    /// <summary>Copies what is new or changed; what games wrote there stays.</summary>
    public static void Lay(string from, string to, Services services)
    {
        foreach (var file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
        {
            var there = Path.Combine(to, Path.GetRelativePath(from, file));
            if (Path.GetExtension(file) == ".conf")
            {
                SafeFile.Write(there, Encoding.UTF8.GetBytes(Fill(File.ReadAllText(file), services)));
                continue;
            }
            if (File.Exists(there) && File.GetLastWriteTimeUtc(there) == File.GetLastWriteTimeUtc(file))
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(there));
            File.Copy(file, there, true);
        }
    }

    /// <summary>What settings cannot know beforehand: the services listen on free ports, new ones with every start.</summary>
    static string Fill(string settings, Services services) => settings
        .Replace("{hall}", services.Main.Url)
        .Replace("{backup}", services.Backup.Url)
        .Replace("{till}", services.Pay.Url)
        .Replace("{year}", $"{Time.Utc.ToLocalTime().Year}");
}
