using System.Numerics;
using SkiaSharp;

namespace Packer;

/// <summary>
/// A picture that draws itself at any scale. Coordinates are UI units from the top left corner;
/// what falls outside the size is cut. The packer picks the scale and the place in an atlas page.
/// </summary>
public sealed record Picture(float Width, float Height, Action<SKCanvas> Draw)
{
    /// <summary>Edges that keep their size when the picture is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>The pivot, as a fraction of the size from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>The border, cut down so that a strip in the middle is left to stretch.</summary>
    public static Vector4 BorderWithin(Vector2 size, Vector4 border) =>
        Vector4.Min(border, new Vector4(size.X, size.Y, size.X, size.Y) / 2 - Vector4.One);
}
