namespace Engine;

/// <summary>What was built here and belongs to this program: games and their servers, which no code names.</summary>
public static class OwnAssemblies
{
    /// <summary>The runtime lists all that belongs to the program; what was built here has its debug file beside it.</summary>
    public static IEnumerable<string> Files => ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")).Split(Path.PathSeparator)
        .Where(file => file.StartsWith(AppContext.BaseDirectory, StringComparison.Ordinal) && File.Exists(Path.ChangeExtension(file, ".pdb")));
}
