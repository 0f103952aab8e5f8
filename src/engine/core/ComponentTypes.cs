namespace Engine;

/// <summary>Component classes by name, from every assembly that is loaded.</summary>
public static class ComponentTypes
{
    static readonly Dictionary<string, Type> byName = new() { ["Tween"] = typeof(TweenPlayer) };
    static int assembliesSeen;

    /// <summary>The class of that short or full name, or null.</summary>
    public static Type Find(string name)
    {
        lock (byName)
        {
            if (byName.TryGetValue(name, out var type))
                return type;
            var assemblies = AppDomain.CurrentDomain.GetAssemblies();
            if (assemblies.Length == assembliesSeen)
                return null;
            assembliesSeen = assemblies.Length;
            foreach (var assembly in assemblies)
                Read(assembly);
            return byName.GetValueOrDefault(name);
        }
    }

    static void Read(System.Reflection.Assembly assembly)
    {
        // Only what builds on this engine can hold components.
        var engine = typeof(Component).Assembly;
        if (assembly != engine && !assembly.GetReferencedAssemblies().Any(a => a.Name == engine.GetName().Name))
            return;
        foreach (var type in assembly.GetTypes())
        {
            if (type.IsAbstract || !type.IsSubclassOf(typeof(Component)))
                continue;
            byName.TryAdd(type.Name, type);
            byName.TryAdd(type.FullName, type);
        }
    }
}
