using System.Diagnostics;
using SDL;

namespace Engine.Desktop;

/// <summary>
/// The frame limiter: 60 a second, because games move things by the frame and more would speed them up.
/// It is off only while a scene loads, since that waits a frame for every file; most frames are then not drawn.
/// </summary>
sealed class FrameLimiter
{
    const double Frame = 1 / 60.0;
    const ulong LoadingPauseNanoseconds = 500_000;

    readonly Stopwatch clock = Stopwatch.StartNew();
    double next, last, drawn;

    static bool IsUnlimited => Screen.FrameRate < 0;

    /// <summary>
    /// Without the limit, a picture is drawn after half a frame of stepping; waiting for vsync may take the other half.
    /// A software driver draws on the loading's time, so it gets half as many pictures.
    /// </summary>
    public bool IsPictureDue => !IsUnlimited || clock.Elapsed.TotalSeconds > drawn + (RenderQuality.HasGraphicsCard ? Frame / 2 : Frame);

    public void NoteDrawn() => drawn = clock.Elapsed.TotalSeconds;

    /// <summary>Waits for the next frame's time and tells how long ago the last one began.</summary>
    /// <param name="isSeen">An exact wait keeps a core busy for its last milliseconds, which only a picture on the screen is worth.</param>
    public float Wait(bool isSeen)
    {
        if (IsUnlimited)
        {
            // Leaves the processor to the loading threads.
            SDL3.SDL_DelayNS(LoadingPauseNanoseconds);
            next = 0;
        }
        var now = clock.Elapsed.TotalSeconds;
        // With vsync the frame is always a little late here, and never waits.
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
