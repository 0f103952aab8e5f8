using System.Numerics;

namespace Engine;

static class Spline
{
    /// <summary>The point at <paramref name="t"/>, from 0 to 1, between b and c on a smooth curve through a, b, c and d.</summary>
    public static Vector3 CatmullRom(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t) =>
        b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
}
