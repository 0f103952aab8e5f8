using Engine;

namespace Packer.Art;

/// <summary>
/// Drawings that every game may want in colours of its own: chests, keys, fruit. They lie in things/, one file for each;
/// the attributes of a file's root are its colours, which whoever uses it may change.
/// </summary>
static class Things
{
    static readonly Dictionary<string, Node> all = Embedded.Names
        .Where(name => name.StartsWith("things/", StringComparison.Ordinal))
        .ToDictionary(name => Path.GetFileNameWithoutExtension(name), Embedded.Read);

    /// <summary>kind (the name of a file in things/), size (its width; or both), and any colour that the file names.</summary>
    [Painter]
    public static Picture Thing(Node of)
    {
        var kind = of.Text("kind");
        if (!all.TryGetValue(kind, out var thing))
            throw of.Wrong("kind", "one of " + string.Join(", ", all.Keys.Order()));
        var view = thing.Vector2("view", new(100));
        var asked = of.Floats("size");
        var size = asked.Length == 2 ? new(asked[0], asked[1]) : view * (asked.Length == 1 ? asked[0] / view.X : 1);
        var top = new Node("Thing") { File = of.File, Line = of.Line };
        top.Attributes.Add(new("size", FormattableString.Invariant($"{size.X},{size.Y}")));
        top.Attributes.AddRange(of.Attributes.Where(a => a.Key != "size"));
        top.Attributes.AddRange(thing.Attributes.Where(a => of[a.Key] == null));
        return Drawings.Draw(thing, top);
    }

    /// <summary>Draws a thing in its own colours, for painters that combine several.</summary>
    public static Picture Draw(string kind, float width) =>
        Thing(new Node("Thing") { Attributes = { new("kind", kind), new("size", FormattableString.Invariant($"{width}")) } });
}
