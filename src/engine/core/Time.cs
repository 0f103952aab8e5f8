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

    /// <summary>The wall clock; it runs with <see cref="Real"/>.</summary>
    public static DateTime Utc => startedUtc.AddSeconds(RealExact);

    public static int Frame { get; private set; }

    internal static double NowExact => now;

    /// <summary>Unscaled seconds since start, without the time that the app was suspended: the clock of sounds.</summary>
    internal static double AwakeExact => awake;

    internal static double RealExact => real + (sinceStep?.Elapsed.TotalSeconds ?? 0);

    /// <summary>From now on real time also passes inside a frame. A window calls this once.</summary>
    public static void RunLive() => sinceStep ??= Stopwatch.StartNew();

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
