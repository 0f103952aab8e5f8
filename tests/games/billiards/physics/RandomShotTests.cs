/*
 * Plays long runs of random shots on both kinds of table and checks physical rules after each step
 * instead of fixed results. NoShotBreaksTheTable picks a stroke, Compute steps it to rest while
 * watching energy, overlaps and falls, and SendAndReceive packs the shot and loads it back. The
 * balls are not reset between shots, so one shot starts from the places that the last one left. A
 * separate test covers a ball that rolls along a cushion.
 */
using System.Numerics;
using Xunit.Abstractions;

namespace Billiards.Tests;

/// <summary>What holds for every shot. A long run: SHOTS=50000 dotnet test tests/games/billiards --filter RandomShot.</summary>
public sealed class RandomShotTests(ITestOutputHelper output) : IDisposable
{
    /// <summary>
    /// Touch is the overlap that still counts as mere contact.
    /// </summary>
    const float Radius = TableShape.BallRadius, Touch = 2e-5f;

    /// <summary>The energy that the least speed of a thinly hit ball can add.</summary>
    const double LeastHitEnergy = 0.17 * 0.02 * 0.02 / 2;

    /// <summary>The longest time in seconds for a ball to drop. A slower one circles in the pocket or hangs on its lip.</summary>
    const float SlowestFall = 1;

    /// <summary>
    /// Without the variable 150 shots are played for each kind of table. Text that is not a number
    /// fails before any shot.
    /// </summary>
    static readonly int shots = int.Parse(Environment.GetEnvironmentVariable("SHOTS") ?? "150");

    /// <summary>
    /// The fixed seed repeats the same strokes, so the shot number in a failure message is enough
    /// to find the shot again.
    /// </summary>
    readonly Random random = new(1);
    float longestShot, longestFall;

    public void Dispose() => Loop.End();

    [Theory]
    [InlineData(TableKind.EightBall)]
    [InlineData(TableKind.Snooker)]
    public void NoShotBreaksTheTable(TableKind kind)
    {
        var table = PhysicsManager.Create(kind);
        var largest = 0;
        for (var shot = 0; shot < shots; shot++)
        {
            // Racks again every twelfth shot, and whenever fewer than three balls are left, so
            // that there is always a ball to aim at.
            var isBreak = shot % 12 == 0 || table.Balls.Count(ball => ball.IsOnTable) < 3;
            if (isBreak)
                table.OneGameRestart(null);
            // Has to come before the stroke is chosen, because a pocketed cue ball gets its new
            // place here and the direction is taken from it.
            table.ShowWaitPlayerShoot(false, false);
            Compute(table, RandomStroke(table, isBreak), shot);
            largest = Math.Max(largest, SendAndReceive(table));
        }
        output.WriteLine($"{shots} shots: longest {longestShot:0.0} s, longest fall {longestFall:0.00} s, largest packet {largest} bytes");
    }

    [Fact]
    public void ABallThatHugsACushionRollsPastItsEnd()
    {
        const float Rounding = 5e-7f;
        var table = PhysicsManager.Create(TableKind.EightBall);
        // The ball starts 5e-7 inside the cushion, an overlap that rounding can leave. It must not
        // be held there: bit 0 of the result says that the cue ball dropped.
        var againstCushion = table.Table.Cushions.Min(cushion => cushion.Left.Y) + Radius - Rounding;
        var outcome = table.Try([new Vector2(0.5f, againstCushion)], new Stroke(Vector2.UnitX, 0.3f));
        Assert.Equal(1u, outcome.Pocketed);
        Assert.InRange(table.m_fMoveTime, 0, 1.5);
    }

    Stroke RandomStroke(PhysicsManager table, bool isBreak)
    {
        var targets = table.Balls.Where(ball => ball.ID > 0 && ball.IsOnTable).ToArray();
        // A quarter of the shots other than breaks aim at a pocket, which sends the cue ball
        // itself towards it.
        var target = random.Next(4) == 0 && !isBreak
            ? table.Table.Pockets[random.Next(6)].Centre
            : targets[random.Next(targets.Length)].Position.OnTable();
        // Shifts the target by up to 2.5 radii along each axis, which gives full hits, thin ones
        // and misses.
        var miss = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * 5 * Radius;
        // A random number above about 0.81 already gives full power, so nearly a fifth of these
        // shots are hard ones.
        var power = isBreak ? 1 : Math.Min(1, 0.03f + 1.2f * random.NextSingle());
        var spin = random.Next(3) == 0 ? 0 : random.NextSingle();
        return new Stroke(Vector2.Normalize(target + miss - table.CueBall.Position.OnTable()), power, spin, 360 * random.NextSingle());
    }

