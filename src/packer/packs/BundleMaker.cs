/*
 * Turns the sources of one bundle into a stored file and the record that describes it. The public
 * Make runs the private one for each source, gathers assets and links, and adds the links as a
 * table that is itself an asset. The needed bundles are then read off the link targets, so links
 * must be complete and renamed before that.
 */
using Engine;

namespace Packer;

/// <summary>Makes the bundles of one pack.</summary>
sealed class BundleMaker(Assets assets, Cache cache, Borrowed borrowed)
{
    public MadeBundle Make(string name, IEnumerable<Source> sources)
    {
        var packed = new List<PackedAsset>();
        // Ordinal order makes the table independent of the order in which links arrive. A link
        // that several sources share is kept once, with the last target.
        var links = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var made in Problems.Collect([.. sources], source => source.Guard(() => Make(source, name))))
        {
            packed.AddRange(made.Assets);
            foreach (var (link, full) in made.Links)
                links[link] = borrowed.Rename(full);
        }
        var table = new Node("links");
        table.Attributes.AddRange(links);
        packed.Add(new PackedAsset(Bundle.LinkTable, "links", NodeBytes.Write(table)));
        var file = BundleFile.Write(name, packed);
        // A target reads "bundle|asset", and the part before the bar is what must be open first.
        // The bundle's own name is dropped, since Dependencies would report it as a ring.
        var needs = links.Values.Select(full => full[..full.IndexOf('|')]).Where(other => other != name).Distinct().ToArray();
        var listed = packed.Where(asset => !asset.Name.StartsWith('#')).Select(asset => $"{asset.Kind} {asset.Name}");
        // PackWriter sends the file with this same head, so the hash must cover both.
        var servedHash = Cache.Hash(PackWriter.WithHead(name, file));
        return new MadeBundle(name, BundleFile.Parse(file).Identity, cache.Store(file), servedHash, needs, [.. listed]);
    }

    /// <summary>The source's assets for its bundle, and the targets of their links.</summary>
    (IEnumerable<PackedAsset> Assets, IEnumerable<KeyValuePair<string, string>> Links) Make(Source source, string bundle)
    {
        switch (source.Kind)
        {
            case "atlas":
                var atlas = AtlasMaker.Make(source, cache);
                var pages = atlas.Where(asset => asset.Kind == "texture");
                // These targets lie in the bundle being made, so they add nothing to its needs.
                return (atlas, pages.Select(page => KeyValuePair.Create("texture:" + page.Name, $"{bundle}|{page.Name}")));
            case "text":
                return ([new PackedAsset(source.Name, source.Kind, File.ReadAllBytes(source.Path))], []);
            case "sound":
                return ([new PackedAsset(source.Name, source.Kind, SoundFile.Of(source.Node, cache))], []);
            case "texture":
                return ([new PackedAsset(source.Name, source.Kind, assets.TextureFile(source))], []);
            default:
                var (tree, links, _) = assets.Compile(source);
                // Binaries found while compiling become assets of their own beside the tree,
                // reached through "binary:" links into this same bundle.
                var binaries = links.Binaries.Select(one => new PackedAsset(one.Key, "binary", one.Value.Bytes.ToArray()));
                var toBinaries = links.Binaries.Keys.Select(name => KeyValuePair.Create("binary:" + name, $"{bundle}|{name}"));
                return ([.. binaries, new PackedAsset(source.Name, source.Kind, NodeBytes.Write(tree))], links.Followed.Concat(toBinaries));
        }
    }
}
