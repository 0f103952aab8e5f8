namespace Characters;

/// <summary>The bent way of the free games' multiplier to the bar above the board.</summary>
public static class TrailPath
{
    const int Points = 10;

    /// <summary>The control point lies this part of the way along, and this part of the way's length to its side.</summary>
    const float Lead = 0.1f, Bulge = 0.15f;

    /// <summary>The way bends to the right for a start before this depth, and to the left for one behind it.</summary>
    const float TurningDepth = 10;

    const float Tiny = 0.00001f;

    /// <summary>Nine points a tenth apart on the curve, and its end.</summary>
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
