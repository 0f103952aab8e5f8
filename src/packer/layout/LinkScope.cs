using Engine;

namespace Packer;

/// <summary>Resolves links within one group, and records them for the bundle's link table.</summary>
sealed class LinkScope(Library library, Group group, Assets assets) : ILinks
{
    /// <param name="Picture">For a sprite, its element in the atlas; else null.</param>
    public sealed record Target(Source Source, Node Picture);

    public HashSet<Target> Targets { get; } = [];

    /// <summary>Each link as written, and its full form "bundle|asset".</summary>
    public SortedDictionary<string, string> Followed { get; } = new(StringComparer.Ordinal);

    /// <summary>Binary data by name, such as meshes. It is packed in the source's own bundle.</summary>
    public Dictionary<string, BinaryAsset> Binaries { get; } = [];

    /// <summary>Adds binary data and returns its link. The data is created when it is first read.</summary>
    public string AddBinary(string name, Func<byte[]> make)
    {
        Binaries[name] = new BinaryAsset(() => make());
        return "binary:" + name;
    }

    public object Find(string link)
    {
        var (kind, name) = (link[..link.IndexOf(':')], link[(link.IndexOf(':') + 1)..]);
        if (kind == "binary")
            return Binaries.GetValueOrDefault(name);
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

    /// <summary>Resolves the links in all attributes, those of scripts too, whose classes the packer does not know.</summary>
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
