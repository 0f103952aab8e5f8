using System.IO.Compression;
using System.Text;
using System.Xml.Linq;
using Engine;

namespace Packer;

/// <summary>
/// Lays bundles out as the resource server hands them out: each bundle with its manifest file, one manifest bundle for all,
/// and for each pack a zip and a list of MD5 hashes. The names of a pack's bundles go into a settings file of the program.
/// </summary>
/// <param name="read">Gives the bytes that belong to a bundle's hash.</param>
/// <param name="made">Tells which bundles are a pack's own: another group's names may begin with its tag as well.</param>
/// <param name="videos">The bundles of each pack's videos, whose names need not begin with its tag.</param>
sealed class PackWriter(
    Dictionary<string, MadeBundle> bundles, Func<string, byte[]> read, Dictionary<Group, MadeGroup> made, ILookup<Pack, string> videos)
{
    /// <summary>The one asset in a manifest bundle.</summary>
    const string ManifestAsset = "Manifest";

    const CompressionLevel Compression = CompressionLevel.Optimal;

    static readonly DateTimeOffset noTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    readonly Dependencies needs = new(bundles);

    /// <summary>A file of the server. Its bytes are fetched only when it, or a zip that holds it, has to be written.</summary>
    sealed record Served(string Name, string Hash, Func<byte[]> Read)
    {
        public Served(string name, byte[] bytes) : this(name, Cache.Hash(bytes), () => bytes) { }
    }

    public void WriteServer(Output to, IReadOnlyCollection<Pack> packs)
    {
        var namesOf = packs.ToDictionary(pack => pack, NamesOf);
        var all = namesOf.Values.SelectMany(names => names).Distinct().ToArray();
        var manifests = packs.GroupBy(pack => pack.Manifest)
            .SelectMany(listed => ManifestFiles(listed.Key, listed.SelectMany(pack => namesOf[pack]).Distinct()));
        var files = all.SelectMany(name => FilesOf(bundles[name])).Concat(manifests).ToDictionary(file => file.Name);
        Problems.ForEach([.. files.Values], file => to.Write(file.Name, file.Hash, file.Read));
        Problems.ForEach([.. packs], pack =>
        {
            var at = pack.Remote == "" ? pack.Tag : $"{pack.Remote}/{pack.Tag}";
            to.Write(at + ".dat", Encoding.UTF8.GetBytes(string.Concat(namesOf[pack].Select(name => $"{name} {files[name].Hash}\n"))));
            var zipped = namesOf[pack].Append(pack.Manifest).SelectMany(name => new[] { files[name], files[name + ".manifest"] }).ToArray();
            to.Write(at + ".zip", Cache.Hash(Compression + string.Concat(zipped.Select(file => file.Name + file.Hash))), () => Zip(zipped));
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
                new XAttribute("name", config.First().Manifest),
                DirectoryOf(config.First().Group),
                new XElement("manifest", new XAttribute("name", ManifestAsset), new XAttribute("assetDecrypt", "true"), entries));
            to.Write(config.Key + ".txt", Encoding.UTF8.GetBytes(tree.ToString()));
        }
    }

    static XAttribute[] DirectoryOf(Group group) =>
        group.OpensFrom == null ? [] : [new("path", "persistentDataPath"), new("directory", group.OpensFrom)];

    /// <summary>What ships with the program: these bundles, all that they need, and a manifest of them.</summary>
    public void WriteProgram(Output to, string folder, IEnumerable<string> names)
    {
        var all = names.SelectMany(name => needs.Of(name).Append(name)).Distinct().Order(StringComparer.Ordinal).ToArray();
        Problems.ForEach(all, name => to.Write($"{folder}/{name}", bundles[name].Hash, () => read(bundles[name].Hash)));
        to.Write($"{folder}/{Packaged.Manifest}", Manifest(all, name => bundles[name].Identity));
    }

    /// <summary>Adds a header as long as the file's name. Games skip that many bytes when they open a bundle.</summary>
    public static byte[] WithHead(string name, byte[] file) => [.. Encoding.UTF8.GetBytes(Path.GetFileName(name)), .. file];

    /// <summary>The names of a pack's bundles and of all that they need, so that the zip needs no other pack.</summary>
    string[] NamesOf(Pack pack) =>
    [
        .. made[pack.Group].Bundles.Select(bundle => bundle.Name)
            .Where(name => name == pack.OneBundle || name.StartsWith(pack.Tag + "/", StringComparison.Ordinal))
            .Union(videos[pack]).Order(StringComparer.Ordinal).SelectMany(name => needs.Of(name).Append(name)).Distinct(),
    ];

    Served[] FilesOf(MadeBundle bundle) =>
    [
        new(bundle.Name, bundle.ServedHash, () => WithHead(bundle.Name, read(bundle.Hash))),
        Describe(bundle.Name, bundle.Identity, bundle.Assets, bundle.Needs),
    ];

    Served[] ManifestFiles(string manifest, IEnumerable<string> names)
    {
        var file = Manifest(names, name => bundles[name].ServedHash);
        return [new(manifest, file), Describe(manifest, BundleFile.Parse(file).Identity, [$"manifest {ManifestAsset}"], [])];
    }

    byte[] Manifest(IEnumerable<string> names, Func<string, string> hash)
    {
        var tree = new Node("manifest");
        foreach (var name in names.Order(StringComparer.Ordinal))
            tree.Children.Add(new Node("bundle")
            {
                Attributes = { new("name", name), new("hash", hash(name)), new("needs", string.Join('|', needs.Of(name))) },
            });
        return BundleFile.Write(Pack.SharedManifest, [new(ManifestAsset, "manifest", NodeBytes.Write(tree))]);
    }

    /// <summary>Writes the manifest file beside a bundle. It is only there for people to read.</summary>
    static Served Describe(string name, string identity, string[] assets, string[] needs)
    {
        var text = new StringBuilder($"bundle {name}\nidentity {identity}\n");
        foreach (var asset in assets)
            text.Append($"asset {asset}\n");
        foreach (var need in needs)
            text.Append($"needs {need}\n");
        return new Served(name + ".manifest", Encoding.UTF8.GetBytes(text.ToString()));
    }

    /// <summary>Pictures and sounds are compressed already, but figures and the manifest shrink to half.</summary>
    static byte[] Zip(IEnumerable<Served> files)
    {
        var zip = new MemoryStream();
        using (var archive = new ZipArchive(zip, ZipArchiveMode.Create, true))
        {
            foreach (var file in files)
            {
                var entry = archive.CreateEntry(file.Name, Compression);
                entry.LastWriteTime = noTime;
                using var stream = entry.Open();
                stream.Write(file.Read());
            }
        }
        return zip.ToArray();
    }
}
