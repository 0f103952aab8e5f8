/*
 * Gives a test its own directory on disk, filled through `Write` and deleted with its contents on
 * `Dispose`.
 */
namespace Framework.Tests;

/// <summary>A folder that goes with the test.</summary>
sealed class TempFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("framework-").FullName.Replace('\\', '/') + "/";

    public void Dispose() => Directory.Delete(Path, true);

    public string Write(string name, string text) => Write(name, System.Text.Encoding.UTF8.GetBytes(text));

    public string Write(string name, byte[] data)
    {
        // The name may hold subfolders: "cache/a.txt" needs "cache" to exist before the write.
        Directory.CreateDirectory(System.IO.Path.GetDirectoryName(Path + name));
        File.WriteAllBytes(Path + name, data);
        return Path + name;
    }
}
