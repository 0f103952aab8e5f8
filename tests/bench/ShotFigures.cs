/*
 * Measures the billiards simulation: whole breaks in BreakFigure, and the replay of one in
 * ReplayFigure. A break is started by BreakFigure.Start and then driven by StepShot until nothing
 * moves, after which ShotPaths packs its paths. The replay uses the same start but stops after two
 * seconds and only reads the recorded paths.
 */
using System.Diagnostics;
using System.Numerics;
using Billiards;

namespace Bench;

/// <summary>Full breaks, with their paths recorded, thinned and packed, beside the time that they take on the table.</summary>
abstract class BreakFigure(TableKind kind) : Figure
{
    /// <summary>
    /// The first 50 breaks warm the code up and stay out of the times, though they still count for
    /// the allocations and the largest packet.
    /// </summary>
    const int Breaks = 200, FirstCounted = 50;

    public override string Measure()
    {
        var table = PhysicsManager.Create(kind);
        var played = 0.0;
        var spent = 0.0;
        var stepBytes = long.MaxValue;
        var largest = 0;
        for (var i = 0; i < Breaks; i++)
        {
            var began = Stopwatch.GetTimestamp();
            // The side runs from -0.5 in the first break to 0.495 in the last, so no two breaks
            // start alike.
            Start(table, side: (float)i / Breaks - 0.5f);
            var before = GC.GetAllocatedBytesForCurrentThread();
            while (table.InMove && table.m_fMoveTime < 2)
                table.StepShot();
            // The smallest value of all breaks is kept, so memory allocated only now and then, as
            // when a buffer grows, doesn't hide what the steps themselves need.
            stepBytes = Math.Min(stepBytes, GC.GetAllocatedBytesForCurrentThread() - before);
            while (table.InMove)
                table.StepShot();
            // Packing comes before the clock is read below, so it is part of the time spent.
            largest = Math.Max(largest, ShotPaths.Pack(table).Body.Length);
            if (i >= FirstCounted)
            {
                played = played + table.m_fMoveTime;
                spent = spent + Stopwatch.GetElapsedTime(began).TotalSeconds;
            }
        }
        Loop.End();
        const int Counted = Breaks - FirstCounted;
        // If 150 breaks last 1,500 s on the table and take 0.75 s to compute, this shows 2000 x,
        // 5.0 ms and 10.0 s.
        return $"{played / spent,6:0} x faster than played ({1000 * spent / Counted:0.0} ms for {played / Counted:0.0} s), "
            + $"{stepBytes} bytes allocated in 400 warm steps, largest packet {largest} of {ShotPaths.LargestBody} bytes";
    }

    /// <summary>Starts a break: the cue ball is shot from one side at the rack's apex.</summary>
    public static void Start(PhysicsManager table, float side)
    {
        // The order matters: the restart sets up the balls, then the cue ball is moved, and only
        // then can the direction to ball 1 be taken from its new place. A side of 0.2 puts it 0.1
        // off the centre line.
        table.OneGameRestart(null);
        table.ForceMoveWhiteBall(new Vector3(table.Table.BaulkLine / 2, table.BallHeight, table.Table.CentreLine + side / 2), true);
        table.StartShot(new Stroke(Vector2.Normalize((table.Balls[1].Position - table.CueBall.Position).OnTable()), Power: 1));
    }
}

sealed class PoolBreakFigure() : BreakFigure(TableKind.EightBall)
{
    public override string Name => "billiards: a break in eight-ball";
}

sealed class SnookerBreakFigure() : BreakFigure(TableKind.Snooker)
{
    public override string Name => "billiards: a break in snooker";
}

/// <summary>One frame of a break's replay from its unthinned paths.</summary>
sealed class ReplayFigure : Figure
{
    const int Frames = 120;

    public override string Name => "billiards: a frame of the replay";

    public override string Measure()
    {
        var table = PhysicsManager.Create(TableKind.EightBall);
        var views = table.Balls.Select(_ => new SceneObject("ball")).ToArray();
        BreakFigure.Start(table, side: 0.1f);
        // The shot is not computed to its end, because balls at rest would no longer follow their paths.
        while (table.m_fMoveTime < Frames / 60f)
            table.StepShot();
        // The views were made in the order of the balls and are picked by ID here, so the IDs must
        // run from 0 without gaps.
        foreach (var ball in table.Balls)
            ball.SetTargetBall(views[ball.ID]);
        var figure = Cost.Compare(rounds =>
        {
            // The remainder is taken first, so time starts over after 120 frames: round 150 shows
            // frame 30, at 0.5 s. It thus stays within the two seconds computed above.
            for (var i = 0; i < rounds; i++)
                for (var id = 0; id < views.Length; id++)
                    table.Balls[id].SyncToTargetByTime(i % Frames / 60f);
        }, rounds =>
        {
            for (var i = 0; i < rounds; i++)
                foreach (var view in views)
                    view.Position = new Vector3(i);
        }, "moving 16 objects");
        Loop.End();
        return figure;
    }
}
