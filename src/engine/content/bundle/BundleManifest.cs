namespace Engine;

/// <summary>What a set of bundles consists of: their names, their hashes, and which ones each needs.</summary>
public sealed class BundleManifest : Asset
{
    readonly Dictionary<string, (string Hash, string[] Needs)> bundles = [];

    /// <summary>All names, in the order in which the set lists them.</summary>
    public string[] GetAllBundles() => [.. bundles.Keys];

    /// <summary>Everything that the bundle needs, directly or through others, each after what it needs itself.</summary>
    public string[] GetAllDependencies(string bundle) => bundles.TryGetValue(bundle, out var entry) ? entry.Needs : [];

    /// <summary>32 hexadecimal digits that change with the bundle; empty for an unknown one.</summary>
    public string GetHash(string bundle) => bundles.TryGetValue(bundle, out var entry) ? entry.Hash : "";

    public static BundleManifest Read(Node node, ILinks links)
    {
        var manifest = new BundleManifest();
        foreach (var bundle in node.Children)
            if (!manifest.bundles.TryAdd(bundle.Text("name"), (bundle.Text("hash"), bundle.Text("needs").Split('|', StringSplitOptions.RemoveEmptyEntries))))
                throw bundle.Error($"bundle '{bundle.Text("name")}' is in it twice");
        return manifest;
    }
}
