using Engine;

namespace Packer.Figures;

/// <summary>Turns a figure's file into what is packed: a small tree of joints, colours and materials, and the mesh that it names.</summary>
static class FigureMaker
{
    public static Node Compile(Node written, LinkScope links, Cache cache)
    {
        var figure = new Sculpture(written);
        var tree = Made("figure", written, ("mesh", links.AddBinary("#mesh", () => MeshOf(figure, cache))));
        foreach (var (name, parent, at) in figure.Joints)
            tree.Children.Add(Made("joint", written, ("name", name), ("parent", $"{parent}"), ("at", $"{at.X},{at.Y},{at.Z}")));
        foreach (var (name, value) in figure.Colors)
            tree.Children.Add(Made("color", written, ("name", name), ("value", value.ToString())));
        foreach (var name in figure.Materials.DefaultIfEmpty())
            tree.Children.Add(Made("material", written, ("name", name)));
        return tree;
    }

    /// <summary>An element with its source's file and line. Attributes without a value are left out.</summary>
    public static Node Made(string name, Node source, params (string Key, string Value)[] attributes)
    {
        var node = new Node(name) { File = source.File, Line = source.Line };
        node.Attributes.AddRange(attributes.Where(one => one.Value != null).Select(one => KeyValuePair.Create(one.Key, one.Value)));
        return node;
    }

    static byte[] MeshOf(Sculpture figure, Cache cache) => cache.Keep(KeyOf(figure), () => HeavyWork.Do(() => Mesher.Make(figure).Write()));

    /// <summary>Leaves out what the mesh does not depend on: the name, the controller and the values of the palette.</summary>
    static string KeyOf(Sculpture figure)
    {
        var shapes = new Node(figure.Node.Name);
        shapes.Attributes.AddRange(figure.Node.Attributes.Where(attribute => attribute.Key is not ("name" or "controller")));
        shapes.Children.AddRange(figure.Node.Children.Where(child => child.Name != "palette"));
        return Cache.KeyOf(shapes) + string.Join(' ', figure.Colors.Select(color => color.Name));
    }
}
