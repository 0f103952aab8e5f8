using Engine;

namespace Packer;

/// <summary>
/// What each kind of file brings. XML whose root begins with a capital letter is a template, named after its file.
/// With a small letter: a list of <c>&lt;pictures&gt;</c> is an atlas, <c>&lt;assets&gt;</c> holds several others,
/// and any other is one asset of that kind, such as <c>&lt;clip&gt;</c>. Pictures lie in the atlas named after their folder.
/// All else is text for the game to read.
/// </summary>
static class Files
{
    public sealed record Found(Pack Pack, List<Source> Sources, Node Style);

    public static Found Read(Pack pack, string path, string root)
    {
        var shown = "content/" + Path.GetRelativePath(root, path);
        var found = new Found(pack, [], null);
        switch (Path.GetExtension(path))
        {
            case ".style":
                return found with { Style = NodeXml.Read(path, shown) };
            case ".xml" when Path.GetFileName(path) != "group.xml":
                ReadTree(found, NodeXml.Read(path, shown), Path.GetFileNameWithoutExtension(path));
                break;
            case ".xml" or ".svg" or ".png" or ".md":
                break;
            default:
                found.Sources.Add(new Source { Kind = "text", Name = Path.GetFileNameWithoutExtension(path), Pack = pack, File = shown, Path = path });
                break;
        }
        return found;
    }

    static void ReadTree(Found found, Node node, string name)
    {
        if (node.Name == "assets")
        {
            foreach (var child in node.Children)
                ReadTree(found, child, child["name"] ?? throw child.Error($"a {child.Name} among others needs a name"));
            return;
        }
        var kind = char.IsUpper(node.Name[0]) ? "template" : node.Name == "pictures" ? "atlas" : node.Name;
        if (kind != "sound" && kind != "scene" && !AssetKinds.IsTree(kind))
            throw node.Error($"there is no kind of asset named '{node.Name}'");
        found.Sources.Add(new Source { Kind = kind, Name = node.Text("name", name), Pack = found.Pack, File = node.File, Node = node });
    }
}
