using System.Numerics;

namespace Engine;

/// <summary>A named piece of a texture. Rectangles count from the texture's top left corner.</summary>
public sealed class Sprite : Asset
{
    public Texture Texture { get; init; }
    public float X { get; init; }
    public float Y { get; init; }

    /// <summary>Size as it is shown, in pixels of the texture.</summary>
    public float Width { get; init; }
    public float Height { get; init; }

    /// <summary>Lies turned by 90 degrees clockwise in the texture, which saves room in a sheet.</summary>
    public bool Turned { get; init; }

    /// <summary>Native size in the UI; a picture drawn at twice the size for sharpness keeps its own.</summary>
    public Vector2 Size { get => size == default ? new Vector2(Width, Height) : size; init => size = value; }

    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Nine-slice edges in UI units: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    readonly Vector2 size;

    public static Sprite Whole(Texture texture, string name = "") =>
        new() { Name = name, Texture = texture, Width = texture.Width, Height = texture.Height };
}
