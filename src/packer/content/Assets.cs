using System.Collections.Concurrent;
using Engine;
using Packer.Figures;

namespace Packer;

/// <summary>
/// Makes the engine's assets from their sources, to check them and for ./look to draw.
/// Pictures are drawn when their pixels are first read.
/// </summary>
sealed class Assets(Library library, Cache cache, bool drawAhead = false)
{
    /// <summary>A source as it is packed: an expanded tree and its resolved links.</summary>
    public sealed record Compiled(Node Tree, LinkScope Links, object Asset);

    readonly ConcurrentDictionary<Source, Lazy<Compiled>> compiled = new();
    readonly ConcurrentDictionary<Node, Lazy<Sprite>> sprites = new();

    public Compiled Compile(Source source) => compiled.GetOrAdd(source, s => new(() => Make(s))).Value;

    /// <summary>The targets of the source's links.</summary>
    public IEnumerable<LinkScope.Target> NamedBy(Source source) =>
        source.Kind is "atlas" or "text" or "file" or "sound" or "texture" ? [] : source.Guard(() => Compile(source).Links.Targets);

    public Sprite Sprite(Node picture) => sprites.GetOrAdd(picture, _ => new(() =>
    {
        var drawing = Painters.Paint(picture);
        var detail = PictureCache.DetailOf(picture, drawing);
        var pixels = new Lazy<byte[]>(() =>
        {
            using var bitmap = cache.Draw(picture, drawing);
            return bitmap.GetPixelSpan().ToArray();
        });
        if (drawAhead)
            Task.Run(() => pixels.Value);
        var texture = new DrawnTexture((int)MathF.Ceiling(drawing.Width * detail), (int)MathF.Ceiling(drawing.Height * detail), pixels);
        return new Sprite
        {
            Name = picture["name"],
            Texture = texture,
            Width = texture.Width,
            Height = texture.Height,
            Size = new(drawing.Width, drawing.Height),
            Border = drawing.Border,
            Pivot = drawing.Pivot,
        };
    })).Value;

    /// <summary>Draws a sprite's pixels now instead of at their first use.</summary>
    public void Draw(Node picture) => _ = Sprite(picture).Texture.Pixels;

    /// <summary>What a link from another asset gets. Templates, texts and sounds are stand-ins: only their existence is checked.</summary>
    public object Get(Source source) => source.Kind switch
    {
        "template" => Outline(source),
        "text" => new TextAsset([]),
        "sound" => new SoundClip(1),
        "texture" => Sprite(PictureOf(source)).Texture,
        "atlas" => new Atlas(source.Node.Children.Select(Sprite)),
        _ => Compile(source).Asset,
    };

    /// <summary>A texture is one picture on a page of its own, so that a material can repeat it.</summary>
    public byte[] TextureFile(Source texture)
    {
        var picture = PictureOf(texture);
        var drawing = Painters.Paint(picture);
        return cache.Png(picture, drawing, PictureCache.DetailOf(picture, drawing));
    }

    /// <summary>A key that changes whenever the source's own look does. Changes in what it links to are not included.</summary>
    public string KeyOf(Source source) => source.Kind switch
    {
        "texture" => cache.KeyOfPictures(PictureOf(source)),
        "atlas" or "text" or "file" or "sound" => source.Name,
        _ => KeyOf(Compile(source)),
    };

    static string KeyOf(Compiled compiled) =>
        Cache.KeyOf(compiled.Tree) + string.Concat(compiled.Links.Binaries.Values.Select(binary => Cache.Hash(binary.Bytes.Span)));

    Node PictureOf(Source texture) => library.FindSprite(texture.Pack.Group, texture.Node.Text("sprite"))?.Picture
        ?? throw texture.Node.Wrong("sprite", "a sprite that there is");

    /// <summary>Only the template's root with its components, which is enough for a field of their class to refer to it.</summary>
    static SceneObject Outline(Source template)
    {
        var root = SceneObject.Begin(template.Name);
        var further = template.Node.Children.Where(child => child.Name == "with").SelectMany(with => with.Children);
        foreach (var node in further.Prepend(template.Node))
            if (ComponentTypes.Find(node.Name) is { } type)
                root.Add(type);
        return root;
    }

    Compiled Make(Source source)
    {
        try { return Compile(source, new LinkScope(library, source.Pack.Group, this)); }
        catch (InvalidDataException e) { throw source.Error(e.Message); }
    }

    Compiled Compile(Source source, LinkScope links)
    {
        var expander = new Expander(library, source.Pack.Group);
        var isTemplate = source.Kind == "template";
        var tree = isTemplate ? expander.Template(source) : expander.Tree(source.Node);
        if (source.Kind == "figure")
            tree = FigureMaker.Compile(tree, links, cache);
        if (source.Kind == "video")
            tree = new VideoMaker(tree, new LinkScope(library, source.Pack.Group, this)).Compile(links, this, cache);
        links.FollowAll(tree);
        foreach (var root in source.Kind == "scene" ? Layout.CheckScene(tree, links) : [])
            FigureCheck.Run(root, tree);
        var asset = isTemplate ? Layout.Check(tree, links) : AssetKinds.Read(source.Kind, tree, links);
        if (asset is SceneObject template)
            FigureCheck.Run(template, tree);
        if (asset is Asset named)
            named.Name = source.Name;
        return new Compiled(tree, links, asset);
    }

    sealed class DrawnTexture(int width, int height, Lazy<byte[]> pixels) : Texture(width, height)
    {
        protected override byte[] Load() => pixels.Value;
    }
}
