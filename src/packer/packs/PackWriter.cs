using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Xml.Linq;
using Engine;

namespace Packer;

/// <summary>
/// Lays bundles out as the resource server hands them out: each bundle with its manifest file, one manifest bundle for all,
/// and for each pack a zip and a list of MD5 hashes. The names of a pack's bundles go into a settings file of the program.
/// </summary>
sealed class PackWriter(Dictionary<string, MadeBundle> bundles)
{
    /// <summary>The bundle that lists all others, and the one asset in it.</summary>
    const string ManifestBundle = "AssetBundles", ManifestAsset = "Manifest";

    static readonly DateTimeOffset noTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    readonly Needs needs = new(bundles);

    public void WriteServer(Output to, IReadOnlyCollection<Pack> packs)
    {
        var files = new Dictionary<string, byte[]>();
        foreach (var name in packs.SelectMany(NamesOf).Distinct().Order(StringComparer.Ordinal))
        {
            var bundle = bundles[name];
            files.Add(bundle.Name, WithHead(bundle));
            files.Add(bundle.Name + ".manifest", Describe(bundle));
        }
        var manifest = Manifest(files.Keys.Where(bundles.ContainsKey), name => Hash(files[name]));
        files.Add(ManifestBundle, manifest.File);
        files.Add(ManifestBundle + ".manifest", Describe(manifest));
        foreach (var (name, bytes) in files)
            to.Write(name, bytes);
        Parallel.ForEach(packs, pack =>
        {
            var names = NamesOf(pack);
            var at = pack.Remote == "" ? pack.Tag : $"{pack.Remote}/{pack.Tag}";
            to.Write(at + ".dat", Encoding.UTF8.GetBytes(string.Concat(names.Select(name => $"{name} {Hash(files[name])}\n"))));
            to.Write(at + ".zip", Zip(names.Append(ManifestBundle).SelectMany(name => new[] { name, name + ".manifest" }).Select(name => (name, files[name]))));
        });
    }

    /// <summary>One settings file for each configuration: which bundles a tag stands for.</summary>
    public void WriteConfigurations(Output to, IEnumerable<Pack> packs)
    {
        foreach (var config in packs.GroupBy(pack => pack.Config))
        {
            var entries = config.SelectMany(pack => NamesOf(pack).Select(name =>
                new XElement("asset", new XAttribute("tag", pack.Tag), new XAttribute("name", name), new XAttribute("path", name))));
            var tree = new XElement("AssetBundle",
                new XAttribute("name", ManifestBundle),
                config.First().Group.OpensFrom is { } place ? new object[] { new XAttribute("path", "persistentDataPath"), new XAttribute("directory", place) } : null,
                new XElement("manifest", new XAttribute("name", ManifestAsset), new XAttribute("assetDecrypt", "true"), entries));
            to.Write(config.Key + ".txt", Encoding.UTF8.GetBytes(tree.ToString()));
        }
    }

    /// <summary>What ships with the program: these bundles, all that they need, and a manifest of them.</summary>
    public void WriteProgram(Output to, string folder, IEnumerable<string> names)
    {
        var all = names.SelectMany(name => needs.Of(name).Append(name)).Distinct().Order(StringComparer.Ordinal).ToArray();
        foreach (var name in all)
            to.Write($"{folder}/{name}", bundles[name].File);
        to.Write($"{folder}/{Packaged.Manifest}", Manifest(all, name => bundles[name].Hash).File);
    }

    /// <summary>A pack's bundles after all that they need, so that a zip can be opened by itself.</summary>
    string[] NamesOf(Pack pack) =>
        [.. bundles.Keys.Where(name => name.StartsWith(pack.Tag + "/", StringComparison.Ordinal)).Order(StringComparer.Ordinal).SelectMany(name => needs.Of(name).Append(name)).Distinct()];

    MadeBundle Manifest(IEnumerable<string> names, Func<string, string> hash)
    {
        var tree = new Node("manifest");
        foreach (var name in names.Order(StringComparer.Ordinal))
            tree.Children.Add(new Node("bundle") { Attributes = { new("name", name), new("hash", hash(name)), new("needs", string.Join('|', needs.Of(name))) } });
        PackedAsset[] assets = [new(ManifestAsset, "manifest", NodeBytes.Write(tree))];
        var file = BundleFile.Write(ManifestBundle, assets);
        return new MadeBundle(ManifestBundle, file, BundleFile.Parse(file).Identity, [], assets);
    }

    /// <summary>Games open a bundle behind a head as long as its file name.</summary>
    static byte[] WithHead(MadeBundle bundle) => [.. Encoding.UTF8.GetBytes(Path.GetFileName(bundle.Name)), .. bundle.File];

    /// <summary>The manifest file beside a bundle, for people.</summary>
    static byte[] Describe(MadeBundle bundle)
    {
        var text = new StringBuilder($"bundle {bundle.Name}\nidentity {bundle.Hash}\n");
        foreach (var asset in bundle.Assets.Where(a => !a.Name.StartsWith('#')))
            text.Append($"asset {asset.Kind} {asset.Name}\n");
        foreach (var need in bundle.Needs)
            text.Append($"needs {need}\n");
        return Encoding.UTF8.GetBytes(text.ToString());
    }

    static string Hash(byte[] file) => Convert.ToHexStringLower(MD5.HashData(file));

    /// <summary>Nearly all in it is packed already, so it is stored as it is.</summary>
    static byte[] Zip(IEnumerable<(string Name, byte[] File)> files)
    {
        var zip = new MemoryStream();
        using (var archive = new ZipArchive(zip, ZipArchiveMode.Create, true))
        {
            foreach (var (name, file) in files)
            {
                var entry = archive.CreateEntry(name, CompressionLevel.NoCompression);
                entry.LastWriteTime = noTime;
                using var stream = entry.Open();
                stream.Write(file);
            }
        }
        return zip.ToArray();
    }
}
