using System.Numerics;
using System.Runtime.InteropServices;

namespace Packer.Figures;

/// <summary>
/// Finds a part's surface on a grid: one point in each cell that the surface crosses, and one quad across each edge that it crosses.
/// An octree leads to those cells, so the empty space costs little.
/// </summary>
sealed class SurfaceNets
{
    const int MostCellsAcross = 1024, MostPoints = 1_000_000;

    // A prime number distributes the keys better in the hash table.
    const long Stride = 4099;

    static readonly long[] steps = [1, Stride, Stride * Stride];

    readonly Part part;
    readonly Vector3 origin, size;
    readonly Dictionary<long, float> distances = [];
    readonly Dictionary<long, int> pointOfCell = [];

    public SurfaceNets(Part part)
    {
        this.part = part;
        // With this uneven margin, surfaces at round coordinates don't lie exactly on the grid's planes.
        origin = part.Min - new Vector3(2.13f * part.Cell);
        size = (part.Max - origin) / part.Cell + new Vector3(2);
        if (Math.Max(size.X, Math.Max(size.Y, size.Z)) > MostCellsAcross)
            throw TooFine();
        Visit(Vector3.Zero, MostCellsAcross);
        Connect();
    }

    public List<(Vector3 Position, Vector3 Normal)> Points { get; } = [];

    /// <summary>The triangles, with three indices each.</summary>
    public List<int> Indices { get; } = [];

    Exception TooFine() => part.Node.Error($"this part is too large for cell=\"{part.Cell}\": about a hundredth of its size is enough");

    static Vector3 Corner(int index) => new(index & 1, index >> 1 & 1, index >> 2);

    static long KeyOf(Vector3 cell) => (long)cell.X + (long)cell.Y * steps[1] + (long)cell.Z * steps[2];

    void Visit(Vector3 cell, int cells)
    {
        if (cell.X > size.X || cell.Y > size.Y || cell.Z > size.Z)
            return;
        if (cells == 1)
        {
            AddPoint(cell);
            return;
        }
        // Half the block's diagonal would do for exact distances; blends and bumps make them less than exact.
        var reach = 1.5f * cells * part.Cell;
        if (Math.Abs(part.DistanceTo(origin + (cell + new Vector3(cells / 2f)) * part.Cell)) < reach)
            for (var i = 0; i < 8; i++)
                Visit(cell + Corner(i) * (cells / 2), cells / 2);
    }

    float DistanceAt(Vector3 corner)
    {
        ref var distance = ref CollectionsMarshal.GetValueRefOrAddDefault(distances, KeyOf(corner), out var isKnown);
        if (!isKnown)
            distance = part.DistanceTo(origin + corner * part.Cell);
        return distance;
    }

    /// <summary>Adds the point of a cell: the mean of the places where the surface crosses its edges, moved onto the surface.</summary>
    void AddPoint(Vector3 cell)
    {
        Span<float> corners = stackalloc float[8];
        for (var i = 0; i < 8; i++)
            corners[i] = DistanceAt(cell + Corner(i));
        var (sum, crossings) = (Vector3.Zero, 0);
        for (var from = 0; from < 8; from++)
        {
            for (var axis = 1; axis < 8; axis *= 2)
            {
                var to = from | axis;
                if (corners[from] < 0 == corners[to] < 0)
                    continue;
                sum += Vector3.Lerp(Corner(from), Corner(to), corners[from] / (corners[from] - corners[to]));
                crossings++;
            }
        }
        if (crossings == 0)
            return;
        if (Points.Count == MostPoints)
            throw TooFine();
        var position = origin + (cell + sum / crossings) * part.Cell;
        var normal = part.NormalAt(position);
        pointOfCell[KeyOf(cell)] = Points.Count;
        Points.Add((position - normal * Math.Clamp(part.DistanceTo(position), -part.Cell / 2, part.Cell / 2), normal));
    }

    void Connect()
    {
        foreach (var (cell, a) in pointOfCell)
        {
            for (var axis = 0; axis < 3; axis++)
            {
                var (u, v) = (steps[(axis + 1) % 3], steps[(axis + 2) % 3]);
                var isInside = distances[cell] < 0;
                if (isInside == distances[cell + steps[axis]] < 0)
                    continue;
                if (!pointOfCell.TryGetValue(cell - u, out var b) || !pointOfCell.TryGetValue(cell - u - v, out var c)
                    || !pointOfCell.TryGetValue(cell - v, out var d))
                    continue;
                if (!isInside)
                    (b, d) = (d, b);
                Indices.AddRange([a, b, c, a, c, d]);
            }
        }
    }
}
