/*
 * Stages boss scenes by hand: a test puts a state on a machine, lets the loop run with Play, and
 * looks at what the watching script did to its targets. xUnit makes a new instance for each test,
 * so the boss starts fresh, and Dispose ends the loop afterwards. The clips built by Machine last
 * nine seconds, longer than a test stays in one state, so none runs out halfway.
 */
using static Tests.Frames;

namespace PelmaRosk.Tests;

/// <summary>The scripts that stage a boss by watching its states, on clips that move nothing.</summary>
public sealed class BossSequenceTests : IDisposable
{
    readonly StateMachine boss = Machine("idle01", "showup", "idle02", "death");

    public void Dispose() => Loop.End();

    [Fact]
    public void TheTimetableBringsInShakesAndSideMonstersAndRemovesTheFallen()
    {
        var (hammer, roar, left, right) = (Hidden(), Hidden(), Hidden(), Hidden());
        var timetable = new SceneObject("Timetable").Add<ActiveController>();
        (timetable.monBoss, timetable.monL, timetable.monR) = (boss.Object, left, right);
        (timetable.camShakeCodeHammer1, timetable.camShakeCodeRoar1, timetable.timeEnter) = (hammer, roar, 5);

        Play(3);
        Assert.Equal((true, false, false), (hammer.Active, roar.Active, left.Active));
        Play(1.5f);
        // The pieces are locals that nothing here sets to null, so a comparison with null that
        // holds means the piece was destroyed, not merely hidden.
        Assert.True(hammer == null && roar.Active);
        Play(0.7f);
        // The clock stands at 3 + 1.5 + 0.7 = 5.2 seconds, just past the timeEnter of 5.
        Assert.True(roar == null && left.Active && right.Active);

        boss.Play("death");
        Play(2);
        boss.Play("idle02");
        Play(2);
        // A death that is left for another state removes the side monsters but keeps the boss. The
        // second death removes it within 1.6 seconds.
        Assert.True(left == null && right == null && boss != null);
        boss.Play("death");
        Play(1.6f);
        Assert.True(boss == null);
    }

    [Fact]
    public void TheCameraPlaysEachMoveOnceAndTheNextLevelFollowsTheDeath()
    {
        var moves = new SceneObject("Moves").Add<CamMovedController>();
        (moves.animBoss1, moves.animCam) = (boss, Machine("yr_anim_cam_start", "yr_anim_cam_bossdeath"));
        (moves.switchCam, moves.switchLevelTime) = (Machine("yr_anim_cam_switchlevel"), 2);
        moves.switchCam.Enabled = false;

        boss.Play("death");
        Play(1.5f);
        Assert.Equal("yr_anim_cam_bossdeath", moves.animCam.StateOf());
        // The head has moved on with the clock since the death began. A script that started the
        // move again in each frame would keep it near zero.
        Assert.Equal(1.5f, moves.animCam.HeadOf().Time, 0.1f);
        Assert.False(moves.switchCam.Enabled);
        Play(0.6f);
        // 1.5 + 0.6 = 2.1 seconds after the death began, just over the switchLevelTime of 2.
        Assert.True(moves.switchCam.Enabled);
    }

    /// <summary>Each frame of the entrance causes a step of the shake half a second later. After the entrance, the shake fades.</summary>
    [Fact]
    public void TheHammerShakesWhileTheBossEntersAndItsBlowFades()
    {
        var shake = new SceneObject("Rig").Add<CamShakedController2>();
        (shake.animBoss1, shake.timeHammer, shake.hammerTime) = (boss, 0.5f, 2);
        (shake.hammerScale, shake.hammerfrequency, shake.hammerAngular) = (10, 7, 3);

        boss.Play("showup");
        Play(0.4f);
        Assert.Equal(0, shake.Object.LocalPosition.Length());
        Play(0.4f);
        Assert.InRange(shake.trauma, 0.9f, 1);
        // An offset of 10, the hammerScale, on three axes has a length of 10 × √3 = 17.32, just
        // under this limit.
        Assert.InRange(shake.Object.LocalPosition.Length(), 0.01f, 17.4f);

        boss.Play("idle02");
        Play(0.25f);
        // The trauma was near 1 and has lost about half in a quarter of a second, so the further
        // second below is more than enough to reach zero.
        Assert.Equal(0.5f, shake.trauma, 0.1f);
        Play(1);
        Assert.Equal(0, shake.trauma, 0.1f);
        var pose = shake.Object.LocalPosition;
        Play(0.5f);
        Assert.Equal(pose, shake.Object.LocalPosition);
    }

    [Fact]
    public void AShakeAtRestDoesNotUndoAnotherOnTheSameObject()
    {
        var rig = new SceneObject("Rig");
        var (first, second) = (rig.Add<YR_CamShakedController>(), rig.Add<YR_CamShakedController>());
        first.seed = 0.4f;
        Play(1.1f);
        Assert.Equal(0, rig.LocalPosition.Length());

        // Switching the first shake off and on starts it again while the second stays at rest. If
        // the one at rest still wrote its zero pose, the rig could be held in place.
        first.Enabled = false;
        first.Enabled = true;
        Play(0.25f);
        Assert.Equal(0, second.trauma);
        Assert.InRange(rig.LocalPosition.Length(), 1e-4f, 0.14f);
    }

    static SceneObject Hidden() => new("Piece") { Active = false };

    static StateMachine Machine(params string[] states)
    {
        var clips = new Node("controller");
        foreach (var name in states)
            clips.Children.Add(new Node("clip") { Attributes = { new("name", name), new("length", "9") } });
        var machine = new SceneObject("Actor").Add<StateMachine>();
        machine.Controller = Controller.Read(clips, null);
        return machine;
    }
}
