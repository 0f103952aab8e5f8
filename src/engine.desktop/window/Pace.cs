using System.Diagnostics;
using SDL;

namespace Engine.Desktop;

/// <summary>
/// Holds the frames back to 60 a second. Games move things by the frame, so more would speed them up.
/// Only while a scene loads do they run free, since it waits a frame for every file; most of them are then not drawn.
/// </summary>
sealed class Pace
{
    const double Frame = 1 / 60.0;
    const ulong ShortNap = 500_000;

    readonly Stopwatch clock = Stopwatch.StartNew();
    double next, last, drawn;

    static bool IsFree => Screen.FrameRate < 0;

    /// <summary>Free frames have half of each picture's time to themselves; the screen's beat may take the other half.</summary>
    public bool IsPictureDue => !IsFree || clock.Elapsed.TotalSeconds > drawn + Frame / 2;

    public void NoteDrawn() => drawn = clock.Elapsed.TotalSeconds;

    /// <summary>Waits for the next frame's time and tells how long ago the last one began.</summary>
    /// <param name="isSeen">An exact wait keeps a core busy for its last milliseconds, which only a picture on the screen is worth.</param>
    public float Wait(bool isSeen)
    {
        if (IsFree)
        {
            // What loads beside needs the processor more than exact times do.
            SDL3.SDL_DelayNS(ShortNap);
            next = 0;
        }
        var now = clock.Elapsed.TotalSeconds;
        // A screen that gives the beat itself is always a little late here and never waits.
        if (now > next + Frame)
            next = now;
        else if (now < next && isSeen)
            SDL3.SDL_DelayPrecise((ulong)((next - now) * 1e9));
        else if (now < next)
            SDL3.SDL_DelayNS((ulong)((next - now) * 1e9));
        next += Frame;
        now = clock.Elapsed.TotalSeconds;
        var elapsed = now - last;
        last = now;
        return (float)elapsed;
    }
}
