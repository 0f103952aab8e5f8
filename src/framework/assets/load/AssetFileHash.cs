using System.Xml;
using System.Xml.Linq;
using MobrixBase.AssetLoad.VO;

namespace MobrixBase.AssetLoad;

/// <summary>
/// Records the installed version of each bundle in a file beside the bundles. Loads that use the same file share
/// their unsaved changes, so they never overwrite each other's records and an interrupted load can resume.
/// </summary>
public sealed class AssetFileHash
{
    static readonly Dictionary<string, Dictionary<string, string>> unsaved = [];

    readonly string file;
    readonly List<AssetBundleData> m_lisLocalAssetBundleData;
    readonly Dictionary<string, string> changed;

    AssetFileHash(string file)
    {
        this.file = file;
        if (!unsaved.TryGetValue(file, out changed))
            unsaved.Add(file, changed = []);
        m_lisLocalAssetBundleData = ReadWithChanges();
    }

    /// <summary>
    /// Opens the record of installed versions. It is empty when the file is missing or damaged; then every bundle counts as changed.
    /// </summary>
    public static AssetFileHash OpenAssetBundleData(string folder, string name) => new(folder + name);

    /// <summary>The installed version of a bundle; an empty record for an unknown bundle.</summary>
    public AssetBundleData GetAssetBundleData(string name) =>
        m_lisLocalAssetBundleData.Find(data => data.assetBundleName == name) ?? new AssetBundleData();

    public void SetAssetBundleData(string name, string hash)
    {
        changed[name] = hash;
        Set(m_lisLocalAssetBundleData, name, hash);
    }

    /// <summary>Adds what was set to what the file holds by now. A file that cannot be written stays as it was.</summary>
    public void SaveAssetBundleData()
    {
        var all = ReadWithChanges();
        try
        {
            SafeFile.Write(file, stream => Write(all, stream));
            changed.Clear();
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{file} is not saved: {e.Message}");
        }
    }

    List<AssetBundleData> ReadWithChanges()
    {
        var all = Read(file);
        foreach (var (name, hash) in changed)
            Set(all, name, hash);
        return all;
    }

    static void Set(List<AssetBundleData> all, string name, string hash)
    {
        var found = all.FindAll(data => data.assetBundleName == name);
        found.ForEach(data => data.assetBundleHash = hash);
        if (found.Count == 0)
            all.Add(AssetBundleData.Of(name, hash));
    }

    static List<AssetBundleData> Read(string file)
    {
        if (!File.Exists(file))
            return [];
        try
        {
            using var stream = File.OpenRead(file);
            return Read(stream);
        }
        catch (Exception e) when (e is XmlException or IOException or UnauthorizedAccessException)
        {
            return [];
        }
    }

    internal static List<AssetBundleData> Read(Stream stream)
    {
        using var reader = XmlReader.Create(stream, new XmlReaderSettings { CheckCharacters = false });
        return [.. XElement.Load(reader).Elements(nameof(AssetBundleData)).Select(Read)];
    }

    internal static void Write(List<AssetBundleData> all, Stream stream)
    {
        using var writer = XmlWriter.Create(stream, new XmlWriterSettings { Indent = true, CheckCharacters = false });
        new XElement("ArrayOfAssetBundleData", all.Select(Write)).Save(writer);
    }

    static AssetBundleData Read(XElement record)
    {
        return new AssetBundleData
        {
            assetBundleName = Text(nameof(AssetBundleData.assetBundleName)),
            assetBundleManifest = Text(nameof(AssetBundleData.assetBundleManifest)),
            assetBundleHash = Text(nameof(AssetBundleData.assetBundleHash)),
            assetBundleDone = Text(nameof(AssetBundleData.assetBundleDone)) == "true",
            assetBundleManifestDone = Text(nameof(AssetBundleData.assetBundleManifestDone)) == "true",
        };

        string Text(string field) => record.Element(field)?.Value ?? "";
    }

    static XElement Write(AssetBundleData data) => new(nameof(AssetBundleData),
        new XElement(nameof(data.assetBundleName), data.assetBundleName),
        new XElement(nameof(data.assetBundleManifest), data.assetBundleManifest),
        new XElement(nameof(data.assetBundleHash), data.assetBundleHash),
        new XElement(nameof(data.assetBundleDone), data.assetBundleDone),
        new XElement(nameof(data.assetBundleManifestDone), data.assetBundleManifestDone));
}
