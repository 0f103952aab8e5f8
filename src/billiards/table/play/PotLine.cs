#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>A straight way to pot a ball, found by geometry alone.</summary>
/// <param name="From">Where the cue ball lies.</param>
/// <param name="Contact">Where it must be as it touches the ball.</param>
/// <param name="Tolerance">By how many radians the aim may be off.</param>
/// <param name="LeastPower">With about this power the ball just reaches the pocket.</param>
public readonly record struct PotLine(int Ball, Vector2 From, Vector2 Contact, float Tolerance, float LeastPower)
{
    const float Diameter = 2 * TableShape.BallRadius;

    /// <summary>Cosines of the largest angles worth trying: for a cut, and for the approach to a middle pocket.</summary>
    const float ThinnestCut = 0.2f, FlattestApproach = 0.45f;

    /// <summary>Half the width of a pocket's opening, for a ball's centre, and how far before the pocket's centre the aim lies.</summary>
    const float HalfOpening = 0.028f, AimShort = 0.03f;

    /// <summary>Beyond this many radians a pot gets no easier.</summary>
    const float Easiest = 0.03f;

    public Vector2 Direction => Vector2.Normalize(Contact - From);

    /// <summary>The free lines from that place to every ball that the shooter may hit.</summary>
    public static IEnumerable<PotLine> All(TableShape table, Vector2?[] places, Vector2 from, Func<int, bool> isTarget) =>
        from ball in Targets(places, isTarget)
        from pocket in table.Pockets
        let line = Find(table, places, @from, ball, pocket)
        where line != null
        select line.Value;

    public static IEnumerable<int> Targets(Vector2?[] places, Func<int, bool> isTarget) =>
        Enumerable.Range(1, places.Length - 1).Where(ball => places[ball] != null && isTarget(ball));

    /// <summary>The point that a ball is sent to: between the jaws.</summary>
    public static Vector2 Mouth(TableShape table, PocketShape pocket) => pocket.Centre - Inwards(table, pocket) * AimShort;

    /// <summary>Null when a ball is in the way or the angle is too sharp.</summary>
    public static PotLine? Find(TableShape table, Vector2?[] places, Vector2 from, int ball, PocketShape pocket)
    {
        var place = places[ball]!.Value;
        var mouth = Mouth(table, pocket);
        var onwards = Vector2.Normalize(mouth - place);
        var contact = place - onwards * Diameter;
        var cut = Vector2.Dot(Vector2.Normalize(contact - from), onwards);
        var approach = pocket.IsCorner ? 1 : Vector2.Dot(onwards, Inwards(table, pocket));
        if (!(cut >= ThinnestCut && approach >= FlattestApproach))
            return null;
        if (!IsFree(places, ball, from, contact) || !IsFree(places, ball, place, mouth))
            return null;
        var toBall = Vector2.Distance(from, contact);
        var toPocket = Vector2.Distance(place, mouth);
        var tolerance = HalfOpening * approach / (toPocket + Diameter) * Diameter * cut / (toBall + Diameter);
        return new PotLine(ball, from, contact, Math.Min(tolerance, Easiest), PowerToRoll(toBall + toPocket / (cut * cut)));
    }

    /// <summary>Fitted to the cloth: the speed that a ball needs grows with the root of the distance, and a little more.</summary>
    static float PowerToRoll(float distance) => 0.11f * MathF.Sqrt(distance) + 0.025f * distance + 0.03f;

    static Vector2 Inwards(TableShape table, PocketShape pocket) =>
        Vector2.Normalize(new Vector2(pocket.IsCorner ? Math.Sign(pocket.Centre.X) : 0, Math.Sign(pocket.Centre.Y - table.CentreLine)));

    static bool IsFree(Vector2?[] places, int target, Vector2 from, Vector2 to)
    {
        var way = to - from;
        for (var ball = 1; ball < places.Length; ball++)
        {
            if (ball == target || places[ball] is not { } place)
                continue;
            var nearest = from + way * Math.Clamp(Vector2.Dot(place - from, way) / way.LengthSquared(), 0, 1);
            if (Vector2.Distance(nearest, place) < Diameter)
                return false;
        }
        return true;
    }
}