    void Compute(PhysicsManager table, Stroke stroke, int shot)
    {
        var before = table.Balls.Select(ball => ball.Position).ToArray();
        table.StartShot(stroke);
        var energy = EnergyOnCloth(table);
        while (table.InMove)
        {
            // Read before the step, because the step with the first contact has looser limits:
            // energy may rise by the least hit, and balls may overlap.
            var wasAfterFirstHit = table.IsAfterFirstHit();
            table.StepShot();
            var isCorrection = table.IsAfterFirstHit() && !wasAfterFirstHit;
            var now = EnergyOnCloth(table);
            if (now > energy * (1 + 1e-6) + (isCorrection ? LeastHitEnergy : 0))
                Assert.Fail($"shot {shot}: energy rose from {energy} to {now} at {table.m_fMoveTime} s");
            energy = now;
            if (Misplaced(table, before, mayOverlap: !wasAfterFirstHit && table.InMove) is { } fault)
                Assert.Fail($"shot {shot}: {fault} at {table.m_fMoveTime} s");
        }
        Assert.True(table.m_fMoveTime < PhysicsManager.LongestShot, $"shot {shot} did not come to rest");
        longestShot = Math.Max(longestShot, table.m_fMoveTime);
        foreach (var ball in table.Balls.Where(ball => ball.LastHitPocketId < 0 && !ball.IsOnTable))
        {
            // The fall is timed from the last sample at the height of the cloth to the last sample
            // of all.
            var entered = ball.m_arrMoveInfos.FindLast(sample => sample.ptPos.Y >= table.BallHeight - Touch).fTime;
            longestFall = Math.Max(longestFall, ball.m_arrMoveInfos[^1].fTime - entered);
            Assert.True(longestFall < SlowestFall, $"shot {shot}: ball {ball.ID} takes {longestFall} s to drop");
            Assert.True(ball.m_arrMoveInfos[^1].iState == HitState.PocketBottom, $"shot {shot}: ball {ball.ID} hangs in its pocket");
            var pocket = table.Table.Pockets[ball.HitPocketId];
            Assert.InRange(Vector2.Distance(ball.Position.OnTable(), pocket.Centre), 0, pocket.Mouth);
        }
    }

    /// <summary>
    /// A ball off the table counts as 0, since gravity would add energy to it as it falls.
    /// </summary>
    static double EnergyOnCloth(PhysicsManager table) => table.Balls.Sum(ball => ball.IsOnTable ? ball.Body.Energy : 0);

    /// <summary>Also stores the new positions. A step is shorter than a ball, so tunnelling shows as an overlap.</summary>
    static string Misplaced(PhysicsManager table, Vector3[] before, bool mayOverlap)
    {
        foreach (var ball in table.Balls)
        {
            // A ball that did not move was checked before. Once the shot is over, resting balls
            // are checked as well.
            if (!ball.IsOnTable || (ball.Position == before[ball.ID] && table.InMove))
                continue;
            var from = before[ball.ID];
            var to = ball.Position;
            before[ball.ID] = to;
            foreach (var cushion in table.World.Colliders.Where(collider => collider.Pocket == null))
            {
                // The middle of the step is tested too, because a ball could cross a thin cushion
                // and end up clear on the far side.
                if (cushion.Shape.Distance(to, out _) < Radius - Touch || cushion.Shape.Distance((from + to) / 2, out _) < Radius / 4)
                    return $"ball {ball.ID} is in {cushion.OwnerName}";
            }
            // At the first contact a third of a radius may overlap, and afterwards only the
            // contact tolerance.
            var depthAllowed = mayOverlap ? Radius / 3 : Touch;
            foreach (var other in table.Balls)
                if (other.ID != ball.ID && other.IsOnTable && other.DistanceTo(to) < 2 * Radius - depthAllowed)
                    return $"ball {ball.ID} is {2 * Radius - other.DistanceTo(to)} deep in ball {other.ID}";
        }
        return null;
    }

    /// <summary>The next shot starts from the received poses, as the other player's does.</summary>
    static int SendAndReceive(PhysicsManager table)
    {
        // Taken before loading, which replaces the positions of the balls.
        var places = table.Places();
        var packed = ShotPaths.Pack(table);
        Assert.InRange(packed.Body.Length, 1, ShotPaths.LargestBody);
        Assert.True(ShotPaths.Load(table, packed.Pocketed, packed.Body));
        foreach (var ball in table.Balls)
        {
            Assert.Equal(places[ball.ID] != null, ball.IsOnTable);
            if (places[ball.ID] is not { } place)
                continue;
            Assert.True(table.Table.Holds(place));
            // Packing may move a ball by up to 1e-4, but below its pose must equal the last sample
            // of its path exactly.
            Assert.InRange(Vector2.Distance(place, ball.Position.OnTable()), 0, 1e-4);
            Assert.Equal(ball.Position.OnTable(), ball.m_arrMoveInfos[^1].ptPos.OnTable());
        }
        return packed.Body.Length;
    }
}
