namespace Packer.Figures;

/// <summary>Orders triangles so that neighbours follow each other, for the vertex cache of the graphics driver.</summary>
static class VertexCacheOrder
{
    /// <summary>The number of triangles in a patch. Patches grow in rings, to keep their borders short.</summary>
    const int PatchSize = 96;

    public static List<int> Of(int[] indices)
    {
        var trianglesAt = Enumerable.Range(0, indices.Length).ToLookup(at => indices[at], at => at / 3);
        var isDone = new bool[indices.Length / 3];
        var ordered = new List<int>(indices.Length);
        var waiting = new Queue<int>();
        var seeds = new Stack<int>(indices.Reverse());
        while (seeds.TryPop(out var seed))
        {
            waiting.Enqueue(seed);
            var end = ordered.Count + 3 * PatchSize;
            while (ordered.Count < end && waiting.TryDequeue(out var vertex))
                AddFan(vertex);
            // The next patch begins at this one's border.
            while (waiting.TryDequeue(out var onRim))
                seeds.Push(onRim);
        }
        return ordered;

        void AddFan(int vertex)
        {
            foreach (var triangle in trianglesAt[vertex].Where(triangle => !isDone[triangle]))
            {
                isDone[triangle] = true;
                foreach (var corner in indices.AsSpan(3 * triangle, 3))
                {
                    ordered.Add(corner);
                    waiting.Enqueue(corner);
                }
            }
        }
    }
}
