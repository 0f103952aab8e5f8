using System.Numerics;
using SkiaSharp;

namespace Packer;

/// <summary>
/// A picture that draws itself at any scale. Coordinates are UI units from the top left corner;
/// what falls outside the size is cut. The packer picks the scale and the place in an atlas page.
/// </summary>
public sealed class Picture(float width, float height, Action<SKCanvas> draw)
{
    public float Width => width;
    public float Height => height;
    public Action<SKCanvas> Draw => draw;

    /// <summary>Edges that keep their size when the picture is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>Where the picture is held, as a part of its size from the lower left.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);
}
