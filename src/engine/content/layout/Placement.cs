using System.Numerics;

namespace Engine;

/// <summary>The attributes that every element has, whatever its component: name, position, size, anchors and so on.</summary>
static class Placement
{
    static readonly HashSet<string> words =
        ["name", "bind", "active", "layer", "at", "size", "anchor", "pivot", "pin", "fill", "scale", "turn", "angles"];

    public static bool Has(string attribute) => words.Contains(attribute);

    /// <summary>Returns true when the element sets no size.</summary>
    public static bool Apply(SceneObject o, Node node)
    {
        var at = Vector3.Zero;
        var size = Vector2.Zero;
        var sized = false;
        Vector2? corner = null;
        foreach (var (key, value) in node.Attributes)
        {
            switch (key)
            {
                case "active": o.Active = node.Bool(key); break;
                case "layer": o.Layer = node.Int(key); break;
                case "scale": o.LocalScale = Scale(node, key); break;
                case "turn": o.Turn = node.Float(key); break;
                case "angles": o.LocalAngles = node.Vector3(key, default); break;
                case "at": at = node.Vector3(key, default); break;
                case "size":
                    size = node.Vector2(key, default);
                    sized = true;
                    break;
                case "anchor": (o.AnchorMin, o.AnchorMax) = Anchors(node, key); break;
                case "pivot": o.Pivot = Anchors(node, key).Min; break;
                case "pin": o.Pivot = o.AnchorMin = o.AnchorMax = Anchors(node, key).Min; break;
                case "fill":
                    (corner, size) = Fill(o, node);
                    sized = true;
                    break;
            }
        }
        o.SizeDelta = size;
        o.AnchoredPosition = corner is { } inner ? inner + size * o.Pivot : new Vector2(at.X, at.Y);
        if (at.Z != 0)
            o.LocalPosition = o.LocalPosition with { Z = at.Z };
        return !sized && o.AnchorMin == o.AnchorMax;
    }

    /// <summary>Margins: one for all sides; or left and right, bottom and top; or left, bottom, right, top.</summary>
    static (Vector2 Corner, Vector2 Size) Fill(SceneObject o, Node node)
    {
        var m = node.Floats("fill");
        var (left, bottom, right, top) = m.Length switch
        {
            1 => (m[0], m[0], m[0], m[0]),
            2 => (m[0], m[1], m[0], m[1]),
            4 => (m[0], m[1], m[2], m[3]),
            _ => throw node.Wrong("fill", "1, 2 or 4 margins"),
        };
        o.AnchorMin = Vector2.Zero;
        o.AnchorMax = Vector2.One;
        return (new Vector2(left, bottom), new Vector2(-left - right, -bottom - top));
    }

    static Vector3 Scale(Node node, string key) => node.Floats(key) is [var all] ? new Vector3(all) : node.Vector3(key, Vector3.One);

    /// <summary>Words such as "top-right" or "top-wide"; or a point, or two corners, as fractions of the parent's size.</summary>
    static (Vector2 Min, Vector2 Max) Anchors(Node node, string key)
    {
        var text = node[key];
        if (!char.IsLetter(text.Length > 0 ? text[0] : ' '))
            return node.Floats(key) switch
            {
                [var x, var y] => (new(x, y), new(x, y)),
                [var x, var y, var right, var top] => (new(x, y), new(right, top)),
                _ => throw node.Wrong(key, "2 or 4 numbers, or words such as top-right"),
            };
        var (min, max) = (new Vector2(0.5f), new Vector2(0.5f));
        foreach (var word in text.AsSpan().Split('-'))
        {
            switch (text[word])
            {
                case "left": min.X = max.X = 0; break;
                case "right": min.X = max.X = 1; break;
                case "bottom": min.Y = max.Y = 0; break;
                case "top": min.Y = max.Y = 1; break;
                case "wide": (min.X, max.X) = (0, 1); break;
                case "tall": (min.Y, max.Y) = (0, 1); break;
                case "center": break;
                default: throw node.Wrong(key, "made of left, right, top, bottom, center, wide and tall");
            }
        }
        return (min, max);
    }
}
