using System.Numerics;

namespace Engine;

/// <summary>Maps points of a sprite to texture coordinates, also where it lies rotated in its atlas.</summary>
public readonly struct SpriteArea
{
    readonly Vector2 corner, right, down;

    public SpriteArea(Sprite sprite)
    {
        Texture = sprite.Texture;
        var pixel = new Vector2(1f / Texture.Width, 1f / Texture.Height);
        if (!sprite.Turned)
        {
            corner = new Vector2(sprite.X, sprite.Y) * pixel;
            right = new Vector2(sprite.Width, 0) * pixel;
            down = new Vector2(0, sprite.Height) * pixel;
            return;
        }
        // Turned clockwise: the upper left corner lies at the upper right, and going right leads down.
        corner = new Vector2(sprite.X + sprite.Height, sprite.Y) * pixel;
        right = new Vector2(0, sprite.Width) * pixel;
        down = new Vector2(-sprite.Height, 0) * pixel;
    }

    public Texture Texture { get; }

    /// <summary>The texture point at parts of the width from the left and of the height from the top.</summary>
    public Vector2 At(float x, float y) => corner + right * x + down * y;
}
