using Engine;

namespace Packer;

/// <summary>
/// The pieces of the kit that one pack names, directly or through each other. The pack gets copies of just these,
/// in bundles of its own, so that one button does not bring all buttons along.
/// </summary>
sealed class Borrowed
{
    const string KitPrefix = "kit/";

    /// <summary>For each source of the kit, the pictures that are named; only atlases have any.</summary>
    readonly Dictionary<Source, HashSet<Node>> named = [];
    readonly string prefix;

    /// <param name="borrower">A unique name for this pack, which becomes part of its copies' names.</param>
    public Borrowed(string borrower, IEnumerable<Source> own, Assets assets)
    {
        prefix = $"_kit/{borrower}/";
        for (var next = own.ToArray(); next.Length > 0;)
            next = [.. Problems.Collect(next, assets.NamedBy).SelectMany(targets => targets).Where(Add).Select(target => target.Source)];
    }

    /// <summary>The kit's sources, each atlas cut down to the pictures that are named.</summary>
    public IEnumerable<Source> Sources => named
        .OrderBy(entry => entry.Key.Name, StringComparer.Ordinal)
        .Select(entry => entry.Key.Kind == "atlas" ? Cut(entry.Key, entry.Value) : entry.Key);

    /// <summary>Converts the name of a kit bundle, or a link into one, to that of this pack's copy.</summary>
    public string Rename(string name) => name.StartsWith(KitPrefix, StringComparison.Ordinal) ? prefix + name[KitPrefix.Length..] : name;

    /// <summary>Adds a source of the kit; false for any other source, or when it is already known.</summary>
    bool Add(LinkScope.Target target)
    {
        if (!target.Source.Pack.Group.IsKit)
            return false;
        var isNew = named.TryAdd(target.Source, []);
        if (target.Source.Kind == "atlas")
            named[target.Source].UnionWith(target.Picture == null ? target.Source.Node.Children : [target.Picture]);
        return isNew;
    }

    static Source Cut(Source atlas, HashSet<Node> pictures)
    {
        var list = new Node(atlas.Node.Name) { File = atlas.Node.File, Line = atlas.Node.Line };
        list.Children.AddRange(atlas.Node.Children.Where(pictures.Contains));
        return new Source { Kind = atlas.Kind, Name = atlas.Name, Pack = atlas.Pack, File = atlas.File, Node = list };
    }
}
