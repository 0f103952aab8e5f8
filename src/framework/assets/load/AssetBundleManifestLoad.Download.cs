using MobrixBase.AssetLoad.VO;

namespace MobrixBase.AssetLoad;

public partial class AssetBundleManifestLoad
{
    /// <summary>The expected MD5 hash of each bundle's file, from the MD5 list.</summary>
    readonly Dictionary<string, string> m_dicParseAssetBundleData = [];
    readonly List<AssetBundleData> m_lisDownloadAssetBundleData = [];
    AssetFileHash installed;

    async Task StartRequestMD5File()
    {
        var list = m_assetLoadMode.GetAssetBundleMD5File();
        var step = new ProgressStep(FetchingListOrZip);
        if (!await Request(route => Fetch(UrlOfFile(route, list), route.Proxy, Path.GetFileName(list), step, AcceptAny)))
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

    /// <summary>Reads the MD5 list. If a name occurs twice, the first line counts.</summary>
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
        var step = new ProgressStep(FetchingManifest);
        if (!await Request(route => Fetch(UrlOfBundle(route, name), route.Proxy, served, step, file => ReadManifest(file, out manifest))))
            throw new LoadFailure(m_strWebRequestError);
        AssetUtil.Delete(m_strAssetBundlePath, served);

        installed = AssetFileHash.OpenAssetBundleData(m_strAssetBundlePath, m_assetLoadMode.GetAssetFileHashName());
        m_lisDownloadAssetBundleData.Add(AssetBundleData.Of(name, ""));
        await RequestDependenciesAssetBundle(manifest);
    }

    /// <summary>Queues the wanted bundles and their dependencies where the installed version differs from the server's.</summary>
    async Task RequestDependenciesAssetBundle(BundleManifest manifest)
    {
        var wanted = m_assetLoadMode.GetAssetName().ToHashSet();
        var names = WithDependencies(manifest, manifest.GetAllBundles().Where(wanted.Contains));
        var byFile = m_assetLoadMode.GetAssetBundleMD5File() != "" && m_assetLoadMode.IsUseAssetFileMD5();
        var localHashes = byFile ? await HashFiles(names) : await InstalledHashes(names);
        for (var i = 0; i < names.Length; i++)
        {
            var served = m_dicParseAssetBundleData.GetValueOrDefault(names[i]) ?? manifest.GetHash(names[i]);
            if (served != localHashes[i])
                m_lisDownloadAssetBundleData.Add(AssetBundleData.Of(names[i], served));
        }
    }

    /// <summary>The recorded hashes of installed bundles; empty for a file that is missing or damaged.</summary>
    Task<string[]> InstalledHashes(string[] names)
    {
        var files = Array.ConvertAll(names, name => (Path: m_strAssetBundlePath + name, Offset: OffsetOf(name)));
        var hashes = Array.ConvertAll(names, name => installed.GetAssetBundleData(name).assetBundleHash);
        return InBackground(() =>
        {
            Parallel.For(0, names.Length, i =>
            {
                if (Bundles.ProblemOf(files[i].Path, files[i].Offset) != null)
                    hashes[i] = "";
            });
            return hashes;
        });
    }

    /// <summary>Hashes local files in the background: a full folder holds hundreds of megabytes.</summary>
    Task<string[]> HashFiles(string[] names)
    {
        var folder = m_strAssetBundlePath;
        var hashes = new string[names.Length];
        return InBackground(() =>
        {
            Parallel.For(0, names.Length, i => AssetUtil.GetAssetHash(folder, names[i], out hashes[i]));
            return hashes;
        });
    }

    async Task StartDownloadAssetBundle()
    {
        for (var at = 0; at < m_lisDownloadAssetBundleData.Count; at++)
        {
            var bundle = m_lisDownloadAssetBundleData[at];
            var index = at;
            if (!await Request(route => DownloadAssetBundleAsync(bundle, route, index)))
                throw new LoadFailure(m_strWebRequestError);
            installed.SetAssetBundleData(bundle.assetBundleName, bundle.assetBundleHash);
        }
        installed.SaveAssetBundleData();
    }

    /// <summary>Downloads a bundle and its manifest file. A later attempt only downloads what is still missing.</summary>
    async Task<bool> DownloadAssetBundleAsync(AssetBundleData bundle, Route route, int at)
    {
        // Each bundle is two files.
        var fileCount = 2 * m_lisDownloadAssetBundleData.Count;
        if (!bundle.assetBundleDone)
            bundle.assetBundleDone = await FetchFile(bundle.assetBundleName, 2 * at, file => Validate(bundle.assetBundleName, file));
        if (!bundle.assetBundleManifestDone)
            bundle.assetBundleManifestDone = await FetchFile(bundle.assetBundleManifest, 2 * at + 1, AcceptAny);
        return bundle.assetBundleDone && bundle.assetBundleManifestDone;

        Task<bool> FetchFile(string name, int index, Func<string, string> validate) =>
            Fetch(UrlOfBundle(route, name), route.Proxy, name, new ProgressStep(FetchingBundles, index, fileCount), validate);
    }

    /// <summary>The file must match the MD5 list or, if it is not listed, be a valid bundle. Returns the error, or null.</summary>
    string Validate(string name, string file)
    {
        if (!m_dicParseAssetBundleData.TryGetValue(name, out var listed))
            return Bundles.ProblemOf(file, OffsetOf(name));
        AssetUtil.GetAssetHash("", file, out var hash);
        return listed.Equals(hash, StringComparison.OrdinalIgnoreCase) ? null : "its MD5 is not the listed one";
    }

    /// <summary>Accepts any file, for lists and manifest files, which have no hash to check.</summary>
    static string AcceptAny(string file) => null;
}
