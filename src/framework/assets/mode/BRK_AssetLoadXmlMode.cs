using MobrixBase.AssetLoad;
using MobrixBase.AssetLoad.Interface;
using MobrixCommon.VO;
using ProjectBase.Common.Global;

/// <summary>
/// How the module loads bundles; each loading step of a scene creates one of these. The asset mode chooses the source: the packaged
/// files, a download, an earlier download, or any folder. Everything else comes from the configuration.
/// </summary>
public class BRK_AssetLoadXmlMode : IAssetLoadMode
{
    public enum AssetMode
    {
        AM_MIN = 0,
        AM_DEFAULE = 0,
        AM_STREAM_FORCE = 1,
        AM_DOWNLOAD = 2,
        AM_LOCAL_BY_DOWNLOAD = 3,
        AM_LOCAL_FREE_DEFINE = 4,
        AM_MAX = 5,
    }

    /// <summary>The folder for downloads below the app's own folder.</summary>
    const string DownloadFolder = "Brelko_Mbx_Res";

    /// <summary>The id of a game that keeps its downloads in a folder of its own.</summary>
    const int GameWithOwnFolder = 76;

    const string SkipZip = "is_skip_zip", SkipAllZips = "down_zip_exception";

    readonly AssetLoadXmlMode m_assetLoadXmlMode = new();
    AssetMode m_assetMode;
    bool m_bSkipDownloadZip;
    string m_strSkipZipTag = "";

    public BRK_AssetLoadXmlMode() => Set_GameTag_Of_SkipZip("");

    /// <summary>The path of the current version's files on the servers.</summary>
    public static string StrDownloadDirectory { get; set; } = "Mobrix_Res/Version_102";

    public static string DownloadZipPathCombine(string strAbsulutePathFile) => $"{StrDownloadDirectory}/{strAbsulutePathFile}";

    public void SetStreamAssetMode() => SetAssetMode(AssetMode.AM_STREAM_FORCE);
    public void SetLocalByDownloadMode() => SetAssetMode(AssetMode.AM_LOCAL_BY_DOWNLOAD);
    public void SetAssetMode(AssetMode mode) => m_assetMode = mode;

    public void SetLocalFreeMode(string strBundleFullPath)
    {
        SetAssetMode(AssetMode.AM_LOCAL_FREE_DEFINE);
        SetAssetBundleFullPath(strBundleFullPath);
    }

    /// <param name="bSet_URL_and_Ver">Takes addresses, version and proxies from what host and profiles say.</param>
    /// <param name="strZipFile">Replaces the zip pack, unless empty.</param>
    public void SetDownloadMode(bool bSet_URL_and_Ver, string strZipFile)
    {
        SetAssetMode(AssetMode.AM_DOWNLOAD);
        if (bSet_URL_and_Ver)
        {
            SetAssetBundleURL(ServerProfiles.GetResourceURL());
            SetAssetBundleURL(ServerProfiles.GetResourceURL2());
            SetAssetBundleURL(ServerProfiles.GetResourceURL3());
            SetAssetBundleVer($"{GlobeData.GetInstance().GetServerConfig().iClientResVersion}");
            SetProxyInfo(GlobeData.GetInstance().GetProxyInfo());
        }
        if (!string.IsNullOrEmpty(strZipFile))
            SetAssetBundleZipFile(strZipFile);
    }

    public bool IsDefaultMode() => m_assetMode is <= AssetMode.AM_DEFAULE or >= AssetMode.AM_MAX;
    public bool IsStreamAssetMode() => m_assetMode == AssetMode.AM_STREAM_FORCE;
    public bool IsDownloadMode() => m_assetMode == AssetMode.AM_DOWNLOAD;
    public bool IsLocalByDownloadMode() => m_assetMode == AssetMode.AM_LOCAL_BY_DOWNLOAD;
    public bool IsLocalFreeMode() => m_assetMode == AssetMode.AM_LOCAL_FREE_DEFINE;

    /// <summary>Selects the game's preference that records whether its zip pack failed before and is skipped.</summary>
    public void Set_GameTag_Of_SkipZip(string strTag)
    {
        m_strSkipZipTag = string.IsNullOrEmpty(strTag) ? SkipZip : $"{strTag}_{SkipZip}";
        m_bSkipDownloadZip = Prefs.GetInt(m_strSkipZipTag) > 0 || Prefs.GetInt(SkipAllZips) == 1;
    }

    /// <summary>Skips the zip pack from now on, here and with <paramref name="bNeedSave"/> in every later start.</summary>
    public void SetSkipZip(bool bNeedSave)
    {
        if (!m_bSkipDownloadZip && bNeedSave && Prefs.GetInt(m_strSkipZipTag) < 1)
        {
            Prefs.SetInt(m_strSkipZipTag, 1);
            Prefs.Save();
        }
        m_bSkipDownloadZip = true;
    }

    public string GetAssetBundlePath() => m_assetMode switch
    {
        AssetMode.AM_STREAM_FORCE => "streamingAssetsPath",
        AssetMode.AM_DOWNLOAD => StrDownloadDirectory,
        AssetMode.AM_LOCAL_BY_DOWNLOAD or AssetMode.AM_LOCAL_FREE_DEFINE => "persistentDataPath",
        _ => m_assetLoadXmlMode.GetAssetBundlePath(),
    };

    public virtual string GetAssetBundleName() =>
        IsDefaultMode() ? m_assetLoadXmlMode.GetAssetBundleName() : IsStreamAssetMode() ? "StreamingAssets" : "AssetBundles";

