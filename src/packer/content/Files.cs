using Engine;

namespace Packer;

/// <summary>
/// Reads content files into sources. XML whose root begins with a capital letter is a template, named after its file.
/// One of a <c>Group</c> or <c>Part</c> holds shapes for figures to use, and makes no file.
/// With a small letter: a list of <c>&lt;pictures&gt;</c> is an atlas, <c>&lt;assets&gt;</c> holds several others,
/// and any other is one asset of that kind, such as <c>&lt;clip&gt;</c>. Pictures lie in the atlas named after their folder.
/// All else is text for the game to read.
/// </summary>
static class Files
{
    public sealed record Found(Pack Pack, List<Source> Sources, Node Style);

    /// <summary>These skip hidden files, such as editors and file managers leave.</summary>
    static readonly EnumerationOptions topOnly = new() { IgnoreInaccessible = false };
    static readonly EnumerationOptions recursive = new() { IgnoreInaccessible = false, RecurseSubdirectories = true };

    public static IEnumerable<string> Folders(string root) =>
        Directory.EnumerateDirectories(root, "*", topOnly).Order(StringComparer.Ordinal);

    /// <summary>All files of content in a folder and below it; "name~" is an editor's copy of one.</summary>
    public static IEnumerable<string> Below(string folder) =>
        Directory.EnumerateFiles(folder, "*", recursive).Where(file => !file.EndsWith('~')).Order(StringComparer.Ordinal);

    /// <summary>Name, length and time of a file: it changes when the file does.</summary>
    public static string Stamp(string path, string root)
    {
        var file = new FileInfo(path);
        return $"{Path.GetRelativePath(root, path)} {file.Length} {file.LastWriteTimeUtc.Ticks}";
    }

    public static Found Read(Pack pack, string path)
    {
        var found = new Found(pack, [], null);
        var name = Path.GetFileNameWithoutExtension(path);
        // Code loads files that ship with the program by their paths, so the path is the name.
        if (pack.Group.IsPlain)
            name = Path.ChangeExtension(Path.GetRelativePath(pack.Folder, path), null).Replace('\\', '/');
        switch (Path.GetExtension(path))
        {
            case ".style":
                return found with { Style = NodeXml.Read(path) };
            case ".xml" when Path.GetFileName(path) != "group.xml":
                ReadTree(found, NodeXml.Read(path), name);
                break;
            case ".xml" or ".md":
                break;
            case ".svg" or ".png" when !pack.Group.IsPlain:
                Add("picture");
                break;
            default:
                Add(pack.Group.IsPlain ? "file" : "text");
                break;
        }
        return found;

        void Add(string kind) => found.Sources.Add(new Source
        {
            Kind = kind, Name = kind == "file" ? name + Path.GetExtension(path) : name, Pack = pack, File = path, Path = path,
        });
    }

    /// <summary>Among assets, <c>&lt;Repeat of="a,b"&gt;</c> makes each asset in it once for every value, which it reads as {of}.</summary>
    static IEnumerable<Node> Variants(Node node)
    {
        if (node.Name != "Repeat")
            return [node];
        var values = node["of"] ?? throw node.Error("a Repeat among assets needs a list in of");
        return values.Split(',', StringSplitOptions.TrimEntries).SelectMany(value => node.Children.Select(asset => Variant(asset, value)));
    }

    static Node Variant(Node asset, string value)
    {
        var content = new Node("Repeat") { File = asset.File, Line = asset.Line };
        content.Attributes.Add(new("of", value));
        content.Children.AddRange(asset.Children);
        var variant = new Node(asset.Name) { File = asset.File, Line = asset.Line };
        variant.Attributes.AddRange(asset.Attributes.Select(a => KeyValuePair.Create(a.Key, a.Value.Replace("{of}", value))));
        variant.Children.Add(content);
        return variant;
    }

    static void ReadTree(Found found, Node node, string name)
    {
        if (node.Name == "assets")
        {
            foreach (var child in node.Children.SelectMany(Variants))
                ReadTree(found, child, child["name"] ?? throw child.Error($"a {child.Name} among others needs a name"));
            return;
        }
        var kind = KindOf(node);
        if (kind is not ("shapes" or "sound" or "texture") && !AssetKinds.IsTree(kind))
            throw node.Error($"there is no kind of asset named '{node.Name}'");
        var ownName = kind is "template" or "shapes" ? name : node.Text("name", name);
        found.Sources.Add(new Source { Kind = kind, Name = ownName, Pack = found.Pack, File = node.File, Node = node });
    }

    static string KindOf(Node root) => root.Name switch
    {
        "Group" or "Part" => "shapes",
        "pictures" => "atlas",
        var name => char.IsUpper(name[0]) ? "template" : name,
    };
}
