namespace Characters;

/// <summary>The curve from the free games' multiplier to the bar above the board.</summary>
public static class TrailPath
{
    const int Points = 10;

    /// <summary>
    /// The place of the curve's control point: how far along the straight line, and how far to its side, as parts of its length.
    /// </summary>
    const float Lead = 0.1f, Bulge = 0.15f;

    /// <summary>The curve bends to the right when it starts at a smaller z than this, else to the left.</summary>
    const float TurningDepth = 10;

    const float Tiny = 0.00001f;

    /// <summary>The path as points: nine on the curve, a tenth apart from its start on, and its end.</summary>
    public static Vector3[] GetFlyPath(Vector3 start, Vector3 end)
    {
        var control = GetBsrPoint(start, end);
        return [.. Enumerable.Range(0, Points - 1).Select(step => GetBezierPos(start, control, end, (float)step / Points)), end];
    }

    static Vector3 GetBsrPoint(Vector3 start, Vector3 end)
    {
        var way = end - start;
        var across = Vector3.Cross(way, Vector3.UnitZ * (TurningDepth - start.Z));
        var side = across.Length() < Tiny ? Vector3.Zero : Vector3.Normalize(across);
        return start + Lead * way + Bulge * way.Length() * side;
    }

    static Vector3 GetBezierPos(Vector3 start, Vector3 control, Vector3 end, float part) =>
        Vector3.Lerp(Vector3.Lerp(start, control, part), Vector3.Lerp(control, end, part), part);
}
