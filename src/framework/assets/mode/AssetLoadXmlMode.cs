using System.Xml;
using System.Xml.Linq;
using MobrixBase.AssetLoad.Interface;
using MobrixCommon.Util;

namespace MobrixBase.AssetLoad;

/// <summary>
/// A load mode configured by packaged XML files and by setters. Reading a file overrides earlier setter calls.
/// <code>
/// &lt;AssetBundle name="AssetBundles"&gt;
///   &lt;manifest name="Manifest" assetDecrypt="true"&gt;
///     &lt;asset tag="lobby" name="lobby/Panel" path="lobby/Panel" /&gt;
///   &lt;/manifest&gt;
/// &lt;/AssetBundle&gt;
/// </code>
/// </summary>
public sealed class AssetLoadXmlMode : IAssetLoadMode
{
    bool m_bDone;
    string[] m_strFileNames, m_strTagNames = [];
    string assetBundleDirectory = "", assetBundleName = "", assetBundlePath = "", assetBundleZipFile = "", assetBundleMD5File = "";
    string assetBundleManifestName = "", assetFileHashName = "AssetFileHash", assetBundleFullPath = "", assetBundleVer = "1";
    bool useAssetBundleManifestDependencies = true, useAssetFileMD5, assetDecrypt, enabledAssetBundleLoad = true;
    readonly List<string> m_lisAssetBundleURL = [], m_lisExcludeAssetBundle = [], m_lisProxyInfo = [];
    readonly List<AssetInfo> m_lisAssetInfo = [];

    public void Init(string strFileName, string[] strTagNames) => Init([strFileName], strTagNames);

    public void Init(string[] strFileNames, string[] strTagNames)
    {
        m_strFileNames = strFileNames;
        m_strTagNames = strTagNames;
    }

    /// <summary>Reads the configuration files once; throws if one is missing or malformed.</summary>
    public void ScanningAssert()
    {
        if (m_bDone)
            return;
        foreach (var name in m_strFileNames ?? throw new InvalidOperationException("No configuration is named"))
            ReadConfInfo(FileTools.GetBuiltIn(name) ?? throw new FileNotFoundException($"There is no configuration named '{name}'"));
        m_bDone = true;
    }

    public void ReadConfInfo(TextAsset text)
    {
        var root = XDocument.Parse(text.Text).Root;
        if (root.Name != "AssetBundle")
            throw new XmlException($"{text.Name}: the root is {root.Name} and not AssetBundle");
        ReadAttribute(root, "directory", ref assetBundleDirectory);
        ReadAttribute(root, "name", ref assetBundleName);
        ReadAttribute(root, "path", ref assetBundlePath);
        ReadAttribute(root, "zipFile", ref assetBundleZipFile);

        var manifest = Element(root.FirstNode);
        assetBundleManifestName = Text(manifest, "name");
        ReadAttribute(manifest, "useAssetBundleManifestDependencies", ref useAssetBundleManifestDependencies);
        ReadAttribute(manifest, "assetDecrypt", ref assetDecrypt);
        ReadAttribute(manifest, "enabledAssetBundleLoad", ref enabledAssetBundleLoad);
        ReadAttribute(manifest, "assetFileHashName", ref assetFileHashName);
        ReadAttribute(manifest, "assetBundleVer", ref assetBundleVer);
        foreach (var asset in manifest.Nodes().Select(Element))
            m_lisAssetInfo.Add(new AssetInfo
            {
                assetTag = Text(asset, "tag"),
                assetName = Text(asset, "name"),
                assetPath = Text(asset, "path"),
            });

        XElement Element(XNode node) => node as XElement ?? throw new XmlException($"{text.Name}: an element was expected");
    }

