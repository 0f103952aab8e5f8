namespace Engine;

/// <summary>Sprites by name, drawn together on as few textures as they need.</summary>
public sealed class Atlas(IEnumerable<Sprite> sprites) : Asset
{
    readonly Dictionary<string, Sprite> byName = sprites.ToDictionary(s => s.Name);

    public IReadOnlyCollection<Sprite> Sprites => byName.Values;

    /// <summary>The sprite of that name, or null.</summary>
    public Sprite Find(string name) => byName.GetValueOrDefault(name);
}
