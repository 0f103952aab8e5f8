/*
 * Checks the timers and delays that hang on a scene object: numbered timers with a shared
 * callback, DelayFunc, Delay, and the timed or immediate removal of objects and children. Steps
 * advances the loop by a span of time, and callbacks write to a list that is compared with the
 * expected calls. The random test instead runs each timer set beside Simulation, a slow but simple
 * model, and compares the two logs.
 */
namespace Framework.Tests.UiKit;

public sealed class TimerTests : IDisposable
{
    readonly SceneObject clock = new("clock");
    readonly List<string> heard = [];

    public void Dispose() => Loop.End();

    void Steps(float seconds, float frame = 1 / 60f)
    {
        // Rounding keeps a quotient such as 5.9999 from losing a frame.
        for (var i = 0; i < (int)MathF.Round(seconds / frame); i++)
            Loop.Step(frame);
    }

    [Fact]
    public void TimersFireAsInAStepByStepSimulation()
    {
        // Callbacks set and kill timers at random, and do the same in the reference simulation.
        var calls = 0;
        for (var seed = 0; seed < 40; seed++)
        {
            var random = new Random(seed);
            var (real, plain) = (new List<string>(), new List<string>());
            var simulation = new Simulation();
            var go = new SceneObject("timers");
            // Each call seeds its own Random from the seed and the length of its log, so both
            // sides make the same choices as long as their logs agree, and the first difference
            // shows up in the comparison.
            go.InitTimer_CallBack((id, left) => OnTimer(real, id, left, new(seed + real.Count), go.SetTimer, go.KillTimer));
            simulation.Callback = (id, left) => OnTimer(plain, id, left, new(seed + plain.Count), simulation.Set, simulation.Kill);
            for (var id = 0; id < 5; id++)
            {
                var (interval, loops) = (random.Next(100, 90000) / 1e6f, random.Next(0, 6));
                Assert.Equal(simulation.Set(id, interval, loops), go.SetTimer(id, interval, loops));
            }
            for (var frame = 0; frame < 200; frame++)
            {
                // Frames last 1.5 to 399.5 steps of 0.0001 s. The extra half step keeps the cut to
                // whole steps away from a boundary, where float rounding could tip it either way.
                // The simulation comes second because it reads this frame's Time.Delta.
                Loop.Step(random.Next(1, 400) / 10000f + 0.00005f);
                simulation.Frame(Time.Delta);
                real.Add("frame");
                plain.Add("frame");
            }
            Assert.Equal(plain, real);
            calls += real.Count - 200;
        }
        // Two nearly empty logs would agree as well, so a minimum of calls is required.
        Assert.True(calls > 1000);

        static void OnTimer(List<string> log, int id, int left, Random random, Func<int, float, int, bool> set, Action<int> kill)
        {
            log.Add($"{id} {left}");
            if (random.Next(20) == 0)
                set(random.Next(8), random.Next(100, 50000) / 1e6f, random.Next(0, 4));
            if (random.Next(30) == 0)
                kill(random.Next(8));
        }
    }

    /// <summary>The reference: simulates every step of 0.0001 s. Times are in hundredths of a step.</summary>
    sealed class Simulation
    {
        const int Step = 100;

        sealed class Entry { public int Id, Loops, Interval, Passed; public string State; }

        readonly List<Entry> entries = [];
        public Action<int, int> Callback;

        public bool Set(int id, float interval, int loops)
        {
            // A killed entry stays listed until the frame ends, so setting its id again in the
            // same frame revives it at its old place in the order.
            if (entries.Find(e => e.Id == id) is not { } entry)
                entries.Add(entry = new Entry { Id = id });
            entry.Interval = (int)MathF.Round(interval * 1e6f);
            entry.Loops = loops;
            entry.Passed = 0;
            // An entry set by a callback waits in this state until the next Frame makes it
            // "running", so it gains no time in the current one.
            entry.State = "new";
            return true;
        }

        public void Kill(int id)
        {
            if (entries.Find(e => e.Id == id) is { } entry)
                entry.State = "killed";
        }

