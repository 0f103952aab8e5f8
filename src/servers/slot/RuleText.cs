using Slot_Base;

namespace Servers.Slot;

/// <summary>The rule text of a game's content folder, which the build puts into its server.</summary>
public static class RuleText
{
    /// <summary>Loads the text of the server that the type belongs to. Without sound rules no server may start.</summary>
    public static TRule Load<TRule>(Type ofServer) where TRule : Slot_Base_GameRule, new()
    {
        var rule = new TRule();
        return rule.LoadRules(Read(ofServer)) ? rule : throw new InvalidDataException($"The rule text of {ofServer.Name} is faulty");
    }

    public static string Read(Type ofServer)
    {
        using var stream = ofServer.Assembly.GetManifestResourceStream("game_rule")
            ?? throw new InvalidDataException($"{ofServer.Name} was built without a rule text");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }
}
