using System.Numerics;
using Engine;

namespace Packer.Figures;

/// <summary>An element of a figure's file with the elements around it, from which it inherits its looks.</summary>
sealed record Element(Node Node, Element Outer)
{
    static readonly HashSet<string> attributes =
    [
        "name", "at", "turn", "scale", "mirror", "row", "around", "on", "r", "h", "ribs", "from", "via", "to", "swell",
        "joint", "color", "op", "blend", "round", "taper", "rough", "grain",
        "material", "lift", "gloss", "line", "metal", "glow", "cell", "detail", "soft",
    ];

    /// <summary>The nearest element that has the attribute, or null.</summary>
    public Node With(string attribute) => Node[attribute] != null ? Node : Outer?.With(attribute);

    public float Number(string inherited, float missing) => With(inherited)?.Float(inherited) ?? missing;

    /// <summary>A vector from the element's own attribute. A single number stands for all three values.</summary>
    public Vector3 Vector(string attribute, float missing) =>
        Node.Floats(attribute) is [var all] ? new Vector3(all) : Node.Vector3(attribute, new Vector3(missing));

    public bool IsMirrored => Node["mirror"] switch
    {
        null => false,
        "x" => true,
        _ => throw Node.Wrong("mirror", "x"),
    };

    public void CheckAttributes(params string[] further)
    {
        foreach (var (key, _) in Node.Attributes)
            if (!attributes.Contains(key) && !further.Contains(key))
                throw Node.Error($"{Node.Name} has nothing named '{key}' to set");
    }

    /// <summary>Where each of its copies lies in the element around it, and whether that copy is the mirrored one.</summary>
    public IEnumerable<(Matrix4x4 Place, bool IsMirrored)> Copies()
    {
        var (count, step) = Node.Floats("row") switch
        {
            [] => (1, Vector3.Zero),
            [var n and >= 1, var x, var y, var z] => ((int)n, new Vector3(x, y, z)),
            _ => throw Node.Wrong("row", "a count and a step of three numbers"),
        };
        var around = Node.Int("around", 1);
        var rotation = Angles.ToRotation(Node.Vector3("turn", default));
        var own = Matrix4x4.CreateScale(Vector("scale", 1)) * Matrix4x4.CreateFromQuaternion(rotation);
        if (own.GetDeterminant() == 0)
            throw Node.Wrong("scale", "without a 0");
        return
            from isMirrored in IsMirrored ? [false, true] : new[] { false }
            from turn in Enumerable.Range(0, Math.Max(1, around))
            from index in Enumerable.Range(0, count)
            let place = own * Matrix4x4.CreateTranslation(Vector("at", 0) + index * step)
            let turned = place * Matrix4x4.CreateRotationY(turn * MathF.Tau / around)
            select (turned * Matrix4x4.CreateScale(isMirrored ? -1 : 1, 1, 1), isMirrored);
    }
}
