using System.Numerics;

namespace Packer.Figures;

/// <summary>
/// Reduces triangles by half-edge collapses, the cheapest first. Vertices that stay keep their exact values,
/// so a coarser mesh is only another list of indices. It works in passes of independent collapses, which is faster than a heap.
/// </summary>
sealed class Decimator
{
    const int MostPasses = 200, PassesBetweenRetries = 12;

    /// <summary>The cosine between a triangle and its corners' normals below which it counts as folded over.</summary>
    const float LeastAgreement = 0.35f;

    readonly Point[] points;
    readonly int[] indices;
    readonly Quadrics quadrics;
    // For each vertex, where its triangles begin in the indices.
    readonly List<int>[] trianglesOf;
    readonly bool[] isOnRim;
    readonly int[] changedInPass, targets;
    readonly double[] costs;
    readonly HashSet<(int From, int To)> refused = [];
    readonly List<int> ring = [], otherRing = [];
    int triangles, pass;

    /// <param name="features">What counts of each point, <see cref="Quadrics.Dimensions"/> numbers each.</param>
    public Decimator(Point[] points, int[] indices, double[] features)
    {
        (this.points, this.indices) = (points, indices);
        triangles = indices.Length / 3;
        quadrics = new Quadrics(features);
        trianglesOf = Array.ConvertAll(points, _ => new List<int>(8));
        for (var first = 0; first < indices.Length; first += 3)
        {
            quadrics.AddTriangle(indices[first], indices[first + 1], indices[first + 2], points[indices[first]].Part.Detail);
            foreach (var corner in CornersOf(first))
                trianglesOf[corner].Add(first);
        }
        isOnRim = [.. Enumerable.Range(0, points.Length).Select(vertex => RingOf(vertex, ring).Count > trianglesOf[vertex].Count)];
        (changedInPass, targets, costs) = (new int[points.Length], new int[points.Length], new double[points.Length]);
    }

    /// <summary>Collapses edges until this many triangles are left or no further one can be collapsed. Returns the indices.</summary>
    public int[] Reduce(int budget)
    {
        for (var last = pass + MostPasses; triangles > budget && pass < last;)
            RunPass(budget);
        return [.. trianglesOf.SelectMany(list => list).Distinct().SelectMany(first => indices[first..(first + 3)])];
    }

    void RunPass(int budget)
    {
        if (++pass % PassesBetweenRetries == 0)
            refused.Clear();
        var alive = Enumerable.Range(0, points.Length).Where(vertex => trianglesOf[vertex].Count > 0).ToArray();
        FindCheapest(alive);
        Array.Sort(Array.ConvertAll(alive, vertex => costs[vertex]), alive);
        // Only the cheapest third is collapsed, since the others may get cheaper by it.
        foreach (var from in alive.AsSpan(0, Math.Min(alive.Length / 3, triangles - budget + 50)))
        {
            var to = targets[from];
            if (triangles <= budget || costs[from] == double.MaxValue)
                return;
            if (changedInPass[from] == pass || changedInPass[to] == pass)
                continue;
            if (MayCollapse(from, to))
                Collapse(from, to);
            else
                refused.Add((from, to));
        }
    }

    void FindCheapest(int[] alive)
    {
        foreach (var vertex in alive)
            costs[vertex] = double.MaxValue;
        Span<double> terms = stackalloc double[Quadrics.Length];
        foreach (var to in alive)
        {
            quadrics.WriteTerms(to, terms);
            var own = quadrics.ErrorOf(to, terms);
            foreach (var from in RingOf(to, ring))
            {
                var cost = own + quadrics.ErrorOf(from, terms);
                if (cost < costs[from] && !refused.Contains((from, to)))
                    (costs[from], targets[from]) = (cost, to);
            }
        }
    }

    /// <summary>
    /// Whether the edge may be collapsed: borders must stay, the surface must stay a single sheet, and no triangle may fold over.
    /// </summary>
    bool MayCollapse(int from, int to)
    {
        var onEdge = 0;
        foreach (var first in trianglesOf[from])
        {
            if (CornersOf(first).Contains(to))
                onEdge++;
            else if (WouldFold(first, from, to))
                return false;
        }
        if (onEdge == 0 || (isOnRim[from] && onEdge != 1))
            return false;
        RingOf(to, otherRing);
        var sharedNeighbours = 0;
        foreach (var neighbour in RingOf(from, ring))
            sharedNeighbours += otherRing.Contains(neighbour) ? 1 : 0;
        return sharedNeighbours <= onEdge;
    }

    bool WouldFold(int first, int from, int to)
    {
        ref readonly var a = ref Moved(first);
        ref readonly var b = ref Moved(first + 1);
        ref readonly var c = ref Moved(first + 2);
        var normal = Vector3.Normalize(Vector3.Cross(b.Position - a.Position, c.Position - a.Position));
        // A triangle without area has a normal of NaN. With this comparison it counts as folded.
        return !(Vector3.Dot(normal, Vector3.Normalize(a.Normal + b.Normal + c.Normal)) > LeastAgreement);

        ref Point Moved(int at) => ref points[indices[at] == from ? to : indices[at]];
    }

    void Collapse(int from, int to)
    {
        foreach (var first in trianglesOf[from])
        {
            var corners = CornersOf(first);
            if (!corners.Contains(to))
            {
                corners.Replace(from, to);
                trianglesOf[to].Add(first);
                continue;
            }
            triangles--;
            foreach (var corner in corners)
                if (corner != from)
                    trianglesOf[corner].Remove(first);
        }
        trianglesOf[from].Clear();
        changedInPass[from] = changedInPass[to] = pass;
        quadrics.Merge(from, to);
    }

    Span<int> CornersOf(int first) => indices.AsSpan(first, 3);

    List<int> RingOf(int vertex, List<int> into)
    {
        into.Clear();
        foreach (var first in trianglesOf[vertex])
            foreach (var corner in CornersOf(first))
                if (corner != vertex && !into.Contains(corner))
                    into.Add(corner);
        return into;
    }
}
