namespace Engine;

/// <summary>
/// What ships with the program and is there before anything is downloaded: the scenes, and templates and other assets by path
/// ("Prefabs/SplashPanel"). Their bundles open when first asked for.
/// </summary>
public static class Packaged
{
    /// <summary>The file in a folder of bundles that lists them.</summary>
    public const string Manifest = "manifest.bundle";

    sealed record BundleFolder(string Folder, BundleManifest Bundles);

    static readonly List<BundleFolder> folders = [];
    static readonly Dictionary<string, Bundle> opened = [];

    /// <summary>Adds a folder of bundles and makes its scenes loadable. False, with an error in the log, when there is none.</summary>
    public static bool Open(string folder)
    {
        if (Bundles.OpenFile(Path.Combine(folder, Manifest)) is not { } file)
            return false;
        folders.Add(new BundleFolder(folder, (BundleManifest)file.Load(file.AssetNames[0])));
        file.Close();
        Scenes.Source = new PackagedScenes();
        return true;
    }

    /// <summary>The hidden object or the asset at that path; null, with an error in the log, when there is none.</summary>
    public static object Load([ContentName("asset")] string path) =>
        Find("packaged/" + path) is { } bundle ? bundle.Load(path) : Missing(path);

    /// <summary>Whether there is an asset at that path.</summary>
    public static bool Contains(string path) => Has("packaged/" + path);

    /// <summary>A copy of the template at that path, in the scene.</summary>
    public static SceneObject Copy([ContentName("asset")] string path, SceneObject parent = null) => ((SceneObject)Load(path)).Copy(parent);

    static object Missing(string path)
    {
        Log.Error($"Nothing is packaged as '{path}'");
        return null;
    }

    static bool Has(string bundle) => folders.Exists(folder => folder.Bundles.GetHash(bundle) != "");

    static Bundle Find(string name)
    {
        if (folders.Find(s => s.Bundles.GetHash(name) != "") is not { } folder)
            return null;
        foreach (var dependency in folder.Bundles.GetAllDependencies(name))
            OpenOnce(folder, dependency);
        return OpenOnce(folder, name);
    }

    /// <summary>Reopens a bundle that was closed: games close all bundles when a scene ends.</summary>
    static Bundle OpenOnce(BundleFolder folder, string name)
    {
        if (opened.TryGetValue(name, out var bundle) && Bundles.Open.Contains(bundle))
            return bundle;
        return opened[name] = Bundles.OpenFile(Path.Combine(folder.Folder, name));
    }

    sealed class PackagedScenes : ISceneSource
    {
        public bool Has(string scene) => Packaged.Has("scenes/" + scene);

        public void Build(string scene)
        {
            if (Find("scenes/" + scene) is { } bundle && bundle.Load(scene) is SceneFile file)
                file.Build();
        }
    }
}
