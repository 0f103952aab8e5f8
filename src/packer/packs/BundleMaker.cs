using Engine;

namespace Packer;

/// <summary>A finished bundle and the other bundles that must be open before it.</summary>
sealed record MadeBundle(string Name, byte[] File, string Hash, string[] Needs, IReadOnlyList<PackedAsset> Assets);

/// <summary>Makes the bundles of all sources, side by side.</summary>
sealed class BundleMaker(Assets assets, Cache cache, SoundCache sounds)
{
    public Dictionary<string, MadeBundle> Make(IEnumerable<Source> sources)
    {
        var groups = sources.GroupBy(s => s.Bundle).ToDictionary(g => g.Key, g => g.ToArray());
        var made = new Dictionary<string, MadeBundle>();
        // Of the kit only what others turn out to need: drawing all of it takes longer than all the rest.
        var next = groups.Where(g => !g.Value[0].Pack.Group.IsKit).Select(g => g.Key).ToArray();
        while (next.Length > 0)
        {
            // The longest work first, so that no core is left with it at the end.
            var order = next.OrderByDescending(name => groups[name].Any(s => s.Kind is "atlas" or "sound")).ToArray();
            foreach (var bundle in Problems.Collect(order, name => Make(name, groups[name])))
                made.Add(bundle.Name, bundle);
            next = [.. made.Values.SelectMany(bundle => bundle.Needs).Distinct().Where(name => !made.ContainsKey(name))];
        }
        return made;
    }

    MadeBundle Make(string name, IEnumerable<Source> sources)
    {
        var packed = new List<PackedAsset>();
        var links = new SortedDictionary<string, string>(StringComparer.Ordinal);
        foreach (var made in Problems.Collect([.. sources], source => MakeOrSay(source, name)))
        {
            packed.AddRange(made.Assets);
            foreach (var (link, full) in made.Links)
                links[link] = full;
        }
        var table = new Node("links");
        table.Attributes.AddRange(links);
        packed.Add(new PackedAsset(Bundle.LinkTable, "links", NodeBytes.Write(table)));
        var file = BundleFile.Write(name, packed);
        var needs = links.Values.Select(full => full[..full.IndexOf('|')]).Where(other => other != name).Distinct().ToArray();
        return new MadeBundle(name, file, BundleFile.Parse(file).Identity, needs, packed);
    }

    /// <summary>What nobody foresaw is told with its place, too.</summary>
    (IEnumerable<PackedAsset> Assets, IEnumerable<KeyValuePair<string, string>> Links) MakeOrSay(Source source, string bundle)
    {
        try { return Make(source, bundle); }
        catch (Exception e) when (e is not (ContentException or Problems or IOException))
        {
            var cause = e.GetBaseException();
            throw cause as ContentException ?? source.Error($"{cause.GetType().Name} in {cause.TargetSite?.DeclaringType?.Name}: {cause.Message}");
        }
    }

    /// <summary>The source's part of its bundle, and what its links mean there.</summary>
    (IEnumerable<PackedAsset> Assets, IEnumerable<KeyValuePair<string, string>> Links) Make(Source source, string bundle)
    {
        switch (source.Kind)
        {
            case "atlas":
                var atlas = AtlasMaker.Make(source, cache);
                return (atlas, atlas.Where(a => a.Kind == "texture").Select(page => KeyValuePair.Create("texture:" + page.Name, $"{bundle}|{page.Name}")));
            case "text":
                return ([new PackedAsset(source.Name, source.Kind, File.ReadAllBytes(source.Path))], []);
            case "sound":
                return ([new PackedAsset(source.Name, source.Kind, sounds.Render(source.Node))], []);
            default:
                var compiled = assets.Compile(source);
                return ([new PackedAsset(source.Name, source.Kind, NodeBytes.Write(compiled.Tree))], compiled.Links.Followed);
        }
    }
}
