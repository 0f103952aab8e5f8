using System.Numerics;
using Engine;

namespace Packer.Figures;

/// <summary>A point of the fine surface, with all that is baked into it.</summary>
struct Point
{
    public Vector3 Position, Normal;
    public Part Part;
    public ColorMix Mix;
    public Bytes4 Joints, Weights;

    /// <summary>Ambient occlusion: 1 in the open, 0 in the deepest crease.</summary>
    public float Openness;

    /// <summary>True when the point is inside another part in every pose.</summary>
    public bool IsBuried;
}

/// <summary>Works out colours, skin weights and occlusion for the points of a figure at rest.</summary>
sealed class Baker(Sculpture figure)
{
    const int OcclusionSamples = 4;

    readonly float reach = figure.Node.Float("ao", 0.25f);

    /// <summary>The parts that can shade or bury any point of this one.</summary>
    public Part[] NeighboursOf(Part part) =>
        [.. figure.Parts.Where(other => GapBetween(part, other) < 2 * reach + part.Cell)];

    static float GapBetween(Part a, Part b) => Vector3.Max(Vector3.Max(b.Min - a.Max, a.Min - b.Max), Vector3.Zero).Length();

    public Point Bake(Part part, Part[] neighbours, Vector3 position, Vector3 normal)
    {
        Span<float> colors = stackalloc float[figure.Colors.Count];
        Span<float> joints = stackalloc float[figure.Joints.Count];
        part.WeighColors(position, colors);
        part.WeighJoints(position, joints);
        var point = new Point { Position = position, Normal = normal, Part = part };
        point.Openness = Openness(position, normal, neighbours);
        foreach (var other in neighbours)
            point.IsBuried |= other != part && Buries(other, point, joints);
        var (mixed, shares) = LargestThree(colors);
        point.Mix = new ColorMix(mixed, shares);
        (point.Joints, point.Weights) = LargestThree(joints);
        return point;
    }

    /// <summary>
    /// How open the surroundings of a point are. Samples are taken outwards and slightly upwards; one close to a surface is blocked.
    /// </summary>
    float Openness(Vector3 position, Vector3 normal, Part[] neighbours)
    {
        if (reach <= 0)
            return 1;
        var outwards = Vector3.Normalize(normal + new Vector3(0, 0.3f, 0));
        var covered = 0f;
        for (var sample = 1; sample <= OcclusionSamples; sample++)
        {
            var travelled = reach * sample / OcclusionSamples;
            var (at, free) = (position + outwards * travelled, travelled);
            foreach (var other in neighbours)
                if (free > 0 && other.DistanceToBox(at) < free)
                    free = Math.Min(free, other.DistanceTo(at));
            covered += Math.Clamp(1 - free / travelled, 0, 1) / OcclusionSamples;
        }
        // Slight occlusion is ignored, because it would darken every curved surface.
        return Math.Clamp(1.08f - 1.15f * covered, 0, 1);
    }

    static bool Buries(Part other, in Point point, ReadOnlySpan<float> joints)
    {
        const float depthInCells = 2.5f, sameMovement = 0.95f;
        if (other.DistanceToBox(point.Position) > 0 || other.DistanceTo(point.Position) > -depthInCells * point.Part.Cell)
            return false;
        if (other == point.Part.Beneath)
            return true;
        Span<float> others = stackalloc float[joints.Length];
        other.WeighJoints(point.Position, others);
        var shared = 0f;
        for (var i = 0; i < joints.Length; i++)
            shared += joints[i] * others[i];
        return shared > sameMovement;
    }

    /// <summary>Which three weights are the largest, and their shares, which add up to exactly 255. The weights are used up.</summary>
    static (Bytes4 Indices, Bytes4 Shares) LargestThree(Span<float> weights)
    {
        Span<byte> indices = stackalloc byte[3];
        Span<float> taken = stackalloc float[3];
        for (var rank = 0; rank < 3; rank++)
        {
            var largest = 0;
            for (var i = 1; i < weights.Length; i++)
                if (weights[i] > weights[largest])
                    largest = i;
            (indices[rank], taken[rank]) = ((byte)largest, weights[largest]);
            weights[largest] = 0;
        }
        var shares = Bytes4.Of(new Vector4(0, taken[1], taken[2], 0) / (taken[0] + taken[1] + taken[2]));
        return (new Bytes4(indices[0], indices[1], indices[2], 0), shares with { X = (byte)(255 - shares.Y - shares.Z) });
    }
}
