#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>When no pot is on: a legal shot that leaves the other player little.</summary>
public sealed partial class ShotPlanner
{
    const int NearestTargets = 3, KickDirections = 90;
    const float WorthOfFoul = -2, WorthOfLoss = -10, WorthOfFluke = -0.2f;

    /// <summary>How far beside a ball's centre the aim passes, in radii.</summary>
    static readonly float[] thicknesses = [0, 0.8f, -0.8f, 1.5f, -1.5f];

    static readonly float[] safetyPowers = [0.2f, 0.33f];

    ShotPlan Safety()
    {
        var best = Best(DirectHits());
        if (best.Worth > WorthOfFoul)
            return best.Plan;
        var kick = Best(Kicks());
        return kick.Worth > best.Worth ? kick.Plan : best.Plan;
    }

    (ShotPlan Plan, float Worth) Best(IEnumerable<Stroke> strokes) => strokes
        .Select(stroke => new ShotPlan(CueBall, stroke))
        .Select(plan => (Plan: plan, Worth: WorthOfSafety(plan)))
        .MaxBy(tried => tried.Worth);

    IEnumerable<Stroke> DirectHits() =>
        from way in PotLine.Targets(places, state.MayHitFirst).Select(ball => places[ball]!.Value - CueBall)
            .OrderBy(way => way.Length()).Take(NearestTargets)
        from thickness in thicknesses
        from power in safetyPowers
        select new Stroke(Vector2.Normalize(way).Turned(thickness * TableShape.BallRadius / way.Length()), power);

    /// <summary>All round the table, for a way to a hidden ball by the cushions.</summary>
    IEnumerable<Stroke> Kicks()
    {
        const float KickPower = 0.5f;

        var first = random.NextSingle();
        return Enumerable.Range(0, KickDirections)
            .Select(i => new Stroke(Vector2.UnitX.Turned(first + i * MathF.Tau / KickDirections), KickPower));
    }

    float WorthOfSafety(ShotPlan plan)
    {
        var after = Try(plan);
        if (after.Winner != null)
            return after.Winner == state.Shooter ? WorthOfFluke : WorthOfLoss;
        if (after.Foul != Foul.None)
            return WorthOfFoul;
        return after.Shooter == state.Shooter ? WorthOfFluke : -BestChance(after);
    }
}
