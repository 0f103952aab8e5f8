#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>Where the balls lie at the start: the cue ball's place first, then the rack's, row by row from the apex.</summary>
public static class Rack
{
    /// <summary>Racked balls lie this much further apart than they must, in each radius.</summary>
    public const float Slack = 0.0015f;

    const int PoolRows = 5, RedRows = 4, Green = 1, Pink = 4;
    const float Sin60 = 0.8660254f, SnookerCueBallZ = -0.4f, RackedGreenZ = 0.045f;

    public static Vector2[] Places(TableShape table)
    {
        if (table.Kind == TableKind.EightBall)
            return [table.CueBallHome, .. Pack(table)];
        Vector2[] colours = [.. table.Spots];
        colours[Green].Y = RackedGreenZ;
        return [new Vector2(table.BaulkLine, SnookerCueBallZ), .. Pack(table), .. colours];
    }

    /// <summary>The places of the balls in the triangle.</summary>
    public static IEnumerable<Vector2> Pack(TableShape table)
    {
        const float Pitch = 2 * (TableShape.BallRadius + Slack), Diameter = 2 * TableShape.BallRadius;

        return table.Kind == TableKind.EightBall
            ? Triangle(table.Spots[0], PoolRows, new Vector2(Pitch * Sin60, Pitch))
            : Triangle(table.Spots[Pink] + new Vector2(Diameter, 0), RedRows, new Vector2(Diameter));
    }

    /// <summary>The same places by ball id, for a rack that holds these balls in this order.</summary>
    public static Vector2?[] ById(TableShape table, IEnumerable<int> order)
    {
        var byId = new Vector2?[table.Balls];
        foreach (var (id, place) in order.Prepend(0).Zip(Places(table)))
            byId[id] = place;
        return byId;
    }

    static IEnumerable<Vector2> Triangle(Vector2 apex, int rows, Vector2 pitch) =>
        from row in Enumerable.Range(0, rows)
        from place in Enumerable.Range(0, row + 1)
        select apex + pitch * new Vector2(row, place - row / 2f);
}
