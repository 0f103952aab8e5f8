using System.Numerics;
using Billiards;
using static Billiards.SnookerBalls;

namespace Servers.Table;

/// <summary>
/// Script mode's layouts, each the person's turn with easy balls. <c>spread</c>: three reds are left. <c>taken-spot</c>: he is on a
/// colour, the black hangs over a pocket and a red lies on its spot. <c>colours</c>: the reds are gone. <c>level-black</c>: potting
/// the last black makes the frame level; <c>level-foul</c>: a foul on it does; <c>last-black</c>: he leads by less than it.
/// <c>plant</c>: the red that his cue points at sends the black down. <c>far-behind</c>: he cannot win any more.
/// <c>far-ahead</c>: the other player cannot, with two balls left. <c>they-concede</c> ends the frame.
/// </summary>
public sealed partial class SnookerMatch
{
    const int Pink = TableShape.Black - 1;
    const uint BlackOnly = 1u << TableShape.Black, PinkAndBlack = BlackOnly | 1u << Pink;

    /// <summary>By id.</summary>
    static readonly Vector2?[] spread =
    [
        new(0.85f, 0.05f),
        new(1.5f, 0.48f), new(0.1f, 0.42f), new(1.45f, -0.85f), null, null, null, null, null, null, null,
        .. TableShape.Snooker.Spots.Cast<Vector2?>(),
    ];

    static readonly Vector2 overCorner = new(1.62f, 0.53f), behindCorner = new(1.42f, 0.28f), behindYellow = new(-0.74f, -0.36f);
    static readonly Vector2?[] hangingBlack = [.. spread[..^1], overCorner];

    /// <summary>The first red lies on the black's spot.</summary>
    static readonly Vector2?[] takenSpot = [behindCorner, spread[^1], .. hangingBlack[2..]];

    /// <summary>The cue ball, the first red and the black are in line with the corner.</summary>
    static readonly Vector2?[] plant = [new(1.275f, 0.218f), new(1.505f, 0.426f), .. hangingBlack[2..]];

    public override bool Next(string what)
    {
        var blackIsOn = ValueOf(TableShape.Black);
        switch (what)
        {
            case "spread": Stage(spread, Reds | Colours, AnyRed, own: 20, other: 18); break;
            case "far-behind": Stage(spread, Reds | Colours, AnyRed, own: 3, other: 54); break;
            case "far-ahead": Stage(spread, PinkAndBlack, ValueOf(Pink), own: 81, other: 14); break;
            case "taken-spot": Stage(takenSpot, Reds | Colours, AnyColour, own: 21, other: 18); break;
            case "plant": Stage(plant, Reds | Colours, AnyRed, own: 20, other: 18); break;
            case "colours": Stage([behindYellow, .. spread[1..]], Colours, ValueOf(TableShape.Yellow), own: 30, other: 28); break;
            case "level-black": Stage(hangingBlack, BlackOnly, blackIsOn, own: 40, other: 47); break;
            case "level-foul": Stage(hangingBlack, BlackOnly, blackIsOn, own: 47, other: 40); break;
            case "last-black": Stage(hangingBlack, BlackOnly, blackIsOn, own: 45, other: 42); break;
            case "they-concede": Finish(PersonSeat, Ending.GivenUp); break;
            default: return base.Next(what);
        }
        return true;
    }

    void Stage(Vector2?[] places, uint balls, int ballOn, int own, int other)
    {
        ArrangeBalls(places.Select((place, id) => ((balls | CueBall) >> id & 1) != 0 ? place : null));
        RestartTurn(new SnookerState
        {
            Shooter = PersonSeat,
            OnTable = SetOf(id => !Poses[id].IsOffTable),
            BallOn = ballOn,
            Scores = PersonSeat == 0 ? [own, other] : [other, own],
        });
    }
}
