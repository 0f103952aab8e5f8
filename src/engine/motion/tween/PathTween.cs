using System.Numerics;

namespace Engine;

/// <summary>Leads an object from where it is through points in the world, as fast on long pieces as on short ones.</summary>
sealed class PathTween(SceneObject o, Vector3[] through, bool curved, float time) : Tween(o, time)
{
    /// <summary>Straight pieces that stand for one piece of a curve.</summary>
    const int Fineness = 10;

    readonly List<Vector3> line = [];
    readonly List<float> reached = [];

    private protected override float Way
    {
        get
        {
            Lay();
            return reached[^1];
        }
    }

    private protected override void Begin() => Lay();

    private protected override void Show(float part)
    {
        var way = part * reached[^1];
        var at = 1;
        while (at < line.Count - 1 && reached[at] < way)
            at++;
        if (line.Count == 1)
            Object.Position = line[0];
        else
            // Before the start and beyond the end an overshooting ease goes straight on.
            Object.Position = Vector3.Lerp(line[at - 1], line[at], (way - reached[at - 1]) / (reached[at] - reached[at - 1]));
    }

    void Lay()
    {
        line.Clear();
        reached.Clear();
        var corners = new List<Vector3> { Object.Position };
        foreach (var point in through)
            if (Vector3.DistanceSquared(point, corners[^1]) > 1e-10f)
                corners.Add(point);
        Add(corners[0]);
        for (var i = 1; i < corners.Count; i++)
            for (var step = 1; step <= (curved ? Fineness : 1); step++)
                Add(curved ? Bend(corners, i, step / (float)Fineness) : corners[i]);
    }

    void Add(Vector3 point)
    {
        reached.Add(line.Count == 0 ? 0 : reached[^1] + Vector3.Distance(line[^1], point));
        line.Add(point);
    }

    /// <summary>Catmull-Rom: a curve through all points whose direction at each follows its neighbours.</summary>
    static Vector3 Bend(List<Vector3> corners, int to, float t)
    {
        Vector3 b = corners[to - 1], c = corners[to];
        var a = to > 1 ? corners[to - 2] : b + (b - c);
        var d = to + 1 < corners.Count ? corners[to + 1] : c + (c - b);
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
    }
}
