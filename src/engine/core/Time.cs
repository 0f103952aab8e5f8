using System.Diagnostics;

namespace Engine;

/// <summary>
/// Both clocks. Game time is scaled and stands still while the app is suspended;
/// real time runs on. Without a window both follow the steps, so that tests repeat exactly.
/// </summary>
public static class Time
{
    /// <summary>One frame counts for this much at most, however long it took.</summary>
    public const float LongestFrame = 0.1f;

    static readonly DateTime startedUtc = DateTime.UtcNow;
    static readonly long startedAt = Stopwatch.GetTimestamp();
    static double now, awake, real;
    static Stopwatch sinceStep;

    /// <summary>Scaled length of this frame in seconds.</summary>
    public static float Delta { get; private set; }

    /// <summary>Length of this frame before scaling.</summary>
    public static float UnscaledDelta { get; private set; }

    public static float Scale { get; set; } = 1;

    /// <summary>Game seconds since start.</summary>
    public static float Now => (float)now;

    /// <summary>Real seconds since start.</summary>
    public static float Real => (float)RealExact;

    /// <summary>
    /// The wall clock; it runs with <see cref="Real"/>. Fit for waits: the machine's sleep does not count, and nobody can set it back.
    /// </summary>
    public static DateTime Utc => startedUtc.AddSeconds(RealExact);

    /// <summary>
    /// The date by the machine's clock, for what begins and ends at a date. Unlike <see cref="Utc"/> it goes on while the machine
    /// sleeps and follows when someone sets the clock.
    /// </summary>
    public static DateTime Date => DateBy(RealExact, startedAt);

    /// <summary>The machine's clock in UTC. Tests replace it.</summary>
    public static Func<DateTime> MachineClock { private get; set; } = () => DateTime.UtcNow;

    public static int Frame { get; private set; }

    internal static double NowExact => now;

    /// <summary>Unscaled seconds since start, without the time that the app was suspended: the clock of sounds.</summary>
    internal static double AwakeExact => awake;

    internal static double RealExact => real + (sinceStep?.Elapsed.TotalSeconds ?? 0);

    /// <summary>From now on real time also passes inside a frame. A window calls this once.</summary>
    public static void RunLive() => sinceStep ??= Stopwatch.StartNew();

    /// <summary>The date for a clock that may run faster than real time, as in a fast walk: ahead by as much as the clock is.</summary>
    /// <param name="seconds">What the clock shows.</param>
    /// <param name="zero">The <see cref="Stopwatch"/>'s time stamp when it showed 0.</param>
    public static DateTime DateBy(double seconds, long zero) => MachineClock().AddSeconds(seconds) - Stopwatch.GetElapsedTime(zero);

    /// <summary>The app was away: only the real clock moves on.</summary>
    public static void Skip(double seconds) => real += seconds;

    internal static void Step(float elapsed)
    {
        Frame++;
        UnscaledDelta = Math.Min(elapsed, LongestFrame);
        Delta = UnscaledDelta * Scale;
        now += Delta;
        awake += UnscaledDelta;
        // A step may be shorter than the time that passed (fast walks): the real clock never turns back.
        real = Math.Max(real + elapsed, RealExact);
        sinceStep?.Restart();
    }
}
