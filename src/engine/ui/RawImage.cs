using System.Numerics;

namespace Engine;

/// <summary>A whole texture in the object's rectangle: downloaded pictures, videos, what another camera sees.</summary>
public sealed class RawImage : Graphic, INativeSize
{
    public Texture Texture
    {
        get;
        set
        {
            field = value;
            value?.Prepare();
        }
    }

    /// <summary>The texture offset, in fractions of the texture; needs a texture that repeats.</summary>
    public Vector2 Offset { get; set; }

    /// <summary>How much of the texture is shown in each direction.</summary>
    public Vector2 Tiling { get; set; } = Vector2.One;

    public void SetNativeSize()
    {
        if (Texture is { } texture)
            Object.Size = new Vector2(texture.Width, texture.Height);
    }

    protected internal override void Draw(Painter painter)
    {
        // Texture rows count from the top, offsets go up.
        var uv = new Vector4(Offset.X, 1 - Offset.Y - Tiling.Y, Offset.X + Tiling.X, 1 - Offset.Y);
        if (Texture is RenderTarget)
            uv = uv with { Y = 1 - uv.Y, W = 1 - uv.W };
        painter.Quad(Texture, Object.RectMin, Object.RectMax, uv, painter.Pack(Color));
    }
}
