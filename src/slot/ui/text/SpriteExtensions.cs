namespace Game_Logic.Zestorine.TextImageInline;

public static class SpriteExtensions
{
    /// <summary>The size of the sprite at that scale. If it is too large, it is reduced with the same aspect ratio.</summary>
    public static Vector2 GetRatioSizeByMax(this Sprite sprite, float maxWidth, float maxHeight, float scale)
    {
        var size = sprite.Size * scale;
        return size * Math.Min(1, Math.Min(maxWidth / size.X, maxHeight / size.Y));
    }
}
