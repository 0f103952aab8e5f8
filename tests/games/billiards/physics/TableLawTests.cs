using System.Numerics;

namespace Billiards.Tests;

/// <summary>The table behaves as a real one does.</summary>
public sealed class TableLawTests : IDisposable
{
    const float Diameter = 2 * TableShape.BallRadius;
    const float Right = 0, Top = 90, Left = 180, Bottom = 270;

    readonly PhysicsManager table = PhysicsManager.Create(TableKind.EightBall);

    public void Dispose() => Loop.End();

    [Theory]
    [InlineData(0, Top, -0.03f, 0.2f)]
    [InlineData(0.7f, Top, 0.5f, 2)]
    [InlineData(0.7f, Bottom, -2, -0.5f)]
    public void AFullHitStopsFollowsOrDraws(float spin, float angle, float slowest, float fastest)
    {
        table.Arrange([new Vector2(-0.3f, 0), new Vector2(-0.15f, 0)]);
        table.StartShot(new Stroke(Vector2.UnitX, Power: 0.4f, spin, angle));
        StepUntil(() => table.m_fMoveTime > 0.55f);
        Assert.InRange(table.CueBall.Body.Velocity.X, slowest, fastest);
    }

    [Theory]
    [InlineData(15)]
    [InlineData(30)]
    [InlineData(60)]
    public void ASlidingCueBallLeavesAtARightAngleAndTheObjectBallAlongTheAimLine(float cut)
    {
        var aim = SetUpCut(cut, distance: 0.1f);
        table.StartShot(new Stroke(Vector2.UnitX, Power: 0.7f));
        StepUntil(table.IsAfterFirstHit);
        Assert.InRange(Degrees(table.CueBall.Body.Velocity, table.Balls[1].Body.Velocity), 82, 92);

        var from = table.Balls[1].Position;
        StepUntil(() => table.Balls[1].DistanceTo(from) > 0.4f);
        Assert.InRange(Degrees(table.Balls[1].Position - from, aim.v3HitBallDir), 0, 0.01f);
    }

    [Fact]
    public void ARollingCueBallIsTurnedByAboutThirtyDegreesInAHalfBallHit()
    {
        SetUpCut(30, distance: 0.5f);
        table.StartShot(new Stroke(Vector2.UnitX, Power: 0.25f, Spin: 0.4f, Top));
        StepUntil(table.IsAfterFirstHit);
        var hitAt = table.m_fMoveTime;
        StepUntil(() => table.m_fMoveTime > hitAt + 0.4f);
        Assert.InRange(Degrees(table.CueBall.Body.Velocity, Vector3.UnitX), 30, 35);
    }

    [Fact]
    public void SideSpinWidensOrNarrowsTheRebound()
    {
        // The cushion lies to the left, so right side runs with the ball and left side checks it.
        var running = Rebound(0.5f, Right);
        var plain = Rebound(0, 0);
        var checking = Rebound(0.5f, Left);
        Assert.True(running > plain + 8 && checking < plain - 1, $"{running} {plain} {checking}");

        float Rebound(float spin, float angle)
        {
            table.Arrange([new Vector2(-0.7f, 0.2f)]);
            table.StartShot(new Stroke(Vector2.Normalize(new Vector2(0.4f, 1)), Power: 0.4f, spin, angle));
            StepUntil(() => table.CueBall.Body.Velocity.Z < 0);
            return Degrees(table.CueBall.Body.Velocity, -Vector3.UnitZ);
        }
    }

    [Theory]
    [InlineData(TableKind.EightBall)]
    [InlineData(TableKind.Snooker)]
    public void ABallIntoAPocketsMouthDropsAtAnySpeed(TableKind kind)
    {
        var any = PhysicsManager.Create(kind);
        for (var id = 0; id < any.Table.Pockets.Count; id++)
        {
            var pocket = any.Table.Pockets[id];
            var direction = Vector2.Normalize(new Vector2(pocket.IsCorner ? Math.Sign(pocket.Centre.X) : 0, Math.Sign(pocket.Centre.Y)));
            foreach (var power in new[] { 0.12f, 0.4f, 1 })
            {
                any.Arrange([pocket.Centre - direction * 0.3f]);
                any.Play(new Stroke(direction, power));
                Assert.Equal(id, any.CueBall.HitPocketId);
                Assert.Equal(HitState.PocketBottom, any.CueBall.m_arrMoveInfos[^1].iState);
            }
        }
    }

