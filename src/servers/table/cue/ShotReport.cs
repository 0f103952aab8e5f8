using System.Numerics;
using Billiards;
using MobrixCommon.Util;

namespace Servers.Table;

/// <summary>A shot's result message, as far as the rules and the next shot need it.</summary>
/// <param name="Seconds">From the cue's hit until the last ball rests.</param>
sealed record ShotReport(int Seat, ShotOutcome Outcome, EB_ObjectInfo[] Poses, Vector2?[] Starts, float Seconds)
{
    /// <summary>How far a ball may have moved before the shot, because touching balls are first separated a little.</summary>
    const float StartTolerance = 0.015f;

    /// <summary>Null unless every length fits and the paths can be read.</summary>
    public static ShotReport? Read(byte[] message, TableShape table)
    {
        if (!XConvert.TryToObject(message, out EB_HitResultInfoDef head))
            return null;
        var body = head.BodyIn(message);
        if (!ShotPaths.IsValid(body, table))
            return null;
        var outcome = new ShotOutcome(head.cFirstHitIndex, head.uiIntoPocketInfo, head.uiHitBoardState);
        var starts = ShotPaths.ReadStarts(body, table, out var seconds);
        return new ShotReport(head.cTableNumExtra, outcome, ShotPaths.ReadPoses(body, table)!, starts, seconds);
    }

    /// <summary>The message for the shot that was just computed.</summary>
    public static byte[] Write(int seat, PhysicsManager physics)
    {
        var shot = ShotPaths.Pack(physics);
        return [.. XConvert.ToByte(EB_HitResultInfoDef.Of(seat, physics.Outcome.FirstHit, shot)), .. shot.Body];
    }

    /// <summary>
    /// Whether the shot is possible from these poses: it hits and pots only balls on the table, and none appear or disappear.
    /// </summary>
    public bool Follows(EB_ObjectInfo[] before, TableShape table)
    {
        var (firstHit, pocketed, _) = Outcome;
        if (firstHit < 0 || firstHit >= table.Balls || !WasThere(firstHit) || pocketed >> table.Balls != 0)
            return false;
        // A report that arrives several turns late belongs to an earlier table.
        if (Enumerable.Range(1, table.Balls - 1).Any(StartsElsewhere))
            return false;
        return Enumerable.Range(0, table.Balls).All(id => (pocketed >> id & 1) != 0
            ? WasThere(id) && Poses[id].IsOffTable
            : Poses[id].Place(table.PositionStep) is { } place ? WasThere(id) && table.Holds(place) : !WasThere(id));

        bool StartsElsewhere(int id) => (Starts[id] - before[id].Place(table.PositionStep))?.Length() > StartTolerance;

        bool WasThere(int id) => id == 0 || !before[id].IsOffTable;
    }
}