        public void Frame(float seconds)
        {
            entries.ForEach(e => e.State = "running");
            for (var steps = (int)(seconds * 10000); steps > 0; steps--)
            {
                // The loop goes by index because a callback may add entries, which would break a
                // foreach.
                for (var i = 0; i < entries.Count; i++)
                {
                    var entry = entries[i];
                    if (entry.State != "running" || (entry.Passed += Step) < entry.Interval)
                        continue;
                    // The remainder is carried over: an interval of 250 fires at step 3 with 50
                    // left, then at steps 5 and 8. This, the countdown and the "killed" state come
                    // before the callback, so that a callback setting its own id again is not
                    // overwritten. A loop count of 0 is never counted down and runs on.
                    entry.Passed -= entry.Interval;
                    if (entry.Loops > 0 && --entry.Loops == 0)
                        entry.State = "killed";
                    Callback(entry.Id, entry.Loops);
                }
            }
            entries.RemoveAll(e => e.State == "killed");
        }
    }

    [Fact]
    public void ATimerCountsDownAndEndsWhenItsObjectIsHidden()
    {
        clock.InitTimer_CallBack((id, left) => heard.Add($"{id}:{left}"));
        // An interval shorter than the 0.0001 s step is refused.
        Assert.False(clock.SetTimer(1, 0.00005f, 1));
        Assert.True(clock.SetTimer(1, 1, 3));
        Steps(3.2f);
        Assert.Equal(["1:2", "1:1", "1:0"], heard);

        clock.SetTimer(2, 0.1f, 0);
        Steps(0.15f);
        clock.Active = false;
        clock.Active = true;
        Steps(0.5f);
        Assert.Equal(["1:2", "1:1", "1:0", "2:0"], heard);
    }

    [Fact]
    public void AFailingCallbackStopsNoOtherTimer()
    {
        clock.InitTimer_CallBack((id, left) => { heard.Add($"{id}"); throw new InvalidOperationException(); });
        clock.SetTimer(1, 0.01f, 1);
        clock.SetTimer(2, 0.01f, 1);
        Steps(0.1f);
        // The exception neither reaches Loop.Step's caller nor keeps the second timer from firing
        // in its turn.
        Assert.Equal(["1", "2"], heard);
    }

    [Fact]
    public void TheLastDelayedCallCountsAndMaySetTheNext()
    {
        var delay = clock.Add<DelayFunc>();
        delay.SetCallBack(() => heard.Add("dropped"), 0.5f);
        delay.SetCallBack(() =>
        {
            heard.Add("first");
            // The new call counts from the first one at about 1 s and is due at about 1.5 s. The
            // component removes itself only when no further call is waiting, so this one must
            // survive the end of the first.
            delay.SetCallBack(() => heard.Add("second"), 0.5f);
        }, 1);
        Steps(0.9f);
        Assert.Empty(heard);
        Steps(0.2f);
        Assert.Equal(["first"], heard);
        Steps(0.5f);
        Assert.Equal(["first", "second"], heard);
        Assert.Null(clock.Get<DelayFunc>());
    }

    [Fact]
    public void ADelayedObjectIsHiddenAtFirstAndAtEachShowing()
    {
        clock.Add<Delay>().delayTime = 0.5f;
        // Each time counts from the moment before, so the object is looked at after 0.1, 0.4, 0.6
        // and 1.6 s, on both sides of the 0.5 s delay.
        Check((0.1f, false), (0.3f, false), (0.2f, true), (1, true));
        clock.Active = false;
        clock.Active = true;
        Check((0.1f, false), (0.3f, false), (0.2f, true), (1, true));

        void Check(params (float After, bool Shown)[] moments)
        {
            foreach (var (after, shown) in moments)
            {
                Steps(after);
                Assert.Equal(shown, clock.Active);
            }
        }
    }

    [Fact]
    public void TheEarliestRemovalTakesTheObject()
    {
        clock.AutoRemoveAfter(2);
        clock.AutoRemoveAfter(1);
        Steps(0.95f);
        Assert.True(clock.Active);
        Steps(0.1f);
        Assert.True(clock == null);
    }

    [Fact]
    public void ChildrenAreRemovedHiddenOnesToo()
    {
        var children = Enumerable.Range(0, 3).Select(i => new SceneObject($"{i}", clock) { Active = i != 1 }).ToList();
        children[1].Add<Image>();
        // Only the child with an Image goes, though it is hidden.
        clock.RemoveAllChildren<Image>();
        Steps(0.1f);
        Assert.Equal([children[0], children[2]], clock.Children);
        clock.RemoveAllChildren();
        // The children are hidden at once, but leave the list only when the loop runs on.
        Assert.False(children[0].Active);
        Steps(0.1f);
        Assert.Empty(clock.Children);
    }
}
