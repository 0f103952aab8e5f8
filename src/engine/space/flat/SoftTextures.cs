using System.Numerics;

namespace Engine;

/// <summary>White shapes with soft edges, for what is drawn without a sprite.</summary>
static class SoftTextures
{
    const int Size = 64;

    /// <summary>Dense in the middle, nothing at the rim.</summary>
    public static Sprite Blob => field ??= Draw(at => SmoothStep(1, 0.25f, at.Length()));

    /// <summary>A horizontal band with soft edges, which need no multisampling.</summary>
    public static Sprite Band => field ??= Draw(at => SmoothStep(1, 0.45f, Math.Abs(at.Y)));

    /// <summary>Fades in from the bottom to a bright edge at the top.</summary>
    public static Sprite Sweep => field ??= Draw(at => SmoothStep(-1, 0.6f, at.Y) * SmoothStep(1, 0.88f, at.Y));

    static float SmoothStep(float from, float to, float at)
    {
        var t = Math.Clamp((at - from) / (to - from), 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <param name="opacity">At a point from -1 to 1, y up.</param>
    static Sprite Draw(Func<Vector2, float> opacity)
    {
        var pixels = new byte[Size * Size * 4];
        for (var i = 0; i < Size * Size; i++)
        {
            var at = new Vector2(i % Size, Size - 1 - i / Size) / (Size - 1) * 2 - Vector2.One;
            pixels.AsSpan(i * 4, 4).Fill((byte)(opacity(at) * 255));
        }
        return Sprite.Whole(new Texture(Size, Size, pixels));
    }
}
