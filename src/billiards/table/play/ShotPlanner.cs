#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>A stroke, and where the cue ball lies for it.</summary>
public readonly record struct ShotPlan(Vector2 From, Stroke Stroke);

/// <summary>
/// Chooses the shooter's next shot among those that it has tried in the physics. It starts from the balls as they lie when it is
/// made, and leaves them anywhere: whoever uses it puts them back.
/// </summary>
public sealed partial class ShotPlanner(PhysicsManager physics, CueState state, Skill skill, Random random)
{
    /// <summary>Slightly more than the least power that the power bar accepts.</summary>
    public const float LeastPower = 0.04f;

    const float Follow = 90, Draw = 270, UsualSpin = 0.45f;

    /// <summary>
    /// How much a pot is worth that wins the match, and one that leaves no next pot. One with a certain next pot is worth 1.
    /// </summary>
    const float WorthOfWin = 2, WorthWithoutPosition = 0.35f;

    /// <summary>Position is judged as by a player with this aim, so that even the best prefers easy balls.</summary>
    static readonly Skill ordinary = Skill.Amateur;

    static readonly float[] powerFactors = [1.25f, 1.9f, 2.8f];
    static readonly (float Spin, float Angle)[] plain = [(0, 0)], spins = [(0, 0), (UsualSpin, Follow), (UsualSpin, Draw)];

    readonly Vector2?[] places = physics.Places();

    Vector2 CueBall => places[0]!.Value;

    public ShotPlan Plan() => Break() ?? Pot() ?? Safety();

    /// <summary>The likeliest pot that worked when it was tried; null when none is worth the risk.</summary>
    ShotPlan? Pot()
    {
        var lines = LinesTo(state.MayHitFirst)
            .Where(line => skill.ChanceWithin(line.Tolerance) >= skill.LeastChance)
            .OrderByDescending(line => ordinary.ChanceWithin(line.Tolerance) * state.WorthOf(line.Ball));
        ShotPlan? best = null;
        var bestWorth = 0f;
        var working = 0;
        foreach (var line in lines.Take(3 * skill.Lines))
        {
            var works = false;
            foreach (var plan in PlansFor(line))
            {
                var worth = WorthOfPot(plan) * skill.ChanceWithin(line.Tolerance) * state.WorthOf(line.Ball);
                works |= worth > 0;
                if (worth > bestWorth)
                {
                    best = plan;
                    bestWorth = worth;
                }
            }
            if (works && ++working == skill.Lines)
                break;
        }
        return best;
    }

    IEnumerable<ShotPlan> PlansFor(PotLine line) =>
        from factor in powerFactors
        from spin in skill.UsesSpin ? spins : plain
        select new ShotPlan(line.From, new Stroke(line.Direction, Math.Min(1, line.LeastPower * factor), spin.Spin, spin.Angle));

    float WorthOfPot(ShotPlan plan)
    {
        // Of equal shots the softer one is taken: less can go wrong with it.
        const float CostOfPower = 0.15f;

        var after = Try(plan);
        if (after.Winner != null)
            return after.Winner == state.Shooter ? WorthOfWin - CostOfPower * plan.Stroke.Power : 0;
        if (after.Shooter != state.Shooter)
            return 0;
        var position = skill.MindsPosition ? float.Lerp(WorthWithoutPosition, 1, BestChance(after)) : 1;
        return position - CostOfPower * plan.Stroke.Power;
    }

    /// <summary>The chance of the next shooter's easiest pot, with the balls where the last trial left them.</summary>
    float BestChance(CueState after)
    {
        var left = physics.Places();
        var lines = PotLine.All(physics.Table, left, left[0]!.Value, after.MayHitFirst);
        return lines.Select(line => ordinary.ChanceWithin(line.Tolerance)).DefaultIfEmpty().Max();
    }

    IEnumerable<PotLine> LinesTo(Func<int, bool> isTarget) =>
        state.Hand == Hand.Nowhere ? PotLine.All(physics.Table, places, CueBall, isTarget) : LinesFromHand(isTarget);

    /// <summary>For each ball and pocket, the best of a few places behind the ball, drawn into the area that is allowed.</summary>
    IEnumerable<PotLine> LinesFromHand(Func<int, bool> isTarget)
    {
        const float Distance = 0.3f;
        float[] angles = [0.2f, -0.2f, 0.55f, -0.55f, 0.9f, -0.9f];

        foreach (var ball in PotLine.Targets(places, isTarget))
        {
            foreach (var pocket in physics.Table.Pockets)
            {
                var place = places[ball]!.Value;
                var back = Vector2.Normalize(place - PotLine.Mouth(physics.Table, pocket)) * Distance;
                var best = angles.Select(angle => physics.Table.Clamp(place + back.Turned(angle), state.Hand == Hand.Restricted))
                    .Where(IsFree)
                    .Select(from => PotLine.Find(physics.Table, places, from, ball, pocket))
                    .MaxBy(line => line?.Tolerance);
                if (best != null)
                    yield return best.Value;
            }
        }
    }

    bool IsFree(Vector2 place) => physics.Table.IsClearOfCorners(place)
        && places.Skip(1).All(other => other == null || Vector2.Distance(other.Value, place) > PhysicsManager.Clearance);

    CueState Try(ShotPlan plan) => state.After(physics.Try([plan.From, .. places.AsSpan(1)], plan.Stroke));
}
