#nullable enable
using System.Numerics;

namespace Billiards;

/// <summary>The first shot of a match, and the next one if that has missed the pack.</summary>
public sealed partial class ShotPlanner
{
    /// <summary>
    /// How far the aim passes beside the centre of the last ball in the row, in radii; at two, the cue ball would miss it. With <see
    /// cref="ThinEnoughToReturn"/> or more, the cue ball runs to the far cushion and all the way back.
    /// </summary>
    const float Miss = 2, Thinnest = 1.8f, ThinEnoughToReturn = 1.6f, Thickest = 0.5f;

    /// <summary>The aim is chosen so that even an error of this many times the player's usual one still hits the ball.</summary>
    const float SafeErrors = 2;

    const float WorthOfReturning = 0.5f;

    /// <summary>
    /// How many of the best shots are tried again, and how often. The cue ball passes every pocket on its way, so the result varies.
    /// </summary>
    static readonly (int Finalists, int Trials)[] breakOffRounds = [(16, 10), (5, 40)];

    /// <summary>Places of the cue ball in the D: how far from the brown's spot towards the next colour's.</summary>
    static readonly float[] placesInD = [0.35f, 0.5f, 0.65f];

    static readonly (float Power, float Spin)[] softBreaks = [(0.3f, 0), (0.36f, 0), (0.42f, 0)];

    /// <summary>Strokes that bring the cue ball back to the baulk end. With follow they need less power.</summary>
    static readonly (float Power, float Spin)[] returningBreaks =
        [(0.7f, 0), (0.76f, 0), (0.82f, 0), (0.54f, UsualSpin), (0.59f, UsualSpin), (0.64f, UsualSpin)];

    ShotPlan? Break()
    {
        if (state.Hand == Hand.Nowhere || !IsPackWhole())
            return null;
        return state.Opening == Opening.Power ? PowerBreak() : BreakOff();
    }

    bool IsPackWhole()
    {
        // Balls that touch are moved a little apart before a shot.
        const float Tolerance = TableShape.BallRadius / 4;

        return Rack.Pack(physics.Table)
            .All(racked => places.Skip(1).Any(ball => ball != null && Vector2.Distance(ball.Value, racked) < Tolerance));
    }

    ShotPlan PowerBreak()
    {
        const float Spread = 0.6f, LeastBreakPower = 0.85f;

        var from = new Vector2(physics.Table.BaulkLine, physics.Table.CentreLine + (random.NextSingle() - 0.5f) * Spread);
        var apex = PotLine.Targets(places, state.MayHitFirst).Select(ball => places[ball]!.Value).MinBy(place => place.X);
        return new ShotPlan(from, new Stroke(Vector2.Normalize(apex - from), float.Lerp(LeastBreakPower, 1, random.NextSingle())));
    }

    /// <summary>
    /// The break-off in snooker: from between two colours on the baulk line, the cue ball hits the end of the pack's last row, as thinly
    /// as the player's aim allows. If that is thin enough, it comes back to the baulk end.
    /// </summary>
    ShotPlan BreakOff()
    {
        var side = random.Next(2) == 0 ? 1 : -1;
        var end = PotLine.Targets(places, state.MayHitFirst).Select(ball => places[ball]!.Value).MaxBy(place => place.X + side * place.Y);
        var distance = end.X - physics.Table.BaulkLine;
        var thinnest = Math.Clamp(Miss - SafeErrors * skill.AimError * distance / TableShape.BallRadius, Thickest, Thinnest);
        var returns = thinnest >= ThinEnoughToReturn;
        var plans =
            from aside in placesInD
            let place = new Vector2(physics.Table.BaulkLine, physics.Table.CentreLine + side * aside * TableShape.RadiusOfD)
            from thickness in new[] { thinnest, returns ? ThinEnoughToReturn : thinnest / 2 }
            from stroke in returns ? returningBreaks : softBreaks
            select new ShotPlan(place, new Stroke(Beside(end - place, side * thickness), stroke.Power, stroke.Spin, Follow));
        return Best(plans, returns ? WorthOfReturn : WorthOfSafety, breakOffRounds).Plan;
    }

    float WorthOfReturn(ShotPlan plan)
    {
        const int CostOfBreakFoul = 5;

        var worth = WorthOfSafety(plan);
        if (worth <= WorthOfFoul)
            return CostOfBreakFoul * worth;
        var (least, most) = (physics.Table.LeastPlace.X, physics.Table.MostPlace.X);
        return worth - WorthOfReturning * (physics.CueBall.Position.X - least) / (most - least);
    }
}
