using System.Numerics;

namespace Engine;

/// <summary>
/// A point that a part of a figure turns about. Its parent comes before it; the first is the root, at the figure's origin.
/// </summary>
public readonly record struct Joint(string Name, int Parent, Vector3 At);

/// <summary>
/// A figure, building or piece of landscape: triangles, joints, numbered materials and named colours.
/// content/README.md says how one is written; this reads what the packer makes of that.
/// </summary>
public sealed partial class FigureData : Asset
{
    /// <summary>The largest number of joints that the vertex shader of every driver has room for.</summary>
    public const int MostJoints = 64;

    readonly Dictionary<string, Mesh> painted = [];
    BinaryAsset triangles;
    MeshFile file;
    string[] colorNames;
    Color[] colors;
    (Vector3 Centre, float Radius) bounds;
    (Vector3 Centre, float Radius)[] boundsOfJoints;

    /// <summary>Whether the program has loaded a figure, and so will probably draw one.</summary>
    public static bool IsAnyLoaded { get; private set; }

    public Joint[] Joints { get; private init; }

    /// <summary>The materials by number; null stands for the plain toon look.</summary>
    public Material[] Materials { get; private init; }

    /// <summary>The bounding sphere at rest.</summary>
    public (Vector3 Centre, float Radius) Bounds => EnsureLoaded() ? bounds : default;

    /// <summary>At rest, a sphere around what each joint moves. The radius is negative when that is nothing.</summary>
    internal (Vector3 Centre, float Radius)[] BoundsOfJoints =>
        boundsOfJoints ??= Joints.Length > 1 && EnsureLoaded() ? file.BoundsOfJoints(Joints.Length) : [Bounds];

    internal MeshSection[] Sections => EnsureLoaded() ? file.Sections : [];

    /// <summary>The index of the joint; -1 when the figure has none of that name.</summary>
    public int IndexOf(string joint)
    {
        for (var i = 0; i < Joints.Length; i++)
            if (Joints[i].Name == joint)
                return i;
        return -1;
    }

    public static FigureData Read(Node node, ILinks links)
    {
        var children = node.Children.ToLookup(child => child.Name);
        var data = new FigureData
        {
            Joints = [.. children["joint"].Select(joint => new Joint(joint["name"], joint.Int("parent"), joint.Vector3("at", default)))],
            Materials = [.. children["material"].Select(material => MaterialOf(material, links))],
            colorNames = [.. children["color"].Select(color => color["name"])],
            colors = [.. children["color"].Select(color => color.Color("value", Color.White))],
            triangles = links.Find(node.Text("mesh", "binary:")) as BinaryAsset ?? throw node.Error("the figure has no mesh"),
        };
        IsAnyLoaded = true;
        var isTree = data.Joints.Index().Skip(1).All(joint => joint.Item.Parent >= 0 && joint.Item.Parent < joint.Index);
        return isTree && data.Joints.Length is > 0 and <= MostJoints ? data : throw node.Error("the figure's joints are no tree");
    }

    static Material MaterialOf(Node slot, ILinks links) =>
        slot["name"] is { } name ? links.Require<Material>("material", name, slot) : null;

    /// <summary>The figure's colours, some of them replaced by those in a text such as "roof #3366FF, wall #FFFFFF".</summary>
    /// <exception cref="FormatException">The text names a colour that the figure doesn't have.</exception>
    public Color[] ColorsWith(string palette)
    {
        var all = (Color[])colors.Clone();
        foreach (var pair in palette.Split([' ', ',', ';'], StringSplitOptions.RemoveEmptyEntries).Chunk(2))
        {
            var index = Array.IndexOf(colorNames, pair[0]);
            if (index < 0)
                throw new FormatException($"figure '{Name}' has no colour named '{pair[0]}'");
            if (!Color.TryParse(pair[^1], out all[index]))
                throw new FormatException($"'{pair[0]}' needs a colour such as #FFCC00");
        }
        return all;
    }

    /// <summary>The mesh in the palette's colours; null when the mesh is damaged.</summary>
    internal Mesh MeshWith(string palette)
    {
        if (painted.TryGetValue(palette, out var mesh) || !EnsureLoaded())
            return mesh;
        try
        {
            return painted[palette] = file.Paint(ColorsWith(palette));
        }
        catch (FormatException e)
        {
            Log.Error($"Palette \"{palette}\": {e.Message}");
            return painted[palette] = MeshWith("");
        }
    }

    /// <summary>Reads the mesh on first use. A damaged one is logged once and never drawn.</summary>
    bool EnsureLoaded()
    {
        if (triangles == null)
            return file != null;
        var bytes = triangles.Bytes;
        triangles = null;
        try
        {
            file = MeshFile.Read(bytes.Span, Joints.Length, colors.Length, Materials.Length);
        }
        catch (InvalidDataException e)
        {
            Log.Error($"The mesh of figure '{Name}' cannot be read: {e.Message}");
            return false;
        }
        bounds = file.Bounds();
        return true;
    }
}
