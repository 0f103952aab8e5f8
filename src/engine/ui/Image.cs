using System.Numerics;

namespace Engine;

public enum FillWay { Linear, Radial90, Radial180, Radial360 }

public enum Side { Left, Right, Bottom, Top, LowerLeft, UpperLeft, UpperRight, LowerRight }

/// <summary>
/// A sprite in the object's rectangle, or plain colour without one. A sprite with a border keeps its edges and corners
/// and stretches only the rest. A fill amount below 1 shows a part of it, for bars and clocks.
/// </summary>
public sealed class Image : Graphic, INativeSize
{
    public Sprite Sprite
    {
        get;
        set
        {
            field = value;
            value?.Texture?.Prepare();
        }
    }

    /// <summary>The sprite that a control shows in place of the image's own while hovered, pressed or disabled.</summary>
    internal Sprite OverrideSprite;

    internal Sprite Shown => OverrideSprite ?? Sprite;

    /// <summary>Says that the sprite has no transparent part: while it fills the screen, what lies behind it is not drawn.</summary>
    public bool Backdrop { get; set; }

    /// <summary>Repeats the sprite at its own size instead of stretching it.</summary>
    public bool Tiled { get; set; }

    /// <summary>Fits the sprite into the rectangle without changing its shape.</summary>
    public bool KeepAspect { get; set; }

    public float FillAmount { get; set => field = Math.Clamp(value, 0, 1); } = 1;

    public FillWay FillWay { get; set; }

    /// <summary>Where the filled part begins: a side, or for <see cref="FillWay.Radial90"/> the corner around which it turns.</summary>
    public Side FillFrom { get; set; }

    /// <summary>Which way a radial fill turns.</summary>
    public bool Clockwise { get; set; } = true;

    /// <summary>Makes the rectangle as large as the sprite is.</summary>
    public void SetNativeSize()
    {
        if (Sprite is { } sprite)
            Object.Size = sprite.Size;
    }

    protected internal override void Draw(Painter painter)
    {
        if (FillAmount <= 0 || (Color.A <= 0 && !painter.IsShaping))
            return;
        var (min, max) = (Object.RectMin, Object.RectMax);
        if (Shown is { } sprite && KeepAspect)
            (min, max) = Fitted(min, max, sprite.Size);
        ImageShape.Draw(painter, this, min, max);
    }

    static (Vector2 Min, Vector2 Max) Fitted(Vector2 min, Vector2 max, Vector2 shape)
    {
        var room = max - min;
        var size = shape * Math.Min(room.X / shape.X, room.Y / shape.Y);
        var middle = (min + max) / 2;
        return (middle - size / 2, middle + size / 2);
    }
}
