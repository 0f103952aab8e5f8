namespace MobrixBase.AssetLoad.Interface;

/// <summary>The settings of one load: which bundles, where they are stored and where they are downloaded from.</summary>
public interface IAssetLoadMode
{
    /// <summary>Reads the configuration; called once at the start of every load.</summary>
    void ScanningAssert();

    /// <summary>Whether the mode is ready; the loader waits for this.</summary>
    bool IsDone();

    /// <summary>The folder below the local root. Ignored when there is a full path.</summary>
    string GetAssetBundleDirectory();

    /// <summary>The name of the bundle with the manifest that lists all bundles.</summary>
    string GetAssetBundleName();

    /// <summary>
    /// "temporaryCachePath", "persistentDataPath" or "streamingAssetsPath" for bundles that are already on the device; anything else
    /// is their path on the servers, below each server's address.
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

    /// <summary>Whether changes are detected by hashing the local files, not by their recorded hashes. This needs an MD5 list.</summary>
    bool IsUseAssetFileMD5();

    /// <summary>Whether bundle files start with a header as long as their file name.</summary>
    bool IsAssetDecrypt();

    /// <summary>Whether the bundles are opened after the download.</summary>
    bool IsEnabledAssetBundleLoad();

    /// <summary>Whether a bundle is skipped even though it was asked for or another one depends on it.</summary>
    bool IsExcludeAssetBundle(string name);

    /// <summary>File that notes which version of each bundle is installed.</summary>
    string GetAssetFileHashName();

    /// <summary>The full path of the local folder. If empty, it is made from the root and the directory.</summary>
    string GetAssetBundleFullPath();

    /// <summary>The version that is added to every request, so that no HTTP cache answers with an older file.</summary>
    string GetAssetBundleVer();

    /// <summary>The servers' addresses in the order in which they are tried.</summary>
    List<string> GetAssetBundleURL();

    /// <summary>The proxies, each as an address, a colon and a port.</summary>
    List<string> GetProxyInfo();

    /// <summary>The names of the bundles to load, in order.</summary>
    List<string> GetAssetName();
}
