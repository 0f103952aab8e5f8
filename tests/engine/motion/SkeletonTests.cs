/*
 * Checks how a skeleton plays, queues, blends and draws its animations. The constructor builds one
 * skeleton from the XML in Bear and writes what its handlers report into a shared list, which Take
 * joins and empties. The tests then set or queue animations, let frames of 1/60 s pass, and
 * compare either that text or the pictures that Parts reads from the draw list. Frame counts are
 * chosen to fall just before and just after a moment such as the end of a clip.
 */
using System.Numerics;

namespace Engine.Tests;

public class SkeletonTests : EngineTest
{
    /// <summary>
    /// Places are relative to the parent, so the head at 0,100 on a body at 0,10 is drawn at 0,110.
    /// The move of "pay" is added to the place of the part: the body ends at 10 + 100 = 110. Many
    /// expected numbers below depend on these values.
    /// </summary>
    const string Bear = """
        <skeleton name="bear">
          <part name="body" sprite="body" at="0,10">
            <part name="head" sprite="head" at="0,100" scale="2" />
            <part name="arm" sprite="arm" at="50,0" order="-1" />
          </part>
          <skin name="winter"><part name="head" sprite="hat" /></skin>
          <animation name="idle" length="0.5" wrap="loop" />
          <animation name="pay" length="1">
            <part path="body" move="0: 0 0; 1: 0 100 Linear" turn="0: 0; 1: 90 Linear" />
            <event time="0.25" name="weiyi" />
          </animation>
        </skeleton>
        """;

    readonly Skeleton bear;
    readonly List<string> heard = [];

    /// <summary>
    /// The handlers are attached after Data is set, so whatever that first assignment raises is not
    /// in the list. The signs tell the events apart: "+" begun, "-" gone, a bare name completed,
    /// and a dot before the name of a keyed event.
    /// </summary>
    public SkeletonTests()
    {
        bear = new SceneObject("Bear", Ui.Canvas().Object).Add<Skeleton>();
        bear.Data = SkeletonData.Read(NodeXml.Parse(Bear, "bear.xml"), Links.All);
        bear.Begun += e => heard.Add("+" + e.Animation);
        bear.Completed += e => heard.Add(e.Animation);
        bear.Event += (e, what) => heard.Add($"{e.Animation}.{what.Name}");
        bear.Gone += e => heard.Add("-" + e.Animation);
    }

    /// <summary>
    /// Empties the list as well, so an assertion sees just what was heard since the last call.
    /// </summary>
    string Take()
    {
        var all = string.Join(" ", heard);
        heard.Clear();
        return all;
    }

    /// <summary>The drawn pictures and where their middles are.</summary>
    static List<string> Parts()
    {
        var list = Ui.Picture();
        var parts = new List<string>();
        foreach (var command in list.Commands)
            for (var i = command.First; command.Kind == DrawKind.Quads && i < command.First + command.Count; i += 4)
            {
                // A quad has four vertices, and the first and third are opposite corners, so their
                // mean is the middle even when the part is turned or mirrored.
                var middle = (list.Vertices[i].Position + list.Vertices[i + 2].Position) / 2;
                // Adding 0 turns a negative zero from rounding into plain 0, which would otherwise
                // be printed as "-0".
                parts.Add($"{command.Texture.Name} {MathF.Round(middle.X) + 0},{MathF.Round(middle.Y) + 0}");
            }
        return parts;
    }

    [Fact]
    public void AnAnimationBlendsFromOneThatWasNeverDrawn()
    {
        var blending = Bear.Replace("name=\"bear\"", "name=\"bear\" blend=\"0.2\"");
        bear.Data = SkeletonData.Read(NodeXml.Parse(blending, "bear.xml"), Links.All);
        // No frame passes between the two calls, so the blend of 0.2 s is still at its beginning
        // and the body must stand where "pay" ends, at 10 + 100.
        bear.Set("pay").Time = 1;
        bear.Set("idle", true);
        Assert.Contains("body 0,110", Parts());
    }

    [Fact]
    public void WhatIsQueuedWithADelayCountsFromTheStartOfTheOneBefore()
    {
        bear.Set("pay", true);
        bear.Queue("pay", false, 1.5f);
        bear.Queue("idle", true, 1.5f);
        // 89 frames are 1.48 s: the looping "pay" has reached its event at 0.25 s, its end at 1 s
        // and its event again at 1.25 s. Two more frames pass the delay of 1.5 s.
        Frames(89);
        Assert.Equal("+pay pay.weiyi pay pay.weiyi", Take());
        Frames(2);
        Assert.Equal("-pay +pay", Take());
        Frames(89);
        // The animation is shorter than the delay, so the skeleton waits in its last pose.
        Assert.Equal("pay.weiyi pay -pay +idle", Take());
        Assert.Equal("idle", bear.Animation);
    }