    [Fact]
    public void ABallOnTheJawCanRattleOutAndThenMeetsOtherBalls()
    {
        var rattles = 0;
        for (var x = 0.04f; x < 0.07f; x += 0.001f)
        {
            table.Arrange([new Vector2(0, 0.2f)]);
            table.Play(new Stroke(Vector2.Normalize(new Vector2(x, 0.368f)), Power: 0.5f));
            var jawHits = table.CueBall.m_arrMoveInfos
                .Count(sample => sample.iState == HitState.Cushion && sample.ptPos.Z > 0.45f && sample.fTime < 0.4f);
            rattles += jawHits >= 2 && table.CueBall.IsOnTable ? 1 : 0;
        }
        Assert.True(rattles > 0);

        // Without a predicted contact, as in a shot towards a pocket, all balls must still collide.
        table.Arrange([Vector2.Zero, new Vector2(0.3f, 0)]);
        table.m_aimHitInfo.Reset();
        table.SetImpulse(table.CueHit(Vector3.UnitX, 0, 0, 0.3f));
        table.StartShot(table.CueBall);
        StepUntil(() => !table.InMove);
        Assert.Equal(1, table.Outcome.FirstHit);
    }

    [Fact]
    public void AFullBreakSpreadsTheRackAndRestsWithinTenSeconds()
    {
        var random = new Random(1);
        var pastTheMiddle = 0;
        var pocketed = 0;
        const int Breaks = 20;
        for (var i = 0; i < Breaks; i++)
        {
            table.OneGameRestart(null);
            var rack = table.Places();
            table.ForceMoveWhiteBall(table.CueBall.Position with { Z = random.NextSingle() * 0.6f - 0.3f }, true);
            var outcome = table.Play(new Stroke(Vector2.Normalize(rack[1].Value - table.CueBall.Position.OnTable()), Power: 1));
            Assert.InRange(table.m_fMoveTime, 2, 10);
            Assert.InRange(BitOperations.PopCount(outcome.HitBoard), 4, 16);
            pastTheMiddle += table.Balls.Count(ball => ball.ID > 0 && ball.IsOnTable && ball.Position.X < 0);
            pocketed += BitOperations.PopCount(outcome.Pocketed >> 1);
        }
        Assert.True(pastTheMiddle >= 3 * Breaks && pocketed >= Breaks / 2, $"{pastTheMiddle} past the middle, {pocketed} pocketed");
    }

    [Fact]
    public void AShotThatWouldNeverRestIsEndedWhileItsTimesStillFitAMessage()
    {
        // The negative drag gives back the energy that the cushions take.
        table.SetBallDrag(-3);
        table.Arrange([new Vector2(0.5f, 0)]);
        table.Play(new Stroke(Vector2.UnitY, Power: 0.5f));
        Assert.InRange(table.m_fMoveTime, PhysicsManager.LongestShot, 32);
        var shot = ShotPaths.Pack(table);
        Assert.True(table.CueBall.Body.IsSleeping && ShotPaths.Load(table, shot.Pocketed, shot.Body));
    }

    AimHitInfo SetUpCut(float cut, float distance)
    {
        var (sin, cos) = MathF.SinCos(cut * Angles.Degree);
        var contact = new Vector2(-0.4f, -0.1f);
        table.Arrange([contact - new Vector2(distance, 0), contact + new Vector2(cos, sin) * Diameter]);
        return table.PredictAim(Vector3.UnitX);
    }

    void StepUntil(Func<bool> isDone)
    {
        while (table.InMove && !isDone())
            table.StepShot();
    }

    static float Degrees(Vector3 a, Vector3 b) => Math.Abs(Directions.SignedAngle(a, b, Vector3.UnitY));
}
