using Engine;

namespace Packer;

/// <summary>A finished bundle and the other bundles that must be open before it.</summary>
sealed record MadeBundle(string Name, byte[] File, string Hash, string[] Needs, IReadOnlyList<PackedAsset> Assets);

/// <summary>Makes the bundles of all sources, side by side.</summary>
sealed class BundleMaker(Assets assets, PictureCache cache, SoundCache sounds)
{
    public Dictionary<string, MadeBundle> Make(IEnumerable<Source> sources)
    {
        // The longest work first, so that no core is left with it at the end.
        var groups = sources.GroupBy(s => s.Bundle).OrderByDescending(g => g.Any(s => s.Kind is "atlas" or "sound")).ToArray();
        return Problems.Collect(groups, group => Make(group.Key, group)).ToDictionary(bundle => bundle.Name);
    }

    MadeBundle Make(string name, IEnumerable<Source> sources)
    {
        var packed = new List<PackedAsset>();
        var links = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var source in sources)
        {
            switch (source.Kind)
            {
                case "atlas":
                    packed.AddRange(AtlasMaker.Make(source, cache));
                    foreach (var page in packed.Where(p => p.Kind == "texture"))
                        links["texture:" + page.Name] = $"{name}|{page.Name}";
                    break;
                case "text":
                    packed.Add(new PackedAsset(source.Name, source.Kind, File.ReadAllBytes(source.Path)));
                    break;
                case "sound":
                    packed.Add(new PackedAsset(source.Name, source.Kind, sounds.Render(source.Node)));
                    break;
                default:
                    var compiled = assets.Compile(source);
                    packed.Add(new PackedAsset(source.Name, source.Kind, NodeBytes.Write(compiled.Tree)));
                    foreach (var (link, full) in compiled.Links.Followed)
                        links[link] = full;
                    break;
            }
        }
        var table = new Node("links");
        table.Attributes.AddRange(links);
        packed.Add(new PackedAsset(Bundle.LinkTable, "links", NodeBytes.Write(table)));
        var file = BundleFile.Write(name, packed);
        var needs = links.Values.Select(full => full[..full.IndexOf('|')]).Where(other => other != name).Distinct().ToArray();
        return new MadeBundle(name, file, BundleFile.Parse(file).Identity, needs, packed);
    }
}
