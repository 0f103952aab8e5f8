using Engine;

namespace Packer;

/// <summary>
/// Draws a thing once and uses it often. In a list of pictures an element with copy="name" takes the elements of that picture,
/// before its own, and all attributes that it doesn't set itself, such as colours. A <c>&lt;Piece name="…"&gt;</c> is there
/// only to be copied and becomes no sprite.
/// </summary>
sealed class Copies(Library library)
{
    const int MaxDepth = 16;

    readonly Dictionary<(Group, string Name), Node> pieces = [];

    /// <summary>Takes the pieces out of a list.</summary>
    public void TakePieces(Source atlas)
    {
        foreach (var piece in atlas.Node.Children.Where(child => child.Name == "Piece"))
            if (!pieces.TryAdd((atlas.Pack.Group, piece["name"] ?? throw piece.Error("a piece needs a name")), piece))
                throw piece.Error($"there are two pieces named '{piece["name"]}'");
        atlas.Node.Children.RemoveAll(child => child.Name == "Piece");
    }

    public void Fill(Source atlas) => Fill(atlas.Node, atlas.Pack.Group, 0);

    void Fill(Node node, Group group, int depth)
    {
        foreach (var child in node.Children)
            Fill(child, group, depth);
        if (node["copy"] is not { } name)
            return;
        if (depth > MaxDepth)
            throw node.Error($"'{name}' copies itself");
        var original = Find(group, name) ?? throw node.Error($"there is no picture or piece '{name}' to copy");
        Fill(original, group, depth + 1);
        node.Attributes.RemoveAll(a => a.Key == "copy");
        node.Attributes.AddRange(original.Attributes.FindAll(a => a.Key != "name" && node[a.Key] == null));
        node.Children.InsertRange(0, original.Children);
    }

    Node Find(Group from, string name) =>
        library.Reach(from).Select(group => pieces.GetValueOrDefault((group, name))).FirstOrDefault(piece => piece != null)
        ?? library.FindSprite(from, name)?.Picture;
}
