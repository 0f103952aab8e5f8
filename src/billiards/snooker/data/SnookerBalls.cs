#nullable enable
using System.Numerics;
using static Billiards.TableShape;

namespace Billiards;

/// <summary>The seventeen balls: 0 is the cue ball, 1 to 10 are the reds, 11 to 16 the colours from yellow to black.</summary>
public static class SnookerBalls
{
    /// <summary>Sets of balls, with one bit for each id.</summary>
    public const uint CueBall = 1, Reds = 0x7FE, Colours = 0x1F800;

    /// <summary>Values for the next ball. Higher values are those of the colour that must be played next.</summary>
    public const int AnyRed = 0, AnyColour = 1;

    const int IdAboveValue = 9;

    public static bool IsRed(int id) => id is >= 1 and <= LastRed;

    public static bool IsColour(int id) => id is >= Yellow and <= Black;

    /// <summary>The ball's value; -1 when it is no object ball.</summary>
    public static int ValueOf(int id) => IsRed(id) ? 1 : IsColour(id) ? id - IdAboveValue : -1;

    public static int ColourOf(int value) => value + IdAboveValue;

    /// <summary>Whether the cue ball may hit that ball first.</summary>
    public static bool IsOn(int id, int nextBallIndex) => nextBallIndex switch
    {
        AnyRed => IsRed(id),
        AnyColour => IsColour(id),
        _ => IsColour(id) && ValueOf(id) == nextBallIndex,
    };

    /// <summary>The object balls of a set, cheapest first.</summary>
    public static IEnumerable<int> IdsIn(uint balls) => Enumerable.Range(1, Black).Where(id => (balls >> id & 1) != 0);

    public static uint SetOf(Func<int, bool> isIn) => (uint)Enumerable.Range(1, Black).Where(isIn).Sum(id => 1 << id);

    /// <summary>The most points that a player who is at the table can still make, with a black after every red.</summary>
    public static int PointsLeft(uint onTable, int nextBallIndex)
    {
        var black = ValueOf(Black);
        var reds = IdsIn(onTable & Reds).Sum(red => ValueOf(red) + black);
        var colours = IdsIn(onTable & Colours).Sum(ValueOf);
        return nextBallIndex switch
        {
            AnyRed => reds + colours,
            AnyColour => black + reds + colours,
            _ => colours,
        };
    }

    /// <summary>Brings those potted colours back into a list of poses, dearest first, where a table scene puts them.</summary>
    public static void Respot(EB_ObjectInfo[] poses, uint colours)
    {
        var places = Array.ConvertAll(poses, pose => pose.Place(Snooker.PositionStep));
        foreach (var colour in IdsIn(colours & Colours).Reverse())
        {
            places[colour] = PlacesFor(colour).First(IsClear);
            poses[colour] = EB_ObjectInfo.At(places[colour], Snooker.PositionStep);
        }

        bool IsClear(Vector2 spot) => places.OfType<Vector2>().All(place => Vector2.Distance(place, spot) >= PhysicsManager.Clearance);
    }

    /// <summary>
    /// The places for a colour, in their order: its own spot, those of dearer colours, then from its spot towards the baulk end.
    /// </summary>
    static IEnumerable<Vector2> PlacesFor(int colour)
    {
        foreach (var spot in Snooker.Spots.Skip(colour - Yellow))
            yield return spot;
        for (var place = Snooker.Spots[colour - Yellow]; ; place.X -= PhysicsManager.RespotStep)
            yield return place;
    }
}