    public string GetAssetBundleDirectory() => m_assetMode switch
    {
        AssetMode.AM_STREAM_FORCE or AssetMode.AM_LOCAL_BY_DOWNLOAD => "",
        AssetMode.AM_DOWNLOAD => HasOwnFolder ? m_assetLoadXmlMode.GetAssetBundleDirectory() : DownloadFolder,
        _ => m_assetLoadXmlMode.GetAssetBundleFullPath(),
    };

    public string GetAssetBundleFullPath() => m_assetMode switch
    {
        AssetMode.AM_STREAM_FORCE => "",
        AssetMode.AM_DOWNLOAD when !HasOwnFolder => "",
        AssetMode.AM_LOCAL_BY_DOWNLOAD => Path.Combine(App.DataFolder, DownloadFolder),
        _ => m_assetLoadXmlMode.GetAssetBundleFullPath(),
    };

    public string GetAssetBundleZipFile() => m_assetMode switch
    {
        AssetMode.AM_STREAM_FORCE or AssetMode.AM_LOCAL_BY_DOWNLOAD or AssetMode.AM_LOCAL_FREE_DEFINE => "",
        AssetMode.AM_DOWNLOAD when m_bSkipDownloadZip => "",
        _ => m_assetLoadXmlMode.GetAssetBundleZipFile(),
    };

    public List<string> GetAssetBundleURL() => IsStreamAssetMode() ? [] : m_assetLoadXmlMode.GetAssetBundleURL();

    static bool HasOwnFolder => GlobeData.GetInstance().GetMobrixUserLoginData().iGameID == GameWithOwnFolder;

    // Passed through to the XML configuration.
    public virtual void Init(string[] strFileNames, string[] strTagNames) => m_assetLoadXmlMode.Init(strFileNames, strTagNames);
    public void Init(string strFileName, string[] strTagNames) => m_assetLoadXmlMode.Init(strFileName, strTagNames);
    public virtual void ScanningAssert() => m_assetLoadXmlMode.ScanningAssert();
    public virtual bool IsDone() => m_assetLoadXmlMode.IsDone();
    public void ReadConfInfo(TextAsset text) => m_assetLoadXmlMode.ReadConfInfo(text);

    public void SetAssetBundleURL(string url) => m_assetLoadXmlMode.SetAssetBundleURL(url);
    public void SetAssetBundleVer(string version) => m_assetLoadXmlMode.SetAssetBundleVer(version);
    public void SetAssetBundleZipFile(string name) => m_assetLoadXmlMode.SetAssetBundleZipFile(name);
    public void SetAssetBundleMD5File(string name) => m_assetLoadXmlMode.SetAssetBundleMD5File(name);
    public void SetAssetBundleFullPath(string folder) => m_assetLoadXmlMode.SetAssetBundleFullPath(folder);
    public void SetAssetBundleDirectory(string folder) => m_assetLoadXmlMode.SetAssetBundleDirectory(folder);
    public void SetAssetBundleName(string name) => m_assetLoadXmlMode.SetAssetBundleName(name);
    public void SetAssetBundlePath(string path) => m_assetLoadXmlMode.SetAssetBundlePath(path);
    public void SetAssetFileHashName(string name) => m_assetLoadXmlMode.SetAssetFileHashName(name);
    public void SetAssetDecrypt(bool hasHead) => m_assetLoadXmlMode.SetAssetDecrypt(hasHead);
    public void SetUseAssetFileMD5(bool use) => m_assetLoadXmlMode.SetUseAssetFileMD5(use);
    public void SetUseAssetBundleManifestDependencies(bool use) => m_assetLoadXmlMode.SetUseAssetBundleManifestDependencies(use);
    public void SetExcludeAssetBundle(string name) => m_assetLoadXmlMode.SetExcludeAssetBundle(name);
    public void SetProxyInfo(List<ProxyInfo> proxies) =>
        proxies.ForEach(proxy => m_assetLoadXmlMode.SetProxyInfo(proxy.szProxyIp, proxy.iProxyPort));

    public string GetAssetBundleManifestName() => m_assetLoadXmlMode.GetAssetBundleManifestName();
    public string GetAssetBundleVer() => m_assetLoadXmlMode.GetAssetBundleVer();
    public string GetAssetBundleMD5File() => m_assetLoadXmlMode.GetAssetBundleMD5File();
    public string GetAssetFileHashName() => m_assetLoadXmlMode.GetAssetFileHashName();
    public List<string> GetAssetName() => m_assetLoadXmlMode.GetAssetName();
    public List<string> GetProxyInfo() => m_assetLoadXmlMode.GetProxyInfo();
    public bool IsAssetDecrypt() => m_assetLoadXmlMode.IsAssetDecrypt();
    public bool IsExcludeAssetBundle(string name) => m_assetLoadXmlMode.IsExcludeAssetBundle(name);
    public bool IsUseAssetBundleManifestDependencies() => m_assetLoadXmlMode.IsUseAssetBundleManifestDependencies();
    public bool IsUseAssetFileMD5() => m_assetLoadXmlMode.IsUseAssetFileMD5();
    public bool IsEnabledAssetBundleLoad() => m_assetLoadXmlMode.IsEnabledAssetBundleLoad();
    public Dictionary<string, List<string>> GetAssetBundleInfo() => m_assetLoadXmlMode.GetAssetBundleInfo();
    public Dictionary<string, List<string>> GetAssetBundleWithTag() => m_assetLoadXmlMode.GetAssetBundleWithTag();
}
