using MobrixBase.AssetLoad.VO;

namespace MobrixBase.AssetLoad;

public partial class AssetBundleManifestLoad
{
    /// <summary>The MD5 list: what each bundle's file must hash to.</summary>
    readonly Dictionary<string, string> m_dicParseAssetBundleData = [];
    readonly List<AssetBundleData> m_lisDownloadAssetBundleData = [];
    AssetFileHash installed;

    async Task StartRequestMD5File()
    {
        var list = m_assetLoadMode.GetAssetBundleMD5File();
        if (!await Request(way => Fetch(UrlOfFile(way, list), way.Proxy, Path.GetFileName(list), new Stage(0), Anything)))
            throw new LoadFailure(m_strWebRequestError);
        try
        {
            ParseMD5File(m_strAssetBundlePath + Path.GetFileName(list));
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error(e.Message);
        }
    }

    /// <summary>A name's first line counts.</summary>
    void ParseMD5File(string file)
    {
        foreach (var (name, hash) in HashList.Read(File.ReadLines(file)))
            m_dicParseAssetBundleData.TryAdd(name, hash);
    }

    /// <summary>Asks the server for its list of bundles and notes those that differ from the installed ones.</summary>
    async Task StartRequestAssetBundle()
    {
        var name = m_assetLoadMode.GetAssetBundleName();
        var served = name + ".served";
        BundleManifest manifest = null;
        if (!await Request(way => Fetch(UrlOfBundle(way, name), way.Proxy, served, new Stage(3), file => ReadManifest(file, out manifest))))
            throw new LoadFailure(m_strWebRequestError);
        AssetUtil.Delete(m_strAssetBundlePath, served);

        installed = AssetFileHash.OpenAssetBundleData(m_strAssetBundlePath, m_assetLoadMode.GetAssetFileHashName());
        m_lisDownloadAssetBundleData.Add(AssetBundleData.Of(name, ""));
        await RequestDependenciesAssetBundle(manifest);
    }

    /// <summary>Of the wanted bundles and all that they need, those whose installed version is not the server's.</summary>
    async Task RequestDependenciesAssetBundle(BundleManifest manifest)
    {
        var wanted = m_assetLoadMode.GetAssetName().ToHashSet();
        var names = WithNeeds(manifest, manifest.GetAllBundles().Where(wanted.Contains));
        var byFile = m_assetLoadMode.GetAssetBundleMD5File() != "" && m_assetLoadMode.IsUseAssetFileMD5();
        var there = byFile ? await HashFiles(names) : await InstalledHashes(names);
        for (var i = 0; i < names.Length; i++)
        {
            var served = m_dicParseAssetBundleData.GetValueOrDefault(names[i]) ?? manifest.GetHash(names[i]);
            if (served != there[i])
                m_lisDownloadAssetBundleData.Add(AssetBundleData.Of(names[i], served));
        }
    }

    /// <summary>What was cleared away or damaged is not installed, whatever the record says.</summary>
    Task<string[]> InstalledHashes(string[] names)
    {
        var files = Array.ConvertAll(names, name => (Path: m_strAssetBundlePath + name, Offset: OffsetOf(name)));
        var hashes = Array.ConvertAll(names, name => installed.GetAssetBundleData(name).assetBundleHash);
        return Beside(() =>
        {
            Parallel.For(0, names.Length, i =>
            {
                if (Bundles.ProblemOf(files[i].Path, files[i].Offset) != null)
                    hashes[i] = "";
            });
            return hashes;
        });
    }

    /// <summary>The hashes of local files: a full folder holds hundreds of megabytes.</summary>
    Task<string[]> HashFiles(string[] names)
    {
        var folder = m_strAssetBundlePath;
        var hashes = new string[names.Length];
        return Beside(() =>
        {
            Parallel.For(0, names.Length, i => AssetUtil.GetAssetHash(folder, names[i], out hashes[i]));
            return hashes;
        });
    }

    async Task StartDownloadAssetBundle()
    {
        for (var at = 0; at < m_lisDownloadAssetBundleData.Count; at++)
        {
            var (bundle, place) = (m_lisDownloadAssetBundleData[at], at);
            if (!await Request(way => DownloadAssetBundleAsync(bundle, way, place)))
                throw new LoadFailure(m_strWebRequestError);
            installed.SetAssetBundleData(bundle.assetBundleName, bundle.assetBundleHash);
        }
        installed.SaveAssetBundleData();
    }

    /// <summary>Fetches the bundle and the file that describes it; another attempt asks only for what is missing.</summary>
    async Task<bool> DownloadAssetBundleAsync(AssetBundleData bundle, Way way, int at)
    {
        var of = 2 * m_lisDownloadAssetBundleData.Count;
        bundle.assetBundleDone = bundle.assetBundleDone
            || await Fetch(UrlOfBundle(way, bundle.assetBundleName), way.Proxy, bundle.assetBundleName, new Stage(4, 2 * at, of), file => ProblemOf(bundle.assetBundleName, file));
        bundle.assetBundleManifestDone = bundle.assetBundleManifestDone
            || await Fetch(UrlOfBundle(way, bundle.assetBundleManifest), way.Proxy, bundle.assetBundleManifest, new Stage(4, 2 * at + 1, of), Anything);
        return bundle.assetBundleDone && bundle.assetBundleManifestDone;
    }

    /// <summary>A server may answer with anything: the file must match the MD5 list, or at least be a whole bundle.</summary>
    string ProblemOf(string name, string file)
    {
        if (!m_dicParseAssetBundleData.TryGetValue(name, out var listed))
            return Bundles.ProblemOf(file, OffsetOf(name));
        AssetUtil.GetAssetHash("", file, out var hash);
        return listed.Equals(hash, StringComparison.OrdinalIgnoreCase) ? null : "its MD5 is not the listed one";
    }

    /// <summary>For lists and descriptions: nobody knows what must be in them.</summary>
    static string Anything(string file) => null;
}
