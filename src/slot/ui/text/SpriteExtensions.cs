namespace Game_Logic.Zestorine.TextImageInline;

public static class SpriteExtensions
{
    /// <summary>The sprite's size at that scale, made smaller in its own shape where it would not fit.</summary>
    public static Vector2 GetRatioSizeByMax(this Sprite sprite, float maxWidth, float maxHeight, float scale)
    {
        var size = sprite.Size * scale;
        return size * Math.Min(1, Math.Min(maxWidth / size.X, maxHeight / size.Y));
    }
}
