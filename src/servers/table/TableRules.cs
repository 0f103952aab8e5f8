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
    /// <summary>By game.</summary>
    public static Dictionary<int, TableRules> Find()
    {
        Dictionary<int, TableRules> rules = [];
        foreach (var type in typeof(TableRules).Assembly.GetTypes())
            if (type.GetCustomAttribute<RulesAttribute>() is { } mark)
                foreach (var game in mark.Games)
                    rules.Add(game, new TableRules(type, mark.ComputerPlayer));
        return rules;
    }

    public Match NewMatch() => (Match)Activator.CreateInstance(Match)!;
}
