/*
 * Compares a computed shot with the same shot packed, loaded and replayed on the receiving side.
 * The test object is both the game that the physics calls back and the default message dispatcher,
 * so callbacks and messages share one list in the order they arrive, and sounds go to a second.
 * StartShot or ShotPaths.Load provides the paths, and Replay then steps the loop until the views
 * have caught up. Receive restores the start layout and clears both lists in between.
 */
using System.Numerics;
using MobrixCommon.MsgIntercept.Interface;
using MobrixCommon.Util;

namespace Billiards.Tests;

/// <summary>A pot as its player and his opponent see it, frame by frame.</summary>
public sealed class ReplayTests : IDisposable, IPhysicsGame, IHandleMsgDispatcher
{
    const float Frame = 1 / 60f;

    /// <summary>
    /// The index is the ball's number: the cue ball, ball 1 straight ahead in the line of the
    /// stroke, and ball 2 off to the side. The other balls are off the table.
    /// </summary>
    static readonly Vector2?[] layout = [Vector2.Zero, new Vector2(0, 0.3f), new Vector2(0.5f, 0)];
    static readonly Stroke pot = new(Vector2.UnitY, Power: 0.3f, Spin: 0.5f, SpinAngle: 270);

    readonly PhysicsManager table = PhysicsManager.Create(TableKind.EightBall);
    readonly SceneObject[] views;
    readonly List<string> events = [], sounds = [];

    public ReplayTests()
    {
        InsideMsgUtil.RegisterDefaultHandleMsgDispatcher(this);
        table.Game = this;
        table.PlaySound = (key, _) => sounds.Add(key);
        views = [.. table.Balls.Select(ball => new SceneObject($"view {ball.ID}"))];
        foreach (var ball in table.Balls)
            ball.SetTargetBall(views[ball.ID]);
        table.Arrange(layout);
    }

    public void Dispose() => Loop.End();

    [Fact]
    public void BothPlayersSeeAndHearTheSameShot()
    {
        table.StartShot(pot);
        var ownLength = Replay();
        // The whole shot is computed before its pot is shown, so "computed" comes ahead of the
        // pocket message.
        Assert.Equal(["first hit 1", "computed 1", "ball_to_pocket_bottom 1", "all_balls_stop "], events);
        // The player's own replay lasts half a second longer than the movement, the opponent's
        // does not.
        Assert.Equal(table.m_fMoveTime + 0.5f, ownLength, Frame);
        Assert.Equal(["stick_hit_ball", "ball_hit_ball", "ball_hit_pocket", "ball_hit_pocket_bottom"], sounds.Distinct().Take(4));
        // Kept now, because receiving the shot puts the balls back to the start.
        var end = views[0].Position;
        var ownSounds = sounds.Distinct().ToArray();
        var shot = ShotPaths.Pack(table);
        // Bit n stands for ball n, so only ball 1 was potted.
        Assert.Equal(0b10u, shot.Pocketed);

        Receive(shot.Body, isSound: true);
        Assert.Equal(table.m_fMoveTime, Replay(), Frame);
        // A received shot is not computed again, so the two callbacks of the physics are missing.
        Assert.Equal(["ball_to_pocket_bottom 1", "all_balls_stop "], events);
        Assert.Equal(ownSounds, sounds.Distinct());
        Assert.InRange(Vector3.Distance(end, views[0].Position), 0, 1e-4);
        Assert.Equal([true, false, true, false], views[..4].Select(view => view.Active));

        // Without its last ten bytes the body is reported as unsound, yet the replay must still
        // finish with the same pot and the same final place.
        Receive(shot.Body[..^10], isSound: false);
        Replay();
        Assert.Equal(["ball_to_pocket_bottom 1", "all_balls_stop "], events);
        Assert.InRange(Vector3.Distance(end, views[0].Position), 0, 1e-4);
    }

    [Fact]
    public void BothPlayersHearSnookersBlack()
    {
        var snooker = PhysicsManager.Create(TableKind.Snooker);
        snooker.PlaySound = (key, _) => sounds.Add(key);
        foreach (var ball in snooker.Balls)
            ball.SetTargetBall(new SceneObject($"snooker {ball.ID}"));
        // Fifteen empty places put the second ball at number 16.
        Vector2?[] start = [new(0.9f, -0.25f), .. new Vector2?[15], new(1.2f, -0.25f)];
        snooker.Arrange(start);
        snooker.StartShot(new Stroke(Vector2.UnitX, Power: 0.1f));
        Replay(snooker);
        // Other sounds are ignored, but the contact must be heard exactly once.
        Assert.Single(sounds, "ball_hit_ball");

        var shot = ShotPaths.Pack(snooker);
        snooker.Arrange(start);
        sounds.Clear();
        Assert.True(ShotPaths.Load(snooker, 0, shot.Body));
        Replay(snooker);
        Assert.Single(sounds, "ball_hit_ball");
    }

    [Fact]
    public void ATrialEndsLikeTheShotAndTellsNobody()
    {
        // The tuple is filled from left to right, so the position is the one after the trial. The
        // trial moves the balls, which is why the layout is restored before the real shot.
        var tried = (table.Try(layout, pot), table.CueBall.Position);
        Assert.Empty(events);
        table.Arrange(layout);
        Assert.Equal(tried, (table.Play(pot), table.CueBall.Position));
    }

    [Fact]
    public void TestModeWaitsForEachStepFromTheFirstContactOn()
    {
        table.m_bTestMode = true;
        table.StartShot(pot);
        // A third of a second is enough to reach the first contact, where the shot stops.
        for (var frame = 0; frame < 20; frame++)
            Loop.Step(Frame);
        var waitsAt = table.m_fMoveTime;
        table.OnClick_OneStep();
        Loop.Step(Frame);
        // The second frame proves that one click releases one step only.
        Loop.Step(Frame);
        Assert.Equal(waitsAt + PhysicsManager.MIN_STEP_TIME, table.m_fMoveTime, 1e-6);
    }

    void IPhysicsGame.CallBack_PhysicOneShootFirstHit(int id) => events.Add($"first hit {id}");

    void IPhysicsGame.CallBack_PhysicAllBallStop(int id, long ticks, long pureTicks) => events.Add($"computed {id}");

    int IPhysicsGame.GetNowPlayerFirstAimBall() => 1;

    string IHandleMsgDispatcher.GetKey() => nameof(ReplayTests);

    void IHandleMsgDispatcher.HandleMsgDispatcher(int type, byte[] message, int length) { }

    /// <summary>
    /// Content that is null leaves just the space after the key, as in "all_balls_stop ".
    /// </summary>
    void IHandleMsgDispatcher.HandleInteralMsgDispatcher(string key, object content) => events.Add($"{key} {content}");

    void Receive(byte[] body, bool isSound)
    {
        table.Arrange(layout);
        events.Clear();
        sounds.Clear();
        Assert.Equal(isSound, ShotPaths.Load(table, 0b10, body));
    }

    float Replay() => Replay(table);

    static float Replay(PhysicsManager shown)
    {
        shown.ShootOnWhiteBall(pot.Power);
        // The limit of 1000 frames, nearly 17 seconds, ends a replay that would never finish.
        for (var frame = 0; frame < 1000 && shown.m_bIsSyncToRender; frame++)
            Loop.Step(Frame);
        return shown.m_fSyncTime;
    }
}
