/*
 * Builds sprites from an atlas node's children and finds them by name; Read passes a lazy query,
 * which the constructor runs once.
 */
using System.Numerics;

namespace Engine;

/// <summary>Sprites by name, drawn together on as few textures as they need.</summary>
public sealed class Atlas(IEnumerable<Sprite> sprites) : Asset
{
    /// <summary>
    /// Throws when two sprites share a name.
    /// </summary>
    readonly Dictionary<string, Sprite> byName = sprites.ToDictionary(s => s.Name);

    public IReadOnlyCollection<Sprite> Sprites => byName.Values;

    /// <summary>The sprite of that name, or null.</summary>
    public Sprite Find(string name) => byName.GetValueOrDefault(name);

    public static Atlas Read(Node atlas, ILinks links) => new(atlas.Children.Select(sprite =>
    {
        var area = sprite.Floats("area");
        // Without "size", the zero default makes Size fall back to Width by Height; a border
        // without exactly four numbers becomes zero.
        return new Sprite
        {
            Name = sprite["name"],
            Texture = (Texture)links.Find(sprite["page"]),
            X = area[0],
            Y = area[1],
            Width = area[2],
            Height = area[3],
            Size = sprite.Vector2("size", default),
            Pivot = sprite.Vector2("pivot", new Vector2(0.5f)),
            Border = sprite.Floats("border") is { Length: 4 } border ? new Vector4(border) : default,
        };
    }));
}
