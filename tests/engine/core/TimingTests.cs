/*
 * Checks the clocks and the ways a script can put work off: timed calls, routines and awaited
 * tasks. Each test hangs its work on one Spy, steps the loop by a known number of frames and
 * counts what ran. Unless a length is given, a frame lasts a sixtieth of a second.
 */
namespace Engine.Tests;

public class TimingTests : EngineTest
{
    readonly Spy spy;
    int calls;

    public TimingTests() => spy = new SceneObject("o").Add<Spy>();

    void Tick() => calls++;

    [Fact]
    public void CallAtOnceWaitsForTheTimerPhaseOfThisFrame()
    {
        var ran = new List<int>();
        spy.React = hook =>
        {
            // Only the first frame hook asks for a call. Once Ran has been, the count is no longer
            // zero, so the second entry can only come from Ran itself.
            if (hook == "frame" && ran.Count == 0)
                spy.Later(0, Ran);
        };
        Frames();
        Assert.Single(ran);
        Frames(2);
        Assert.Equal(2, ran.Count);
        Assert.Equal(ran[0] + 1, ran[1]);

        // The second call is made during the timer phase, so it waits for the next frame.
        void Ran()
        {
            ran.Add(Time.Frame);
            if (ran.Count == 1)
                spy.Later(0, Ran);
        }
    }

    [Theory]
    [InlineData(1 / 60f, 1 / 60f, 60, 60)]  // one a frame
    [InlineData(1 / 60f, 0.05f, 20, 60)]    // keeps its pace when frames are long
    [InlineData(0.05f, 0.1f, 10, 10)]       // any other call: once a frame at most
    [InlineData(0.1f, 1 / 60f, 60, 10)]
    public void RepeatingCallKeepsItsPace(float period, float frame, int frames, int expected)
    {
        spy.Every(period, period, Tick);
        Frames(frames, frame);
        // One call fewer is allowed, since rounding may push the last one just past the end.
        Assert.InRange(calls, expected - 1, expected);
    }

    [Fact]
    public void CallsGoOnWhileHiddenAndEndWithTheScript()
    {
        // Spy has no such method, and the name must turn up in the log.
        spy.Every(0.1f, 0.1f, "Tock");
        spy.Every(0.1f, 0.1f, Tick);
        Assert.Contains(Logged, l => l.Contains("Tock"));
        spy.Object.Active = false;
        // 13 frames are about 0.217 s: two periods of 0.1 s, well short of a third.
        Frames(13);
        Assert.Equal(2, calls);
        Assert.True(spy.IsPending(Tick));
        spy.Cancel(Tick);
        Frames(13);
        Assert.Equal(2, calls);
        spy.Later(0.1f, Tick);
        spy.Object.DestroyNow();
        Frames(13);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void GameTimeIsScaledAndCappedWhileRealTimeRunsOn()
    {
        var now = Time.Now;
        var real = Time.Real;
        Time.Scale = 2;
        Loop.Step(3);
        Time.Skip(900);
        // Three seconds at double speed would be 6, but the cap leaves 0.2. Skip moves only the
        // real clock, by 900.
        Assert.Equal(0.2f, Time.Now - now, 3);
        Assert.Equal(903, Time.Real - real, 1);
    }

    [Fact]
    public void RoutinePausesForEachKindOfWait()
    {
        var log = new List<string>();
        spy.Run(Steps());
        Assert.Equal(["begin"], log);
        // Ten frames of 0.0501 s just exceed the half second, so the wait that starts in frame 1
        // ends in frame 11 without hanging on rounding.
        Frames(30, 0.0501f);
        Assert.Equal(["begin", "frame 1", "second 11", "test 15"], log);

        IEnumerator<Wait> Steps()
        {
            var from = Time.Frame;
            log.Add("begin");
            yield return Wait.Frame;
            log.Add($"frame {Time.Frame - from}");
            yield return Wait.Seconds(0.5f);
            log.Add($"second {Time.Frame - from}");
            yield return Wait.Until(() => Time.Frame - from == 15);
            log.Add($"test {Time.Frame - from}");
        }
    }

    [Fact]
    public void AwaitedWorkGoesOnInALaterFrameAndOnlyThere()
    {
        var gate = new TaskCompletionSource();
        var between = SynchronizationContext.Current;
        var goneOn = 0;
        spy.React = async hook =>
        {
            if (hook != "frame")
                return;
            // Replaced before the await, so that the second frame does not start the work again.
            spy.React = _ => { };
            await gate.Task;
            goneOn = Environment.CurrentManagedThreadId;
        };

        Frames(2);
        Assert.Same(between, SynchronizationContext.Current);
        gate.SetResult();
        // Finishing the task must only queue the rest of the hook. It runs inside the next frame,
        // on the thread that steps the loop.
        Assert.Equal(0, goneOn);
        Frames();
        Assert.Equal(Environment.CurrentManagedThreadId, goneOn);
    }
}
