using System.Diagnostics;
using SDL;

namespace Engine.Desktop;

/// <summary>
/// Holds the frames back to 60 a second. Games move things by the frame, so more would speed them up;
/// only while a scene loads do they run free.
/// </summary>
sealed class Pace
{
    const double Frame = 1 / 60.0;

    readonly Stopwatch clock = Stopwatch.StartNew();
    double next, last;

    /// <summary>Waits for the next frame's time and tells how long ago the last one began.</summary>
    public float Wait()
    {
        var now = clock.Elapsed.TotalSeconds;
        // A screen that gives the beat itself is always a little late here and never waits.
        if (now > next + Frame || Screen.FrameRate < 0)
            next = now;
        else if (now < next)
            SDL3.SDL_DelayPrecise((ulong)((next - now) * 1e9));
        next += Frame;
        now = clock.Elapsed.TotalSeconds;
        var elapsed = now - last;
        last = now;
        return (float)elapsed;
    }
}
