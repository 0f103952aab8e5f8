/*
 * Reads a figure's element tree into flat lists that refer to each other by index. The constructor
 * does all the work: colours and joints first, then the shapes, which look them up. `Read` walks
 * groups and parts recursively, multiplying transforms and tracking the mirrored side, and fills
 * one `Part` at a time. The lists only grow while reading, so an index once handed out stays
 * valid.
 */
using System.Numerics;
using Engine;

namespace Packer.Figures;

/// <summary>A figure's file, read and checked: joints, colours, materials and parts. content/README.md describes it.</summary>
sealed class Sculpture
{
    /// <summary>
    /// Baked points hold colour indices in a `Bytes4`, so each index has to fit in a byte.
    /// </summary>
    const int MostColors = byte.MaxValue;
    const string Left = ".L", Right = ".R";

    /// <summary>
    /// Parts that a later `on` can refer to. A repeated name, as from a mirrored part, stands for
    /// the last one begun.
    /// </summary>
    readonly Dictionary<string, Part> named = [];

    public Sculpture(Node figure)
    {
        var root = new Element(figure, null);
        root.CheckAttributes("triangles", "ao", "materials", "controller");
        Node = figure;
        Materials = figure.Text("materials").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        // Grouping first lets palette and joints stand anywhere in the file, even after the shapes
        // that use them. A missing group is just empty.
        var children = figure.Children.ToLookup(child => child.Name is "palette" or "Joint" ? child.Name : "");
        foreach (var palette in children["palette"])
            Colors.AddRange(palette.Attributes.Select(color => (color.Key, palette.Color(color.Key, default))));
        foreach (var joint in children["Joint"])
            AddJoint(joint, parent: 0, side: "");
        foreach (var child in children[""])
            Read(new Element(child, root), Matrix4x4.Identity, isLeft: false, into: null);
        // Reached, for example, when there are only empty Groups.
        if (Parts.Count == 0)
            throw figure.Error("the figure has no shape");
    }

    public Node Node { get; }
    /// <summary>
    /// A parent stands before its children. The root at index 0 also takes the shapes that name no
    /// joint.
    /// </summary>
    public List<Joint> Joints { get; } = [new("root", -1, Vector3.Zero)];

    /// <summary>The colours of the palette, followed by those written as values, which have no name.</summary>
    public List<(string Name, Color Value)> Colors { get; } = [];

    /// <summary>Empty for a figure with the plain toon look only.</summary>
    public string[] Materials { get; }

    public List<Part> Parts { get; } = [];

    /// <summary>
    /// A mirrored joint doubles its whole subtree, once per side: "arm" with a child "hand" becomes
    /// arm.R, hand.R, arm.L, hand.L. Below it `side` is set, so nothing doubles again.
    /// </summary>
    void AddJoint(Node node, int parent, string side)
    {
        if (node.Name != "Joint" || node["name"] == null)
            throw node.Error("among joints stand only Joint elements, each with a name");
        // When nothing is found, Find returns a default pair whose key is null, and the pattern
        // does not match.
        if (node.Attributes.Find(attribute => attribute.Key is not ("name" or "at" or "mirror")).Key is { } stray)
            throw node.Error($"Joint has nothing named '{stray}' to set");
        string[] sides = new Element(node, null).IsMirrored && side == "" ? [Right, Left] : [side];
        foreach (var own in sides)
        {
            var name = node["name"] + own;
            if (IndexOf(name) >= 0 || Joints.Count == FigureData.MostJoints)
                throw node.Error($"joint '{name}' is there twice, or is one more than {FigureData.MostJoints}");
            // The place is taken as written, not added to the parent's; the left copy only has its
            // X negated.
            Joints.Add(new Joint(name, parent, node.Vector3("at", default) * new Vector3(own == Left ? -1 : 1, 1, 1)));
            var index = Joints.Count - 1;
            foreach (var child in node.Children)
                AddJoint(child, index, own);
        }
    }

    /// <param name="into">The part being filled; outside of one, each element but a Group begins a part.</param>
    void Read(Element element, Matrix4x4 outer, bool isLeft, Part into)
    {
        element.CheckAttributes();
        var node = element.Node;
        foreach (var (own, isMirrored) in element.Copies())
        {
            // The element's own transform applies before the outer one. A mirrored copy within a
            // mirrored copy is on the right again, hence the exclusive or.
            var (place, isCopyLeft) = (own * outer, isLeft ^ isMirrored);
            // Each copy begins its own part. A Part inside another begins none, and its shapes go
            // to the outer one.
            var begun = into == null && node.Name != "Group" ? Begin(element) : null;
            if (node.Name is "Part" or "Group")
                node.Children.ForEach(child => Read(new Element(child, element), place, isCopyLeft, begun ?? into));
            else
                (begun ?? into).Shapes.Add(new Shape(element, place) { Joint = JointOf(element, isCopyLeft), Color = ColorOf(element) });
            // Only the copy that began the part closes it, after all its shapes are in, because
            // the box is computed from them and parts laid on this one read that box.
            begun?.Close();
        }
    }

    Part Begin(Element element)
    {
        var node = element.Node;
        // Looking only among parts already begun also rules out circles of parts that follow each
        // other.
        var beneath = node["on"] is { } on ? named.GetValueOrDefault(on) ?? throw node.Error($"there is no part '{on}' before this") : null;
        var part = new Part(element, beneath) { Material = MaterialOf(element) };
        Parts.Add(part);
        if (node["name"] is { } name)
            named[name] = part;
        return part;
    }

    int IndexOf(string joint) => Joints.FindIndex(one => one.Name == joint);

    int JointOf(Element element, bool isLeft)
    {
        if (element.With("joint") is not { } node)
            return 0;
        // A missing name gives -1, so the maximum picks whichever exists: "hand" on the left finds
        // "hand.L", while "head", not mirrored, is found by its plain name. Shapes outside any
        // mirroring count as right.
        var index = Math.Max(IndexOf(node["joint"] + (isLeft ? Left : Right)), IndexOf(node["joint"]));
        if (index >= 0)
            return index;
        throw node.Error($"there is no joint '{node["joint"]}'; there are {string.Join(", ", Joints.Select(j => j.Name))}");
    }

    /// <summary>
    /// Index 0 also serves a figure without a list of materials, for which the mesh still gets one
    /// section.
    /// </summary>
    int MaterialOf(Element element)
    {
        if (element.With("material") is not { } node)
            return 0;
        var index = Array.IndexOf(Materials, node["material"]);
        return index >= 0 ? index : throw node.Error($"there is no material '{node["material"]}' in the figure's list of materials");
    }

    int ColorOf(Element element)
    {
        var node = element.With("color");
        if (node != null && !node["color"].StartsWith('#'))
        {
            var named = Colors.FindIndex(color => color.Name == node["color"]);
            return named >= 0 ? named : throw node.Error($"the figure's palette has no colour '{node["color"]}'");
        }
        (string, Color) written = (null, node?.Color("color", default) ?? Color.White);
        // Equal written colours share an entry. One equal to a palette colour stays separate, as
        // its name is null; the mesh's cache key ignores the palette's values, so the two must not
        // merge.
        if (!Colors.Contains(written))
            Colors.Add(written);
        if (Colors.Count > MostColors)
            throw element.Node.Error($"a figure has {MostColors} colours at most");
        return Colors.IndexOf(written);
    }
}
