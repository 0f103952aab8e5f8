using Packer;

namespace Names;

/// <summary>Which game a piece of content or code belongs to, by the name of its folder; null for what games share.</summary>
static class Games
{
    /// <summary>All games that have an entry in the game table or a project of their own.</summary>
    public static readonly string[] All = Find();

    public static string Of(Group group) => Named((group.Owner ?? group).Name);

    public static string Of(Type script) => OwnAssemblies.GameIn(OwnAssemblies.FolderOf(script.Assembly));

    public static string Of(Asked asked) => asked.Place.Split('/', '\\') switch
    {
        ["src", "games" or "servers" or "samples", var folder, _, ..] => Named(folder),
        ["src", var folder, _, ..] => Named(folder),
        _ => null,
    };

    static string Named(string folder) => All.Contains(folder) ? folder : null;

    static string[] Find()
    {
        var entered = Directory.GetDirectories(Path.Combine(Sources.Root, "content"))
            .Where(folder => File.Exists(Path.Combine(folder, GameTable.EntryFile)));
        var coded = Directory.GetDirectories(Path.Combine(Sources.Root, "src/games"));
        return [.. entered.Concat(coded).Select(Path.GetFileName).Distinct().Order(StringComparer.Ordinal)];
    }
}
