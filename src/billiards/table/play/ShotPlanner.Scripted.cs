#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>Shots with a wanted outcome, for script mode and walks.</summary>
public sealed partial class ShotPlanner
{
    const int MostRandomTrials = 1500;

    /// <summary>A scripted shot must have its outcome even when the aim is off by so many radians, or the power by that share.</summary>
    const float AimMargin = 0.0008f, PowerMargin = 0.03f;

    static readonly Dictionary<string, Func<CueState, CueState, bool>> scriptedShots = new()
    {
        ["miss"] = (before, after) => after is { Foul: Foul.None, Winner: null } && after.Shooter != before.Shooter,
        ["scratch"] = (_, after) => after is { Foul: Foul.Scratch, Winner: null },
        ["no-hit"] = (_, after) => after is { Foul: Foul.NoHit, Winner: null },
        ["wrong-ball"] = (_, after) => after is { Foul: Foul.WrongBall, Winner: null },
        ["no-cushion"] = (_, after) => after is { Foul: Foul.NoCushion, Winner: null },
        ["lose"] = (before, after) => after.Winner == 1 - before.Shooter,
    };

    /// <summary>"pot" is the best shot there is; the others are "miss", the fouls, and "lose".</summary>
    public static bool IsScriptedShot(string kind) => kind == "pot" || scriptedShots.ContainsKey(kind);

    /// <summary>Null when no such shot is found.</summary>
    public ShotPlan? Plan(string kind)
    {
        if (!scriptedShots.TryGetValue(kind, out var hasOutcome))
            return Plan();
        var pots = LinesTo(_ => true).OrderByDescending(line => line.Tolerance).SelectMany(PlansFor);
        var others = Enumerable.Range(0, MostRandomTrials).Select(_ => RandomPlan());
        foreach (var plan in kind == "lose" ? pots.Concat(others) : others)
            if (WithMargins(plan).All(near => hasOutcome(state, Try(near))))
                return plan;
        return null;
    }

    /// <summary>A random shot at a ball or a pocket, more often soft than hard.</summary>
    ShotPlan RandomPlan()
    {
        Vector2[] marks = [.. places.Skip(1).OfType<Vector2>(), .. physics.Table.Pockets.Select(pocket => pocket.Centre)];
        var mark = marks[random.Next(marks.Length)] + Vector2.UnitX.Turned(random.NextSingle() * MathF.Tau) * TableShape.BallRadius;
        var power = float.Lerp(2 * LeastPower, 0.7f, MathF.Pow(random.NextSingle(), 2));
        return new ShotPlan(CueBall, new Stroke(Vector2.Normalize(mark - CueBall), power));
    }

    static IEnumerable<ShotPlan> WithMargins(ShotPlan plan) =>
        from aim in new[] { 0, -AimMargin, AimMargin }
        from power in new[] { 1, 1 - PowerMargin, 1 + PowerMargin }
        select plan with { Stroke = plan.Stroke with { Direction = plan.Stroke.Direction.Turned(aim), Power = plan.Stroke.Power * power } };
}
