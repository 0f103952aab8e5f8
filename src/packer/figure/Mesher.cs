using System.Numerics;
using Engine;

namespace Packer.Figures;

/// <summary>From shapes to a skinned mesh: find each part's surface, bake its looks, drop what is buried, decimate.</summary>
static class Mesher
{
    const int UsualTriangles = 8000, MostTriangles = 60_000;

    /// <summary>The share of the mesh's triangles that is drawn at the lowest qualities and in the shadow map.</summary>
    const float CoarseShare = 0.4f;

    /// <summary>For decimation: how much distance a difference of 1 in each of these counts as, in a figure of a hero's size.</summary>
    const float NormalWeight = 0.02f, ColorWeight = 0.09f, SkinWeight = 0.1f, OpennessWeight = 0.035f;

    /// <summary>
    /// The cell size of a figure of a hero's size. In larger figures the weights of normals, colours and openness grow with the cell.
    /// </summary>
    const float UsualCell = 0.025f;

    public static MeshFile Make(Sculpture figure)
    {
        var budget = figure.Node.Int("triangles", UsualTriangles);
        if (budget is <= 0 or > MostTriangles)
            throw figure.Node.Wrong("triangles", $"between 1 and {MostTriangles}");
        var (points, indices) = FineSurface(figure);
        if (indices.Length == 0)
            throw figure.Node.Error("nothing of this figure is left: its shapes are cut away, or smaller than a cell");
        var decimator = new Decimator(points, indices, Features(figure, points));
        var fine = decimator.Reduce(budget);
        return Assemble(figure, points, fine, decimator.Reduce((int)(budget * CoarseShare)));
    }

    static (Point[] Points, int[] Indices) FineSurface(Sculpture figure)
    {
        var baker = new Baker(figure);
        var surfaces = Problems.Collect(figure.Parts, part => new SurfaceNets(part));
        var points = new Point[surfaces.Sum(surface => surface.Points.Count)];
        var indices = new List<int>();
        var first = 0;
        foreach (var (part, surface) in figure.Parts.Zip(surfaces))
        {
            var neighbours = baker.NeighboursOf(part);
            var found = surface.Points;
            Parallel.For(0, found.Count, i => points[first + i] = baker.Bake(part, neighbours, found[i].Position, found[i].Normal));
            for (var i = 0; i < surface.Indices.Count; i += 3)
            {
                var (a, b, c) = (first + surface.Indices[i], first + surface.Indices[i + 1], first + surface.Indices[i + 2]);
                if (!points[a].IsBuried || !points[b].IsBuried || !points[c].IsBuried)
                    indices.AddRange([a, b, c]);
            }
            first += surface.Points.Count;
        }
        return (points, [.. indices]);
    }

    static double[] Features(Sculpture figure, Point[] points)
    {
        // The mesh must not depend on the palette's values, so each named colour is replaced by a fixed one, far from the others.
        var colors = figure.Colors
            .Select((color, i) => color.Name == null ? ((Vector4)color.Value).AsVector3() : StandInColor(i)).ToArray();
        var joints = figure.Joints.Select(joint => joint.At).ToArray();
        var features = new double[points.Length * Quadrics.Dimensions];
        var at = 0;
        foreach (var point in points)
        {
            var size = Math.Max(1, point.Part.Cell / UsualCell);
            Write(point.Position);
            Write(point.Normal * NormalWeight * size);
            Write(Blend(colors, point.Mix.Colors, point.Mix.Weights) * ColorWeight * size);
            Write(Blend(joints, point.Joints, point.Weights) * SkinWeight);
            features[at++] = point.Openness * OpennessWeight * size;
        }
        return features;

        void Write(Vector3 three)
        {
            (features[at], features[at + 1], features[at + 2]) = (three.X, three.Y, three.Z);
            at += 3;
        }
    }

    static Vector3 StandInColor(int index) => new(index * 0.819f % 1, index * 0.671f % 1, index * 0.55f % 1);

    static Vector3 Blend(Vector3[] values, Bytes4 which, Bytes4 shares) =>
        (values[which.X] * shares.X + values[which.Y] * shares.Y + values[which.Z] * shares.Z) / 255;

    static MeshFile Assemble(Sculpture figure, Point[] points, int[] fine, int[] coarse)
    {
        var kept = new List<Point>();
        var renumbered = new Dictionary<int, ushort>();
        var indices = new List<ushort>();
        var slots = Enumerable.Range(0, Math.Max(1, figure.Materials.Length));
        var sections = slots.Select(slot => new MeshSection(Add(fine, slot), Add(coarse, slot))).ToArray();
        if (kept.Count > ushort.MaxValue)
            throw figure.Node.Error("this figure has too many separate parts for one mesh");
        return new MeshFile([.. kept.Select(VertexOf)], [.. kept.Select(point => point.Mix)], [.. indices], sections);

        IndexRange Add(int[] triangles, int material)
        {
            var first = indices.Count;
            // All corners of a triangle belong to the same part, so they are kept or dropped together.
            foreach (var index in VertexCacheOrder.Of(triangles).Where(index => points[index].Part.Material == material))
            {
                if (renumbered.TryAdd(index, (ushort)kept.Count))
                    kept.Add(points[index]);
                indices.Add(renumbered[index]);
            }
            return new IndexRange(first, indices.Count - first);
        }
    }

    static MeshVertex VertexOf(Point point) => new()
    {
        Position = point.Position,
        Normal = Bytes4.Of(new Vector4(point.Normal * 0.5f + new Vector3(0.5f), 0)),
        Color = Bytes4.Of(new Vector4(0, 0, 0, point.Openness)),
        Surface = point.Part.Surface,
        Joints = point.Joints,
        Weights = point.Weights,
    };
}
