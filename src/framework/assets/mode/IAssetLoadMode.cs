namespace MobrixBase.AssetLoad.Interface;

/// <summary>The settings of one load: which bundles, where they are stored and where they are downloaded from.</summary>
public interface IAssetLoadMode
{
    /// <summary>Reads the configuration; called once at the start of every load.</summary>
    void ScanningAssert();

    /// <summary>The loader waits until this holds.</summary>
    bool IsDone();

    /// <summary>Folder below the local root. Counts only without a full path.</summary>
    string GetAssetBundleDirectory();

    /// <summary>File of the bundle that lists all others.</summary>
    string GetAssetBundleName();

    /// <summary>
    /// "temporaryCachePath", "persistentDataPath" or "streamingAssetsPath" for bundles that are there already;
    /// anything else is where they lie below each address on the server.
    /// </summary>
    string GetAssetBundlePath();

    /// <summary>A zip of many bundles to install first; empty for none.</summary>
    string GetAssetBundleZipFile();

    /// <summary>A list of the bundles' MD5 hashes to fetch first; empty for none.</summary>
    string GetAssetBundleMD5File();

    /// <summary>The list's name inside its bundle.</summary>
    string GetAssetBundleManifestName();

    /// <summary>Whether a bundle's dependencies are loaded with it.</summary>
    bool IsUseAssetBundleManifestDependencies();

    /// <summary>Whether changes are detected by hashing the local file instead of by its recorded hash. Needs an MD5 list.</summary>
    bool IsUseAssetFileMD5();

    /// <summary>Whether bundle files start with a header as long as their file name.</summary>
    bool IsAssetDecrypt();

    /// <summary>False ends the load once everything is fetched.</summary>
    bool IsEnabledAssetBundleLoad();

    /// <summary>Whether a bundle that is wanted or needed is left out all the same.</summary>
    bool IsExcludeAssetBundle(string name);

    /// <summary>File that notes which version of each bundle is installed.</summary>
    string GetAssetFileHashName();

    /// <summary>The local folder itself; empty to have it made from root and directory.</summary>
    string GetAssetBundleFullPath();

    /// <summary>Version that goes with every request, so that no cache on the way answers with an older file.</summary>
    string GetAssetBundleVer();

    /// <summary>The servers' addresses in the order in which they are tried.</summary>
    List<string> GetAssetBundleURL();

    /// <summary>Each an address, a colon and a port.</summary>
    List<string> GetProxyInfo();

    /// <summary>The wanted bundles in order.</summary>
    List<string> GetAssetName();
}