    public void SetAssetBundleDirectory(string value) => assetBundleDirectory = value;
    public void SetAssetBundleName(string value) => assetBundleName = value;
    public void SetAssetBundlePath(string value) => assetBundlePath = value;
    public void SetAssetBundleZipFile(string value) => assetBundleZipFile = value;
    public void SetAssetBundleMD5File(string value) => assetBundleMD5File = value;
    public void SetAssetFileHashName(string value) => assetFileHashName = value;
    public void SetAssetBundleFullPath(string value) => assetBundleFullPath = value;
    public void SetAssetBundleVer(string value) => assetBundleVer = value;
    public void SetUseAssetBundleManifestDependencies(bool value) => useAssetBundleManifestDependencies = value;
    public void SetUseAssetFileMD5(bool value) => useAssetFileMD5 = value;
    public void SetAssetDecrypt(bool value) => assetDecrypt = value;
    public void SetEnabledAssetBundleLoad(bool value) => enabledAssetBundleLoad = value;

    public void SetAssetBundleURL(string url) => m_lisAssetBundleURL.Add(url);
    public void SetProxyInfo(string address, int port) => m_lisProxyInfo.Add($"{address}:{port}");

    /// <summary>Excludes every bundle whose name is contained in this text or ends with it.</summary>
    public void SetExcludeAssetBundle(string name) => m_lisExcludeAssetBundle.Add(name);

    public bool IsDone() => m_bDone;
    public string GetAssetBundleDirectory() => assetBundleDirectory;
    public string GetAssetBundleName() => assetBundleName;
    public string GetAssetBundlePath() => assetBundlePath;
    public string GetAssetBundleZipFile() => assetBundleZipFile;
    public string GetAssetBundleMD5File() => assetBundleMD5File;
    public string GetAssetBundleManifestName() => assetBundleManifestName;
    public string GetAssetFileHashName() => assetFileHashName;
    public string GetAssetBundleFullPath() => assetBundleFullPath;
    public string GetAssetBundleVer() => assetBundleVer;
    public bool IsUseAssetBundleManifestDependencies() => useAssetBundleManifestDependencies;
    public bool IsUseAssetFileMD5() => useAssetFileMD5;
    public bool IsAssetDecrypt() => assetDecrypt;
    public bool IsEnabledAssetBundleLoad() => enabledAssetBundleLoad;

    public bool IsExcludeAssetBundle(string name) =>
        m_lisExcludeAssetBundle.Exists(excluded => excluded.Contains(name, StringComparison.Ordinal)
            || name.EndsWith(excluded, StringComparison.Ordinal));

    public List<string> GetAssetBundleURL() => Addresses(m_lisAssetBundleURL);
    public List<string> GetProxyInfo() => Addresses(m_lisProxyInfo);

    /// <summary>The bundles of the chosen tags; a tag chosen twice brings its bundles twice.</summary>
    public List<string> GetAssetName() =>
        [.. from info in m_lisAssetInfo from tag in m_strTagNames where tag == info.assetTag select info.assetName];

    /// <summary>The paths of the bundles by their names.</summary>
    public Dictionary<string, List<string>> GetAssetBundleInfo() =>
        m_lisAssetInfo.GroupBy(info => info.assetName)
            .ToDictionary(group => group.Key, group => group.Select(info => info.assetPath).ToList());

    /// <summary>The names of the bundles by their tags, without duplicates.</summary>
    public Dictionary<string, List<string>> GetAssetBundleWithTag() =>
        m_lisAssetInfo.GroupBy(info => info.assetTag)
            .ToDictionary(group => group.Key, group => group.Select(info => info.assetName).Distinct().ToList());

    static List<string> Addresses(List<string> all) => all.FindAll(Tools.IsAddress);

    static string Text(XElement element, string attribute) => element.Attribute(attribute)?.Value ?? "";

    static void ReadAttribute(XElement from, string attribute, ref string value) => value = from.Attribute(attribute)?.Value ?? value;

    static void ReadAttribute(XElement from, string attribute, ref bool value)
    {
        if (from.Attribute(attribute) is { } given)
            value = bool.Parse(given.Value);
    }
}
