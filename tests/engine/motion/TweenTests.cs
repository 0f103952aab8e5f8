/*
 * Checks tweens, which change a value of an object over time, and sequences, which string tweens,
 * pauses and calls together. The tests start them on the object o, step frames of 1/60 s unless
 * told otherwise, and look at the object or at the list where handlers note that they ran. They
 * cover timing and order, what stopping, hiding or destroying does to a running tween, and the
 * exact end values.
 */
using System.Numerics;

namespace Engine.Tests;

public class TweenTests : EngineTest
{
    readonly SceneObject o;
    readonly List<string> heard = [];

    public TweenTests() => o = new SceneObject("Box");

    [Fact]
    public void AMoveEndsInTheSameFrameAsACallAfterTheSameTime()
    {
        var spy = o.Add<Landing>();
        // Both the timer and the tween note the frame in which they fire. 29 frames are 0.483 s,
        // so nothing has landed yet; afterwards the two frame numbers must be equal.
        spy.Later(0.5f, () => spy.Called = Time.Frame);
        Tween.LocalPosition(o, new Vector3(8, 0, 0), 0.5f).OnEnd(spy, "Landed", 7);
        Frames(29);
        Assert.Equal(0, spy.LandedIn);
        Frames(10);
        Assert.Equal((spy.Called, 7), (spy.LandedIn, spy.Argument));
        Assert.Equal(8, o.LocalPosition.X);
    }

    [Fact]
    public void MovesOfOneObjectWithDelaysEachStartFromWhereTheOneBeforeLeftIt()
    {
        Tween.Once.Scale(o, 1.1f, 0.1f);
        // Created at once but delayed, this tween must take its start value when its delay is
        // over, not now. The three follow each other at 0, 0.1 and 0.25 s, so the checks after 6,
        // 15 and 20 frames find 1.1, 0.95 and 1.
        Tween.Once.Scale(o, 0.95f, 0.15f).After(0.1f);
        Tween.Once.Scale(o, 1, 0.05f).After(0.25f);
        Frames(6);
        Assert.InRange(o.LocalScale.X, 1.09f, 1.1f);
        Frames(9);
        Assert.InRange(o.LocalScale.X, 0.95f, 0.96f);
        Frames(5);
        Assert.Equal(Vector3.One, o.LocalScale);
    }

    [Fact]
    public void GoesOnWhileHiddenAndEndsWithItsObjectWithoutOnEnd()
    {
        var other = new SceneObject("Other");
        Tween.LocalPosition(o, Vector3.One, 0.1f).OnEnd(() => heard.Add("hidden one"));
        Tween.Number(other, 0f, 1f, 0.1f, _ => { }).OnEnd(() => heard.Add("destroyed one"));
        // Three cases run side by side: a hidden object's tween ends normally, while one whose
        // object is destroyed and one stopped by name end without calling OnEnd. The name stops
        // just this tween, though another moves the same object.
        Tween.LocalPosition(o, Vector3.One, 0.1f).Named("stopped").OnEnd(() => heard.Add("stopped one"));
        o.Active = false;
        Frames(2);
        other.DestroyNow();
        Tween.Stop("stopped");
        Frames(10);
        Assert.Equal(["hidden one"], heard);
        Assert.Empty(Logged);
    }

    [Fact]
    public void AFailingCallStopsNoOtherMove()
    {
        // The call would run in many frames but is logged once, so a tween whose call has failed
        // is not called again. The other two must still reach their ends.
        Tween.Number(o, 0f, 1f, 0.1f, _ => throw new InvalidOperationException("broken"));
        Tween.LocalPosition(o, Vector3.One, 0.1f).OnEnd(() => throw new InvalidOperationException("late"));
        Tween.Scale(o, 2, 0.1f);
        Frames(10);
        Assert.Equal(2, o.LocalScale.X);
        Assert.Equal(["Exception: InvalidOperationException: broken", "Exception: InvalidOperationException: late"], Logged);
    }

