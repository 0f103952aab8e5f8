namespace Engine;

/// <summary>
/// A file of assets, open for loading. Assets link to those of other bundles, which must be open before;
/// the manifest says which. What was loaded lives on after the bundle was closed, unless it is dropped.
/// </summary>
public sealed class Bundle : ILinks
{
    /// <summary>The entry that maps the short links in this bundle's assets to full ones.</summary>
    public const string LinkTable = "#links";

    /// <summary>Weak cache: a file that is opened twice, or reopened, gives the same assets while they are referenced.</summary>
    static readonly Dictionary<string, WeakReference<Asset>> sharedAssets = [];

    readonly BundleFile file;
    readonly Dictionary<string, string> kinds;
    readonly Dictionary<string, object> loaded = [];
    Dictionary<string, string> links;

    internal Bundle(BundleFile file)
    {
        this.file = file;
        kinds = file.Assets.ToDictionary(a => a.Name, a => a.Kind);
        AssetNames = [.. kinds.Keys.Where(name => !name.StartsWith('#'))];
        Bundles.Open.Add(this);
    }

    public string Name => file.Name;

    /// <summary>The names of all assets, in the order in which they were packed.</summary>
    public IReadOnlyList<string> AssetNames { get; }

    /// <summary>
    /// A scene object (one hidden instance outside the scene, the same at each call) or another asset.
    /// Null, with an error in the log, when it is missing or cannot be read.
    /// </summary>
    public object Load(string asset)
    {
        if (loaded.TryGetValue(asset, out var known))
            return known;
        try
        {
            var one = FindShared(file, asset) ?? Read(asset);
            if (one is PictureFile picture)
                (picture.Entry.Path, picture.Entry.Offset, picture.Entry.Name) = (file.Path, file.Offset, asset);
            return loaded[asset] = one;
        }
        catch (Exception e) when (e is InvalidDataException or ContentException)
        {
            Log.Error($"Bundle '{Name}': {e.Message}");
            return null;
        }
    }

    /// <summary>
    /// Closes the bundle: nothing more can be loaded from it. Assets already loaded stay usable unless they are dropped.
    /// </summary>
    public void Close(bool dropLoaded = false)
    {
        Bundles.Open.Remove(this);
        if (dropLoaded)
            Drop();
        loaded.Clear();
        kinds.Clear();
    }

    void Drop()
    {
        foreach (var (name, one) in loaded)
        {
            if (one is SceneObject o)
                o.DestroyNow();
            else
                sharedAssets.Remove(file.Identity + name);
        }
    }

    object ILinks.Find(string link)
    {
        links ??= NodeBytes.Read(file.Read(LinkTable)).Attributes.ToDictionary();
        return links.TryGetValue(link, out var full) ? Bundles.Find(full) : null;
    }

    /// <summary>Has the bundle give this picture when it is opened. False when it has given out its own already.</summary>
    internal static bool Share(BundleFile file, PictureFile picture)
    {
        if (FindShared(file, picture.Name) != null)
            return false;
        picture.IsUnlikely = Bundles.IsForeign(file.Name);
        sharedAssets[file.Identity + picture.Name] = new(picture);
        return true;
    }

    static Asset FindShared(BundleFile file, string asset) =>
        sharedAssets.TryGetValue(file.Identity + asset, out var held) && held.TryGetTarget(out var found) ? found : null;

    object Read(string name)
    {
        if (!kinds.TryGetValue(name, out var kind))
            throw new InvalidDataException($"there is no '{name}' in it");
        var one = AssetKinds.Unpack(kind, file.Read(name), this)
            ?? throw new InvalidDataException($"'{name}' is of an unknown kind, {kind}");
        if (one is Asset asset)
        {
            asset.Name = name;
            if (asset is PictureFile picture)
                picture.IsUnlikely = Bundles.IsForeign(Name);
            sharedAssets[file.Identity + name] = new(asset);
        }
        return one;
    }
}
