using System.Numerics;

namespace Packer.Figures;

/// <summary>How far a point is from a surface; below 0 inside.</summary>
delegate float DistanceTo(Vector3 point);

/// <summary>Combines signed distances. The seam is rounded over a width.</summary>
static class Distance
{
    /// <summary>A distance larger than any in a figure.</summary>
    public const float Far = 1e4f;

    public static float Union(float a, float b, float blend)
    {
        if (blend <= 0)
            return Math.Min(a, b);
        var overlap = Math.Max(blend - Math.Abs(a - b), 0) / blend;
        return Math.Min(a, b) - overlap * overlap * blend / 4;
    }

    public static float Intersection(float a, float b, float blend) => -Union(-a, -b, blend);
}
