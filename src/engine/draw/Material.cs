namespace Engine;

/// <summary>A way to draw: a shader by name and its values. Null stands for the plain sprite shader.</summary>
public sealed class Material : Asset
{
    public string Shader { get; set; } = "sprite";
    public Dictionary<string, float> Numbers { get; } = [];
    public Dictionary<string, Color> Colors { get; } = [];
    public Dictionary<string, Texture> Textures { get; } = [];

    /// <summary>One to change without changing the others that share it.</summary>
    public Material Copy()
    {
        var copy = new Material { Name = Name, Shader = Shader };
        foreach (var (key, value) in Numbers)
            copy.Numbers[key] = value;
        foreach (var (key, value) in Colors)
            copy.Colors[key] = value;
        foreach (var (key, value) in Textures)
            copy.Textures[key] = value;
        return copy;
    }

    /// <summary><c>&lt;material shader="glow" width="0.2" edge="#FFCC00" ramp="sprite:fire" /&gt;</c>: each value by what it looks like.</summary>
    public static Material Read(Node node, ILinks links)
    {
        var material = new Material { Shader = node.Text("shader", "sprite") };
        foreach (var (key, value) in node.Attributes)
        {
            if (key is "shader" or "name")
                continue;
            if (Color.TryParse(value, out var color))
                material.Colors[key] = color;
            else if (AssetKinds.IsLink(value))
                material.Textures[key] = links.Find(value) is Sprite sprite ? sprite.Texture : throw node.Wrong(key, "a sprite that there is");
            else
                material.Numbers[key] = node.Float(key);
        }
        return material;
    }
}