    [Theory]
    [InlineData(1 / 60f)]
    [InlineData(0.1f)]
    public void ASequenceKeepsItsOrderHoweverLongAFrameIs(float frame)
    {
        // The scale runs to 0.15 s with the move beside it, the call follows, the pause lasts to
        // 0.25 s and the last scale to 0.35 s. At counts from the start of the sequence. With
        // frames of 0.1 s the second frame covers 0.15 and 0.2 s together, and "call 3" shows that
        // the scale was finished before the call ran.
        new Sequence(o)
            .Then(Tween.Scale(o, 3, 0.15f).OnEnd(() => heard.Add("grown"))).Together(Tween.LocalPosition(o, new Vector3(5, 0, 0), 0.05f))
            .Then(() => heard.Add($"call {o.LocalScale.X}"))
            .Pause(0.1f)
            .Then(Tween.Scale(o, 1, 0.1f))
            .At(0.2f, () => heard.Add("in between"))
            .OnEnd(() => heard.Add($"end {o.LocalScale.X}"));
        Frames((int)(0.4f / frame) + 1, frame);
        Assert.Equal(["grown", "call 3", "in between", "end 1"], heard);
        Assert.Equal(5, o.LocalPosition.X);
    }

    [Fact]
    public void AKeptSequenceRunsAgainFromWhereItBegan()
    {
        Tween slide = null;
        slide = new Sequence(o)
            .Then(Tween.LocalPosition(o, new Vector3(-300, 0, 0), 0.1f))
            .At(0.2f, Tween.LocalPosition(o, Vector3.Zero, 0.1f))
            .OnEnd(() => heard.Add("out"));
        Frames(20);
        slide.Restart();
        Assert.Equal(["out"], heard);
        // 8 frames are 0.133 s, in the rest between the first slide, which ends at 0.1 s, and the
        // second, which starts at 0.2 s. This shows that the restarted sequence played its first
        // part again.
        Frames(8);
        Assert.Equal(-300, o.LocalPosition.X);
        Frames(12);
        Assert.Equal((2, 0), (heard.Count, o.LocalPosition.X));
        // A tween that is restarted in its own end handler must not count as finished.
        slide.OnEnd(() => { if (heard.Count < 5) slide.Restart(); }).Restart();
        Frames(100);
        Assert.Equal(5, heard.Count);
    }

    [Fact]
    public void AnEndlessSequenceCallsInEveryRoundAndStopsWithItsObject()
    {
        new Sequence(o).Then(() => heard.Add("press")).Pause(0.1f).Then(Tween.LocalPosition(o, Vector3.UnitX, 0.1f)).Repeat();
        // One round lasts 0.2 s with the call at its beginning, so 61 frames hold calls at 0, 0.2,
        // 0.4, 0.6, 0.8 and 1 s.
        Frames(61);
        Assert.Equal(6, heard.Count);
        Tween.Stop(o);
        Frames(30);
        Assert.Equal(6, heard.Count);
    }

    [Fact]
    public void StoppingAnObjectTakesItOutOfASequenceOfOthers()
    {
        var key = new SceneObject("Key");
        new Sequence(o).Then(Tween.Scale(key, 5, 0.2f)).Together(Tween.Scale(o, 5, 0.2f)).OnEnd(() => heard.Add("end"));
        Frames(2);
        Tween.Stop(key);
        // Set back by hand so that any later write by the sequence would show. The sequence itself
        // goes on with o and still reports its end.
        key.LocalScale = Vector3.One;
        Frames(20);
        Assert.Equal((1, 5, 1), (key.LocalScale.X, o.LocalScale.X, heard.Count));
    }

    [Fact]
    public void SwingsBetweenBothEnds()
    {
        Tween.AnchoredPosition(o, new Vector2(7, 0), 0.5f).Swing();
        var seen = new List<float>();
        for (var quarter = 0; quarter < 5; quarter++)
        {
            Frames(15);
            seen.Add(MathF.Round(o.AnchoredPosition.X, 2));
        }
        // The default ease covers three quarters of the way in half the time: 7 x 0.75 = 5.25. The
        // way back runs the same curve in reverse, giving 5.25 again; easing afresh from 7 would
        // give 1.75.
        Assert.Equal([5.25f, 7, 5.25f, 0, 5.25f], seen);
    }

