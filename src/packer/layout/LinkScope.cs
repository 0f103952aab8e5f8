using Engine;

namespace Packer;

/// <summary>What links mean in one group; it remembers all that were followed, for the bundle's table.</summary>
sealed class LinkScope(Library library, Group group, Assets assets) : ILinks
{
    /// <param name="Picture">For a sprite, its element in the atlas; else null.</param>
    public sealed record Target(Source Source, Node Picture);

    public HashSet<Target> Targets { get; } = [];

    /// <summary>Short and full form.</summary>
    public SortedDictionary<string, string> Followed { get; } = new(StringComparer.Ordinal);

    /// <summary>What travels in the source's own bundle beside it, by name.</summary>
    public Dictionary<string, BinaryAsset> Bulk { get; } = [];

    /// <summary>Adds to the bulk and gives the link to it. It is made when somebody first asks for its bytes.</summary>
    public string Own(string name, Func<byte[]> make)
    {
        Bulk[name] = new BinaryAsset(() => make());
        return "binary:" + name;
    }

    public object Find(string link)
    {
        var (kind, name) = (link[..link.IndexOf(':')], link[(link.IndexOf(':') + 1)..]);
        if (kind == "binary")
            return Bulk.GetValueOrDefault(name);
        if (kind == "sprite")
        {
            if (library.FindSprite(group, name) is not var (atlas, picture))
                return null;
            Followed[link] = $"{atlas.Bundle}|{atlas.Name}|{picture["name"]}";
            Targets.Add(new(atlas, picture));
            return assets.Sprite(picture);
        }
        if (library.Find(group, kind, name) is not { } source)
            return null;
        Followed[link] = $"{source.Bundle}|{source.Name}";
        Targets.Add(new(source, null));
        return assets.Get(source);
    }

    /// <summary>Follows the links of scripts, which only their games know.</summary>
    public void FollowAll(Node node)
    {
        foreach (var (_, value) in node.Attributes)
        {
            if (!value.Contains(':'))
                continue;
            foreach (var item in value.Split([',', ';'], StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
                if (AssetKinds.IsLink(item) && Find(item) == null)
                    throw node.Error($"{node.Name}: there is no {item.Replace(":", " '")}'");
        }
        foreach (var child in node.Children)
            FollowAll(child);
    }
}
