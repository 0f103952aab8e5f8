/*
 * Tests the scripts that play clips, state machines, skeletons, tweens and camera shakes by
 * stepping the loop at 60 frames a second. Small subclasses register events and write what they
 * hear to one static list, which Take joins and empties, so each check sees just what is new.
 * Expected angles and times follow from the clip lengths in the short XML texts and the number of
 * frames stepped.
 */
using System.Numerics;

namespace Framework.Tests.UiKit;

public sealed class MotionTests : IDisposable
{
    /// <summary>
    /// Static because the nested scripts write to it, so the constructor has to empty it before
    /// each test.
    /// </summary>
    static readonly List<string> heard = [];

    public MotionTests() => heard.Clear();
    public void Dispose() => Loop.End();

    static void Frames(int count)
    {
        for (var i = 0; i < count; i++)
            Loop.Step(1 / 60f);
    }

    static string Take()
    {
        var all = string.Join(" ", heard);
        heard.Clear();
        return all;
    }

    sealed class Badge : KxAnimation
    {
        protected override void OnCreate()
        {
            RegisterAnimation();
            // Time 0 puts the event at the end of the clip, and a null parameter is replaced by
            // the clip's name: "boom" is heard after 0.5 seconds.
            RegisterAnimationEvent("boom", nameof(AnimationEvent), 0, null);
            RegisterAnimationEvent(1, nameof(AnimationEvent), 0.25f, "half");
            // Index 2 and the name "none" match no clip. Registering or playing them must do
            // nothing.
            RegisterAnimationEvent(2, nameof(AnimationEvent), 0, "none");
            RegisterAnimationEvent("none", nameof(AnimationEvent), 0, "none");
            // Overrides the clip's own loop setting. If it looped, badge b would reach 0.25 again
            // within the 40 frames and be heard once more.
            SetAnimationWrapMode("boom", Wrap.Once);
        }

        public override void AnimationEvent(string parameter) => heard.Add($"{Object.Name}:{parameter}");
    }

    [Fact]
    public void EachPlayerOfASharedClipHearsItsEventsOnce()
    {
        Clip[] clips =
        [
            Read("""<clip name="idle" length="1" wrap="loop" />"""),
            Read("""<clip name="boom" length="0.5" wrap="loop" turn="0: 0; 0.5: 90 Linear" />"""),
        ];
        var badges = "abc".Select(name =>
        {
            var badge = SceneObject.Begin($"{name}");
            // Each player has its own list but shares the Clip objects, so an event registered by
            // one badge must not be heard by the others.
            badge.Add<ClipPlayer>().Clips = [.. clips];
            badge.Add<Badge>();
            badge.Enter(null);
            return badge.Get<Badge>();
        }).ToArray();
        badges[0].Play("boom", 0, 1);
        badges[1].Play(1, 0.3f, 1);
        badges[2].Play(2, 0, 1);
        badges[2].Play("none", 0, 1);
        Frames(40);
        // Badge b starts at 0.3, past the event at 0.25, and ends after 0.2 seconds. Badge a is
        // heard at 0.25 and at 0.5.
        Assert.Equal("b:boom a:half a:boom", Take());

        badges[0].Object.DestroyNow();
        badges[1].Revert("boom", 0.1f, -1);
        // Going backwards, 0.1 is counted from the end: time 0.4 of 0.5 gives 72 of the 90
        // degrees.
        Assert.Equal(72, badges[1].Object.Turn, 0.1f);
        Frames(40);
        // The way back passes 0.25 and stops at 0. The event at the end is not heard, nor is the
        // destroyed badge a.
        Assert.Equal(("b:half", 0f), (Take(), MathF.Round(badges[1].Object.Turn)));

        // A clip player that is switched off must not show its first clip before it plays another one.
        var player = badges[2].Object.Get<ClipPlayer>();
        player.Clips[0] = Read("""<clip name="grow" length="1" scale="0: 0; 1: 1" />""");
        player.Enabled = false;
        badges[2].Play("boom", 0, 1);
        Assert.Equal(("boom", 1f), (player.Current.Name, badges[2].Object.LocalScale.X));

        static Clip Read(string xml) => Clip.Read(NodeXml.Parse(xml, "test.xml"), null);
    }

    sealed class Giant : KxAnimator
    {
        protected override void OnCreate()
        {
            RegisterAnimator();
            RegisterAnimationEvent("throw", nameof(AnimationEvent), 0, null);
            // The controller has two clips, so index 7 matches none and is ignored.
            RegisterAnimationEvent(7, nameof(AnimationEvent), 0, null);
        }

        public override void AnimationEvent(string parameter) => heard.Add(parameter);
    }

    [Fact]
    public void StatesArePlayedByTheirClips()
    {
        var giant = SceneObject.Begin("giant");
        var machine = giant.Add<StateMachine>();
        machine.Controller = Controller.Read(NodeXml.Parse("""
            <controller><clip name="idle" length="1" /><clip name="throw" length="0.5" turn="0: 0; 0.5: 90 Linear" then="idle" /></controller>
            """, "test.xml"), null);
        // At speed 0 the machine would stand still, so the frames below also show that playing a
        // state sets it moving.
        machine.Speed = 0;
        var script = giant.Add<Giant>();
        giant.Enter(null);
        // An unknown name and an index past the last clip both leave the machine in idle.
        script.Play("fly", 0, 0);
        script.Play(2, 0, 0);
        Assert.Equal("idle", machine.StateOf());
        // The last argument is a share of the clip, so 0.5 starts halfway, at 45 of 90 degrees.
        script.Play(1, 0, 0.5f);
        Assert.Equal(("throw", 45f), (machine.StateOf(), MathF.Round(giant.Turn)));
        // A quarter of a second is left. The 20 frames pass it, so the event is heard and the
        // machine goes on to idle.
        Frames(20);
        Assert.Equal(("idle", "throw"), (machine.StateOf(), Take()));
        script.Revert("throw", 0);
        Assert.Equal(90, giant.Turn, 0.1f);
        // Starting from the end at 90 degrees, 15 frames go back 0.25 seconds, which is half the
        // clip.
        Frames(15);
        Assert.Equal(45, giant.Turn, 0.1f);
    }

