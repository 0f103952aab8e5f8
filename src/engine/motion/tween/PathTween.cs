using System.Numerics;

namespace Engine;

/// <summary>Moves an object from its position through points in the world, at a speed that is even along the path.</summary>
sealed class PathTween(SceneObject o, Vector3[] through, bool curved, float time) : Tween(o, time)
{
    /// <summary>Straight segments that approximate the curve between two points.</summary>
    const int SegmentsPerCurve = 10;

    readonly List<Vector3> line = [];
    readonly List<float> distances = [];

    private protected override float Distance
    {
        get
        {
            BuildSegments();
            return distances[^1];
        }
    }

    private protected override void Begin() => BuildSegments();

    private protected override void Show(float part)
    {
        var distance = part * distances[^1];
        var at = 1;
        while (at < line.Count - 1 && distances[at] < distance)
            at++;
        if (line.Count == 1)
            Object.Position = line[0];
        else
            // An overshooting ease extrapolates the first and the last segment.
            Object.Position = Vector3.Lerp(line[at - 1], line[at], (distance - distances[at - 1]) / (distances[at] - distances[at - 1]));
    }

    void BuildSegments()
    {
        line.Clear();
        distances.Clear();
        var corners = new List<Vector3> { Object.Position };
        foreach (var point in through)
            if (Vector3.DistanceSquared(point, corners[^1]) > 1e-10f)
                corners.Add(point);
        Add(corners[0]);
        for (var i = 1; i < corners.Count; i++)
            for (var step = 1; step <= (curved ? SegmentsPerCurve : 1); step++)
                Add(curved ? CurvePoint(corners, i, step / (float)SegmentsPerCurve) : corners[i]);
    }

    void Add(Vector3 point)
    {
        distances.Add(line.Count == 0 ? 0 : distances[^1] + Vector3.Distance(line[^1], point));
        line.Add(point);
    }

    /// <summary>A point on the curve between two corners; beyond the ends, the neighbours are extrapolated.</summary>
    static Vector3 CurvePoint(List<Vector3> corners, int to, float t)
    {
        Vector3 b = corners[to - 1], c = corners[to];
        var a = to > 1 ? corners[to - 2] : b + (b - c);
        var d = to + 1 < corners.Count ? corners[to + 1] : c + (c - b);
        return Spline.CatmullRom(a, b, c, d, t);
    }
}
