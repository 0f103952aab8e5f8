using System.Reflection;

namespace Engine;

/// <summary>
/// Component classes by name, from every assembly that is loaded. Where several have the name, the running game's own counts,
/// then the one that all games share, then another game's.
/// </summary>
public static class ComponentTypes
{
    static readonly Dictionary<string, List<(Type Type, string Game)>> byName = new() { ["Tween"] = [(typeof(TweenPlayer), null)] };
    static readonly HashSet<Assembly> seen = [];

    /// <summary>The folder name of the game that runs, or null.</summary>
    public static string Game { get; set; }

    /// <summary>The class of that short or full name, or null.</summary>
    public static Type Find(string name)
    {
        lock (byName)
        {
            if (!byName.ContainsKey(name))
                ReadAll();
            if (!byName.TryGetValue(name, out var all))
                return null;
            return all.Count == 1 ? all[0].Type : all.MinBy(each => Rank(each.Game)).Type;
        }
    }

    /// <summary>Reads the assemblies that are loaded now, on any thread. Otherwise the first search does.</summary>
    public static void ReadAll()
    {
        lock (byName)
        {
            foreach (var assembly in AppDomain.CurrentDomain.GetAssemblies().Where(seen.Add))
                Read(assembly);
        }
    }

    static int Rank(string game) => game == Game ? 0 : game == null ? 1 : 2;

    static void Read(Assembly assembly)
    {
        if (assembly.IsDynamic || OwnAssemblies.FolderOf(assembly) is not { } folder)
            return;
        foreach (var type in assembly.GetTypes().Where(type => !type.IsAbstract && type.IsSubclassOf(typeof(Component))))
        {
            foreach (var name in new[] { type.Name, type.FullName }.Distinct())
            {
                if (!byName.TryGetValue(name, out var all))
                    byName.Add(name, all = []);
                all.Add((type, OwnAssemblies.GameIn(folder)));
            }
        }
    }
}
