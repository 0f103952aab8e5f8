using MobrixBase.AssetLoad;

namespace Fuzz;

/// <summary>The server's list of bundles, behind checksums that fit whatever is in it.</summary>
sealed class ManifestTarget : Target
{
    const string Asset = "Manifest";

    public override string Name => "manifests";

    public override IReadOnlyList<byte[]> Samples { get; } = [List("ui/panel", "kit/plain"), List("../outside"), List()];

    public override int RoomPerByte => 256;

    public override void Read(byte[] input)
    {
        try
        {
            var file = BundleFile.Write("AssetBundles", [new PackedAsset(Asset, "manifest", input)]);
            var manifest = BundleManifest.Read(NodeBytes.Read(BundleFile.Parse(file).Read(Asset)), null);
            foreach (var name in manifest.GetAllBundles())
                if (name == null || manifest.GetHash(name) == null || manifest.GetAllDependencies(name) == null)
                    throw new InvalidOperationException("a bundle without a name, a hash or needs");
        }
        catch (Exception e) when (e is InvalidDataException or ContentException)
        {
            // The expected way to refuse an input.
        }
    }

    static byte[] List(params string[] names)
    {
        var list = new Node("manifest");
        foreach (var name in names)
            list.Children.Add(NodeXml.Parse($"""
                <bundle name="{name}" hash="00112233445566778899aabbccddeeff" needs="kit/plain|kit/other" />
                """));
        return NodeBytes.Write(list);
    }
}
