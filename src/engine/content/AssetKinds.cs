namespace Engine;

/// <summary>Resolves the assets that layouts, clips and fonts refer to.</summary>
public interface ILinks
{
    /// <summary>
    /// Finds the asset for a link such as "sprite:coin". For a template this is a hidden object. Null when there is none.
    /// </summary>
    object Find(string link);
}

/// <summary>
/// All kinds of assets: the word before the colon of a link (and of a content file's root, where the file is a tree),
/// its class, and how it is read from a bundle.
/// </summary>
public static class AssetKinds
{
    sealed record Kind(
        string Word, Type Type, Func<Node, ILinks, object> FromNode = null, Func<ReadOnlyMemory<byte>, object> FromBytes = null);

    static readonly Dictionary<string, Kind> byWord = new Kind[]
    {
        new("template", typeof(SceneObject), FromNode: Layout.Build),
        new("scene", typeof(SceneFile), FromNode: SceneFile.Read),
        new("sprite", typeof(Sprite)), // part of an atlas, not an asset of its own
        new("atlas", typeof(Atlas), FromNode: Atlas.Read),
        new("texture", typeof(Texture), FromBytes: file => new PictureFile(file)),
        new("font", typeof(Font), FromNode: Font.Read),
        new("material", typeof(Material), FromNode: Material.Read),
        new("sound", typeof(SoundClip), FromBytes: file => new SoundClip(file.ToArray())),
        new("clip", typeof(Clip), FromNode: Clip.Read),
        new("controller", typeof(Controller), FromNode: Controller.Read),
        new("skeleton", typeof(SkeletonData), FromNode: SkeletonData.Read),
        new("particles", typeof(ParticleData), FromNode: ParticleData.Read),
        new("figure", typeof(FigureData), FromNode: FigureData.Read),
        new("video", typeof(VideoClip), FromNode: VideoClip.Read),
        new("binary", typeof(BinaryAsset), FromBytes: file => new BinaryAsset(() => file)),
        new("text", typeof(TextAsset), FromBytes: file => new TextAsset(file.ToArray())),
        new("manifest", typeof(BundleManifest), FromNode: BundleManifest.Read),
    }.ToDictionary(kind => kind.Word);

    /// <summary>Whether a text has the form "kind:name".</summary>
    public static bool IsLink(string text)
    {
        var colon = text.IndexOf(':');
        return colon > 0 && colon < text.Length - 1 && byWord.ContainsKey(text[..colon]);
    }

    /// <summary>Whether assets of that kind are written as element trees.</summary>
    public static bool IsTree(string kind) => byWord.TryGetValue(kind, out var found) && found.FromNode != null;

    /// <summary>Makes an asset from its content file's tree; what it links to comes from <paramref name="links"/>.</summary>
    public static object Read(string kind, Node node, ILinks links) => byWord[kind].FromNode(node, links);

    /// <summary>The word before the colon in links to assets of that class, such as "sprite"; null for any other class.</summary>
    internal static string WordOf(Type type)
    {
        foreach (var kind in byWord.Values)
            if (kind.Type == type)
                return kind.Word;
        return null;
    }

    /// <summary>Reads an asset from a bundle's bytes. Null for a kind that this program doesn't know.</summary>
    internal static object Unpack(string kind, ReadOnlyMemory<byte> data, ILinks links)
    {
        if (!byWord.TryGetValue(kind, out var known))
            return null;
        return known.FromNode != null ? known.FromNode(NodeBytes.Read(data), links) : known.FromBytes?.Invoke(data);
    }
}
