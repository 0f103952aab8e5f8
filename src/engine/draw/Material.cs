namespace Engine;

/// <summary>A way to draw: a shader by name and its values. Null stands for the plain sprite shader.</summary>
public sealed class Material : Asset
{
    public string Shader { get; set; } = "sprite";
    public Dictionary<string, float> Numbers { get; } = [];
    public Dictionary<string, Color> Colors { get; } = [];
    public Dictionary<string, Texture> Textures { get; } = [];
}
