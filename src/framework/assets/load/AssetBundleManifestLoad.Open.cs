using System.Diagnostics;

namespace MobrixBase.AssetLoad;

/// <summary>The last step of every load: opens the bundles that lie in the local folder and registers what is in them.</summary>
public partial class AssetBundleManifestLoad
{
    /// <summary>A frame goes on opening bundles for so long.</summary>
    static readonly TimeSpan timeAFrame = TimeSpan.FromMilliseconds(50);

    /// <summary>Bundles with nothing but scene objects. Others may still copy from their templates, so they close last.</summary>
    readonly List<Bundle> m_lisClosing = [];

    async Task LoadAssetBundle()
    {
        if (!m_assetLoadMode.IsEnabledAssetBundleLoad())
            return;
        var names = LoadAssetBundlePath();
        var files = ReadAhead(names);
        var frame = Stopwatch.GetTimestamp();
        for (var at = 0; at < names.Length; at++)
        {
            // Beside a running game each bundle has a frame to itself.
            if (m_async || Stopwatch.GetElapsedTime(frame) >= timeAFrame || Volatile.Read(ref files[at]) == null)
            {
                do
                    await NextFrame();
                while (Volatile.Read(ref files[at]) == null);
                frame = Stopwatch.GetTimestamp();
            }
            Register(files[at]());
            Report(5, at, names.Length, 1);
        }
        await NextFrame();
        CloseBundles();
    }

    void CloseBundles()
    {
        m_lisClosing.ForEach(bundle => bundle.Close());
        m_lisClosing.Clear();
    }

    /// <summary>The files to open, each once and after all that it needs, when the mode wants that.</summary>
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
        return Array.FindAll(WithNeeds(manifest, names), name => !m_assetLoadMode.IsExcludeAssetBundle(name));
    }

    /// <summary>Reads one file after another beside the game: a slow disk must not hold up a frame. Null until it is that one's turn.</summary>
    Func<Bundle>[] ReadAhead(string[] names)
    {
        var (files, folder, stop) = (new Func<Bundle>[names.Length], m_strAssetBundlePath, m_stop.Token);
        Task.Run(() =>
        {
            for (var at = 0; at < names.Length && !stop.IsCancellationRequested; at++)
                Volatile.Write(ref files[at], Bundles.ReadFile(folder + names[at], OffsetOf(names[at])));
        });
        return files;
    }

    /// <summary>Scene objects go into the registry as hidden copies, everything else as it is. A bundle that did not open is in the log.</summary>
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

    /// <summary>Takes the list of all bundles out of its file. Says what is wrong with it, or null.</summary>
    string ReadManifest(string file, out BundleManifest manifest)
    {
        manifest = null;
        try
        {
            var tree = BundleFile.Parse(File.ReadAllBytes(file)).Read(m_assetLoadMode.GetAssetBundleManifestName());
            manifest = BundleManifest.Read(NodeBytes.Read(tree), null);
            return null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException or ContentException)
        {
            return e.Message;
        }
    }

    /// <summary>Each name once, after those that it needs when the mode wants them.</summary>
    string[] WithNeeds(BundleManifest manifest, IEnumerable<string> names) => m_assetLoadMode.IsUseAssetBundleManifestDependencies()
        ? [.. names.SelectMany(name => manifest.GetAllDependencies(name).Append(name)).Distinct()]
        : [.. names];

    /// <summary>Where the bundle begins in its file.</summary>
    int OffsetOf(string name) => m_assetLoadMode.IsAssetDecrypt() && name != m_assetLoadMode.GetAssetBundleName() ? AssetAesDec.GetAssetOffset(name) : 0;
}
