namespace Engine;

/// <summary>What a set of bundles consists of: their names, their hashes, and which ones each needs.</summary>
public sealed class BundleManifest : Asset
{
    readonly Dictionary<string, (string Hash, string[] Needs)> bundles = [];

    /// <summary>The names of all bundles, in the order of the manifest.</summary>
    public string[] GetAllBundles() => [.. bundles.Keys];

    /// <summary>The bundle's direct and indirect dependencies, in an order in which they can be opened.</summary>
    public string[] GetAllDependencies(string bundle) => bundles.TryGetValue(bundle, out var entry) ? entry.Needs : [];

    /// <summary>The bundle's content hash, 32 hexadecimal digits; empty for an unknown bundle.</summary>
    public string GetHash(string bundle) => bundles.TryGetValue(bundle, out var entry) ? entry.Hash : "";

    public static BundleManifest Read(Node node, ILinks links)
    {
        var manifest = new BundleManifest();
        foreach (var bundle in node.Children)
        {
            var name = bundle.Text("name");
            var needs = bundle.Text("needs").Split('|', StringSplitOptions.RemoveEmptyEntries);
            if (!manifest.bundles.TryAdd(name, (bundle.Text("hash"), needs)))
                throw bundle.Error($"bundle '{name}' is in it twice");
        }
        return manifest;
    }
}
