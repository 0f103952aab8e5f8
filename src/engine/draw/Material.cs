using System.Numerics;

namespace Engine;

/// <summary>A way to draw: a shader by name and its values. Null stands for the plain sprite shader.</summary>
public sealed class Material : Asset
{
    public string Shader { get; set; } = "sprite";
    public Dictionary<string, float> Numbers { get; } = [];
    public Dictionary<string, Color> Colors { get; } = [];
    public Dictionary<string, Texture> Textures { get; } = [];

    /// <summary>The texture offset of its _BaseMap, in fractions of the texture.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>How often its _BaseMap repeats: across a picture, or in one unit of a figure.</summary>
    public Vector2 Tiling { get; set; } = Vector2.One;

    /// <summary>A copy that can be changed without affecting other users of this material.</summary>
    public Material Copy()
    {
        var copy = new Material { Name = Name, Shader = Shader, Offset = Offset, Tiling = Tiling };
        foreach (var (key, value) in Numbers)
            copy.Numbers[key] = value;
        foreach (var (key, value) in Colors)
            copy.Colors[key] = value;
        foreach (var (key, value) in Textures)
            copy.Textures[key] = value;
        return copy;
    }

    /// <summary>
    /// <c>&lt;material shader="glow" width="0.2" edge="#FFCC00" ramp="sprite:fire" /&gt;</c>: a value's form tells its type.
    /// </summary>
    public static Material Read(Node node, ILinks links)
    {
        var material = new Material
        {
            Shader = node.Text("shader", "sprite"),
            Offset = node.Vector2("offset", Vector2.Zero),
            Tiling = node.Vector2("tiling", Vector2.One),
        };
        foreach (var (key, value) in node.Attributes)
        {
            if (key is "shader" or "name" or "offset" or "tiling")
                continue;
            if (Color.TryParse(value, out var color))
                material.Colors[key] = color;
            else if (AssetKinds.IsLink(value))
                material.Textures[key] = TextureOf(links.Find(value)) ?? throw node.Wrong(key, "an existing texture or sprite");
            else
                material.Numbers[key] = node.Float(key);
        }
        return material;
    }

    static Texture TextureOf(object asset)
    {
        var texture = asset is Sprite sprite ? sprite.Texture : asset as Texture;
        texture?.Prepare();
        return texture;
    }
}
