using System.Reflection;

namespace Engine;

/// <summary>Finds this repository's assemblies at run time, among them games and servers, which no code references.</summary>
public static class OwnAssemblies
{
    const string GamesFolder = "src/games/", Billiards = "billiards";

    public static IEnumerable<string> Files => Load().Select(assembly => assembly.Location);

    /// <summary>The runtime lists all assemblies of the program; the build marks ours with their source folder.</summary>
    public static Assembly[] Load()
    {
        var all = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")).Split(Path.PathSeparator);
        var beside = all.Where(file => file.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal));
        return [.. beside.Select(Assembly.LoadFrom).Where(assembly => FolderOf(assembly) != null)];
    }

    /// <summary>The source folder of one of our assemblies, such as "src/slot"; null for other assemblies.</summary>
    public static string FolderOf(Assembly assembly) =>
        assembly.GetCustomAttributes<AssemblyMetadataAttribute>().FirstOrDefault(mark => mark.Key == "SourceFolder")?.Value;

    /// <summary>The game whose code stands in that source folder; null for what games share.</summary>
    public static string GameIn(string folder) => folder switch
    {
        "src/" + Billiards => Billiards,
        not null when folder.StartsWith(GamesFolder, StringComparison.Ordinal) => folder[GamesFolder.Length..],
        _ => null,
    };
}
