using System.Diagnostics;

namespace MobrixBase.AssetLoad;

/// <summary>The last step of every load: opens the bundles that lie in the local folder and registers what is in them.</summary>
public partial class AssetBundleManifestLoad
{
    /// <summary>The time that one frame may spend opening bundles.</summary>
    static readonly TimeSpan frameBudget = TimeSpan.FromMilliseconds(16);

    /// <summary>
    /// Opened bundles that contain only scene objects. They are closed last, since other bundles may still copy from their templates.
    /// </summary>
    readonly List<Bundle> m_lisClosing = [];

    /// <summary>The manifest that was read last: a game's packs share one, and reading it takes longer than comparing it.</summary>
    static KnownManifest lastManifest = new([], "", null);

    sealed record KnownManifest(byte[] File, string Name, BundleManifest Manifest);

    async Task LoadAssetBundle()
    {
        if (!m_assetLoadMode.IsEnabledAssetBundleLoad())
            return;
        var names = LoadAssetBundlePath();
        var files = ReadAhead(names);
        var frameStart = Stopwatch.GetTimestamp();
        for (var at = 0; at < names.Length; at++)
        {
            // While a game is running, only one bundle is opened per frame.
            if (m_async || Stopwatch.GetElapsedTime(frameStart) >= frameBudget || Volatile.Read(ref files[at]) == null)
            {
                do
                    await NextFrame();
                while (Volatile.Read(ref files[at]) == null);
                frameStart = Stopwatch.GetTimestamp();
            }
            Register(files[at]());
            Report(OpeningBundles, at, names.Length, 1);
        }
        await NextFrame();
        CloseBundles();
    }

    void CloseBundles()
    {
        m_lisClosing.ForEach(bundle => bundle.Close());
        m_lisClosing.Clear();
    }

    /// <summary>
    /// The names of the bundles to open. If the mode uses dependencies, each bundle comes once and after those that it depends on.
    /// </summary>
    string[] LoadAssetBundlePath()
    {
        var names = m_assetLoadMode.GetAssetName();
        if (!m_assetLoadMode.IsUseAssetBundleManifestDependencies())
            return [.. names];
        var list = m_strAssetBundlePath + m_assetLoadMode.GetAssetBundleName();
        if (ReadManifest(list, out var manifest) is { } problem)
        {
            Log.Error($"{list},{problem}");
            throw new LoadFailure("FILE NOT FOUND:" + list);
        }
        return Array.FindAll(WithDependencies(manifest, names), name => !m_assetLoadMode.IsExcludeAssetBundle(name));
    }

    /// <summary>
    /// Reads the files in order on a worker thread, so that a slow disk stalls no frame. An entry is null until its file is read.
    /// </summary>
    Func<Bundle>[] ReadAhead(string[] names)
    {
        var files = new Func<Bundle>[names.Length];
        var folder = m_strAssetBundlePath;
        var stop = m_stop.Token;
        Task.Run(() =>
        {
            for (var at = 0; at < names.Length && !stop.IsCancellationRequested; at++)
                Volatile.Write(ref files[at], Bundles.ReadFile(folder + names[at], OffsetOf(names[at])));
        });
        return files;
    }

    /// <summary>
    /// Scene objects go into the registry as hidden copies, everything else as it is. A bundle that did not open is in the log.
    /// </summary>
    void Register(Bundle bundle)
    {
        if (bundle == null)
            return;
        var hasOthers = false;
        foreach (var name in bundle.AssetNames)
        {
            switch (bundle.Load(name))
            {
                case SceneObject template:
                    var copy = template.Copy(m_wearehous);
                    copy.Active = false;
                    copy.Name = copy.Name.Replace("(Clone)", "");
                    AssetUtil.SetAsset(m_iType, copy.Name, copy);
                    break;
                case Asset asset:
                    hasOthers = true;
                    AssetUtil.SetAsset(m_iType, asset.Name, asset);
                    break;
            }
        }
        if (!hasOthers && bundle.AssetNames.Count > 0)
            m_lisClosing.Add(bundle);
    }

    /// <summary>Reads the manifest that lists all bundles. Returns the error, or null.</summary>
    string ReadManifest(string file, out BundleManifest manifest)
    {
        manifest = null;
        try
        {
            var bytes = File.ReadAllBytes(file);
            var name = m_assetLoadMode.GetAssetBundleManifestName();
            var known = lastManifest;
            if (name != known.Name || !bytes.AsSpan().SequenceEqual(known.File))
            {
                var tree = BundleFile.Parse(bytes).Read(name);
                lastManifest = known = new KnownManifest(bytes, name, BundleManifest.Read(NodeBytes.Read(tree), null));
            }
            manifest = known.Manifest;
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or ContentException)
        {
            return e.Message;
        }
    }

    /// <summary>Adds each bundle's dependencies before it, without duplicates, if the mode uses dependencies.</summary>
    string[] WithDependencies(BundleManifest manifest, IEnumerable<string> names) => m_assetLoadMode.IsUseAssetBundleManifestDependencies()
        ? [.. names.SelectMany(name => manifest.GetAllDependencies(name).Append(name)).Distinct()]
        : [.. names];

    /// <summary>The offset at which the bundle begins in its file.</summary>
    int OffsetOf(string name) =>
        m_assetLoadMode.IsAssetDecrypt() && name != m_assetLoadMode.GetAssetBundleName() ? AssetAesDec.GetAssetOffset(name) : 0;
}