    [Fact]
    public void MoneyCountsExactlyWhereAFloatWouldNot()
    {
        var shown = new List<long>();
        // The end value is 2^53 + 1, the first whole number that a double cannot hold, so counting
        // has to end on the long itself. The later checks want numbers that never fall and that
        // change in more than 8 steps.
        Tween.Number(o, 9_007_199_254_740_000, 9_007_199_254_740_993, 0.2f, shown.Add);
        Frames(14);
        Assert.Equal(9_007_199_254_740_993, shown[^1]);
        Assert.Equal(shown.Order(), shown);
        Assert.True(shown.Distinct().Count() > 8);
    }

    [Fact]
    public void APathIsAsFastOnItsLongPiecesAsOnItsShortOnes()
    {
        Vector3[] corners = [Vector3.Zero, new(10, 0, 0), new(10, 90, 0)];
        // The pieces are 10 and 90 long, so speed 100 makes the tween last 1 s. After half of it
        // 50 are covered: the whole first piece and 40 of the second.
        Tween.Path(o, corners).With(Ease.Linear).AtSpeed(100);
        Frames(30);
        Assert.Equal(new Vector3(10, 40, 0), o.Position, (a, b) => Vector3.Distance(a, b) < 0.1f);
        Frames(30);
        Assert.Equal(corners[2], o.Position);
    }

    [Fact]
    public void TurnsTheShortWayAndSpinsTheWholeOne()
    {
        o.Turn = 350;
        Tween.Turn(o, 10, 0.1f).With(Ease.Linear);
        Frames(4);
        // Two thirds of the 20 degrees from 350 to 10 lead to about 363 or 3, and either way of
        // giving the angle is accepted. The long way would pass through 180.
        Assert.True(o.Turn is > 355 or < 5, $"on the way at {o.Turn}");
        Frames(4);
        Assert.Equal(10, o.Turn, 0.01f);
        // A spin adds its angle instead of looking for the shortest way: half of 360 from 10 is
        // 190, and the whole ends at 10 again.
        Tween.Spin(o, 360, 0.1f).With(Ease.Linear);
        Frames(3);
        Assert.Equal(190, o.Turn, 0.1f);
        Frames(4);
        Assert.Equal(10, o.Turn, 0.01f);
    }

    [Fact]
    public void AShakeRestoresItsValueEvenWhenStopped()
    {
        o.LocalPosition = new Vector3(3, 4, 0);
        var far = 0f;
        Tween.Shake(o, 0.5f, new Vector3(8, 8, 0), vibrato: 10, randomness: 0, snapping: true)
            .OnEach(() => far = Math.Max(far, Vector3.Distance(o.LocalPosition, new Vector3(3, 4, 0))));
        Frames(5);
        Tween.Stop(o);
        Assert.Equal(new Vector3(3, 4, 0), o.LocalPosition);
        // The lower bound proves that it moved at all. The upper one lies just above the length of
        // the strength vector, 8 x 1.41 = 11.3.
        Assert.InRange(far, 2, 12);
        Tween.ShakeScale(o, 0.5f, new Vector3(0.2f));
        Frames(32);
        Assert.Equal(Vector3.One, o.LocalScale);
    }

    public class Landing : Script
    {
        /// <summary>
        /// LandedIn stays 0 until Landed has run, which the test reads as "not yet".
        /// </summary>
        public int Called, LandedIn, Argument;

        /// <summary>
        /// Called by its name, which the test passes to OnEnd as a string, so renaming it means
        /// changing that string too.
        /// </summary>
        void Landed(int argument)
        {
            LandedIn = Time.Frame;
            Argument = argument;
        }
    }
}