    [Fact]
    public void WhatIsQueuedWithoutADelayStartsAtTheEndOfTheOneBefore()
    {
        bear.Set("pay");
        bear.Queue("idle", true);
        Frames(59);
        Assert.Equal("pay", bear.Animation);
        Frames(2);
        Assert.Equal("idle", bear.Animation);
        // "idle" loops in rounds of 0.5 s and began at about 1 s. What is queued now waits for the
        // end of the running round, at about 1.5 s: 81 frames are too early, 91 are enough.
        bear.Queue("pay");
        Frames(20);
        Assert.Equal("idle", bear.Animation);
        Frames(10);
        Assert.Equal("pay", bear.Animation);
    }

    [Fact]
    public void StandsStillWhileHiddenAndThenGoesOn()
    {
        bear.StartAnimation = "idle";
        bear.Object.Active = false;
        // An animation set while hidden is kept when the object is shown; StartAnimation does not
        // replace it.
        var entry = bear.Set("pay");
        entry.Completed = _ => bear.Set("idle", true);
        Frames(100);
        Assert.Equal(0, entry.Time);
        bear.Object.Active = true;
        Frames(30);
        bear.Object.Active = false;
        Frames(100);
        bear.Object.Active = true;
        // 30 visible frames make 0.5 s, and the 100 hidden ones add nothing. The tolerance is a
        // little more than one frame.
        Assert.Equal(0.5f, entry.Time, 0.02f);
        Frames(40);
        Assert.Equal("idle", bear.Animation);
    }

    [Fact]
    public void AMissingAnimationIsLoggedAndLetsTheGameGoOn()
    {
        // The unknown animation counts as one of length 0: it begins, completes once despite the
        // loop flag, and still calls the handler of its entry, so game code waiting for that call
        // is not stuck.
        bear.Set("dance", true).Completed = _ => heard.Add("next");
        Frames(5);
        Assert.Equal("+dance dance next", Take());
        Assert.Equal(["Error: Canvas/Bear: skeleton bear has no animation 'dance'"], Logged);
        Assert.Equal((false, 0, 1), (bear.Has("dance"), bear.LengthOf("dance"), bear.LengthOf("pay")));
    }

    [Fact]
    public void DrawsItsPartsPlacedOrderedAndSkinned()
    {
        // Every sprite of these tests is 20 x 10 with its pivot in the middle.
        Assert.Equal(["arm 50,10", "body 0,10", "head 0,110"], Parts());
        bear.Skin = "winter";
        bear.ScaleX = -1;
        Assert.Equal(["arm -50,10", "body 0,10", "hat 0,110"], Parts());
        bear.ScaleX = 1;
        bear.Set("pay");
        // 61 frames pass the end of "pay", whose last pose stays. The body is at 0,110 and turned
        // by 90 degrees, which takes the arm's offset 50,0 to 0,50 and the head's 0,100 to -100,0.
        Frames(61);
        Assert.Equal(["arm 0,160", "body 0,110", "hat -100,110"], Parts());
        // Clearing the tracks leaves the pose as it is; ToSetup puts the parts back but keeps the
        // skin, hence still the hat.
        bear.ClearTracks();
        Assert.Equal(["arm 0,160", "body 0,110", "hat -100,110"], Parts());
        bear.ToSetup();
        Assert.Equal(["arm 50,10", "body 0,10", "hat 0,110"], Parts());
    }

    [Fact]
    public void AnotherFigureStartsWithTheStartingAnimationAndTheOldOneIsForgotten()
    {
        bear.StartAnimation = "pay";
        bear.Set("idle", true);
        Frames(10);
        Take();
        // The replacement matches just the head's place, since the 100 in the move is not followed
        // by a quote. The animations stay the same, yet the running "idle" must go.
        bear.Data = SkeletonData.Read(NodeXml.Parse(Bear.Replace("100\"", "70\""), "bear.xml"), Links.All);
        Assert.Equal("-idle +pay", Take());
    }

    [Fact]
    public void ADelayCountsFromTheStartOfAnAnimationThatIsLongOver()
    {
        bear.Set("pay");
        Frames(120);
        // "pay" ended at 1 s and it is now 2 s. The delay counts from its start, so 0.5 s remain:
        // 28 frames are too few, 33 enough.
        bear.Queue("idle", true, 2.5f);
        Frames(28);
        Assert.Equal("pay", bear.Animation);
        Frames(5);
        Assert.Equal("idle", bear.Animation);
    }

    [Fact]
    public void ATransparentPartShowsOnlyWhileItsAlphaIsKeyed()
    {
        const string lamp = """
            <skeleton name="lamp">
              <part name="body" sprite="body"><part name="glow" sprite="head" alpha="0" /></part>
              <animation name="off" length="1" />
              <animation name="on" length="1"><part path="glow" alpha="0.5" /></animation>
            </skeleton>
            """;
        bear.Data = SkeletonData.Read(NodeXml.Parse(lamp, "lamp.xml"), Links.All);
        Assert.Single(Parts());
        bear.Set("on");
        Assert.Equal(2, Parts().Count);
        // "off" does not key the alpha, so the part must return to its own alpha of 0 and not keep
        // the 0.5 of "on".
        bear.Set("off");
        Assert.Single(Parts());
    }
}
