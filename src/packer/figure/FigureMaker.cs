using Engine;

namespace Packer.Figures;

/// <summary>Turns a figure's file into what travels: a small tree of joints, colours and materials, and the mesh that it names.</summary>
static class FigureMaker
{
    public static Node Compile(Node written, LinkScope links, Cache cache)
    {
        var figure = new Sculpture(written);
        var tree = Made("figure", written, ("mesh", links.Own("#mesh", () => MeshOf(figure, cache))));
        foreach (var (name, parent, at) in figure.Joints)
            tree.Children.Add(Made("joint", written, ("name", name), ("parent", $"{parent}"), ("at", $"{at.X},{at.Y},{at.Z}")));
        foreach (var (name, value) in figure.Colors)
            tree.Children.Add(Made("color", written, ("name", name), ("value", value.ToString())));
        foreach (var name in figure.Materials.DefaultIfEmpty())
            tree.Children.Add(Made("material", written, ("name", name)));
        return tree;
    }

    /// <summary>An element that errors place where its source stands. Attributes without a value are left out.</summary>
    public static Node Made(string name, Node source, params (string Key, string Value)[] attributes)
    {
        var node = new Node(name) { File = source.File, Line = source.Line };
        node.Attributes.AddRange(attributes.Where(one => one.Value != null).Select(one => KeyValuePair.Create(one.Key, one.Value)));
        return node;
    }

    static byte[] MeshOf(Sculpture figure, Cache cache) => cache.Keep(KeyOf(figure), () => HeavyWork.Do(() => Mesher.Make(figure).Write()));

    /// <summary>All that is written, but for what the mesh doesn't depend on: the figure's name, its controller, its palette's values.</summary>
    static string KeyOf(Sculpture figure)
    {
        var shapes = new Node(figure.Node.Name);
        shapes.Attributes.AddRange(figure.Node.Attributes.Where(attribute => attribute.Key is not ("name" or "controller")));
        shapes.Children.AddRange(figure.Node.Children.Where(child => child.Name != "palette"));
        return Cache.KeyOf(shapes) + string.Join(' ', figure.Colors.Select(color => color.Name));
    }
}
