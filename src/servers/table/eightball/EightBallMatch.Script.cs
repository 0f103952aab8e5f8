using System.Numerics;
using Billiards;

namespace Servers.Table;

/// <summary>
/// Script mode's layouts, in which the person has the solids. <c>spread</c>: his turn, with easy balls of both groups and the eight
/// near a pocket; <c>open</c>: the same before the groups are decided; <c>my-black</c> and <c>their-black</c>: that player's turn,
/// with only the eight left to him after a run of his whole group.
/// </summary>
public sealed partial class EightBallMatch
{
    /// <summary>By id.</summary>
    static readonly Vector2?[] spread =
    [
        new(0.2f, 0.05f),
        new(0.05f, 0.36f), new(-0.8f, 0.33f), new(-0.78f, -0.32f), null, null, null, null,
        new(0.86f, 0.37f),
        new(-0.04f, -0.37f), new(0.82f, -0.34f), new(-0.5f, 0.05f), null, null, null, null,
    ];

    public override bool Next(string what)
    {
        const uint All = uint.MaxValue;

        switch (what)
        {
            case "spread": Stage(PersonSeat, All, solidsOwner: PersonSeat); break;
            case "open": Stage(PersonSeat, All, solidsOwner: EightBallState.Open); break;
            case "my-black": Stage(PersonSeat, ~EightBallState.Solids, solidsOwner: PersonSeat, run: ClearedTable - 1); break;
            case "their-black": Stage(Other(PersonSeat), ~EightBallState.Stripes, solidsOwner: PersonSeat, run: ClearedTable - 1); break;
            default: return base.Next(what);
        }
        return true;
    }

    void Stage(int shooter, uint balls, int solidsOwner, int run = 0)
    {
        ArrangeBalls(spread.Select((place, id) => (balls >> id & 1) != 0 ? place : null));
        var onTable = EightBallState.SetOf(id => !Poses[id].IsOffTable);
        RestartTurn(new EightBallState { Shooter = shooter, SolidsOwner = solidsOwner, OnTable = onTable, Run = run });
    }
}
