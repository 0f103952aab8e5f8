using System.Numerics;

namespace Engine;

/// <summary>Smooth gradient noise, the same in every run.</summary>
public static class Perlin
{
    /// <summary>From 0 to 1, with about one peak per unit; 0.5 at whole coordinates.</summary>
    public static float At(float x, float y)
    {
        var (column, row) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var inside = new Vector2(x - column, y - row);
        var lower = float.Lerp(Slope(0, 0), Slope(1, 0), Fade(inside.X));
        var upper = float.Lerp(Slope(0, 1), Slope(1, 1), Fade(inside.X));
        // Gradients of length 1 reach half the square root of 2 at most.
        return Math.Clamp(0.5f + float.Lerp(lower, upper, Fade(inside.Y)) / MathF.Sqrt(2), 0, 1);

        float Slope(int right, int up) => Vector2.Dot(Gradient(column + right, row + up), inside - new Vector2(right, up));
    }

    static float Fade(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    static Vector2 Gradient(int column, int row)
    {
        var hash = (uint)column * 0x9E3779B1 + (uint)row * 0x85EBCA77;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6D;
        hash ^= hash >> 13;
        var (sin, cos) = MathF.SinCos((hash & 0xFFFF) * (MathF.Tau / 0x10000));
        return new Vector2(cos, sin);
    }
}
