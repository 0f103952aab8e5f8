/*
 * Checks how a state machine moves between the clips of a controller and what it does to the
 * object it sits on. The constructor builds a giant with a Fire child, an Actor that records
 * animation events, and a machine using the Giant controller; some tests replace that controller
 * with a smaller one. State changes are read with StateOf after a number of frames, and poses from
 * the scale, turn or colour of the objects. Most clips last 0.2 s, which is 12 frames, so the
 * counts lie around multiples of 12.
 */
using System.Numerics;

namespace Engine.Tests;

public class StateMachineTests : EngineTest
{
    const string Giant = """
        <controller name="giant" entry="idle">
          <clip name="idle" length="1" wrap="loop" />
          <clip name="throw" length="0.2" scale="0: 1; 0.2: 3" />
          <clip name="burn_1" length="0.2" then="burn_2"><part path="Fire" alpha="0" /></clip>
          <clip name="burn_2" length="0.2" wrap="loop" />
          <clip name="burn_3" length="0.2" then="idle" />
          <go from="throw" to="burn_1" trigger="Tri_Burn" at="end" />
          <go from="burn_2" to="burn_3" trigger="Tri_JumpBurnLoop" />
          <go from="burn_2" to="idle" unless="B_Burns" at="end" />
        </controller>
        """;

    readonly SceneObject giant;
    readonly StateMachine machine;

    public StateMachineTests()
    {
        // The record belongs to the Actor type and outlives a test, so it is emptied before each
        // one.
        Actor.Heard.Clear();
        giant = new SceneObject("Giant");
        new SceneObject("Fire", giant).Add<Image>();
        giant.Add<Actor>();
        machine = giant.Add<StateMachine>();
        machine.Controller = Links.Controller(Giant);
    }

    string After(int frames)
    {
        Frames(frames);
        return machine.StateOf();
    }

    [Fact]
    public void GoesFromStateToStateAtEndsAndByTriggers()
    {
        machine.SetBool("B_Burns", true);
        // The trigger is set before "throw" even plays. It must be kept until the clip ends,
        // because the step to "burn_1" is marked at="end".
        machine.SetTrigger("Tri_Burn");
        machine.Play("throw");
        Assert.Equal("throw", After(11));
        Assert.Equal("burn_1", After(2));
        Assert.Equal("burn_2", After(12));
        // "burn_2" loops for five more rounds because B_Burns blocks its way to "idle".
        Assert.Equal("burn_2", After(60));
        machine.SetTrigger("Tri_JumpBurnLoop");
        // This step has no at="end", so one frame is enough to leave in the middle of a round.
        Assert.Equal("burn_3", After(1));
        Assert.Equal("idle", After(13));
        // The trigger was used up; without the switch the loop ends by itself.
        machine.SetBool("B_Burns", false);
        machine.Play("burn_2");
        Assert.Equal("burn_2", After(10));
        Assert.Equal("idle", After(3));
    }

    [Fact]
    public void APlayShowsAtOnceAndAnUnknownNameDoesNothing()
    {
        // The second argument is the layer and the third the place in the clip as a share of its
        // length: 1 is the end, where the scale is 3. The pose is there without a frame passing.
        machine.Play("throw", 0, 1);
        Assert.Equal(3, giant.LocalScale.X);
        machine.Play("trow");
        Assert.Equal("throw", machine.StateOf());
        machine.Speed = 0;
        Assert.Equal("throw", After(60));
    }

    [Fact]
    public void StartsAfreshWithEachShowingAndPutsBackWhatItMoved()
    {
        machine.Play("throw", 0, 1);
        machine.Play("burn_1");
        Assert.Equal(0, giant.Child("Fire").Get<Image>().Color.A);
        giant.Active = false;
        // The scale stays 3 because "burn_1" has no key for it, and hiding does not put it back.
        // The 30 hidden frames do not move the machine on.
        Assert.Equal((3, "burn_1"), (giant.LocalScale.X, After(30)));
        giant.Active = true;
        Assert.Equal((1, 1, "idle"), (giant.LocalScale.X, giant.Child("Fire").Get<Image>().Color.A, machine.StateOf()));
        giant.Active = false;
        // A Play while hidden decides what the next showing begins with, in place of the entry
        // state. Halfway between scales 1 and 3 is 2.
        machine.Play("throw", 0, 0.5f);
        giant.Active = true;
        Assert.Equal(2, giant.LocalScale.X, 0.001f);
        // Switched off it keeps its pose, switched on it begins again.
        machine.Enabled = false;
        Frames(10);
        Assert.Equal(2, giant.LocalScale.X, 0.001f);
        machine.Enabled = true;
        Assert.Equal((1, "idle"), (giant.LocalScale.X, machine.StateOf()));
    }

