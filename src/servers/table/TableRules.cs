using System.Reflection;

namespace Servers.Table;

/// <summary>Marks the <see cref="Match"/> of one or more games, and names the <see cref="TableComputer"/> who plays them.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class RulesAttribute(Type computerPlayer, params int[] games) : Attribute
{
    public Type ComputerPlayer => computerPlayer;
    public IReadOnlyList<int> Games => games;
}

/// <summary>What a game adds to the table server.</summary>
sealed record TableRules(Type Match, Type ComputerPlayer)
{
    /// <summary>By game. Those of a developer's assembly, which is loaded only on demand, replace the server's own.</summary>
    public static Dictionary<int, TableRules> Find()
    {
        var own = typeof(TableRules).Assembly;
        var others = AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly.GetReferencedAssemblies().Any(name => name.Name == own.GetName().Name));
        Dictionary<int, TableRules> rules = [];
        foreach (var type in others.Append(own).SelectMany(assembly => assembly.GetTypes()))
            if (type.GetCustomAttribute<RulesAttribute>() is { } mark)
                foreach (var game in mark.Games)
                    rules.TryAdd(game, new TableRules(type, mark.ComputerPlayer));
        return rules;
    }

    public Match NewMatch() => (Match)Activator.CreateInstance(Match)!;
}
