#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>When no pot is on: a legal shot that leaves the other player little.</summary>
public sealed partial class ShotPlanner
{
    const int NearestTargets = 3, KickDirections = 90, PlacesInHand = 6;
    const float WorthOfFoul = -2, WorthOfLoss = -10, WorthOfFluke = -0.2f;

    /// <summary>How far beside a ball's centre the aim passes, in radii.</summary>
    static readonly float[] thicknesses = [0, 0.8f, -0.8f, 1.5f, -1.5f];

    static readonly float[] safetyPowers = [0.2f, 0.33f];

    static readonly (int Finalists, int Trials) safetyRound = (8, 5);

    ShotPlan Safety()
    {
        var places = SafetyPlaces();
        var best = Best(places.SelectMany(DirectHits), WorthOfSafety, safetyRound);
        if (best.Worth > WorthOfFoul)
            return best.Plan;
        var kick = Best(Kicks(places[0]), WorthOfSafety, safetyRound);
        return kick.Worth > best.Worth ? kick.Plan : best.Plan;
    }

    /// <summary>A ball in hand may lie where no legal shot begins, so others of its places are tried.</summary>
    Vector2[] SafetyPlaces()
    {
        if (state.Hand == Hand.Nowhere)
            return [CueBall];
        Vector2[] free = [.. Enumerable.Range(0, 2 * PlacesInHand).Select(_ => AnyPlace()).Where(IsFree).Take(PlacesInHand)];
        return free.Length > 0 ? free : [CueBall];

        Vector2 AnyPlace()
        {
            var (least, most) = (physics.Table.LeastPlace, physics.Table.MostPlace);
            var place = least + (most - least) * new Vector2(random.NextSingle(), random.NextSingle());
            return physics.Table.Clamp(place, state.Hand == Hand.Restricted);
        }
    }

    /// <summary>
    /// The best of these shots. In each round, the best so far are tried again several times with the player's usual errors, because a few
    /// millimetres may turn a good shot into a foul.
    /// </summary>
    (ShotPlan Plan, float Worth) Best(
        IEnumerable<ShotPlan> plans, Func<ShotPlan, float> worthOf, params IEnumerable<(int Finalists, int Trials)> rounds)
    {
        var tried = plans.Select(plan => (Plan: plan, Worth: worthOf(plan))).ToArray();
        foreach (var (finalists, trials) in rounds)
        {
            var best = tried.OrderByDescending(shot => shot.Worth).Take(finalists);
            tried = [.. best.Select(shot => (shot.Plan, Average(shot.Plan, trials)))];
        }
        return tried.MaxBy(shot => shot.Worth);

        float Average(ShotPlan plan, int trials) =>
            Enumerable.Range(0, trials).Average(_ => worthOf(plan with { Stroke = skill.Strike(plan.Stroke, random) }));
    }

    IEnumerable<ShotPlan> DirectHits(Vector2 from) =>
        from way in PotLine.Targets(places, state.MayHitFirst).Select(ball => places[ball]!.Value - @from)
            .OrderBy(way => way.Length()).Take(NearestTargets)
        from thickness in thicknesses
        from power in safetyPowers
        select new ShotPlan(@from, new Stroke(Beside(way, thickness), power));

    /// <summary>Shots in all directions, to find a way to a hidden ball by the cushions.</summary>
    IEnumerable<ShotPlan> Kicks(Vector2 from)
    {
        const float KickPower = 0.5f;

        var first = random.NextSingle();
        return Enumerable.Range(0, KickDirections)
            .Select(i => new ShotPlan(from, new Stroke(Vector2.UnitX.Turned(first + i * MathF.Tau / KickDirections), KickPower)));
    }

    /// <summary>The direction that passes the end point at a distance of this many radii.</summary>
    static Vector2 Beside(Vector2 way, float radii) => Vector2.Normalize(way).Turned(radii * TableShape.BallRadius / way.Length());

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