    [Fact]
    public void AStateThatPlaysItselfAgainAtItsEndGoesOnForEver()
    {
        foreach (var clip in machine.Controller.Clips)
            clip.AddEvent(giant.Get<Actor>(), "AnimationEvent");
        // Each clip reports its name at its end, and the handler plays "burn_3" from there. That
        // must win over the clip's own then="idle". 50 frames hold four ends, at about 12, 24, 36
        // and 48.
        giant.Get<Actor>().React = text => machine.Play(text == "throw" ? "burn_3" : text);
        machine.Play("throw");
        Frames(50);
        Assert.Equal("Giant:throw Giant:burn_3 Giant:burn_3 Giant:burn_3", Actor.Take());
    }

    [Fact]
    public void RunningBackwardsEachStateBeginsAtItsEnd()
    {
        machine.Controller = Links.Controller("""
            <controller>
              <clip name="there" length="0.1" then="back" />
              <clip name="back" length="0.2" turn="0: 0; 0.2: 20 Linear" then="there" />
            </controller>
            """);
        machine.Speed = -1;
        // At speed -1 the clip starts at its end. 12 frames are 0.2 s: 0.1 s takes "there" back to
        // its start, and the other 0.1 s takes "back" from 0.2 s to 0.1 s, where the turn is 10.
        // Another 0.117 s passes the start of "back".
        machine.Play("there", 0, 1);
        Assert.Equal("back", After(12));
        Assert.Equal(10, giant.Turn, 0.01f);
        Assert.Equal("there", After(7));
    }

    [Fact]
    public void AFrameEndingWithinToleranceOfTheClipSkipsNoState()
    {
        machine.Play("burn_1");
        Loop.Step(0.1f);
        // The two steps add up to 0.199995 s, just short of the clip's 0.2 s. The clip must count
        // as ended, and the next state must begin at 0 and not at a small negative time, as the
        // last assertion checks.
        Loop.Step(0.099995f);
        Assert.Equal("burn_2", machine.StateOf());
        machine.Play("burn_3");
        Loop.Step(0.1f);
        Loop.Step(0.099995f);
        Assert.Equal(("idle", 0), (machine.StateOf(), machine.HeadOf().Time));
    }

    [Fact]
    public void ATriggerSetByAnEventHoldsAlsoWhenTheClipEndsInTheSameFrame()
    {
        // Without an entry the machine begins with the first clip, "throw". The second step runs
        // from 0.1 s to 0.2 s and so holds both the event and the end. If the machine went on to
        // "idle" there, it would stay, as no step leads from "idle" to "burn".
        machine.Controller = Links.Controller("""
            <controller name="giant">
              <clip name="throw" length="0.2" then="idle"><event time="0.15" name="AnimationEvent" text="hit" /></clip>
              <clip name="idle" length="1" />
              <clip name="burn" length="1" />
              <go from="throw" to="burn" trigger="Tri_Burn" />
            </controller>
            """);
        giant.Get<Actor>().React = _ => machine.SetTrigger("Tri_Burn");
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        Loop.Step(0.1f);
        Assert.Equal("burn", machine.StateOf());
    }

    [Fact]
    public void LayersPlaySideBySideAndMayStartEachOther()
    {
        machine.Controller = Links.Controller("""
            <controller name="leo">
              <clip name="walk" length="0.2" then="stand">
                <event time="0.1" name="AnimationEvent" text="step" />
                <event time="0.1" name="AnimationEvent" text="stepped" />
              </clip>
              <clip name="stand" length="1" />
              <layer><clip name="calm" length="1" /><clip name="angry" length="1" scale="2" /></layer>
            </controller>
            """);
        // The handler runs in the middle of the first layer's update and starts a clip on layer 1.
        // The second event at the same time must still be heard, and "walk" must still go on to
        // "stand".
        giant.Get<Actor>().React = _ => machine.Play("angry", 1);
        Assert.Equal("stand", After(14));
        Assert.Equal(("angry", 2, "Giant:step Giant:stepped"), (machine.StateOf(1), giant.LocalScale.X, Actor.Take()));
    }
}