    sealed class Fish : KxSkeletonAnimation
    {
        protected override void OnCreate()
        {
            RegisterSkeletonAnimation();
            RegisterSkeletonAnimationEvent();
        }

        // Some scripts have their skeleton in a child object.
        protected override void RegisterSkeletonAnimation() => skeletonAnimation = Object.GetBelow<Skeleton>();

        public override void OnStart(SkeletonEntry trackEntry) => heard.Add("start:" + trackEntry.Animation);
        public override void OnInterrupt(SkeletonEntry trackEntry) => heard.Add("interrupt:" + trackEntry.Animation);
        public override void OnEnd(SkeletonEntry trackEntry) => heard.Add("end:" + trackEntry.Animation);
        public override void OnComplete(SkeletonEntry trackEntry) => heard.Add("complete:" + trackEntry.Animation);
        public override void OnEvent(SkeletonEntry trackEntry, ClipEvent e) => heard.Add(e.Name);
    }

    [Fact]
    public void SkeletonEventsReachTheScript()
    {
        var fish = SceneObject.Begin("fish");
        var skeleton = new SceneObject("body", fish).Add<Skeleton>();
        skeleton.Data = SkeletonData.Read(NodeXml.Parse("""
            <skeleton name="fish">
              <part name="body" />
              <animation name="swim" length="0.5" />
              <animation name="bite" length="0.4"><event time="0.1" name="snap" /></animation>
            </skeleton>
            """, "test.xml"), null);
        var script = fish.Add<Fish>();
        fish.Enter(null);
        script.Play("swim", 1, true);
        Frames(12);
        // At speed 2 the 0.4 seconds take 12 frames. The 16 frames would reach a second snap if
        // the animation looped.
        script.Play("bite", 2, false);
        Frames(16);
        script.ScaleX(-1);
        // Swim is replaced before it completes, so it only ends. Bite completes but nothing
        // replaces it, so no end is heard.
        Assert.Equal("start:swim end:swim start:bite snap complete:bite", Take());
        Assert.Equal((-1f, 2f), (skeleton.ScaleX, skeleton.TimeScale));
    }

    /// <summary>
    /// The object has no clip player, state machine or skeleton, and playing, scaling and
    /// destroying must still log nothing.
    /// </summary>
    [Fact]
    public void WithoutAnythingToMoveNothingHappens()
    {
        var bare = new SceneObject("bare");
        using var log = new LogLines();
        bare.Add<Badge>().Play("boom", 0, 1);
        bare.Add<Giant>().Play(0, 0, 0);
        var fish = bare.Add<Fish>();
        fish.Play("swim", 1, true);
        fish.ScaleY(2);
        bare.DestroyNow();
        Assert.Empty(log.Lines);
    }

    [Fact]
    public void EachShowingPlaysFromTheStart()
    {
        var badge = SceneObject.Begin("badge");
        badge.Add<ScaleTweenReActive>();
        badge.Add<PositionTweenReActive>();
        badge.Add<SkeletonUIReActive>();
        var (grow, move) = (badge.Add<TweenPlayer>(), badge.Add<TweenPlayer>());
        grow.Kind = TweenKind.Scale;
        grow.From = Vector3.One;
        grow.To = new Vector3(3);
        move.Kind = TweenKind.Position;
        move.To = new Vector3(120, 0, 0);
        move.Duration = 2;
        var skeleton = badge.Add<Skeleton>();
        const string idleOnly = """<skeleton name="a"><part name="body" /><animation name="idle" length="9" /></skeleton>""";
        skeleton.Data = SkeletonData.Read(NodeXml.Parse(idleOnly, "test.xml"), null);
        skeleton.StartAnimation = "idle";
        badge.Enter(null);
        for (var showing = 0; showing < 2; showing++)
        {
            Frames(30);
            // Half a second brings the scale halfway from 1 to 3 and the position a quarter of the
            // way to 120. If the second showing went on from the first, it would give 3 and 60.
            Assert.Equal((2f, 30f), (MathF.Round(badge.LocalScale.X, 1), MathF.Round(badge.LocalPosition.X)));
            Assert.Equal(0.5f, skeleton.Current.Time, 0.02f);
            badge.Active = false;
            Assert.Null(skeleton.Current);
            badge.Active = true;
        }
    }

    [Fact]
    public void AStoredShakeMovesTheCameraAndRestoresIt()
    {
        var camera = new SceneObject("camera").Add<_ViewShake>();
        // The shake runs along X alone, so Y must stay at 0 while the camera is moving.
        new ShakeData { numberOfShakes = 2, shakeAmount = Vector3.UnitX, distance = 10, speed = 20 }.Shake(camera);
        Frames(6);
        Assert.NotEqual(0, camera.Object.LocalPosition.X);
        Assert.Equal(0, camera.Object.LocalPosition.Y);
        Frames(60);
        // The tolerance allows for float error in the way back.
        Assert.Equal(0, camera.Object.LocalPosition.X, 1e-4f);
    }
}
