/*
 * Serves the files of a folder over a slowed connection and records each request. ChangePrice
 * never touches the folder: it builds a new bundle and a new list in memory, and these take
 * precedence over the files of the same name.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Hall;
using MobrixBase.AssetLoad;

namespace Showcase;

/// <summary>The hall's resource server, throttled, with a price text that can be republished.</summary>
sealed class ParcelServer : IDisposable
{
    const string Texts = "parcel/_texts", List = "parcel.dat";

    readonly string folder;
    readonly WebServer server;
    /// <summary>
    /// Requests may be answered on other threads while the price changes, hence the concurrent
    /// collections.
    /// </summary>
    readonly ConcurrentDictionary<string, byte[]> newer = [];
    int cents = 499;

    public ParcelServer(string folder)
    {
        this.folder = folder;
        var files = new ResourceFiles(folder);
        server = new WebServer(ask =>
        {
            // Without the version, the name matches the keys of the newer files.
            var name = ask.Path.Replace(ResourceFiles.Version, "");
            Asked.Enqueue(name);
            return newer.TryGetValue(name, out var file) ? new WebAnswer(200, file) : files.Answer(ask);
        })
        { FaultMode = FaultMode.Narrow };
    }

    public string Url => server.Url;

    public ConcurrentQueue<string> Asked { get; } = [];

    public bool IsOn { set => server.FaultMode = value ? FaultMode.Narrow : FaultMode.Dead; }

    /// <summary>Publishes the texts anew: their bundle, and the list with its hash.</summary>
    public void ChangePrice()
    {
        // Runs 499, 399, 299, 199, 99 and then starts again at 499.
        cents = cents > 100 ? cents - 100 : 499;
        var old = File.ReadAllBytes(Path.Combine(folder, Texts));
        var head = AssetAesDec.GetAssetOffset(Texts);
        var file = BundleFile.Parse(old.AsMemory(head));
        // Only the price gets new bytes, such as "$ 3.99" for 399; the other assets are copied as
        // they are.
        var assets = file.Assets.Select(a => new PackedAsset(a.Name, a.Kind, a.Name == "price"
            ? Encoding.UTF8.GetBytes($"$ {cents / 100}.{cents % 100:00}")
            : file.Read(a.Name))).ToArray();
        // The bytes before the offset are not part of the bundle, so they are put back in front of
        // it unchanged.
        newer[Texts] = [.. old[..head], .. BundleFile.Write(file.Name, assets)];
        // Starts from the list on disk each time, so the hash to replace is always that of the
        // file on disk, even after several changes.
        newer[List] = Encoding.UTF8.GetBytes(File.ReadAllText(Path.Combine(folder, List)).Replace(Hash(old), Hash(newer[Texts])));
    }

    public void Dispose() => server.Dispose();

    static string Hash(byte[] file) => Convert.ToHexStringLower(MD5.HashData(file));
}
