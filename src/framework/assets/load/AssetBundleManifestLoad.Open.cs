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
        for (var at = 0; at < names.Length;)
        {
            if (m_async)
                await LoadAssetBundleAsync(names, at++);
            else
            {
                var frame = Stopwatch.GetTimestamp();
                while (at < names.Length && Stopwatch.GetElapsedTime(frame) < timeAFrame)
                    LoadAssetBundleSync(names, at++);
                await NextFrame();
            }
        }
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

    void LoadAssetBundleSync(string[] names, int at)
    {
        Register(Bundles.OpenFile(m_strAssetBundlePath + names[at], OffsetOf(names[at])));
        Report(5, at, names.Length, 1);
    }

    async Task LoadAssetBundleAsync(string[] names, int at)
    {
        var opening = Bundles.OpenFileLater(m_strAssetBundlePath + names[at], OffsetOf(names[at]));
        while (!opening.IsDone)
            await NextFrame();
        Register(opening.Bundle);
        Report(5, at, names.Length, opening.Progress);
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
